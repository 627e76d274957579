/*
 * Builds the records of the brand summary, which spans several networks. It therefore calls
 * `listedRoutes` directly with the key `summary` and gives the navigation page a title key in
 * place of a network's name. Each row carries network tags, and three shared meta objects keep
 * these the same throughout a group.
 */
import type { RouteMeta } from '@/router/records'
import { listedRoutes, pagesOf } from '@/router/routes/analytics/network-routes'

const page = pagesOf(() => import('@/views/tabs/analytics/summary/pages'))

// All pages of a group ask for the same networks, so a group is listed whole or not at all.
const account: RouteMeta = { networkTags: ['account'] }
const posts: RouteMeta = { networkTags: ['posts'] }
const ads: RouteMeta = { networkTags: ['ads'] }

/**
 * The first row of each group spreads the shared meta into a new object before adding its
 * `sectionKey`; setting the key on the shared object would put it on the other rows of the group
 * too. The eleven rows become twelve records, from `analytics/summary` itself down to
 * `analytics/summary/ads-campaigns-list`.
 */
export default listedRoutes(
  'summary',
  [
    [
      'followers',
      page('Followers'),
      'evolution.brandSummary.sections.followers',
      { ...account, sectionKey: 'evolution.brandSummary.sections.account' },
    ],
    ['impressions', page('Impressions'), 'evolution.brandSummary.sections.impressions', account],
    [
      'interactions',
      page('Interactions'),
      'evolution.brandSummary.sections.interactions',
      { ...posts, sectionKey: 'evolution.brandSummary.sections.postsTitle' },
    ],
    ['posts', page('Posts'), 'evolution.brandSummary.sections.postsNumber', posts],
    ['posts-list', page('PostsList'), 'evolution.brandSummary.sections.posts', posts],
    [
      'ads-impressions',
      page('AdsImpressions'),
      'evolution.brandSummary.sections.ads.impressions',
      { ...ads, sectionKey: 'evolution.brandSummary.sections.ads.accounts' },
    ],
    ['ads-clics', page('AdsClicks'), 'evolution.brandSummary.sections.ads.clicks', ads],
    [
      'ads-performance-cpm',
      page('AdsPerformanceCpm'),
      'evolution.brandSummary.sections.ads.performanceCpm',
      ads,
    ],
    [
      'ads-performance-cpc',
      page('AdsPerformanceCpc'),
      'evolution.brandSummary.sections.ads.performanceCpc',
      ads,
    ],
    ['ads-spent', page('AdsSpent'), 'evolution.brandSummary.sections.ads.spent', ads],
    ['ads-campaigns-list', page('AdsCampaigns'), 'evolution.brandSummary.sections.ads.campaigns', ads],
  ],
  { titleKey: 'evolution.sidebar.brandSummary' },
)
