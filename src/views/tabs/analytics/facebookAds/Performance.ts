/*
 * Charts cpm, cpc, ctr and spending for the whole Facebook Ads account, with the datasets that a
 * single campaign's performance page uses too.
 */
import { FACEBOOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'
import { performanceSeries } from '@/views/tabs/analytics/facebookAds/series'

export default timelinePage(
  'Performance',
  'evolution.facebook.ads.performance.title',
  'evolution.facebook.ads.sections.account',
  () => ({
    network: FACEBOOK_ADS,
    timelineDatasetProviders: performanceSeries,
  }),
)
