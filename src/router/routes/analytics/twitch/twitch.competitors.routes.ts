/*
 * Lists the pages on one Twitch competitor for a detail modal.
 */
import { detailRoutes } from '@/router/routes/analytics/network-routes'
import CompetitorClips from '@/views/tabs/analytics/twitch/competitors/CompetitorClips'
import CompetitorGrowth from '@/views/tabs/analytics/twitch/competitors/CompetitorGrowth'
import CompetitorVideos from '@/views/tabs/analytics/twitch/competitors/CompetitorVideos'

/**
 * Clips has no `sectionKey` and so shares the videos group; placed before the videos row, it would
 * fall into the community group instead.
 */
export default detailRoutes([
  [CompetitorGrowth, 'evolution.twitch.growth.title', { sectionKey: 'evolution.twitch.sections.community' }],
  [
    CompetitorVideos,
    'evolution.twitch.videos.list.title',
    { sectionKey: 'evolution.twitch.sections.videos' },
  ],
  [CompetitorClips, 'evolution.twitch.clips.list.title'],
])
