/*
 * Defines the Pinterest chart that sets engagement and interactions against the number of pins,
 * drawn as bars, with a notice in the footer.
 */
import { t } from '@/plugins/i18n'
import { pinterestService } from '@/services/analytics/pinterest/PinterestService'
import { PINTEREST } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The title and section go in as text keys, but the footer note as translated text. Calling t
 * inside the function translates it when the configuration is built, not once on import.
 */
export default timelinePage(
  'Engagement',
  'evolution.pinterest.engagement.title',
  'evolution.pinterest.sections.community',
  () => ({
    network: PINTEREST,
    footerNote: t('evolution.pinterest.notice'),
    timelineDatasetProviders: [
      {
        textKey: 'evolution.pinterest.engagement.boxes.engagement',
        color: 'blue',
        handler: pinterestService.engagementEngagementTimelineHandler,
      },
      {
        textKey: 'evolution.pinterest.engagement.boxes.interactions',
        color: 'teal',
        handler: pinterestService.engagementInteractionsTimelineHandler,
      },
      {
        textKey: 'evolution.pinterest.engagement.boxes.pins',
        color: 'yellow',
        type: 'bar',
        handler: pinterestService.impressionsPinsTimelineHandler,
      },
    ],
  }),
)
