/*
 * Turns raw Instagram records into the common `TableData` rows, one pure function for each kind of
 * record. Descriptive fields that are null become `undefined`, and `present` picks the metrics: a
 * list of names keeps them as they are, while an object maps the row's name to the raw one. A
 * missing metric is left out instead of shown as 0, so a real 0 stays distinguishable. Only posts
 * are split into organic and promoted groups; the other kinds carry a flat set of metrics.
 */
import { competitorFields } from '@/services/analytics/common/competitors/fields'
import type { TableData } from '@/services/analytics/common/table/models'
import { present, rowDate } from '@/services/analytics/common/table/rows'
import { isPromotedPost, typeAndIcon } from '@/services/analytics/common/table/table.mappers'
import type {
  InstagramCompetitorPostRaw,
  InstagramCompetitorRaw,
  InstagramHashtagRaw,
  InstagramPostRaw,
  InstagramReelRaw,
  InstagramStoryRaw,
} from '@/services/analytics/instagram/models'
import { networkSites } from '@/settings/build'

export function mapInstagramPostRawToTableData(raw: InstagramPostRaw): TableData {
  // The organic and the paid group use the same keys, so that one metric name finds its value in
  // either group.
  const organicMetrics = present(raw, 'impressions', 'videoViews')
  const promotedMetrics = present(raw, { impressions: 'impressionsPaid', videoViews: 'videoViewsPaid' })
  const totals = present(raw, { impressions: 'impressionsTotal', videoViews: 'videoViewsTotal' })
  // Judged from the renamed paid metrics, so this has to come after they are collected.
  const promoted = isPromotedPost({ promotedMetrics })
  // A promoted post shows its totals as the main figures, any other its organic ones. With 100
  // organic, 50 paid and 150 total impressions, `metrics.impressions` is 150 if the post counts as
  // promoted and 100 if not; the two groups keep 100 and 50 either way.
  return {
    id: raw.postId ?? raw.reelId ?? undefined,
    parentId: raw.blogId ?? undefined,
    link: raw.url ?? undefined,
    ...typeAndIcon(raw.type),
    date: rowDate(raw.timestamp),
    imageSrc: raw.imageUrl ?? undefined,
    text: raw.content ?? undefined,
    metrics: {
      ...present(raw, 'reach', 'likes', 'saved', 'comments', 'clicks', 'interactions', 'engagement'),
      ...present(raw, 'reachPaid', 'spend'),
      ...present(raw, { interactionsPaid: 'postInteractionsPaid', clicksPaid: 'postClicksPaid' }),
      ...(promoted ? totals : organicMetrics),
    },
    organicMetrics,
    promotedMetrics,
    promoted,
  }
}

export const mapInstagramStoryRawToTableData = (raw: InstagramStoryRaw): TableData => ({
  id: raw.postId ?? undefined,
  parentId: raw.blogId ?? undefined,
  link: raw.permalink ?? undefined,
  ...typeAndIcon(raw.type),
  date: rowDate(raw.timestamp),
  imageSrc: raw.thumbnailUrl ?? undefined,
  text: raw.content ?? undefined,
  metrics: present(raw, 'impressions', 'reach', 'reachPaid', 'replies', 'tapsBack', 'tapsForward', 'exits'),
})

/**
 * A hashtag row has neither id nor date. `flatMap` drops posts whose image is null or missing,
 * since an empty array adds nothing: three posts, one without an image, give two images. Without
 * any posts the list is empty, not undefined.
 */
export const mapInstagramHashtagRawToTableData = (raw: InstagramHashtagRaw): TableData => ({
  parentId: raw.blogId ?? undefined,
  type: 'HASHTAG',
  text: raw.hashtag ?? undefined,
  images: raw.posts?.flatMap(post => post.imageUrl ?? []) ?? [],
  metrics: present(raw, 'impressions', 'likes', { posts: 'count', comments: 'commentsCount' }),
})

/**
 * Paid and total figures stay under their own names here. `getReelsImpressionsStats` in the
 * service reads `videoViews` and `videoViewsPaid` from these metrics, so renaming them would turn
 * its totals into 0.
 */
export const mapInstagramReelRawToTableData = (raw: InstagramReelRaw): TableData => ({
  id: raw.reelId ?? undefined,
  parentId: raw.userId ?? undefined,
  link: raw.url ?? undefined,
  date: rowDate(raw.publishedAt),
  imageSrc: raw.imageUrl ?? undefined,
  text: raw.content ?? undefined,
  metrics: {
    ...present(raw, 'comments', 'engagement', 'likes', 'interactions', 'reach', 'saved', 'shares'),
    ...present(raw, 'impressions', 'impressionsPaid', 'impressionsTotal'),
    ...present(raw, 'videoViews', 'videoViewsPaid', 'videoViewsTotal'),
    ...present(raw, 'reachPaid', 'postClicksPaid', 'postInteractionsPaid', 'spend'),
  },
})

/**
 * The row's title and its image name the post's owner, as rows of several competitors can stand in
 * one table.
 */
export const mapInstagramCompetitorPostRawToTableData = (raw: InstagramCompetitorPostRaw): TableData => ({
  id: raw.postId ?? undefined,
  parentId: raw.blogId ?? undefined,
  link: raw.url ?? undefined,
  title: raw.ownerDisplayName ?? undefined,
  titleImageSrc: raw.ownerPicture ?? undefined,
  date: rowDate(raw.timestamp),
  imageSrc: raw.imageUrl ?? undefined,
  text: raw.content ?? undefined,
  metrics: present(raw, 'comments', 'engagement', 'likes', 'interactions'),
})

/**
 * The descriptive fields come from the helper shared by all networks; only the choice of metrics
 * is Instagram's own.
 */
export const mapInstagramCompetitorRawToTableData = (raw: InstagramCompetitorRaw): TableData => ({
  ...competitorFields(raw, networkSites.instagram),
  metrics: present(raw, 'followers', 'posts', 'reels', 'likes', 'comments', 'engagement'),
})

/** A competitor's row without its star. */
export const mapInstagramInfluencerRawToTableData = (raw: InstagramCompetitorRaw): TableData => ({
  ...mapInstagramCompetitorRawToTableData(raw),
  favorite: undefined,
})
