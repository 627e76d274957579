/*
 * Lists the Google Ads campaigns with a table from the shared table builders, a medium date format
 * and the routes for a single campaign's pages.
 */
import campaignRoutes from '@/router/routes/analytics/googleAds/googleAds.campaigns.routes'
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { campaignsPage } from '@/views/tabs/analytics/common/table/pages'
import { campaignsTable } from '@/views/tabs/analytics/googleAds/tables'

export default campaignsPage(
  'Campaigns',
  'evolution.googleAds.campaigns.list.title',
  'evolution.googleAds.sections.campaigns',
  () => ({
    network: GOOGLE_ADS,
    navItems: campaignRoutes,
    dateFormat: 'medium',
    dataProvider: campaignsTable(),
  }),
)
