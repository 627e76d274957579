/*
 * Sorts the planner's role actions into writing and viewing, which includes writing, and builds a
 * route guard from each list.
 */
import { onBrand } from '../../access.ts'
import type { RoleAction } from '../../brands.ts'

const writing: RoleAction[] = ['fullAccessPlanner', 'schedulePosts', 'publishPosts']

export const viewing: RoleAction[] = [...writing, 'viewPlanner', 'approvePosts']

export const asViewer = onBrand(...viewing)

export const asWriter = onBrand(...writing)
