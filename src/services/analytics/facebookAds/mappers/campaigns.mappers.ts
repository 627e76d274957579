/*
 * Turns one raw campaign into a table row. The mapper first derives two pairs of a figure and a
 * caption, one for the results and one for the conversions, from the objective, the event type and
 * the action counts. The figures then join the plainly copied metrics, while the captions go into
 * itemizedMetrics, so a reader of the row has to combine the two. Nothing is kept between calls.
 */
import { toFigure } from '@/services/analytics/common/figure'
import { campaignFields } from '@/services/analytics/common/table/campaigns'
import type { TableData } from '@/services/analytics/common/table/models'
import { present } from '@/services/analytics/common/table/rows'
import type { FacebookAdsCampaignsRaw } from '@/services/analytics/facebookAds/models'
import { objectives } from '@/services/analytics/facebookAds/objectives'
import { conversionsTransformMap } from './conversions'

/** The metrics that count one type of action. */
const ACTION_METRICS = {
  landingPageViews: 'landing_page_view',
  linkClicks: 'link_click',
  conversion: 'offsite_conversion',
  pageInteractions: 'page_engagement',
  postInteractions: 'post_engagement',
  postReactions: 'post_reaction',
  postSave: 'onsite_conversion.post_save',
  videoViews: 'video_view',
  thruPlays: 'video_15_sec_watched_actions.video_views',
  videoPlayActions: 'video_play_actions.video_views',
  photoViews: 'photo_view',
  costPerEstimatedAdRecallers: 'cost_per_estimated_ad_recallers',
  estimatedAdRecallers: 'estimated_ad_recallers',
  omniPurchase: 'omni_purchase',
  posts: 'post',
  purchases: 'purchase',
  offsitePurchases: 'offsite_conversion.fb_pixel_purchase',
  comments: 'comment',
  pageLikes: 'like',
}

/**
 * Used twice: as the key of the count in the actions, and as the key of the caption that all
 * custom event types share.
 */
const CUSTOM_CONVERSIONS = 'offsite_conversion.fb_pixel_custom'

/** A conversion that the advertiser defined comes as "offsite_conversion.custom." and its number. */
const isCustomEventType = (type: string) => /offsite_conversion.custom./.test(type)

/** What the campaign's objective aims at: how many, and of what. */
function resultsOf({ objective, conversions, actions }: FacebookAdsCampaignsRaw) {
  // The actions can be null and a type can be missing; both give undefined, which stays distinct
  // from a counted 0.
  const count = (type: string) => toFigure(actions?.[type])
  const counted = (type: string, caption: string) => ({ results: count(type), caption })
  // An objective without a case of its own, or none at all, ends in the default branch.
  switch (objective) {
    case 'LEAD_GENERATION':
      return counted('leadgen_other', 'lead')
    case 'PAGE_LIKES':
      return counted('like', 'pageLikes')
    case 'POST_ENGAGEMENT':
      return counted('post_engagement', 'postInteractions')
    case 'VIDEO_VIEWS':
      return counted('video_view', 'videoViews')
    case 'MESSAGES': {
      // A missing count is taken as 0, so this objective has a number even without actions: 3 and
      // 2 give 5, nothing at all gives 0.
      const replies = count('onsite_conversion_messaging_reply') ?? 0
      const firstReplies = count('onsite_conversion_messaging_first_reply') ?? 0
      return { results: replies + firstReplies, caption: 'replies' }
    }
    case 'LINK_CLICKS':
      // A count of 0 is passed over like a missing one, and the caption changes with the figure: 0
      // landing page views and 12 link clicks give 12 as 'linkClicks'.
      if (count('landing_page_view')) return counted('landing_page_view', 'landingPageViews')
      return counted('link_click', 'linkClicks')
    case 'REACH':
      if (count('photo_view')) return counted('photo_view', 'photoViews')
      if (count('video_view')) return counted('video_view', 'videoViews')
      // Reached when neither count is above 0. A 0 is still reported as 0 and a missing count as
      // undefined, but no caption claims what was counted.
      return { results: count('photo_view') ?? count('video_view'), caption: '' }
    default:
      // Read from the campaign's own field and not from its actions: 6 likes and 11 conversions
      // give 11.
      return { results: conversions, caption: 'conversions' }
  }
}

/** What the campaign counts as a conversion, and how many of the advertiser's own there were. */
function conversionsOf({ customEventType: type, actions }: FacebookAdsCampaignsRaw) {
  // Counted before the type is looked at, because the figure is returned even for a campaign
  // without an event type.
  const offsiteCustom = toFigure(actions?.[CUSTOM_CONVERSIONS])
  if (!type) return { offsiteCustom, caption: undefined }
  // A type that the map lacks serves as its own caption.
  if (!isCustomEventType(type)) return { offsiteCustom, caption: conversionsTransformMap[type] ?? type }
  // The || is deliberate in effect: a total of 0 gives way to the count of this one type, so 0 and
  // 2 give 2, while 5 and 2 give 5. With ?? the 0 would win.
  return {
    offsiteCustom: offsiteCustom || actions?.[type],
    caption: conversionsTransformMap[CUSTOM_CONVERSIONS],
  }
}

/**
 * An objective that the list lacks is passed on as it came, and a missing one leaves the text
 * undefined.
 */
export function mapFacebookAdsCampaignsRawToTableData(raw: FacebookAdsCampaignsRaw): TableData {
  const results = resultsOf(raw)
  const conversions = conversionsOf(raw)
  // The groups of metrics share no key, so none overwrites another; a new metric has to keep it
  // that way. Note that 'conversion' is an action count and 'conversions' the campaign's own
  // figure.
  return {
    ...campaignFields(raw),
    text: raw.objective ? (objectives[raw.objective] ?? raw.objective) : undefined,
    metrics: {
      ...present(raw, 'impressions', 'reach', 'clicks', 'conversions', 'cpm', 'cpc', 'ctr', 'spent'),
      ...present(raw, { roas: 'purchaseROAS', conversionValue: 'allConversionsValue' }),
      ...present(raw.actions, ACTION_METRICS),
      ...present(results, 'results'),
      ...present(conversions, 'offsiteCustom'),
    },
    itemizedMetrics: { conversions: [{ text: conversions.caption }], results: [{ text: results.caption }] },
  }
}
