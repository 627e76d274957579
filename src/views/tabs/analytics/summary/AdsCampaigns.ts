/*
 * Defines the brand summary's table of ad campaigns, which brings together campaigns from several
 * networks. The rows come from one handler, and the network of a row decides which detail pages it
 * leads to. No network is set for the page itself, unlike on the pages of a single network.
 */
import type { RouteRecord } from '@/router/records'
import facebookAds from '@/router/routes/analytics/facebookAds/facebookAds.campaigns.routes'
import googleAds from '@/router/routes/analytics/googleAds/googleAds.campaigns.routes'
import tiktokAds from '@/router/routes/analytics/tiktokAds/tiktokAds.campaigns.routes'
import { brandSummaryService } from '@/services/analytics/summary/BrandSummaryService'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { campaignsPage } from '@/views/tabs/analytics/common/table/pages'
import { getObjectiveLabel } from './summary.helpers'

/** A campaign leads to the same pages as in its own network's list. */
const detailPages: Partial<Record<string, RouteRecord[]>> = { facebookAds, googleAds, tiktokAds }

export default campaignsPage(
  'AdsCampaigns',
  'evolution.googleAds.campaigns.list.title',
  'evolution.googleAds.sections.campaigns',
  () => ({
    dateFormat: 'medium',
    textLabelCallback: getObjectiveLabel,
    // A row whose network key is 'googleAds' gets the Google Ads routes. A row without a network,
    // or with a key that the map lacks, gets an empty list rather than undefined.
    navItemsResolver: ({ network }) => detailPages[network?.key ?? ''] ?? [],
    dataProvider: {
      handler: brandSummaryService.getCampaigns,
      columns: [
        field('date', 'date', 'evolution.tables.brandsummary.created'),
        metric('impressions', 'number', 'evolution.tables.brandsummary.impressions', {
          defaultOrderBy: true,
        }),
        metric('clicks', 'number', 'evolution.tables.brandsummary.clicks'),
        metric('cpm', 'number', 'evolution.tables.brandsummary.cpm'),
        metric('cpc', 'number', 'evolution.tables.brandsummary.cpc'),
        metric('spent', 'number', 'evolution.tables.brandsummary.spent'),
      ],
    },
  }),
)
