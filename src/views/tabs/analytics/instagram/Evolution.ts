/*
 * Defines the timeline page of Instagram stories, setting their impressions and reach beside the
 * number of stories.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The stories dataset asks for bars, while the other two leave the type out and take whatever the
 * timeline page uses by default. Each dataset has a separate handler.
 */
export default timelinePage(
  'Evolution',
  'evolution.instagram.stories.title',
  'evolution.instagram.sections.storiesPublished',
  () => ({
    network: INSTAGRAM,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.instagram.stories.boxes.impressions',
        color: 'blue',
        handler: instagramService.storiesImpressionsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.stories.boxes.reach',
        color: 'teal',
        handler: instagramService.storiesReachTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.stories.boxes.stories',
        color: 'yellow',
        type: 'bar',
        handler: instagramService.storiesTimelineHandler,
      },
    ],
  }),
)
