/*
 * Checks webService against the demo service in two ways. Planned answers with odd keys and values
 * show how raw data is read, while the demo's own data must give the same totals through different
 * calls. The clock is set to a fixed instant before each test. The last test holds one request
 * back to see in which order the filter changes go out.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import type { TimelineHandler } from '@/services/analytics/common/timeline/models'
import { stgBlogId } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'
import { webService } from './WebService'

const service = useDemoService()
beforeEach(async () => {
  await service.reset({ now: '2026-04-14T10:00:20Z' })
  await service.signIn('marta')
})

/**
 * The whole of March 2026 in local time, as months count from 0. It ends before the instant the
 * clock is set to, so the period is complete.
 */
const range = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31, 23, 59, 59) }
const sum = (list: { value: number }[] = []) => list.reduce((total, { value }) => total + value, 0)
const answer = (path: string, body: unknown) =>
  service.planAnswer({ path: `api/stats/${path}`, status: 200, body })

describe('answers', () => {
  // Each entry holds a path, a call, the planned body and the expected result. The first body adds
  // up to 10, so 5 is 50 percent; its 'Directo' loses the source while 'direct' keeps it. Empty
  // countries and cities are dropped but still count in the total, which leaves ES at 7 of 10. The
  // 'rt' lists carry no percentages, and '/100%', which can't be decoded, stays as it is.
  it.each<[string, () => Promise<unknown>, unknown, unknown]>([
    [
      'distribution/sources',
      () => webService.getTrafficSources(range),
      { Directo: 2, direct: 2, 'news+site%20x%2B': 5, '': 1 },
      [
        { source: 'news site x+', value: 5, percent: 50 },
        { value: 2, percent: 20 },
        { source: 'direct', value: 2, percent: 20 },
        { source: '', value: 1, percent: 10 },
      ],
    ],
    [
      'distribution/referers',
      () => webService.getPageViews(range),
      { 'a+b%2Fc': 0, '': 0 },
      [{ url: 'a+b/c', value: 0, percent: 0 }],
    ],
    [
      'distribution/country',
      () => webService.getCountriesDistribution(range),
      { '': '3', ES: '7' },
      [{ code: 'ES', value: 7, percent: 70 }],
    ],
    [
      'distribution/country',
      () => webService.getCitiesDistribution(range, 'ES'),
      { 'san+sebasti%C3%A1n': 3, '': 1 },
      [{ name: 'San sebastián', value: 3, percent: 75 }],
    ],
    [
      'rt/distribution/countries',
      () => webService.getCurrentCountriesDistribution(),
      { NULL: 4, '': 3, NL: 1 },
      [{ code: 'NL', value: 1 }],
    ],
    [
      'rt/distribution/referers',
      () => webService.getCurrentPageViewsToday(),
      { '/100%': 1 },
      [{ url: '/100%', value: 1 }],
    ],
    [
      'rt/sessions',
      () => webService.getActivityTimelineAndSessions(),
      '',
      { timelinePoints: [], sessions: [] },
    ],
    [
      'rt/sessions',
      () => webService.getActivityTimelineAndSessions(),
      { timeline: { 2: '7', 1: '12' }, sessions: [{ pagesCount: '3' }] },
      {
        timelinePoints: [
          { date: new Date(1), value: 12 },
          { date: new Date(2), value: 7 },
        ],
        sessions: [{ pagesCount: 3, events: [], country: '' }],
      },
    ],
    [
      'posts',
      () => webService.getPosts(range, 'UTC'),
      [{ title: 'Oak', date: null, commentsCount: null, pageViews: 0, totalPageViews: 9 }],
      [{ title: 'Oak', type: 'POST', metrics: { pageViews: 0, totalPageViews: 9 } }],
    ],
  ])('reads %s', async (path, ask, body, expected) => {
    await answer(path, body)
    // toEqual passes over undefined keys, so the null date of the post needs no mention in the
    // expected row.
    expect(await ask()).toEqual(expected)
  })

  it('orders the hours, and keeps both of those that the end of summer time makes alike', async () => {
    // In Central European time both instants read 02:00, first at +02:00 and then at +01:00. The
    // later one is listed first, with value 0, so the expected [1, 0] proves the sorting, and two
    // keys prove that neither hour replaced the other.
    const hours = ['2026-10-25T01:00:00Z', '2026-10-25T00:00:00Z'].map(Date.parse)
    await answer('rt/pvperhour', Object.fromEntries(hours.map((hour, index) => [hour, index])))
    const perHour = await webService.getPageViewsLast24Hours()
    expect(Object.keys(perHour).map(Date.parse)).toEqual([hours[1], hours[0]])
    expect(Object.values(perHour)).toEqual([1, 0])
  })
})

describe("the demo's website", () => {
  // Adds up the points themselves, without the handler's own aggregation.
  const totalOf = async ({ dataHandler }: TimelineHandler) => sum(await dataHandler(range))

  it('has lists that add up to their series, and details to their rows', async () => {
    const sources = await webService.getTrafficSources(range)
    const countries = await webService.getCountriesDistribution(range)
    expect(sum(sources)).toBe(await totalOf(webService.webAnalyticsVisitsTimelineHandler))
    expect(sum(countries)).toBe(await totalOf(webService.webAnalyticsVisitorsTimelineHandler))
    expect(sum(await webService.getPageViews(range))).toBe(
      await totalOf(webService.webAnalyticsPageViewsTimelineHandler),
    )
    // Posts are rows without a count, so their number is held against the sum of the series.
    expect(await webService.getPosts(range, 'UTC')).toHaveLength(
      await totalOf(webService.webAnalyticsPostsTimelineHandler),
    )

    // The details of one source or country must add up to its row in the list above. The city
    // check needs ES to be the demo's largest country, since it compares with the first row.
    const maps = sources.find(({ source }) => source === 'Google Maps')
    expect(sum(await webService.getTrafficSourceDetails(range, 'Google Maps'))).toBe(maps!.value)
    expect(sum(await webService.getCitiesDistribution(range, 'ES'))).toBe(countries[0]!.value)
  })

  it('counts every real-time figure from the same visits', async () => {
    const { timelinePoints, sessions } = await webService.getActivityTimelineAndSessions()
    const values = await webService.getStatsPageToday()
    expect(values).toEqual({
      pageViews: sum(await webService.getCurrentPageViewsToday()),
      sessionsAccount: sum(await webService.getCurrentTrafficSource()),
      visitors: sum(await webService.getCurrentCountriesDistribution()),
      activeVisits: sessions.length,
      reading: sum(await webService.getCurrentPageViewsNow()),
    })
    const views = sessions.flatMap(({ events }) => events)
    // A session can hold views from before the first point of the timeline, so these are left out
    // of the comparison.
    expect(sum(timelinePoints)).toBe(views.filter(({ date }) => date >= +timelinePoints[0]!.date).length)
    for (const { events, lastDate } of sessions) expect(events.at(-1)!.date).toBe(+lastDate!)

    // The later count must be held against `pageViews`, read after the clock moved: the minute
    // itself adds views, which would blur the effect of the filter if the first values were used.
    await service.moveClock({ by: 60_000 })
    const { pageViews } = await webService.getStatsPageToday()
    expect(pageViews).toBeGreaterThan(values.pageViews!)
    await webService.setOwnVisitsExcluded(101, true)
    expect((await webService.getStatsPageToday()).pageViews).toBeLessThan(pageViews!)
  })
})

it('changes the own-visit filter in the order asked, for the brand named, also after a failure', async () => {
  const path = 'api/v2/settings/brands/ip-filters'
  const sent = async () => (await service.requests(path)).map(({ method }) => method)
  // The DELETE is kept waiting until it is released, and then fails with 500.
  await service.planAnswer({ path, status: 500, hold: 'first' })
  // The catch is attached at once, so the later failure is handled and can be compared as a plain
  // value.
  const first = webService.setOwnVisitsExcluded(101, false).catch(() => 'failed')
  // Neither this change nor the read below is awaited, because both have to queue behind the held
  // request.
  void webService.setOwnVisitsExcluded(101, true)
  const read = webService.areOwnVisitsExcluded(101)
  // The current brand changes while two requests still wait. The last check, that 102 has no
  // filter, shows that they kept to the brand they were given.
  await stgBlogId.set(102)
  await vi.waitFor(async () => expect(await sent()).toEqual(['DELETE']))

  await service.release('first')
  // The read gives true because the POST went out although the DELETE before it had failed.
  expect([await first, await read]).toEqual(['failed', true])
  expect(await sent()).toEqual(['DELETE', 'POST', 'GET'])
  expect(await webService.areOwnVisitsExcluded(102)).toBe(false)
})
