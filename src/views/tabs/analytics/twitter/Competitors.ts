/*
 * Sets up the table of Twitter competitors, with service handlers for loading, adding, updating
 * and removing them, and columns for audience size, activity and response.
 */
import competitorRoutes from '@/router/routes/analytics/twitter/twitter.competitors.routes'
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { competitorsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The navigation items are one fixed list, so rows are not told apart as they are on the Twitch
 * page, where a row without a parentId gets none. Followers carry the default order, and the
 * favorite flag is a field, not a metric.
 */
export default competitorsPage(
  'Competitors',
  'evolution.twitter.competitors.title',
  'evolution.twitter.sections.competitors',
  () => ({
    network: TWITTER,
    navItems: competitorRoutes,
    dataProvider: {
      handler: twitterService.getCompetitors,
      addHandler: twitterService.addCompetitor,
      updateHandler: twitterService.updateCompetitor,
      removeHandler: twitterService.removeCompetitor,
      columns: [
        field('favorite', 'boolean', 'evolution.tables.twitter.favorite'),
        metric('followers', 'number', 'evolution.tables.twitter.followers', { defaultOrderBy: true }),
        metric('following', 'number', 'evolution.tables.twitter.following'),
        metric('tweets', 'number', 'evolution.tables.twitter.posts'),
        metric('likes', 'number', 'evolution.tables.twitter.likes'),
        metric('retweets', 'number', 'evolution.tables.twitter.retweets'),
        metric('engagement', 'number', 'evolution.tables.twitter.engagement'),
      ],
    },
  }),
)
