import { FACEBOOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { rowTimelinePage } from '@/views/tabs/analytics/common/table/pages'
import { reachSeries } from '@/views/tabs/analytics/facebookAds/series'

export default rowTimelinePage(
  'CampaignsReach',
  'evolution.facebook.ads.reach.title',
  'evolution.misc.campaign',
  campaign => ({
    network: FACEBOOK_ADS,
    filter: 'campaignid',
    filterValue: campaign.id,
    timelineDatasetProviders: reachSeries,
  }),
)
