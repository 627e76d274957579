/*
 * Plots the followers of one Twitch competitor over time against bars of its published videos.
 */
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { rowTimelinePage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The row is turned into a filter on parentId, and both handlers are the competitor versions. That
 * is why the bars are declared here: the shared videosBar is tied to the handler for the brand's
 * own growth.
 */
export default rowTimelinePage(
  'CompetitorGrowth',
  'evolution.twitch.growth.title',
  'evolution.twitch.sections.community',
  competitor => ({
    network: TWITCH,
    filter: 'twitchcompetitorid',
    filterValue: competitor.parentId,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.twitch.growth.boxes.followers',
        color: 'blue',
        handler: twitchService.competitorGrowthFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.twitch.growth.boxes.videos',
        color: 'yellow',
        type: 'bar',
        handler: twitchService.competitorGrowthVideosTimelineHandler,
      },
    ],
  }),
)
