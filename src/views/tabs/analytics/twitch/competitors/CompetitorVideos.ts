/*
 * Sets up the table of videos of one Twitch competitor, filtered by the parentId of the opened
 * row.
 */
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { rowPostsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Newest or oldest, the date leads the order here, while the brand's own list and the list of all
 * competitors order by views. Duration is typed 'secs', so it is expected in seconds.
 */
export default rowPostsPage(
  'CompetitorVideos',
  'evolution.twitch.videos.list.title',
  'evolution.twitch.sections.videos',
  competitor => ({
    network: TWITCH,
    filter: 'twitchcompetitorid',
    filterValue: competitor.parentId,
    dateFormat: 'medium',
    dataProvider: {
      handler: twitchService.getCompetitorVideos,
      columns: [
        field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
        metric('duration', 'secs', 'evolution.tables.twitch.duration'),
        metric('views', 'number', 'evolution.tables.twitch.views'),
      ],
    },
  }),
)
