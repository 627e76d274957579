import { campaignFields, type CampaignRaw } from '@/services/analytics/common/table/campaigns'
import type { TableData } from '@/services/analytics/common/table/models'
import { present } from '@/services/analytics/common/table/rows'

export const mapTiktokAdsCampaignsRawToTableData = (raw: CampaignRaw): TableData => ({
  ...campaignFields(raw),
  metrics: present(raw, 'impressions', 'clicks', 'conversions', 'cpm', 'cpc', 'ctr', { cost: 'spent' }),
})
