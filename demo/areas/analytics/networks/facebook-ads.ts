/*
 * Describes the advertising account of Facebook through a fixed set of campaign plans. The shared
 * campaign code turns the plans into measures for the timelines and into one row per campaign. The
 * rows then gain actions, conversions and their value here, all worked out from the row's clicks,
 * so they rise and fall together.
 */
import { campaignsOf, measuresOfCampaigns } from '../campaigns.ts'
import type { CampaignPlan } from '../campaigns.ts'
import { divide, rounded } from '../measures.ts'
import type { Network } from '../network.ts'

interface Plan extends CampaignPlan {
  /** What a conversion is here, and what one is worth. */
  event?: string
  worth?: number
  /** How often each action happens for one click. */
  actions: Record<string, number>
}

/**
 * The three names share one rate, so within a campaign they come to the same number.
 */
const purchases = { purchase: 0.06, omni_purchase: 0.06, 'offsite_conversion.fb_pixel_purchase': 0.06 }
const visits = { link_click: 0.8, landing_page_view: 0.62 }
/**
 * Rates may be above 1, as they are counted per click: 10 clicks make 210 `video_view`.
 */
const views = {
  video_view: 21,
  'video_play_actions.video_views': 58,
  'video_15_sec_watched_actions.video_views': 7,
}
/**
 * Added to the actions of each campaign. A plan that names one of these sets its own rate, because
 * its actions are spread last.
 */
const everywhere = { post_engagement: 1.9, page_engagement: 2, post_reaction: 0.7, comment: 0.05 }

// prettier-ignore
const plans: Plan[] = [
  { name: 'Online shop', objective: 'CONVERSIONS', days: [1, 31], budget: 20, cpm: 7.4, ctr: 1.9, event: 'purchase', worth: 24, actions: { ...visits, ...purchases } },
  { name: 'Around the corner', objective: 'REACH', days: [1, 31], budget: 11, cpm: 2.1, ctr: 0.5, actions: { photo_view: 0.6 } },
  { name: 'New this month', objective: 'POST_ENGAGEMENT', days: [2, 9], budget: 8, cpm: 4.2, ctr: 2.6, actions: { 'onsite_conversion.post_save': 0.12, post: 0.08 } },
  { name: 'Book a table', objective: 'MESSAGES', days: [6, 16], budget: 6, cpm: 8.8, ctr: 1.4, actions: { onsite_conversion_messaging_reply: 0.2, onsite_conversion_messaging_first_reply: 0.14 } },
  { name: 'Behind the scenes', objective: 'VIDEO_VIEWS', days: [11, 20], budget: 7, cpm: 3.1, ctr: 0.8, actions: views },
  { name: 'Workshop sign-ups', objective: 'LEAD_GENERATION', days: [15, 24], budget: 9, cpm: 9.6, ctr: 1.7, event: 'lead', worth: 35, actions: { leadgen_other: 0.09, lead: 0.09 } },
  { name: 'Gift cards', objective: 'LINK_CLICKS', days: [20, 28], budget: 8, cpm: 5.3, ctr: 2.2, actions: visits },
  { name: 'Meet the neighbours', objective: 'PAGE_LIKES', days: [25, 31], budget: 4, cpm: 4.7, ctr: 1.2, actions: { like: 0.45 } },
]

/**
 * These cover all the plans together, while the list of campaigns below has a row for each.
 */
const { spend, impressions, clicks, reach, cpm, cpc, ctr } = measuresOfCampaigns(plans)

export const facebookAds: Network = {
  key: 'facebookAds',
  connections: ['facebookAds'],
  timelines: { spend, impressions, clicks, reach, cpm, cpc, ctr },
  aggregations: { 'facebookads/reach': reach },
  answers: {
    'aggregations/fbAdsPerformance': (account, days) => ({
      cpm: cpm(account, days),
      cpc: cpc(account, days),
      ctr: ctr(account, days),
    }),
    'facebookads/campaigns': (account, days) =>
      campaignsOf(account, plans, days).map(({ plan, row }) => {
        // With 50 clicks, the online shop gets 40 `link_click`, 31 `landing_page_view` and 3
        // `purchase`.
        const actions = Object.fromEntries(
          Object.entries({ ...everywhere, ...plan.actions }).map(([type, rate]) => [
            type,
            Math.round(row.clicks * rate),
          ]),
        )
        // Taken from the rounded actions, so the conversions equal the action that `event` names.
        // A plan without an event has 0.
        const conversions = actions[plan.event ?? ''] ?? 0
        // Three purchases worth 24 each make 72. With 20 spent, the return below is 3.6, and with
        // nothing spent `divide` gives no figure.
        const value = rounded(conversions * (plan.worth ?? 0))
        return {
          ...row,
          actions,
          customEventType: plan.event,
          conversions,
          allConversionsValue: value,
          purchaseROAS: divide(value, row.spent),
        }
      }),
  },
}
