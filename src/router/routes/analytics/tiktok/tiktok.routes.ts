/*
 * Builds the TikTok records for both kinds of connection in one table. Rows marked `company` or
 * `personal` are meant for that kind, and rows without a mark are for both.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'

const page = pagesOf(() => import('@/views/tabs/analytics/tiktok/pages'))

/**
 * Posts and views name the same section but opposite kinds, so either kind has one row that opens
 * the videos group. Interactions and videos carry no mark and follow whichever of the two is
 * there. Both demographics rows are marked `company`, so that group isn't split between the kinds;
 * a row added to it needs the mark as well.
 */
export default networkRoutes(TIKTOK, [
  [
    'growth',
    page('Growth'),
    'evolution.tiktok.growth.title',
    { sectionKey: 'evolution.tiktok.sections.community' },
  ],
  ['followers', page('Followers'), 'evolution.tiktok.followers.title'],
  [
    'gender',
    page('Gender'),
    'evolution.tiktok.demographic.gender',
    { sectionKey: 'evolution.tiktok.sections.demographics', connectionKind: 'company' },
  ],
  [
    'followers-by-country',
    page('FollowersCountry'),
    'evolution.tiktok.geographic.followersByCountry',
    { connectionKind: 'company' },
  ],
  [
    'profile',
    page('Profile'),
    'evolution.tiktok.profile.title',
    { sectionKey: 'evolution.tiktok.sections.account', connectionKind: 'company' },
  ],
  [
    'posts',
    page('Posts'),
    'evolution.tiktok.posts.title',
    { sectionKey: 'evolution.tiktok.sections.videosPublished', connectionKind: 'company' },
  ],
  [
    'views',
    page('Views'),
    'evolution.tiktok.views.title',
    { sectionKey: 'evolution.tiktok.sections.videosPublished', connectionKind: 'personal' },
  ],
  ['interactions', page('Interactions'), 'evolution.tiktok.interactions.title'],
  [
    'impression-sources',
    page('ImpressionSources'),
    'evolution.tiktok.impressionSources.title',
    { connectionKind: 'company' },
  ],
  [
    'average-video-views',
    page('AverageVideoViews'),
    'evolution.tiktok.averageVideoViews.title',
    { connectionKind: 'company' },
  ],
  ['videos', page('Videos'), 'evolution.tiktok.posts.list.title'],
])
