/*
 * Describes the raw answers as the mappers receive them, and the parameters of a boost. The ids
 * joined on in front are required, while the fields inside `StatsRaw` may be missing or null. That
 * is why the mappers replace null and leave out absent figures.
 */
import type { StatsRaw } from '@/api/raw'
import type { CompetitorRaw } from '@/services/analytics/common/competitors/fields'
import type { RowId } from '@/services/analytics/common/table/models'
import type { DateTimeInfo } from '@/services/range/dateTimeInfo.mappers'

export type FacebookPostRaw = { postId: string } & StatsRaw<
  { pageId: string; type: string; picture: string; text: string; created: DateTimeInfo },
  | 'clicks'
  | 'comments'
  | 'engagement'
  | 'impressions'
  | 'impressionsUnique'
  | 'linkclicks'
  | 'reactions'
  | 'shares'
  | 'videoTimeWatched'
  | 'videoViews'
  | 'spend'
  | 'impressionsOrganic'
  | 'impressionsUniqueOrganic'
  | 'videoViewsOrganic'
  | 'impressionsPaid'
  | 'impressionsUniquePaid'
  | 'videoViewsPaid'
>

export type FacebookReelRaw = { reelId: string } & StatsRaw<
  { pageId: string; description: string; thumbnailUrl: string; created: DateTimeInfo },
  | 'engagement'
  | 'blueReelsPlayCount'
  | 'postImpressionsUnique'
  | 'postVideoAvgTimeWatchedSeconds'
  | 'postVideoViewTimeSeconds'
  | 'postVideoReactions'
  | 'postVideoSocialActions'
>

export type FacebookCompetitorPostRaw = { postId: string } & StatsRaw<
  {
    pageId: string
    ownerDisplayName: string
    ownerPicture: string
    picture: string
    text: string
    /**
     * The other post types call this `created`, so the mappers can't share the line that reads it.
     */
    creationDate: DateTimeInfo
  },
  'comments' | 'shares' | 'engagement' | 'reactions'
>

export type FacebookCompetitorRaw = { providerId: string } & CompetitorRaw<
  'followers' | 'posts' | 'reactions' | 'comments' | 'shares' | 'engagement'
>

/**
 * `created` is a number or a text here and a `DateTimeInfo` in the other types, and `rowDate` is
 * given both. `blogId` becomes the row's `parentId`.
 */
export type FacebookGroupPostRaw = { postId: string; blogId: number } & StatsRaw<
  { link: string; type: string; picture: string; text: string; created: number | string },
  'comments' | 'engagement' | 'reactions'
>

export interface FacebookBoostParams {
  /** In the currency of the ads account, with a point before the cents. */
  budget: string
  /**
   * Typed like the id of a table row, so the id of a mapped post fits as it is.
   */
  postId: RowId
  /** The network's key in capitals. */
  network: string
  /** Reels have none. */
  boostedPostType?: string
  boostPayer: string
  boostBeneficiary: string
}
