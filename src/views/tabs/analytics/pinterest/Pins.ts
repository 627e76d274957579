/*
 * Defines the table of Pinterest pins, with the handler that fetches them, the columns to show and
 * the footer note that the charts carry too.
 */
import { t } from '@/plugins/i18n'
import { pinterestService } from '@/services/analytics/pinterest/PinterestService'
import { PINTEREST } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Pins start out ordered by impressions, although the date is the first column: the order follows
 * the defaultOrderBy flag, not the position. The average watch time of videos is in the 'secs'
 * format, and the remaining metrics are plain numbers.
 */
export default postsPage(
  'Pins',
  'evolution.pinterest.pins.list.title',
  'evolution.pinterest.sections.community',
  () => ({
    network: PINTEREST,
    footerNote: t('evolution.pinterest.notice'),
    dataProvider: {
      handler: pinterestService.getPins,
      columns: [
        field('date', 'date', 'common.date.date'),
        metric('impressions', 'number', 'evolution.tables.pinterest.impressions', { defaultOrderBy: true }),
        metric('saves', 'number', 'evolution.tables.pinterest.saves'),
        metric('pinClicks', 'number', 'evolution.tables.pinterest.pinClicks'),
        metric('outboundClicks', 'number', 'evolution.tables.pinterest.outboundClicks'),
        metric('videoMrcViews', 'number', 'evolution.tables.pinterest.videoMrcViews'),
        metric('videoAvgWatchTime', 'secs', 'evolution.tables.pinterest.videoAvgWatchTime'),
      ],
    },
  }),
)
