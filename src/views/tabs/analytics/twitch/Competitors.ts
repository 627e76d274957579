/*
 * Sets up the table of Twitch competitors, with service handlers for loading, adding, updating and
 * removing them. The handlers are passed as references and nothing is called here.
 */
import competitorRoutes from '@/router/routes/analytics/twitch/twitch.competitors.routes'
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { competitorsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Navigation is decided row by row: a competitor with a parentId gets competitorRoutes, one
 * without gets an empty list. The competitor pages send parentId as their filter value, so opening
 * them from a row that lacks it would leave the filter empty.
 */
export default competitorsPage(
  'Competitors',
  'evolution.twitch.competitors.title',
  'evolution.twitch.sections.competitors',
  () => ({
    network: TWITCH,
    // Asked without a channel, the service answers with the brand's own figures.
    navItemsResolver: competitor => (competitor.parentId ? competitorRoutes : []),
    dataProvider: {
      handler: twitchService.getCompetitors,
      addHandler: twitchService.addCompetitor,
      updateHandler: twitchService.updateCompetitor,
      removeHandler: twitchService.removeCompetitor,
      columns: [
        field('favorite', 'boolean', 'evolution.tables.twitch.favorite'),
        metric('followers', 'number', 'evolution.tables.twitch.followers', { defaultOrderBy: true }),
        metric('videos', 'number', 'evolution.tables.twitch.videos'),
        metric('clips', 'number', 'evolution.tables.twitch.clips'),
        metric('views', 'number', 'evolution.tables.twitch.totalviews'),
      ],
    },
  }),
)
