import { FACEBOOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { rowTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { performanceSeries } from '@/views/tabs/analytics/facebookAds/series'

export default rowTimelinePage(
  'CampaignsPerformance',
  'evolution.facebook.ads.performance.title',
  'evolution.misc.campaign',
  campaign => ({
    network: FACEBOOK_ADS,
    filter: 'campaignid',
    filterValue: campaign.id,
    timelineDatasetProviders: performanceSeries,
  }),
)
