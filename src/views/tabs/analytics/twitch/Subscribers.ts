/*
 * Plots Twitch subscribers over time, with one series for each tier, one for gifts and the shared
 * bars of published videos.
 */
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { videosBar } from '@/views/tabs/analytics/twitch/series'

/**
 * Only the tier 2, tier 3 and gifts series are marked active: false. The text keys of the tiers
 * and gifts also serve the Distribution chart, which builds them from the tier name, so renaming
 * one here means renaming it for that chart too.
 */
export default timelinePage(
  'Subscribers',
  'evolution.twitch.subscribers.title',
  'evolution.twitch.sections.subscriptions',
  () => ({
    network: TWITCH,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.twitch.subscribers.boxes.tier1',
        color: 'blue',
        handler: twitchService.subscribersTier1TimelineHandler,
      },
      {
        textKey: 'evolution.twitch.subscribers.boxes.tier2',
        color: 'teal',
        active: false,
        handler: twitchService.subscribersTier2TimelineHandler,
      },
      {
        textKey: 'evolution.twitch.subscribers.boxes.tier3',
        color: 'pink',
        active: false,
        handler: twitchService.subscribersTier3TimelineHandler,
      },
      {
        textKey: 'evolution.twitch.subscribers.boxes.gifts',
        color: 'purple',
        active: false,
        handler: twitchService.subscribersGiftsTimelineHandler,
      },
      videosBar,
    ],
  }),
)
