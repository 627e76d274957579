import { toFigure } from '@/services/analytics/common/figure'
import type { ItemizedMetric, TableData } from '@/services/analytics/common/table/models'
import { present, rowDate } from '@/services/analytics/common/table/rows'
import { typeAndIcon } from '@/services/analytics/common/table/table.mappers'
import { IMPRESSION_SOURCES, type TiktokVideoRaw } from '@/services/analytics/tiktok/models'

const mapRawViewsMetricsToViewItemizedMetrics = (raw: TiktokVideoRaw): ItemizedMetric[] =>
  IMPRESSION_SOURCES.flatMap(text => {
    const value = toFigure(raw.impressionSources?.[text])
    return value ? { text, value, kind: 'percent' } : []
  })

export const mapTiktokVideoRawToVideoTableData = (raw: TiktokVideoRaw): TableData => ({
  id: raw.videoId ?? undefined,
  link: raw.shareUrl ?? undefined,
  ...typeAndIcon('video'),
  date: rowDate(raw.createTime),
  imageSrc: raw.coverImageUrl ?? undefined,
  text: raw.videoDescription ?? undefined,
  metrics: {
    ...present(raw, { views: 'viewCount', likes: 'likeCount', comments: 'commentCount' }),
    ...present(raw, { shares: 'shareCount' }, 'reach', 'engagement', 'duration'),
    ...present(raw, 'fullVideoWatchedRate', 'totalTimeWatched', 'averageTimeWatched'),
    ...present(raw.impressionSources, ...IMPRESSION_SOURCES),
  },
  itemizedMetrics: { views: mapRawViewsMetricsToViewItemizedMetrics(raw) },
})
