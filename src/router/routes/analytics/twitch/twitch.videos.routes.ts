/*
 * Gives the detail modal of a Twitch video its single page, the list of clips.
 */
import { detailRoutes } from '@/router/routes/analytics/network-routes'
import VideoClips from '@/views/tabs/analytics/twitch/videos/VideoClips'

export default detailRoutes([
  [VideoClips, 'evolution.twitch.clips.list.title', { sectionKey: 'evolution.tables.twitch.clips' }],
])
