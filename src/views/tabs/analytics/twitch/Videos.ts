/*
 * Sets up the table of the brand's Twitch videos, loaded by getVideos, with videoRoutes as the
 * navigation items of its rows.
 */
import videoRoutes from '@/router/routes/analytics/twitch/twitch.videos.routes'
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The default order is by views; the list for a single competitor orders the same three columns by
 * date. Duration is typed 'secs', so the handler must supply it in seconds.
 */
export default postsPage(
  'Videos',
  'evolution.twitch.videos.list.title',
  'evolution.twitch.sections.streams',
  () => ({
    network: TWITCH,
    dateFormat: 'medium',
    navItems: videoRoutes,
    dataProvider: {
      handler: twitchService.getVideos,
      columns: [
        field('date', 'date', 'common.date.date'),
        metric('duration', 'secs', 'evolution.tables.twitch.duration'),
        metric('views', 'number', 'evolution.tables.twitch.totalviews', { defaultOrderBy: true }),
      ],
    },
  }),
)
