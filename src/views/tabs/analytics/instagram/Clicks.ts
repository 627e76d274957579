/*
 * Defines the timeline page of clicks on an Instagram account, with one dataset for each sort of
 * click and one for their total. Each dataset joins a label, a color and the service handler that
 * supplies its values.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The total is the only dataset with a type of its own, bar, which sets it apart from the four
 * parts. It has its own handler too, so nothing is summed here.
 */
export default timelinePage(
  'Clicks',
  'evolution.instagram.clicks.title',
  'evolution.instagram.sections.account',
  () => ({
    network: INSTAGRAM,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.instagram.clicks.boxes.emailContacts',
        color: 'blue',
        handler: instagramService.emailContactsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.clicks.boxes.directionsClicks',
        color: 'teal',
        handler: instagramService.directionsClicksTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.clicks.boxes.callClicks',
        color: 'pink',
        handler: instagramService.callClicksTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.clicks.boxes.messageClicks',
        color: 'purple',
        handler: instagramService.messageClicksTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.clicks.boxes.totalClicks',
        color: 'yellow',
        type: 'bar',
        handler: instagramService.totalClicksTimelineHandler,
      },
    ],
  }),
)
