/*
 * Turns raw posts, reels, competitors and group posts into the one row shape of the tables. Plain
 * fields go from null to undefined with `??`, which leaves an empty text as it is, while figures
 * go through `present`, which drops the null ones. An object given to `present` renames: its key
 * is the row's name, its value the raw one.
 */
import { accountFields } from '@/services/analytics/common/competitors/fields'
import type { TableData } from '@/services/analytics/common/table/models'
import { present, rowDate } from '@/services/analytics/common/table/rows'
import { isPromotedPost, typeAndIcon } from '@/services/analytics/common/table/table.mappers'
import type {
  FacebookCompetitorPostRaw,
  FacebookCompetitorRaw,
  FacebookGroupPostRaw,
  FacebookPostRaw,
  FacebookReelRaw,
} from '@/services/analytics/facebook/models'
import { resolveFacebookLink } from '@/services/settings/brand/helpers/network.helpers'
import { networkSites } from '@/settings/build'

export function mapFacebookPostRawToTableData(raw: FacebookPostRaw): TableData {
  // Used twice, as the row's promoted figures and to decide whether the post was promoted at all.
  // With `impressionsUniquePaid: 5` it holds a `reach` of 5 and the post counts as promoted.
  // `spend` goes into `metrics` and has no say in it.
  const promotedMetrics = present(raw, {
    impressions: 'impressionsPaid',
    reach: 'impressionsUniquePaid',
    videoViews: 'videoViewsPaid',
  })
  return {
    id: raw.postId,
    link: resolveFacebookLink(raw.postId, raw.pageId),
    ...typeAndIcon(raw.type),
    date: rowDate(raw.created),
    imageSrc: raw.picture ?? undefined,
    text: raw.text ?? undefined,
    metrics: {
      ...present(raw, 'impressions', 'engagement', 'reactions', 'comments', 'shares', 'clicks', 'spend'),
      ...present(raw, 'videoViews', 'videoTimeWatched', {
        reach: 'impressionsUnique',
        linkClicks: 'linkclicks',
      }),
    },
    organicMetrics: present(raw, {
      impressions: 'impressionsOrganic',
      reach: 'impressionsUniqueOrganic',
      videoViews: 'videoViewsOrganic',
    }),
    promotedMetrics,
    promoted: isPromotedPost({ promotedMetrics }),
  }
}

/**
 * There is no `typeAndIcon` here, as a raw reel carries no type. The figures keep their raw names,
 * so a column for reels finds nothing under `reach` or `videoViews`.
 */
export const mapFacebookReeltRawToTableData = (raw: FacebookReelRaw): TableData => ({
  id: raw.reelId,
  link: resolveFacebookLink(raw.reelId, raw.pageId),
  date: rowDate(raw.created),
  imageSrc: raw.thumbnailUrl ?? undefined,
  text: raw.description ?? undefined,
  metrics: present(
    raw,
    'engagement',
    'blueReelsPlayCount',
    'postImpressionsUnique',
    'postVideoAvgTimeWatchedSeconds',
    'postVideoViewTimeSeconds',
    'postVideoReactions',
    'postVideoSocialActions',
  ),
})

/**
 * The title and its image tell whose post it is, which the brand's own posts don't need.
 */
export const mapFacebookCompetitorPostRawToTableData = (raw: FacebookCompetitorPostRaw): TableData => ({
  id: raw.postId,
  link: resolveFacebookLink(raw.postId, raw.pageId),
  title: raw.ownerDisplayName ?? undefined,
  titleImageSrc: raw.ownerPicture ?? undefined,
  date: rowDate(raw.creationDate),
  imageSrc: raw.picture ?? undefined,
  text: raw.text ?? undefined,
  metrics: present(raw, 'comments', 'shares', 'engagement', 'reactions'),
})

/**
 * The spread comes first, so `link` and `text` set here win over fields of the same name from
 * `accountFields`. The raw `followers` appear as `likes`.
 */
export const mapFacebookCompetitorRawToTableData = (raw: FacebookCompetitorRaw): TableData => ({
  ...accountFields(raw),
  link: `${networkSites.facebook}/${raw.providerId}`,
  text: raw.screenName ?? undefined,
  metrics: present(raw, 'posts', 'reactions', 'comments', 'shares', 'engagement', { likes: 'followers' }),
})

/** A competitor's row without its star. */
export const mapFacebookInfluencerRawToTableData = (raw: FacebookCompetitorRaw): TableData => ({
  ...mapFacebookCompetitorRawToTableData(raw),
  favorite: undefined,
})

/**
 * The link comes ready in the answer, where the other mappers build theirs from ids.
 */
export const mapFacebookGroupPostRawToTableData = (raw: FacebookGroupPostRaw): TableData => ({
  id: raw.postId,
  parentId: raw.blogId,
  link: raw.link ?? undefined,
  ...typeAndIcon(raw.type),
  date: rowDate(raw.created),
  imageSrc: raw.picture ?? undefined,
  text: raw.text ?? undefined,
  metrics: present(raw, 'comments', 'engagement', 'reactions'),
})
