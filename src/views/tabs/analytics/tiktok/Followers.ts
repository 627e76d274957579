/*
 * Charts the new followers of a TikTok account as bars, a single series with trends turned off;
 * the total number of followers is on the growth page.
 */
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

export default timelinePage(
  'Followers',
  'evolution.tiktok.followers.title',
  'evolution.tiktok.sections.community',
  () => ({
    network: TIKTOK,
    computeTrends: false,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.tiktok.followers.boxes.newFollowers',
        color: 'teal',
        type: 'bar',
        handler: tiktokService.newFollowersTimelineHandler,
      },
    ],
  }),
)
