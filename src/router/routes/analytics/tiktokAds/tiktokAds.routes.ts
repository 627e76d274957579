/*
 * Builds the TikTok Ads records: the navigation page at the network's path and four pages below
 * it.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { TIKTOK_ADS } from '@/services/settings/brand/helpers/network.helpers'

const page = pagesOf(() => import('@/views/tabs/analytics/tiktokAds/pages'))

/**
 * The campaigns title is a Google Ads key, so both networks show the same text, while the group's
 * heading is TikTok's own.
 */
export default networkRoutes(TIKTOK_ADS, [
  [
    'reach',
    page('Reach'),
    'evolution.tiktokAds.reach.title',
    { sectionKey: 'evolution.tiktokAds.sections.account' },
  ],
  ['results', page('Results'), 'evolution.tiktokAds.results.title'],
  ['performance', page('Performance'), 'evolution.tiktokAds.performance.title'],
  [
    'campaigns',
    page('Campaigns'),
    'evolution.googleAds.campaigns.list.title',
    { sectionKey: 'evolution.tiktokAds.sections.campaigns' },
  ],
])
