/*
 * Builds the Instagram records: the navigation page and twenty-two pages below it. Each row's
 * segment is appended to the network's path, and its title key and meta end up in the record's
 * meta. The pages come from one file, which is imported when one of them is opened or preloaded.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'

/**
 * Calling `page` imports nothing yet; it returns a loader that does so when run. The name must be
 * an export of the pages file, or the type check fails.
 */
const page = pagesOf(() => import('@/views/tabs/analytics/instagram/pages'))

/**
 * A `sectionKey` stands on the first row of a group and holds for the rows after it, up to the
 * next one. Gender, for example, opens demographics, which then takes in age, country and city.
 * Interactions and reels-interactions share a title, so only their groups tell them apart, and
 * moving either row would blur that.
 */
export default networkRoutes(INSTAGRAM, [
  [
    'growth',
    page('Growth'),
    'evolution.instagram.growth.title',
    { sectionKey: 'evolution.instagram.sections.community' },
  ],
  ['followers-balance', page('FollowersBalance'), 'evolution.instagram.followers.title'],
  [
    'gender',
    page('Gender'),
    'evolution.instagram.demographic.gender',
    { sectionKey: 'evolution.instagram.sections.demographics' },
  ],
  ['age', page('Age'), 'evolution.instagram.demographic.age'],
  ['followers-country', page('FollowersCountry'), 'evolution.instagram.geographic.followersByCountry'],
  ['followers-city', page('FollowersCity'), 'evolution.instagram.geographic.followersByCity'],
  [
    'profile',
    page('Profile'),
    'evolution.instagram.profile.title',
    { sectionKey: 'evolution.instagram.sections.account' },
  ],
  ['clicks', page('Clicks'), 'evolution.instagram.clicks.title'],
  [
    'summary',
    page('Summary'),
    'evolution.instagram.posts.title',
    { sectionKey: 'evolution.instagram.sections.postsPublished' },
  ],
  ['interactions', page('Interactions'), 'evolution.instagram.interactions.title'],
  ['types', page('Types'), 'evolution.facebook.page.posts.types.title'],
  ['impressions', page('Impressions'), 'evolution.facebook.page.posts.impressions.title'],
  ['posts', page('Posts'), 'evolution.instagram.posts.list.title'],
  ['hashtags', page('Hashtags'), 'evolution.instagram.hashtags.list.title'],
  [
    'reels-summary',
    page('ReelsSummary'),
    'evolution.instagram.reels.title',
    { sectionKey: 'evolution.instagram.sections.reelsPublished' },
  ],
  ['reels-interactions', page('ReelsInteractions'), 'evolution.instagram.interactions.title'],
  ['ReelsVideoViews', page('ReelsVideoViews'), 'evolution.tables.instagram.videoViews'],
  ['reels', page('Reels'), 'evolution.instagram.reels.list.title'],
  [
    'evolution',
    page('Evolution'),
    'evolution.instagram.stories.title',
    { sectionKey: 'evolution.instagram.sections.storiesPublished' },
  ],
  ['stories', page('Stories'), 'evolution.instagram.stories.list.title'],
  [
    'competitors',
    page('Competitors'),
    'evolution.instagram.competitors.title',
    { sectionKey: 'evolution.instagram.sections.competitors' },
  ],
  ['all-competitors', page('AllCompetitors'), 'evolution.instagram.posts.list.title'],
])
