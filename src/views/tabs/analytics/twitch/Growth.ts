/*
 * Plots Twitch followers and subscribers over time against the shared bars of published videos.
 */
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { videosBar } from '@/views/tabs/analytics/twitch/series'

/**
 * Subscribers are marked active: false but keep their text key and colour, unlike the series with
 * visible: false on other pages, which have neither. videosBar comes last, as on the other pages
 * that use it.
 */
export default timelinePage(
  'Growth',
  'evolution.twitch.growth.title',
  'evolution.twitch.sections.community',
  () => ({
    network: TWITCH,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.twitch.growth.boxes.followers',
        color: 'blue',
        handler: twitchService.growthFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.twitch.growth.boxes.subscribers',
        color: 'teal',
        active: false,
        handler: twitchService.growthSubscribersTimelineHandler,
      },
      videosBar,
    ],
  }),
)
