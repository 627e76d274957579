/*
 * Builds the Google Ads records from a table of segment, page, title key and optional meta, with
 * the navigation page put in front.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'

const page = pagesOf(() => import('@/views/tabs/analytics/googleAds/pages'))

/**
 * Order makes the groups: results, performance and revenue follow reach in the account group,
 * while campaigns and keywords each open a group of one page.
 */
export default networkRoutes(GOOGLE_ADS, [
  [
    'reach',
    page('Reach'),
    'evolution.googleAds.reach.title',
    { sectionKey: 'evolution.googleAds.sections.account' },
  ],
  ['results', page('Results'), 'evolution.googleAds.results.title'],
  ['performance', page('Performance'), 'evolution.googleAds.performance.title'],
  ['revenue', page('Revenue'), 'evolution.facebook.ads.revenue.title'],
  [
    'campaigns',
    page('Campaigns'),
    'evolution.googleAds.campaigns.list.title',
    { sectionKey: 'evolution.googleAds.sections.campaigns' },
  ],
  [
    'keywords',
    page('Keywords'),
    'evolution.googleAds.keywords.list.title',
    { sectionKey: 'evolution.googleAds.sections.keywords' },
  ],
])
