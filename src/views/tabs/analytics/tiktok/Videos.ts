/*
 * Lists a TikTok account's videos, newest or oldest first by date, with views, likes, comments and
 * shares for everyone. Business accounts also see reach, watch times and the share of each
 * impression source.
 */
import { t } from '@/plugins/i18n'
import type { ValueKind } from '@/services/analytics/common/timeline/models'
import { IMPRESSION_SOURCES } from '@/services/analytics/tiktok/models'
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'
import { isTiktokBusiness } from '@/views/tabs/analytics/tiktok/business'

/**
 * Reads the kind of account at the moment of the call, so call it inside the function given to
 * postsPage. Called while the module loads, it would fix the columns for whichever account came
 * first.
 */
const businessMetric = (key: string, kind: ValueKind, labelKey: string) =>
  metric(key, kind, labelKey, { visible: isTiktokBusiness.value })

export default postsPage(
  'Videos',
  'evolution.tiktok.posts.list.title',
  'evolution.tiktok.sections.videosPublished',
  () => ({
    network: TIKTOK,
    // The source ends the translation key, just as in the columns built from IMPRESSION_SOURCES
    // below. A source added to that list gains a column by itself, but needs its text under
    // evolution.tables.tiktok.
    itemizedMetricLabelCallback: (_metric, source) => t(`evolution.tables.tiktok.${source}`),
    dataProvider: {
      handler: tiktokService.getVideos,
      columns: [
        field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
        metric('views', 'number', 'evolution.tables.tiktok.views'),
        metric('likes', 'number', 'evolution.tables.tiktok.likes'),
        metric('comments', 'number', 'evolution.tables.tiktok.comments'),
        metric('shares', 'number', 'evolution.tables.tiktok.shares'),
        businessMetric('reach', 'number', 'evolution.tables.tiktok.reach'),
        businessMetric('duration', 'secs', 'evolution.tables.tiktok.duration'),
        businessMetric('engagement', 'number', 'evolution.tables.tiktok.engagement'),
        businessMetric('fullVideoWatchedRate', 'percent', 'evolution.tables.tiktok.fullVideoWatchedRate'),
        businessMetric('totalTimeWatched', 'secs', 'evolution.tables.tiktok.totalTimeWatched'),
        businessMetric('averageTimeWatched', 'secs', 'evolution.tables.tiktok.averageTimeWatched'),
        ...IMPRESSION_SOURCES.map(source =>
          businessMetric(source, 'percent', `evolution.tables.tiktok.${source}`),
        ),
      ],
    },
  }),
)
