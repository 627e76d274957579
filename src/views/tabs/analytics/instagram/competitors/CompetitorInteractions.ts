/*
 * Defines the chart page of a competitor's interactions on Instagram. Engagement, likes and
 * comments are set against the posts and reels published, which are drawn as bars. Every series
 * has its own handler, and the competitor's id goes in as the filter value.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { rowTimelinePage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The filter here is 'igcompetitorid', while the competitor's tables of posts and hashtags use
 * 'idCompetitor'. The two names are not interchangeable in a copied configuration.
 */
export default rowTimelinePage(
  'CompetitorInteractions',
  'evolution.instagram.interactions.title',
  'evolution.instagram.sections.postsPublished',
  competitor => ({
    network: INSTAGRAM,
    filter: 'igcompetitorid',
    filterValue: competitor.id,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.instagram.posts.boxes.engagement',
        color: 'blue',
        handler: instagramService.competitorEngagementTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.interactions.boxes.likes',
        color: 'teal',
        handler: instagramService.competitorLikesTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.interactions.boxes.comments',
        color: 'pink',
        handler: instagramService.competitorCommentsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.growth.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: instagramService.competitorGrowthPostsTimelineHandler,
      },
      {
        textKey: 'evolution.instagram.growth.boxes.reels',
        color: 'cyan',
        type: 'bar',
        handler: instagramService.competitorGrowthReelsTimelineHandler,
      },
    ],
  }),
)
