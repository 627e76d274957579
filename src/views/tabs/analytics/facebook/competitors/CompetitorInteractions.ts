/*
 * Describes the timeline page for the interactions with one competitor's posts on Facebook, as
 * three lines beside bars for the posts. It follows Interactions, but without clicks and with
 * handlers made for competitors.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { rowTimelinePage } from '@/views/tabs/analytics/common/table/pages'

/**
 * As in CompetitorGrowth, the row's id goes along as the filterValue for 'fbcompetitorid'. The
 * colours are one step off those in Interactions: reactions are teal here and blue there.
 */
export default rowTimelinePage(
  'CompetitorInteractions',
  'evolution.facebook.page.interactions.title',
  'evolution.facebook.page.sections.postsPublished',
  competitor => ({
    network: FACEBOOK,
    filter: 'fbcompetitorid',
    filterValue: competitor.id,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.facebook.page.interactions.boxes.reactions',
        color: 'teal',
        handler: facebookPageService.competitorReactionsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.interactions.boxes.comments',
        color: 'pink',
        handler: facebookPageService.competitorCommentsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.page.interactions.boxes.shared',
        color: 'purple',
        handler: facebookPageService.competitorSharedTimelineHandler,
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
