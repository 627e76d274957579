/*
 * Builds the Google My Business records: the navigation page first, then one record per row,
 * eleven rows giving twelve records. The rows' pages share one lazily imported file, so the first
 * page that is opened brings the code of the others with it.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { GOOGLE_MY_BUSINESS } from '@/services/settings/brand/helpers/network.helpers'

const page = pagesOf(() => import('@/views/tabs/analytics/gmb/pages'))

/**
 * The first five rows come before any `sectionKey` and so stand outside the named groups. From
 * reviews on, each summary row opens a group, and the list row after it relies on that position.
 */
export default networkRoutes(GOOGLE_MY_BUSINESS, [
  ['reach', page('Reach'), 'evolution.gmb.reach.title'],
  ['distribution', page('Distribution'), 'evolution.gmb.impressions.title'],
  ['keywords', page('Keywords'), 'evolution.gmb.keywords.title'],
  ['clicks', page('Clicks'), 'evolution.gmb.clicks.title'],
  ['actions', page('Actions'), 'evolution.gmb.actions.title'],
  [
    'reviews',
    page('Reviews'),
    'evolution.gmb.reviews.title',
    { sectionKey: 'evolution.gmb.sections.reviews' },
  ],
  ['reviews-list', page('ReviewsList'), 'evolution.gmb.reviews.list.title'],
  [
    'photos-and-videos',
    page('PhotosAndVideos'),
    'evolution.gmb.photosAndVideos.title',
    { sectionKey: 'evolution.gmb.sections.photosAndVideos' },
  ],
  ['photos-and-videos-list', page('PhotosAndVideosList'), 'evolution.gmb.photosAndVideos.list.title'],
  ['posts', page('Posts'), 'evolution.gmb.posts.title', { sectionKey: 'evolution.gmb.sections.posts' }],
  ['posts-list', page('PostsList'), 'evolution.gmb.posts.list.title'],
])
