/*
 * Builds the demo figures of TikTok's advertising network from a fixed list of campaign plans. The
 * shared campaign helpers do the counting; what is added here is the naming, as the same seven
 * measures are offered under one set of names for the whole account and another for a single
 * campaign.
 */
import { campaignsOf, measuresOfCampaigns } from '../campaigns.ts'
import type { CampaignPlan } from '../campaigns.ts'
import { onlyIf } from '../measures.ts'
import type { Measures, Network } from '../network.ts'

// prettier-ignore
const plans: CampaignPlan[] = [
  { name: 'Beans by post', objective: 'CONVERSIONS', days: [1, 31], budget: 11, cpm: 4.6, ctr: 1.3, conversionRate: 6 },
  { name: 'Students of Madrid', objective: 'REACH', days: [1, 12], budget: 6, cpm: 1.5, ctr: 0.5, conversionRate: 3 },
  { name: 'Barista for a day', objective: 'LEAD_GENERATION', days: [8, 18], budget: 8, cpm: 5.8, ctr: 1.6, conversionRate: 9 },
  { name: 'The crunch test', objective: 'VIDEO_VIEWS', days: [14, 24], budget: 7, cpm: 1.9, ctr: 0.7, conversionRate: 2 },
  { name: 'Weekend brunch', objective: 'TRAFFIC', days: [21, 29], budget: 9, cpm: 3.4, ctr: 1.8, conversionRate: 4 },
]

const { spend, impressions, clicks, conversions, cpm, cpc, ctr } = measuresOfCampaigns(plans)

/**
 * The prefix and the suffix together form the public name, so `tiktokAds` gives `tiktokAdsCost`
 * and `tiktokAdsCampaign` gives `tiktokAdsCampaignCost`.
 */
const metricsAs = (prefix: string): Measures => ({
  [`${prefix}Cost`]: spend,
  [`${prefix}Impressions`]: impressions,
  [`${prefix}Clicks`]: clicks,
  [`${prefix}Conversions`]: conversions,
  [`${prefix}Cpm`]: cpm,
  [`${prefix}Cpc`]: cpc,
  [`${prefix}Ctr`]: ctr,
})

/**
 * The two conditions are opposites, so for a given account one set applies and the other doesn't.
 */
export const tiktokAds: Network = {
  key: 'tiktokAds',
  connections: ['tiktokads'],
  timelines: {
    ...onlyIf(({ campaignId }) => !campaignId, metricsAs('tiktokAds')),
    ...onlyIf(({ campaignId }) => !!campaignId, metricsAs('tiktokAdsCampaign')),
  },
  answers: {
    'tiktokads/campaigns': (account, days) => campaignsOf(account, plans, days).map(({ row }) => row),
  },
}
