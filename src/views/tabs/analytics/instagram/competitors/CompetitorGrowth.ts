/*
 * Defines the timeline page opened for one row of the competitors table, showing that competitor's
 * followers, posts and reels.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { rowTimelinePage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The configuration is built from the row, whose id becomes the filter value, so each competitor
 * gets its own data. Posts and reels are both bars, told apart by color.
 */
export default rowTimelinePage(
  'CompetitorGrowth',
  'evolution.instagram.growth.title',
  'evolution.instagram.sections.community',
  competitor => ({
    network: INSTAGRAM,
    filter: 'igcompetitorid',
    filterValue: competitor.id,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.instagram.growth.boxes.followers',
        color: 'blue',
        handler: instagramService.competitorGrowthFollowersTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.growth.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: instagramService.competitorGrowthPostsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.growth.boxes.reels',
        color: 'teal',
        type: 'bar',
        handler: instagramService.competitorGrowthReelsTimelineHandler,
      },
    ],
  }),
)
