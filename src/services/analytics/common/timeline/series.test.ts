/*
 * Checks the two makers of point sources, and the distribution service beside them, with the real
 * repositories over a stubbed `http.get`. Each case plans the answer first, then runs a handler
 * over October 2023 and compares the request's parameters or the result. Spies and environment
 * stubs are undone after each test, so a planned answer or a time zone can't leak into the next.
 */
import { format } from 'date-fns'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { http } from '@/api/http'
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'
import { AnalyticsDistributionsRepository } from '@/api/v2/analytics/AnalyticsDistributionsRepository'
import { AnalyticsTimelinesRepository } from '@/api/v2/analytics/AnalyticsTimelinesRepository'
import { distributionService } from '../distribution/DistributionService'
import { newer, older } from './series'

/** The clocks of Madrid go back within it. */
const october = () => ({ start: new Date(2023, 9, 1), end: new Date(2023, 9, 31, 23, 59, 59, 999) })
const answer = (data: unknown) => vi.spyOn(http, 'get').mockResolvedValue({ status: 200, data })

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllEnvs()
})

it("asks the older API for the device's days with the page's filter, and transforms the values", async () => {
  class Base extends metricsOf(EvolutionTimelineRepository, { duration: 'timeline/streamDuration' }) {}
  const repository = new (metricsOf(Base, { views: 'timeline/views' }))()
  // Time and value both come as text, the time in milliseconds. The 5400 seconds pass through the
  // transform as 5400 / 3600 = 1.5 hours.
  const get = answer([[String(october().start.getTime()), '5400']])
  const hours = older(
    (range, extra) => repository.duration(range, extra),
    seconds => seconds / 3600,
  )

  expect(await hours(october(), { videoId: 7 })).toEqual([{ date: october().start, value: 1.5 }])
  expect(get).toHaveBeenCalledWith('api/stats/timeline/streamDuration', {
    params: { start: '20231001', end: '20231031', videoId: 7 },
  })
})

describe('the newer API', () => {
  const repository = new AnalyticsTimelinesRepository('tiktok')
  const views = newer(repository, 'views')

  // The range has a different offset at each end, +02:00 and +01:00, so one offset used for both
  // would fail the first row. The page's 'account' must give way to 'posts', while its `id` passes
  // untouched.
  it.each([
    ['offset', '2023-10-01T00:00:00+02:00', '2023-10-31T23:59:59+01:00'],
    ['local', '2023-10-01T00:00:00', '2023-10-31T23:59:59'],
  ] as const)("is asked in the %s form, the series' own parameters winning", async (form, from, to) => {
    const get = answer({ data: [] })
    await newer(
      repository,
      'views',
      { metricType: 'posts' },
      form,
    )(october(), { metricType: 'account', id: 7 })
    expect(get).toHaveBeenCalledWith('api/v2/analytics/timelines', {
      params: { from, to, metric: 'views', network: 'tiktok', metricType: 'posts', id: 7 },
    })
  })

  it.each(['Europe/Madrid', 'America/Los_Angeles', 'Pacific/Auckland'])(
    'keeps each point on its day in %s, whatever its offset',
    async zone => {
      // The zone must be set before `october()` and the mapping build their local dates.
      vi.stubEnv('TZ', zone)
      const times = [
        '01T00:00:00+0200',
        '02T12:00:00-0700',
        '03T23:30:00-04:00',
        '04T00:00:00Z',
        '31T23:00:00',
      ]
      // The first value is null and must come out as NaN without losing its point. The sixth time
      // is no date, and its point must be gone.
      const values = [...times, 'never'].map((time, index) => ({
        dateTime: `2023-10-${time}`,
        value: index || null,
      }))
      // The same series comes twice, yet five points are expected, not ten.
      answer({ data: [{ values }, { values }] })

      const points = await views(october())
      expect(points?.map(({ date, value }) => `${format(date, 'dd HH:mm')} ${value}`)).toEqual([
        '01 00:00 NaN',
        '02 12:00 1',
        '03 23:30 2',
        '04 00:00 3',
        '31 23:00 4',
      ])
    },
  )

  it.each(['', null, {}, { data: [] }])('has no points and no shares in the answer %j', async body => {
    answer(body)
    expect(await views(october())).toEqual([])
    expect(await sources()).toEqual({})
  })

  const sources = () =>
    distributionService.getDistributionSeries(
      october(),
      range => new AnalyticsDistributionsRepository('tiktok').search(range, 'impressionSources'),
      undefined,
      distributionService.getApiRangeISO8601LocalFormat,
    )

  it('gives a breakdown by label, the later value of a repeated one', async () => {
    // The values are the indexes: 'feed' gets 0 and then 3, but keeps its first place. JavaScript
    // lists the integer-like key 7 ahead of the others.
    answer({ data: ['feed', 'search', 7, 'feed'].map((key, value) => ({ key, value })) })
    expect(Object.entries(await sources()).join(' ')).toBe('7,2 feed,3 search,1')
  })
})
