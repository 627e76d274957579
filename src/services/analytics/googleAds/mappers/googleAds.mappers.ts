/*
 * Turns raw campaigns and keywords into table rows, with the service's names for the metrics
 * replaced by those of the tables.
 */
import { campaignFields } from '@/services/analytics/common/table/campaigns'
import type { TableData } from '@/services/analytics/common/table/models'
import { present } from '@/services/analytics/common/table/rows'
import type { GoogleAdsCampaignsRaw, GoogleAdsKeywordsRaw } from '@/services/analytics/googleAds/models'

/**
 * The changed fields go into a copy, so the raw record stays as it was. An empty text counts as no
 * date too.
 */
export const mapGoogleAdsCampaignsRawToTableData = (raw: GoogleAdsCampaignsRaw): TableData => ({
  // This list shows no type of campaign, and 0 stands for no date.
  ...campaignFields({ ...raw, objective: null, updated: raw.updated || null }),
  metrics: present(raw, 'impressions', 'clicks', 'conversions', 'cpm', 'cpc', 'ctr', 'spent', {
    conversionValue: 'allConversionsValue',
    roas: 'purchaseROAS',
  }),
})

/**
 * A keyword's expense stays 'cost', whereas a campaign's is 'spent'.
 */
export const mapGoogleAdsKeywordsRawToKeywordsData = (raw: GoogleAdsKeywordsRaw): TableData => ({
  type: 'KEYWORD',
  text: raw.name ?? undefined,
  metrics: present(raw, 'impressions', 'clicks', 'conversions', 'cost', {
    cpm: 'averageCPM',
    cpc: 'averageCPC',
    ctr: 'CTR',
  }),
})
