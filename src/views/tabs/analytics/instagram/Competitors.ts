/*
 * Defines the page where Instagram competitors are listed and managed. The same provider holds the
 * handler that reads the rows and those that add, update and remove a competitor, while the
 * imported routes serve as the page's navigation items.
 */
import { t } from '@/plugins/i18n'
import competitorRoutes from '@/router/routes/analytics/instagram/instagram.competitors.routes'
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { competitorsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The note is translated inside the function, so its text is looked up when the configuration is
 * built and not when the module is imported. Followers is the default order.
 */
export default competitorsPage(
  'Competitors',
  'evolution.instagram.competitors.title',
  'evolution.instagram.sections.competitors',
  () => ({
    network: INSTAGRAM,
    addNote: t('evolution.instagram.competitors.notice'),
    navItems: competitorRoutes,
    dataProvider: {
      handler: instagramService.getCompetitors,
      addHandler: instagramService.addCompetitor,
      updateHandler: instagramService.updateCompetitor,
      removeHandler: instagramService.removeCompetitor,
      columns: [
        field('favorite', 'boolean', 'evolution.tables.instagram.favorite'),
        metric('followers', 'number', 'evolution.tables.instagram.followers', { defaultOrderBy: true }),
        metric('posts', 'number', 'evolution.tables.instagram.posts'),
        metric('reels', 'number', 'evolution.tables.instagram.reels'),
        metric('likes', 'number', 'evolution.tables.instagram.likes'),
        metric('comments', 'number', 'evolution.tables.instagram.comments'),
        metric('engagement', 'number', 'evolution.tables.instagram.engagement'),
      ],
    },
  }),
)
