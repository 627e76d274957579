/*
 * Builds a timeline page for one competitor, the row that the options function receives. Its id
 * goes into the `ytcompetitorid` filter, which all three series share, so they concern the same
 * competitor. Subscribers and total video views keep the default type, while videos are bars; the
 * views series alone is marked as not active.
 */
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { rowTimelinePage } from '@/views/tabs/analytics/common/table/pages'

export default rowTimelinePage(
  'CompetitorGrowth',
  'evolution.youtube.growth.title',
  'evolution.youtube.sections.community',
  competitor => ({
    network: YOUTUBE,
    filter: 'ytcompetitorid',
    filterValue: competitor.id,
    timelineDatasetProviders: [
      {
        textKey: 'evolution.youtube.growth.boxes.subscribers',
        color: 'blue',
        handler: youtubeService.competitorGrowthSubscribersTimelineHandler,
      },
      {
        textKey: 'evolution.youtube.growth.boxes.totalVideoViews',
        color: 'teal',
        active: false,
        handler: youtubeService.competitorGrowthTotalVideoViewsTimelineHandler,
      },
      {
        textKey: 'evolution.youtube.growth.boxes.videos',
        color: 'yellow',
        type: 'bar',
        handler: youtubeService.competitorGrowthVideosTimelineHandler,
      },
    ],
  }),
)
