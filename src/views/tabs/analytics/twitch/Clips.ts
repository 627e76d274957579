/*
 * Sets up the table of the brand's Twitch clips. Its columns come from clipColumns with the
 * default views label, so it stays in step with the clip list of a video.
 */
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'
import { clipColumns } from '@/views/tabs/analytics/twitch/columns'

export default postsPage(
  'Clips',
  'evolution.twitch.clips.list.title',
  'evolution.twitch.sections.streams',
  () => ({
    network: TWITCH,
    dateFormat: 'medium',
    dataProvider: { handler: twitchService.getClips, columns: clipColumns() },
  }),
)
