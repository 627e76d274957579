/*
 * Describes the timeline page for the growth of one competitor on Facebook, with likes as a line
 * and posts as bars.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { rowTimelinePage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The options are built from the row, whose id becomes the filterValue. The handlers are the same
 * for every competitor, so only the filter tells them apart.
 */
export default rowTimelinePage(
  'CompetitorGrowth',
  'evolution.facebook.page.growth.title',
  'evolution.facebook.page.sections.pageOverview',
  competitor => ({
    network: FACEBOOK,
    filter: 'fbcompetitorid',
    filterValue: competitor.id,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.facebook.page.growth.boxes.likes',
        color: 'blue',
        handler: facebookPageService.competitorPageGrowthLikesTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.growth.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: facebookPageService.competitorPageGrowthPostsTimelineHandler,
      },
    ],
  }),
)
