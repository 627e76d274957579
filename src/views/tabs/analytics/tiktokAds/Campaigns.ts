/*
 * Sets up the TikTok Ads campaign table: getCampaigns supplies the rows, the columns name the row
 * fields to show, and campaignRoutes is handed over as the navigation items.
 */
import { textOr } from '@/plugins/i18n'
import campaignRoutes from '@/router/routes/analytics/tiktokAds/tiktokAds.campaigns.routes'
import { tiktokAdsService } from '@/services/analytics/tiktokAds/TiktokAdsService'
import { TIKTOK_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { campaignsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The date column alone carries the default order.
 */
export default campaignsPage(
  'Campaigns',
  'evolution.googleAds.campaigns.list.title',
  'evolution.tiktokAds.sections.campaigns',
  () => ({
    network: TIKTOK_ADS,
    navItems: campaignRoutes,
    dateFormat: 'medium',
    // An empty or missing text is returned as it is, so no key with a blank ending is looked up.
    // Otherwise the text ends the key and is also passed as the second argument: for a text of
    // REACH the key is evolution.tiktokAds.objective.REACH and the alternative is REACH itself.
    textLabelCallback: ({ text }) => text && textOr(`evolution.tiktokAds.objective.${text}`, text),
    dataProvider: {
      handler: tiktokAdsService.getCampaigns,
      columns: [
        field('date', 'date', 'evolution.tables.tiktokAds.updated', { defaultOrderBy: true }),
        metric('impressions', 'number', 'evolution.tables.tiktokAds.impressions'),
        metric('clicks', 'number', 'evolution.tables.tiktokAds.clicks'),
        metric('conversions', 'number', 'evolution.tables.tiktokAds.conversions'),
        metric('cpm', 'number', 'evolution.tables.tiktokAds.cpm'),
        metric('cpc', 'number', 'evolution.tables.tiktokAds.cpc'),
        metric('ctr', 'number', 'evolution.tables.tiktokAds.ctr'),
        metric('cost', 'number', 'evolution.tables.tiktokAds.spent'),
      ],
    },
  }),
)
