import { type DetailRecord, detailRoutes } from '@/router/routes/analytics/network-routes'
import { page } from '@/router/routes/analytics/twitch/twitch.routes'

// The type is named, or TypeScript goes in circles: one of the pages imports this table.
const routes: DetailRecord[] = detailRoutes([
  [page('VideoClips'), 'evolution.twitch.clips.list.title', { sectionKey: 'evolution.tables.twitch.clips' }],
])

export default routes
