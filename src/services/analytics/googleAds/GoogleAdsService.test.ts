/*
 * Checks the service against the demo service by comparing figures that come by separate requests:
 * the cards of one campaign with its row, and a campaign's keywords with its totals. The last two
 * tests plan an answer to see how empty values are read. The clock is fixed after the month in
 * question, so its figures are complete.
 */
import { beforeEach, expect, it } from 'vitest'
import type { TableData } from '@/services/analytics/common/table/models'
import type { ExtraParams, TimelineHandler } from '@/services/analytics/common/timeline/models'
import { useDemoService } from '@/test/service'
import { googleAdsService } from './GoogleAdsService'

const service = useDemoService()
beforeEach(async () => {
  await service.reset({ now: '2026-04-14T10:00:00Z' })
  await service.signIn('marta')
})

const range = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31, 23, 59, 59) }

/**
 * The extra parameters go to both steps, because some handlers add up the points and others send a
 * request of their own for the figure. Leaving them out of either would lose the campaign's filter
 * there.
 */
const figureOf = async (handler: TimelineHandler, extra?: ExtraParams) =>
  (await handler.firstOrderAggregationHandler?.(handler.key, handler.dataHandler(range, extra), range, extra))
    ?.value

/**
 * A row without the metric turns the sum into NaN, so a missing figure fails the test instead of
 * counting as 0.
 */
const total = (rows: TableData[], metric: string) =>
  rows.reduce((sum, row) => sum + Number(row.metrics[metric]), 0)

it.each([
  ['impressionsTimelineHandler', 'impressions'],
  ['costTimelineHandler', 'spent'],
  ['clicksTimelineHandler', 'clicks'],
  ['conversionsTimelineHandler', 'conversions'],
  ['cpmPerformanceTimelineHandler', 'cpm'],
  ['cpcPerformanceTimelineHandler', 'cpc'],
  ['ctrPerformanceTimelineHandler', 'ctr'],
  ['roasPerformanceTimelineHandler', 'roas'],
  ['conversionValuePerformanceTimelineHandler', 'conversionValue'],
] as const)('%s of one campaign gives the %s of its row', async (handler, metric) => {
  // A single campaign is picked so that a handler which ignored the filter would give the sum of
  // them all and fail.
  const { id, metrics } = (await googleAdsService.getCampaigns(range, 'UTC'))[1]!
  expect(metrics[metric]).toBeGreaterThan(0)
  // Compared approximately, because adding decimals leaves small rounding differences.
  expect(await figureOf(googleAdsService[handler], { campaignid: id })).toBeCloseTo(Number(metrics[metric]))
})

it("lists a campaign's own keywords, which add up to it", async () => {
  const { id, metrics } = (await googleAdsService.getCampaigns(range, 'UTC'))[1]!
  // The list takes its filter as 'campaign', the timelines take theirs as 'campaignid'.
  const keywords = await googleAdsService.getKeywords(range, 'UTC', undefined, { campaign: id })
  expect(total(keywords, 'clicks')).toBe(metrics.clicks)
  expect(total(keywords, 'cost')).toBeCloseTo(Number(metrics.spent))
})

it('leaves only the card empty whose figure is an empty text', async () => {
  const body = { adwords_AverageCpm: 4.2, adwords_Ctr: '' }
  // Each of the two handlers asks for the figures itself, so the answer is planned twice.
  await service.planAnswer({ path: 'api/stats/aggregations/adwordsPerformance', status: 200, body, times: 2 })
  expect(await figureOf(googleAdsService.cpmPerformanceTimelineHandler)).toBe(4.2)
  expect(await figureOf(googleAdsService.ctrPerformanceTimelineHandler)).toBeUndefined()
})

it.each([0, '', null])('gives a campaign that was updated at %j no date', async updated => {
  const body = [{ providerCampaignId: '7', objective: 'SEARCH', updated, purchaseROAS: null, spent: 0 }]
  await service.planAnswer({ path: 'api/stats/adwords/campaigns', status: 200, body })
  // The objective is gone as well, since this list shows none. The null is left out of the
  // metrics, but the 0 spent stays.
  expect(await googleAdsService.getCampaigns(range, 'UTC')).toEqual([{ id: '7', metrics: { spent: 0 } }])
})
