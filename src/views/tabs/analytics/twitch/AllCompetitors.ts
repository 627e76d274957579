/*
 * Sets up one table holding the videos of the Twitch competitors together, loaded by
 * getCompetitorsVideos.
 */
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Views carry the default order here, not the date, so the list compares videos by audience first.
 * No row filter is set, unlike on the page for one competitor.
 */
export default postsPage(
  'AllCompetitors',
  'evolution.twitch.videos.list.title',
  'evolution.twitch.sections.competitors',
  () => ({
    network: TWITCH,
    dataProvider: {
      handler: twitchService.getCompetitorsVideos,
      columns: [
        field('date', 'date', 'common.date.date'),
        metric('duration', 'number', 'evolution.tables.twitch.duration'),
        metric('views', 'number', 'evolution.tables.twitch.totalviews', { defaultOrderBy: true }),
      ],
    },
  }),
)
