/*
 * Feeds hand-made raw campaigns to the mapper and checks the rows that come back. Three things are
 * covered: which figure and caption an objective gets as its results, how custom conversions are
 * counted and captioned, and what happens to values that are 0, null or absent. The cases go
 * through rowOf, which supplies the two identifiers, so that a case states just the fields it is
 * about.
 */
import { expect, it } from 'vitest'
import type { FacebookAdsCampaignsRaw } from '@/services/analytics/facebookAds/models'
import { mapFacebookAdsCampaignsRawToTableData } from './campaigns.mappers'

/**
 * The case's fields are spread last, so a case could also replace the two identifiers.
 */
const rowOf = (fields: Partial<FacebookAdsCampaignsRaw>) =>
  mapFacebookAdsCampaignsRawToTableData({ providerCampaignId: '42', providerId: 'act_1', ...fields })

/** As the service may write them. */
const asTexts = (actions: Record<string, number>) =>
  Object.fromEntries(Object.entries(actions).map(([type, count]) => [type, String(count) as never]))

/**
 * The two counts differ, so the expected 5 can only come from adding them: 3 + 2.
 */
const REPLIES = { onsite_conversion_messaging_reply: 3, onsite_conversion_messaging_first_reply: 2 }

// The campaign has 11 conversions in each case, so an 11 shows that the default branch answered
// instead of an action count. The text cases matter because '0' is truthy: without a conversion to
// a number, REACH would stop at the photo views and never reach the 9 video views.
it.each([
  ['LEAD_GENERATION', { leadgen_other: 4, lead: 9 }, 4, 'lead'],
  ['PAGE_LIKES', { like: 6 }, 6, 'pageLikes'],
  ['POST_ENGAGEMENT', { post_engagement: 30, page_engagement: 31 }, 30, 'postInteractions'],
  ['VIDEO_VIEWS', { video_view: 9 }, 9, 'videoViews'],
  ['MESSAGES', REPLIES, 5, 'replies'],
  ['MESSAGES', undefined, 0, 'replies'],
  ['MESSAGES', asTexts(REPLIES), 5, 'replies'],
  ['LINK_CLICKS', { landing_page_view: 8, link_click: 12 }, 8, 'landingPageViews'],
  ['LINK_CLICKS', { landing_page_view: 0, link_click: 12 }, 12, 'linkClicks'],
  ['REACH', { photo_view: 7, video_view: 9 }, 7, 'photoViews'],
  ['REACH', { photo_view: 0, video_view: 9 }, 9, 'videoViews'],
  ['REACH', asTexts({ photo_view: 0, video_view: 9 }), 9, 'videoViews'],
  ['REACH', null, undefined, ''],
  ['CONVERSIONS', { like: 6 }, 11, 'conversions'],
  ['OUTCOME_SALES', {}, 11, 'conversions'],
])('the results of %s with %j are %s %s', (objective, actions, results, text) => {
  const row = rowOf({ objective, actions, conversions: 11 })
  // toEqual makes no difference between a missing key and an undefined one, so the REACH case
  // without actions may leave the results out.
  expect([row.metrics.results, row.itemizedMetrics?.results]).toEqual([results, [{ text }]])
})

const OWN = 'offsite_conversion.custom.123'
const ALL_CUSTOM = 'offsite_conversion.fb_pixel_custom'

// Only a type with the custom prefix falls back from a total of 0 to its own count, here 2. For
// 'donate' the 0 stays, although 3 donations were counted.
it.each([
  [OWN, { [ALL_CUSTOM]: 5, [OWN]: 2 }, 5, 'offsiteCustom'],
  [OWN, { [ALL_CUSTOM]: 0, [OWN]: 2 }, 2, 'offsiteCustom'],
  ['omni_purchase', { omni_purchase: 3 }, undefined, 'omniPurchase'],
  ['donate', { [ALL_CUSTOM]: 0, donate: 3 }, 0, 'donate'],
  [null, { [ALL_CUSTOM]: 5 }, 5, undefined],
])(
  'the conversion type %s with %j counts %s custom ones and reads %s',
  (customEventType, actions, count, text) => {
    const row = rowOf({ customEventType, actions })
    expect([row.metrics.offsiteCustom, row.itemizedMetrics?.conversions]).toEqual([count, [{ text }]])
  },
)

it('keeps a 0, leaves out what is missing, and passes an unknown objective on', () => {
  const row = rowOf({ objective: 'OUTCOME_SALES', spent: 0, cpc: null, actions: { like: 0, comment: null } })
  // toStrictEqual does tell a missing key from an undefined one, so this proves that cpc, comments
  // and results are left out altogether.
  expect(row.metrics).toStrictEqual({ spent: 0, pageLikes: 0 })
  expect([row.text, row.date]).toEqual(['OUTCOME_SALES', undefined])
})
