/*
 * Builds the YouTube records: the navigation page and thirteen pages below it. Each page gets its
 * path from the network's key and the row's segment, and its loader also carries the `preload`
 * that the record's meta exposes.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { YOUTUBE } from '@/services/settings/brand/helpers/network.helpers'

const page = pagesOf(() => import('@/views/tabs/analytics/youtube/pages'))

/**
 * Published and viewed videos are two pairs with the same two titles, a summary and a list. Only
 * the `sectionKey` on each summary tells the pairs apart, so a list must stay directly in its own
 * pair: with viewed-video-list moved up by two rows, both lists would stand under published videos
 * with equal titles.
 */
export default networkRoutes(YOUTUBE, [
  [
    'growth',
    page('Growth'),
    'evolution.youtube.growth.title',
    { sectionKey: 'evolution.youtube.sections.community' },
  ],
  ['subscribers', page('Subscribers'), 'evolution.youtube.subscribers.title'],
  [
    'gender',
    page('Gender'),
    'evolution.youtube.stats.gender.title',
    { sectionKey: 'evolution.youtube.sections.demographics' },
  ],
  ['age', page('Age'), 'evolution.youtube.stats.age.title'],
  ['viewers-country', page('ViewersCountry'), 'evolution.youtube.stats.country.title'],
  ['traffic-source', page('TrafficSource'), 'evolution.youtube.stats.traffic.title'],
  [
    'videos-with-revenue-list',
    page('VideosWithRevenueList'),
    'evolution.youtube.revenue.list.title',
    { sectionKey: 'evolution.youtube.sections.periodRevenue' },
  ],
  [
    'published-videos',
    page('PublishedVideos'),
    'evolution.youtube.videos.title',
    { sectionKey: 'evolution.youtube.sections.publishedVideos' },
  ],
  ['published-video-list', page('PublishedVideoList'), 'evolution.youtube.videos.list.title'],
  [
    'viewed-videos',
    page('ViewedVideos'),
    'evolution.youtube.videos.title',
    { sectionKey: 'evolution.youtube.sections.visitedVideos' },
  ],
  ['viewed-video-list', page('ViewedVideoList'), 'evolution.youtube.videos.list.title'],
  [
    'competitors',
    page('Competitors'),
    'evolution.youtube.competitors.title',
    { sectionKey: 'evolution.youtube.sections.competitors' },
  ],
  ['all-competitors', page('AllCompetitors'), 'evolution.youtube.videos.list.title'],
])
