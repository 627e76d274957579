/*
 * Turns a filter into the extra parameters of a load; without a filter name there are none.
 */
import type { Filter } from './models'

export const extraParamsOf = ({ filter, filterValue }: Filter) =>
  filter ? { [filter]: filterValue } : undefined
