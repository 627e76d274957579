/*
 * Lists the two pages on one YouTube competitor for a detail modal, growth and the list of videos,
 * each in a section of its own.
 */
import { detailRoutes } from '@/router/routes/analytics/network-routes'
import CompetitorGrowth from '@/views/tabs/analytics/youtube/competitors/CompetitorGrowth'
import CompetitorVideosList from '@/views/tabs/analytics/youtube/competitors/CompetitorVideosList'

export default detailRoutes([
  [
    CompetitorGrowth,
    'evolution.youtube.growth.title',
    { sectionKey: 'evolution.youtube.sections.community' },
  ],
  [
    CompetitorVideosList,
    'evolution.youtube.videos.list.title',
    { sectionKey: 'evolution.youtube.sections.videos' },
  ],
])
