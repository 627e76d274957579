/*
 * Sets up the table of clips cut from one Twitch video.
 */
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { rowPostsPage } from '@/views/tabs/analytics/common/table/pages'
import { clipColumns } from '@/views/tabs/analytics/twitch/columns'

/**
 * Here the filter value is the row's own id, whereas the competitor pages use parentId. The
 * columns are those of the brand's full clip list, views label included.
 */
export default rowPostsPage(
  'VideoClips',
  'evolution.twitch.clips.list.title',
  'evolution.tables.twitch.clips',
  video => ({
    network: TWITCH,
    filter: 'videoId',
    filterValue: video.id,
    dateFormat: 'medium',
    dataProvider: { handler: twitchService.getVideoClips, columns: clipColumns() },
  }),
)
