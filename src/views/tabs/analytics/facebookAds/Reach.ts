/*
 * Charts impressions, reach and spending for the whole Facebook Ads account, from the datasets
 * shared with the campaign's reach page.
 */
import { FACEBOOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { reachSeries } from '@/views/tabs/analytics/facebookAds/series'

export default timelinePage(
  'Reach',
  'evolution.facebook.ads.reach.title',
  'evolution.facebook.ads.sections.account',
  () => ({
    network: FACEBOOK_ADS,
    timelineDatasetProviders: reachSeries,
  }),
)
