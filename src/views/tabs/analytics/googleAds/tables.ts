/*
 * Describes the two Google Ads tables, campaigns and keywords, as providers that pair a service
 * method with a list of columns. Both spread the same five result columns between their own
 * leading and closing ones, so a change to that group shows in both tables.
 */
import { googleAdsService } from '@/services/analytics/googleAds/GoogleAdsService'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import type { TableDataProvider } from '@/views/tabs/analytics/common/table/models'

/**
 * A function rather than a constant, so each table builds its own array.
 */
const resultColumns = () => [
  metric('clicks', 'number', 'evolution.tables.googleAds.clicks'),
  metric('conversions', 'number', 'evolution.tables.googleAds.conversions'),
  metric('cpm', 'number', 'evolution.tables.googleAds.CPM'),
  metric('cpc', 'number', 'evolution.tables.googleAds.CPC'),
  metric('ctr', 'number', 'evolution.tables.googleAds.CTR'),
]

/**
 * Rows are ordered by date unless another order is picked. The spread puts the shared columns
 * right after impressions.
 */
export const campaignsTable = (): TableDataProvider => ({
  handler: googleAdsService.getCampaigns,
  columns: [
    field('date', 'date', 'evolution.tables.googleAds.updated', { defaultOrderBy: true }),
    metric('impressions', 'number', 'evolution.tables.googleAds.impressions'),
    ...resultColumns(),
    metric('conversionValue', 'number', 'evolution.tables.googleAds.allConversionsValue'),
    metric('roas', 'number', 'evolution.tables.googleAds.purchaseROAS'),
    metric('spent', 'number', 'evolution.tables.googleAds.spent'),
  ],
})

/** Of the whole account, or of a single campaign. */
export const keywordsTable = (): TableDataProvider => ({
  handler: googleAdsService.getKeywords,
  columns: [
    field('text', 'string', 'evolution.tables.googleAds.keyword', { reverseOrderBy: true }),
    metric('impressions', 'number', 'evolution.tables.googleAds.impressions', { defaultOrderBy: true }),
    ...resultColumns(),
    metric('cost', 'number', 'evolution.tables.googleAds.spent'),
  ],
})
