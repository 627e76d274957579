/*
 * Checks which series a brand gets for its connections, and how a campaign's objective is worded
 * for each network.
 */
import { expect, it } from 'vitest'
import { mapGenericCampaignRawToTableData } from '@/services/analytics/summary/mappers/brandSummary.mappers'
import { FACEBOOK, LINKED_IN, TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import type { NetworkConnection } from '@/services/settings/brand/models'
import { aBrand } from '@/test/builders'
import { createDatasetProviders, getObjectiveLabel, type SummarySeries } from './summary.helpers'

/**
 * The handlers return no points, since the test looks just at which ones are picked.
 */
const series = (['facebook', 'linkedin', 'tiktok'] as const).map((key): SummarySeries => [
  key,
  { key, dataHandler: async () => [] },
])

// The order comes from the series: the second brand has LinkedIn first, yet Facebook leads. Two
// TikTok accounts give one series, because the search stops at the first match.
it.each<[string, Omit<NetworkConnection, 'identifier'>[], string[]]>([
  [
    'a group and a personal profile',
    [
      { network: FACEBOOK, kind: 'group' },
      { network: LINKED_IN, kind: 'personal' },
    ],
    [],
  ],
  [
    'a company, a group and a page',
    [
      { network: LINKED_IN, kind: 'company' },
      { network: FACEBOOK, kind: 'group' },
      { network: FACEBOOK, kind: 'page' },
    ],
    ['facebook', 'linkedin'],
  ],
  [
    'two TikTok accounts',
    [
      { network: TIKTOK, kind: 'personal' },
      { network: TIKTOK, kind: 'company' },
    ],
    ['tiktok'],
  ],
])('finds the series of a brand with %s', (_case, connections, keys) => {
  const brand = aBrand({ connections: connections.map(each => ({ ...each, identifier: '1' })) })
  expect(createDatasetProviders(brand, series).map(({ handler }) => handler.key)).toEqual(keys)
})

// The raw network is matched in any case, and adwords stands for Google Ads. An objective that
// isn't known stays as it is for Facebook but turns empty for Google and TikTok.
it.each([
  ['FACEBOOKADS', 'LEAD_GENERATION', 'Leads'],
  ['facebookAds', 'HOLOGRAM', 'HOLOGRAM'],
  ['facebookads', null, ''],
  ['adwords', 'MULTI_CHANNEL', 'Multi channel'],
  ['adwords', 'HOLOGRAM', ''],
  ['tiktokads', 'LEAD_GENERATION', 'Lead generation'],
  ['tiktokads', 'CATALOG_SALES', ''],
  ['tiktokads', 'ENGAGEMENT', ''],
  ['facebook', 'REACH', ''],
])('names the objective of a campaign on %s, %s: "%s"', (network, objective, label) => {
  expect(getObjectiveLabel(mapGenericCampaignRawToTableData({ network, objective }))).toBe(label)
})
