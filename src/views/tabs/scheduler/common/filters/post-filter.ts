import {
  PUBLISHED,
  PUBLISHING,
  SCHEDULED_POST_FILTRABLE_STATUSES,
  type ScheduledPost,
  type ScheduledPostStatus,
} from '@/services/scheduler/models'
import { ALL_NETWORKS_SCHEDULER } from '@/services/settings/brand/helpers/network.helpers'
import type { Network, NetworkKey } from '@/services/settings/brand/models'
import type { PlannerDay } from '../section/days'

/** An empty list lets everything of its kind through. */
export interface PostFilter {
  networks: Network[]
  statuses: ScheduledPostStatus[]
}

/** A filter by its keys, as it's stored. */
export interface SchedulerSectionFilterConfig {
  networks: NetworkKey[]
  statuses: string[]
}

/** A stored key that is no longer offered is dropped. */
export const toPostFilter = ({
  networks,
  statuses,
}: Partial<SchedulerSectionFilterConfig> = {}): PostFilter => ({
  networks: ALL_NETWORKS_SCHEDULER.filter(({ key }) => networks?.includes(key)),
  statuses: SCHEDULED_POST_FILTRABLE_STATUSES.filter(({ key }) => statuses?.includes(key)),
})

export const filterPosts = (posts: ScheduledPost[], { networks, statuses }: PostFilter) =>
  posts.filter(
    ({ status, statusDetailByNetwork }) =>
      (!networks.length || networks.some(({ key }) => statusDetailByNetwork.has(key))) &&
      (!statuses.length || statuses.includes(status === PUBLISHING ? PUBLISHED : status)),
  )

/** Gives the same record for a day each time, so that a list that grows doesn't draw its earlier days again. */
export function createDayFilter(filter: PostFilter) {
  const filtered = new WeakMap<PlannerDay, PlannerDay>()
  return (day: PlannerDay) => {
    if (!filtered.has(day)) {
      const posts = filterPosts(day.posts, filter)
      filtered.set(day, posts.length === day.posts.length ? day : { ...day, posts })
    }
    return filtered.get(day)!
  }
}
