import { FACEBOOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { rowTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { resultsSeries } from '@/views/tabs/analytics/facebookAds/series'

export default rowTimelinePage(
  'CampaignsResults',
  'evolution.facebook.ads.results.title',
  'evolution.misc.campaign',
  campaign => ({
    network: FACEBOOK_ADS,
    filter: 'campaignid',
    filterValue: campaign.id,
    timelineDatasetProviders: resultsSeries,
  }),
)
