/*
 * Describes Facebook's analytics pages as rows of path segment, screen, title key and meta, from
 * which `networkRoutes` makes the routes. The meta serves two readers: menus take their groups
 * from `sectionKey`, and the router's guard compares `connectionKind` with the kinds that the
 * brand has connected. Pages and groups share the one network, so only that kind keeps their
 * screens apart.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'

/**
 * The import sits in a function, so the screens' module is fetched when it is first needed and not
 * along with the routes.
 */
const page = pagesOf(() => import('@/views/tabs/analytics/facebook/pages'))

/**
 * The order of the rows matters: one without a `sectionKey` belongs to the group opened above it,
 * as "followers-balance" does to the one that "growth" opens. A brand with only a Facebook group
 * that asks for "growth" is led to "/tabs/analytics". The three reels rows name no kind, so the
 * guard's kind check lets them pass for either. Title keys repeat, for example in "posts",
 * "all-competitors" and "group-posts"; the path segment is what tells rows apart.
 */
export default networkRoutes(FACEBOOK, [
  [
    'growth',
    page('Growth'),
    'evolution.facebook.page.growth.title',
    { sectionKey: 'evolution.facebook.page.sections.pageOverview', connectionKind: 'page' },
  ],
  [
    'followers-balance',
    page('FollowersBalance'),
    'evolution.facebook.page.followers.title',
    { connectionKind: 'page' },
  ],
  [
    'gender',
    page('Gender'),
    'evolution.facebook.page.demographic.gender',
    { sectionKey: 'evolution.facebook.page.sections.demographics', connectionKind: 'page' },
  ],
  ['age', page('Age'), 'evolution.facebook.page.demographic.age', { connectionKind: 'page' }],
  [
    'followers-country',
    page('FollowersCountry'),
    'evolution.facebook.page.geographic.followersByCountry',
    { connectionKind: 'page' },
  ],
  [
    'followers-city',
    page('FollowersCity'),
    'evolution.facebook.page.geographic.followersByCity',
    { connectionKind: 'page' },
  ],
  [
    'clicks',
    page('Clicks'),
    'evolution.facebook.page.clicksOnPage.title',
    { sectionKey: 'evolution.facebook.page.sections.clicksOnPage', connectionKind: 'page' },
  ],
  [
    'posts-overview',
    page('PostsOverview'),
    'evolution.facebook.page.posts.title',
    { sectionKey: 'evolution.facebook.page.sections.postsPublished', connectionKind: 'page' },
  ],
  [
    'interactions',
    page('Interactions'),
    'evolution.facebook.page.interactions.title',
    { connectionKind: 'page' },
  ],
  ['types', page('Types'), 'evolution.facebook.page.posts.types.title', { connectionKind: 'page' }],
  [
    'impressions',
    page('Impressions'),
    'evolution.facebook.page.posts.impressions.title',
    { connectionKind: 'page' },
  ],
  ['posts', page('Posts'), 'evolution.facebook.page.posts.list.title', { connectionKind: 'page' }],
  [
    'reels-summary',
    page('ReelsSummary'),
    'evolution.facebook.page.reels.title',
    { sectionKey: 'evolution.facebook.page.sections.reelsPublished' },
  ],
  ['reels-interactions', page('ReelsInteractions'), 'evolution.facebook.page.interactions.title'],
  ['reels', page('Reels'), 'evolution.facebook.page.reels.list.title'],
  [
    'competitors',
    page('Competitors'),
    'evolution.facebook.competitors.title',
    { sectionKey: 'evolution.facebook.page.sections.competitors', connectionKind: 'page' },
  ],
  [
    'all-competitors',
    page('AllCompetitors'),
    'evolution.facebook.page.posts.list.title',
    { connectionKind: 'page' },
  ],
  [
    'group-growth',
    page('GroupGrowth'),
    'evolution.facebook.group.growth.title',
    { sectionKey: 'evolution.facebook.group.sections.groupOverview', connectionKind: 'group' },
  ],
  [
    'group-posts-overview',
    page('GroupPostsOverview'),
    'evolution.facebook.group.posts.title',
    { sectionKey: 'evolution.facebook.group.sections.posts', connectionKind: 'group' },
  ],
  [
    'group-posts',
    page('GroupPosts'),
    'evolution.facebook.page.posts.list.title',
    { connectionKind: 'group' },
  ],
])
