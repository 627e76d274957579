/*
 * Turns raw LinkedIn stories and posts into table rows, keeping a metric of 0 and leaving out a
 * missing one. The raw `comment` is the text, while `comments` is a count.
 */
import type { TableData } from '@/services/analytics/common/table/models'
import { present, rowDate } from '@/services/analytics/common/table/rows'
import type { LinkedinPostRaw, LinkedinStoryRaw } from '@/services/analytics/linkedin/models'

export const mapLinkedinStoryRawToTableData = (raw: LinkedinStoryRaw): TableData => ({
  id: raw.postId ?? undefined,
  parentId: raw.blogId ?? undefined,
  link: raw.url ?? undefined,
  date: rowDate(raw.created),
  imageSrc: raw.picture ?? undefined,
  text: raw.comment ?? undefined,
  metrics: present(raw, 'impressions', 'clicks', 'engagement', 'timeWatched'),
})

/** A post tells all that a story does, and more. */
export function mapLinkedinPostRawToTableData(raw: LinkedinPostRaw): TableData {
  // Starts from the story's row, so a field added there reaches posts as well; only the metrics
  // are extended.
  const row = mapLinkedinStoryRawToTableData(raw)
  return {
    ...row,
    metrics: {
      ...row.metrics,
      ...present(raw, 'comments', 'videoViews', 'viewers'),
      ...present(raw, { reactions: 'likes', avgTimeWatched: 'timeWatchedForVideoViews' }),
    },
  }
}
