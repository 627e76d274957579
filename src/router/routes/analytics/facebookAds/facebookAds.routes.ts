/*
 * Builds the Facebook Ads records: a navigation page at the network's own path and, below it, one
 * lazily loaded page per row.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { FACEBOOK_ADS } from '@/services/settings/brand/helpers/network.helpers'

const page = pagesOf(() => import('@/views/tabs/analytics/facebookAds/pages'))

/**
 * Results and performance name no section, so they belong to the account group that reach opens.
 */
export default networkRoutes(FACEBOOK_ADS, [
  [
    'reach',
    page('Reach'),
    'evolution.facebook.ads.reach.title',
    { sectionKey: 'evolution.facebook.ads.sections.account' },
  ],
  ['results', page('Results'), 'evolution.facebook.ads.results.title'],
  ['performance', page('Performance'), 'evolution.facebook.ads.performance.title'],
  [
    'campaigns',
    page('Campaigns'),
    'evolution.facebook.ads.campaigns.list.title',
    { sectionKey: 'evolution.facebook.ads.sections.campaigns' },
  ],
])
