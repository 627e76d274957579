import competitorRoutes from '@/router/routes/analytics/youtube/youtube.competitors.routes'
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'
import { networkSites } from '@/settings/build'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { competitorsPage } from '@/views/tabs/analytics/common/table/pages'
import { reactionColumns } from '@/views/tabs/analytics/youtube/columns'

export default competitorsPage(
  'Competitors',
  'evolution.youtube.competitors.title',
  'evolution.youtube.sections.competitors',
  () => ({
    network: YOUTUBE,
    navItems: competitorRoutes,
    examples: [
      `${networkSites.youtube}/user/username`,
      `${networkSites.youtube}/channel/UC4xKq7Zb2mT9vLw1RnY8sEg`,
    ],
    dataProvider: {
      handler: youtubeService.getCompetitors,
      addHandler: youtubeService.addCompetitor,
      updateHandler: youtubeService.updateCompetitor,
      removeHandler: youtubeService.removeCompetitor,
      columns: [
        field('favorite', 'boolean', 'evolution.tables.youtube.favorite'),
        metric('subscriptions', 'number', 'evolution.tables.youtube.subscriptions', { defaultOrderBy: true }),
        metric('views', 'number', 'evolution.tables.youtube.views'),
        metric('videos', 'number', 'evolution.tables.youtube.videos'),
        ...reactionColumns(),
      ],
    },
  }),
)
