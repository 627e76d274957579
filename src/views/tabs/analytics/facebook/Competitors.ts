/*
 * Builds the table page where competitors are listed, added, changed and removed. One provider
 * holds all four service methods: one for the rows and three that change them. The competitor
 * routes go along as navItems.
 */
import competitorRoutes from '@/router/routes/analytics/facebook/facebook.competitors.routes'
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { competitorsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The methods are handed over by reference, not called here, so they have to work without the
 * service as their `this`. Likes give the default order, not engagement as in AllCompetitors.
 */
export default competitorsPage(
  'Competitors',
  'evolution.facebook.competitors.title',
  'evolution.facebook.page.sections.competitors',
  () => ({
    network: FACEBOOK,
    navItems: competitorRoutes,
    dataProvider: {
      handler: facebookPageService.getCompetitors,
      addHandler: facebookPageService.addCompetitor,
      updateHandler: facebookPageService.updateCompetitor,
      removeHandler: facebookPageService.removeCompetitor,
      columns: [
        field('favorite', 'boolean', 'evolution.tables.facebook.favorite'),
        metric('likes', 'number', 'evolution.tables.facebook.likes', { defaultOrderBy: true }),
        metric('posts', 'number', 'evolution.tables.facebook.posts'),
        metric('reactions', 'number', 'evolution.tables.facebook.reactions'),
        metric('comments', 'number', 'evolution.tables.facebook.comments'),
        metric('shares', 'number', 'evolution.tables.facebook.shares'),
        metric('engagement', 'number', 'evolution.tables.facebook.engagement'),
      ],
    },
  }),
)
