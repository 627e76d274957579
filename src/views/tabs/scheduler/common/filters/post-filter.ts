import {
  PUBLISHED,
  PUBLISHING,
  SCHEDULED_POST_FILTRABLE_STATUSES,
  type ScheduledPost,
  type ScheduledPostStatus,
} from '@/services/scheduler/models'
import { ALL_NETWORKS_SCHEDULER } from '@/services/settings/brand/helpers/network.helpers'
import type { Network, NetworkKey } from '@/services/settings/brand/models'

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
