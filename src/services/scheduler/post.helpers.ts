import { addMinutes } from 'date-fns'
import type { ScheduledPost, ScheduledPostMedium } from '@/services/scheduler/models'
import type { NetworkKey } from '@/services/settings/brand/models'
import { isAfterNow } from '@/utils/date/date'

/** Those of a thread's follow-ups too. */
export const getAllMedia = (post: ScheduledPost): ScheduledPostMedium[] =>
  [post, ...(post.descendants ?? [])].flatMap(({ media }) => media)

export const isDateAfterNow = isAfterNow

export const addPublishingTimeMargin = (date: Date): Date => addMinutes(date, 10)

export const isPostEditable = (timezone: string, { status, date }: ScheduledPost): boolean =>
  status.key === 'draft' || (status.key === 'pending' && isDateAfterNow(date, timezone))

/** At its time nothing appears in public: the service reminds the user to publish it. */
export const isOnlyByHandOnInstagram = (
  networks: Iterable<NetworkKey>,
  { autoPublish, unknownNetworks }: Pick<ScheduledPost, 'autoPublish' | 'unknownNetworks'>,
): boolean => !autoPublish && !unknownNetworks && [...networks].join() === 'instagram'

/** "Sent": handed to the user's phone, to be published by hand. */
export const isPostStatusSentForNetwork = (post: ScheduledPost, network: NetworkKey): boolean =>
  (network === 'instagram' || network === 'tiktok') &&
  !post.autoPublish &&
  post.statusDetailByNetwork.get(network)?.status.key === 'published'

export const isPostStatusSent = (post: ScheduledPost): boolean =>
  post.status.key === 'published' &&
  [...post.statusDetailByNetwork.keys()].every(network => isPostStatusSentForNetwork(post, network))

/** The network reports an error for a publication that exists all the same. */
export function isPostStatusWarningForNetwork(post: ScheduledPost, network: NetworkKey): boolean {
  const detail = post.statusDetailByNetwork.get(network)
  return detail?.status.key === 'error' && detail.id != null
}
