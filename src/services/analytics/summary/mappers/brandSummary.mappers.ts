/*
 * Turns campaigns and posts of different networks into the same kind of table row. Campaign
 * figures are renamed to lower-case keys, while post figures keep their upper-case names. For
 * posts the nulls stand before the spread, so a figure that is there replaces its null.
 */
import type { TableData } from '@/services/analytics/common/table/models'
import { present, rowDate } from '@/services/analytics/common/table/rows'
import type { GenericCampaignRaw, GenericPostRaw } from '@/services/analytics/summary/models'
import {
  ALL_NETWORKS_MAP,
  FACEBOOK_ADS,
  GOOGLE_ADS,
  TIKTOK_ADS,
} from '@/services/settings/brand/helpers/network.helpers'

/**
 * The keys must be in lower case because the raw name is lowered before the lookup: 'AdWords'
 * finds Google Ads. A missing or unlisted name leaves the row without a network.
 */
const ADS_NETWORKS = new Map([
  ['facebookads', FACEBOOK_ADS],
  ['adwords', GOOGLE_ADS],
  ['tiktokads', TIKTOK_ADS],
])

/** The row's text is the objective's code, in the vocabulary of its network. */
export const mapGenericCampaignRawToTableData = (raw: GenericCampaignRaw): TableData => ({
  id: raw.providerCampaignId ?? undefined,
  network: ADS_NETWORKS.get(raw.network?.toLowerCase() ?? ''),
  date: rowDate(raw.updated),
  title: raw.name ?? undefined,
  text: raw.objective ?? undefined,
  metrics: present(raw.metrics, {
    clicks: 'CLICKS',
    cpc: 'CPC',
    cpm: 'CPM',
    impressions: 'IMPRESSIONS',
    spent: 'SPENT',
  }),
})

/** A figure that the post lacks is null, and so sorts among the zeros. */
export const mapGenericPostRawToTableData = (raw: GenericPostRaw): TableData => ({
  link: raw.link ?? undefined,
  text: raw.text ?? undefined,
  network: ALL_NETWORKS_MAP[raw.network ?? ''],
  date: rowDate(raw.publicationDate),
  imageSrc: raw.picture ?? undefined,
  metrics: {
    ENGAGEMENT: null,
    IMPRESSIONS: null,
    INTERACTIONS: null,
    ...present(raw.metrics, 'ENGAGEMENT', 'IMPRESSIONS', 'INTERACTIONS'),
  },
})
