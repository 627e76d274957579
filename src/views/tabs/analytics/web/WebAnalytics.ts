import { webService } from '@/services/analytics/web/WebService'
import { WEB } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { PAGE_VIEWS, VISITORS, VISITS } from './metrics'

export default timelinePage('WebAnalytics', 'evolution.web.title', 'evolution.web.sections.website', () => ({
  network: WEB,
  timelineDatasetProviders: [
    { ...PAGE_VIEWS, handler: webService.webAnalyticsPageViewsTimelineHandler },
    { ...VISITS, handler: webService.webAnalyticsVisitsTimelineHandler },
    { ...VISITORS, handler: webService.webAnalyticsVisitorsTimelineHandler },
    {
      textKey: 'evolution.web.growth.boxes.posts',
      color: 'yellow',
      type: 'bar',
      handler: webService.webAnalyticsPostsTimelineHandler,
    },
    {
      textKey: 'evolution.web.growth.boxes.comments',
      color: 'purple',
      handler: webService.webAnalyticsCommentsTimelineHandler,
    },
  ],
}))
