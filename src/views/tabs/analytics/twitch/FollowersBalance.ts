/*
 * Sets up the Twitch page of new followers, drawn as a single series of teal bars.
 */
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * Trends are turned off for the whole page through computeTrends, not for the one series.
 */
export default timelinePage(
  'FollowersBalance',
  'evolution.twitch.balance.title',
  'evolution.twitch.sections.community',
  () => ({
    network: TWITCH,
    computeTrends: false,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.twitch.balance.boxes.newFollowers',
        color: 'teal',
        type: 'bar',
        handler: twitchService.balanceNewFollowersTimelineHandler,
      },
    ],
  }),
)
