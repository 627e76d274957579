/*
 * Defines the timeline page of an Instagram profile: its impressions, reach, views and website
 * clicks, with published content as bars. Each dataset gets its values from its own service
 * handler.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * The handlers for impressions and reach have no prefix because they cover the account, whereas
 * the Summary page uses separate ones for posts. The bars come from the handler shared with the
 * Growth page.
 */
export default timelinePage(
  'Profile',
  'evolution.instagram.profile.title',
  'evolution.instagram.sections.account',
  () => ({
    network: INSTAGRAM,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.instagram.profile.boxes.impressions',
        color: 'blue',
        handler: instagramService.impressionsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.profile.boxes.reach',
        color: 'teal',
        handler: instagramService.reachTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.profile.boxes.profileViews',
        color: 'pink',
        handler: instagramService.profileViewsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.profile.boxes.websiteClicks',
        color: 'purple',
        handler: instagramService.websiteClicksTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.profile.boxes.postsAndReels',
        color: 'yellow',
        type: 'bar',
        handler: instagramService.growthPostsTimelineHandler,
      },
    ],
  }),
)
