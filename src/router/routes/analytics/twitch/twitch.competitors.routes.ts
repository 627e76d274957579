import { type DetailRecord, detailRoutes } from '@/router/routes/analytics/network-routes'
import { page } from '@/router/routes/analytics/twitch/twitch.routes'

// The type is named, or TypeScript goes in circles: one of the pages imports this table.
const routes: DetailRecord[] = detailRoutes([
  [
    page('CompetitorGrowth'),
    'evolution.twitch.growth.title',
    { sectionKey: 'evolution.twitch.sections.community' },
  ],
  [
    page('CompetitorVideos'),
    'evolution.twitch.videos.list.title',
    { sectionKey: 'evolution.twitch.sections.videos' },
  ],
  [page('CompetitorClips'), 'evolution.twitch.clips.list.title'],
])

export default routes
