/*
 * Plots the views and duration of Twitch streams over time, with the shared videosBar as the last
 * series.
 */
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { videosBar } from '@/views/tabs/analytics/twitch/series'

/**
 * Duration alone is given a kind, 'hours', because it is a length of time while the other series
 * are plain counts.
 */
export default timelinePage(
  'Streams',
  'evolution.twitch.streams.title',
  'evolution.twitch.sections.streams',
  () => ({
    network: TWITCH,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.twitch.streams.boxes.views',
        color: 'blue',
        handler: twitchService.streamsViewsTimelineHandler,
      },
      {
        textKey: 'evolution.twitch.streams.boxes.duration',
        color: 'teal',
        kind: 'hours',
        handler: twitchService.streamsDurationTimelineHandler,
      },
      videosBar,
    ],
  }),
)
