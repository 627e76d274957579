/*
 * Lists the keywords of one Google Ads campaign: the account's keyword table, narrowed by a filter
 * on the id of the opened campaign.
 */
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { rowPostsPage } from '@/views/tabs/analytics/common/table/pages'
import { keywordsTable } from '@/views/tabs/analytics/googleAds/tables'

export default rowPostsPage(
  'CampaignsKeywords',
  'evolution.googleAds.keywords.list.title',
  'evolution.googleAds.sections.keywords',
  campaign => ({
    network: GOOGLE_ADS,
    filter: 'campaign',
    filterValue: campaign.id,
    imageComponent: 'none',
    dataProvider: keywordsTable(),
  }),
)
