/*
 * Checks the ads cards whose figures come from a request and not from the points. Each test plans
 * the answer on the demo service, then compares the figure and, for the reach, the whole query.
 */
import { beforeEach, expect, it } from 'vitest'
import type { ExtraParams, TimelineHandler } from '@/services/analytics/common/timeline/models'
import { useDemoService } from '@/test/service'
import { facebookAdsService } from './FacebookAdsService'

const service = useDemoService()
beforeEach(() => service.signIn('marta'))

const range = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31, 23, 59, 59) }

/**
 * The points are an empty list, so the expected figures can only come from the handler's own
 * request.
 */
const figureOf = async ({ key, firstOrderAggregationHandler }: TimelineHandler, extra?: ExtraParams) =>
  (await firstOrderAggregationHandler?.(key, Promise.resolve([]), range, extra))?.value

// The one page filter goes out under two names, `campaignid` and `idCampaign`.
it.each([
  [undefined, ''],
  [{ campaignid: '42' }, '&campaignid=42&idCampaign=42'],
])('asks for the reach under the filter %j', async (extra, filter) => {
  const path = 'api/stats/facebookads/metricvalue'
  await service.planAnswer({ path, status: 200, body: 830 })
  expect(await figureOf(facebookAdsService.reachTimelineHandler, extra)).toBe(830)
  const [request] = await service.requests(path)
  expect(request?.query).toBe(`userId=1&blogId=101&start=20260301&end=20260331${filter}&metric=reach`)
})

it('gives each performance card its own figure of the one answer', async () => {
  // The text 'NaN' gives no figure, but 0 is a real one and has to stay.
  const body = { cpm: 4.2, cpc: 'NaN', ctr: 0 }
  // Three cards send a request each, hence the three planned answers.
  await service.planAnswer({ path: 'api/stats/aggregations/fbAdsPerformance', status: 200, body, times: 3 })
  const {
    cpmPerformanceTimelineHandler: cpm,
    cpcPerformanceTimelineHandler: cpc,
    ctrPerformanceTimelineHandler: ctr,
  } = facebookAdsService
  expect(await Promise.all([cpm, cpc, ctr].map(handler => figureOf(handler)))).toEqual([4.2, undefined, 0])
})
