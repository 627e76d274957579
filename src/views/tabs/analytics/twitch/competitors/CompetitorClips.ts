/*
 * Sets up the table of clips of one Twitch competitor, taken from the row that was opened.
 */
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { rowPostsPage } from '@/views/tabs/analytics/common/table/pages'
import { clipColumns } from '@/views/tabs/analytics/twitch/columns'

/**
 * The filter value is the competitor's parentId, not its id. The views column gets its own label
 * in place of the default one of clipColumns.
 */
export default rowPostsPage(
  'CompetitorClips',
  'evolution.twitch.clips.list.title',
  'evolution.twitch.sections.videos',
  competitor => ({
    network: TWITCH,
    filter: 'twitchcompetitorid',
    filterValue: competitor.parentId,
    dateFormat: 'medium',
    dataProvider: {
      handler: twitchService.getCompetitorClips,
      columns: clipColumns('evolution.tables.twitch.views'),
    },
  }),
)
