/*
 * Plans answers for the demo service and checks what the Instagram service makes of them, and also
 * what it asks for. The first half covers rows and distributions: promoted posts, bare records and
 * the split into organic and promoted. The second half reads the recorded requests to check date
 * ranges and the filter for a competitor, and ends with how a single aggregated figure is read.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import type { TimelineHandler } from '@/services/analytics/common/timeline/models'
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { useDemoService } from '@/test/service'

const service = useDemoService()
const answer = (path: string, body: unknown) => service.planAnswer({ path, status: 200, body })
/**
 * Gives undefined if the path was never asked for, so the expectations on it then fail.
 */
const lastQuery = async (path: string) => (await service.requests(path)).at(-1)?.query

const ZONE = 'Europe/Madrid'
/**
 * Months count from 0, so this is March up to the last second of the 31st.
 */
const march = { start: new Date(2030, 2, 1), end: new Date(2030, 2, 31, 23, 59, 59) }

beforeEach(() => service.signIn('marta'))

describe('a post', () => {
  // The totals differ from the organic figures, so a row shows which of the two it used.
  const figures = { impressions: 100, videoViews: 10, impressionsTotal: 170, videoViewsTotal: 15 }

  // A paid null is left out, and a paid 0 is listed but doesn't make the post promoted. One paid
  // figure above 0 is enough to switch both metrics to their totals, even though the impressions
  // have no paid figure.
  it.each([
    ['without paid figures', { impressionsPaid: null }, false, { impressions: 100, videoViews: 10 }, {}],
    [
      'with paid figures of 0',
      { impressionsPaid: 0 },
      false,
      { impressions: 100, videoViews: 10 },
      { impressions: 0 },
    ],
    [
      'with one paid figure',
      { videoViewsPaid: 5 },
      true,
      { impressions: 170, videoViews: 15 },
      { videoViews: 5 },
    ],
  ])('%s shows its totals only when promoted', async (_case, paid, promoted, metrics, promotedMetrics) => {
    await answer('api/stats/instagram/posts', [{ reelId: 'r1', likes: null, ...figures, ...paid }])
    const [row] = await instagramService.getPosts(march, ZONE)
    // The organic figures must be the same in all cases, promoted or not.
    expect(row).toMatchObject({ id: 'r1', promoted, organicMetrics: { impressions: 100, videoViews: 10 } })
    expect([row?.metrics, row?.promotedMetrics]).toEqual([metrics, promotedMetrics])
  })
})

it('makes rows of bare records without inventing a link, a date or a picture', async () => {
  const nameless = { id: 8, displayName: '', screenName: 'casacanela' }
  await answer('api/v2/analytics/competitors/instagram', { data: [{ id: 7, screenName: null }, nameless] })
  // One hashtag has a post without a picture and the other has no posts at all; both still need a
  // list of images.
  await answer('api/stats/instagram/hashtags', [{ posts: [{ imageUrl: null }, { imageUrl: 'a.jpg' }] }, {}])

  expect(await instagramService.getCompetitors(march, ZONE)).toEqual([
    { id: 7, favorite: false, metrics: {} },
    expect.objectContaining({ id: 8, title: 'casacanela', text: '@casacanela' }),
  ])
  expect((await instagramService.getHashtags(march, ZONE)).map(row => row.images)).toEqual([['a.jpg'], []])
})

// Records without figures add nothing: 100 + 5 are organic and 70 promoted, and for the reels 30 +
// 4 and 8. The totals of 170 and 38 in the answers must not be counted.
it('splits the impressions of posts and the views of reels into organic and promoted', async () => {
  await answer('api/stats/instagram/posts', [
    { impressions: 100, impressionsPaid: 70, impressionsTotal: 170 },
    { impressions: 5 },
    {},
  ])
  await answer('api/v2/analytics/reels/instagram', {
    data: [
      { videoViews: 30, videoViewsPaid: 8, videoViewsTotal: 38 },
      { videoViews: 4, videoViewsPaid: null },
      {},
    ],
  })
  expect(await instagramService.getImpressionsStats(march, ZONE)).toEqual({ organic: 105, promoted: 70 })
  expect(await instagramService.getReelsImpressionsStats(march, ZONE)).toEqual({ organic: 34, promoted: 8 })
})

it('asks for new followers from the day before the range, and leaves that day out', async () => {
  const PATH = 'api/stats/timeline/igDeltaFollowers'
  // Day 0 of March is the last day of February, here the 28th. Noon keeps the points well away
  // from the borders of a day.
  const noon = (day: number) => String(new Date(2030, 2, day, 12).getTime())
  await answer(PATH, [
    [noon(0), '9'],
    [noon(1), '-2'],
  ])

  const points = await instagramService.newFollowersTimelineHandler.dataHandler(march)
  // The request starts a day early, but the 9 of that day must not show up in the points. The -2
  // stays, since followers can also be lost.
  expect(await lastQuery(PATH)).toMatch(/&start=20300228&end=20300331$/)
  expect(points?.map(point => point.value)).toEqual([-2])
})

describe("a competitor's filter", () => {
  // The handlers are found by the end of their names, so a new one is tested without being listed
  // here. It has to be a field of the instance, as Object.entries doesn't see methods of the
  // class.
  const handlers = Object.entries(instagramService).filter(([name]) => name.endsWith('TimelineHandler'))

  it("reaches every request of the older API for a competitor's series, and none for the brand's own", async () => {
    const filter = { igcompetitorid: 7 }
    const wrong: string[] = []
    // An empty list answers whatever is asked, up to 100 times, because only the requests matter
    // here.
    await service.planAnswer({ path: 'api/*', status: 200, body: [], times: 100 })
    for (const [name, handler] of handlers as [string, TimelineHandler][]) {
      // The length before the calls marks where this handler's own requests begin.
      const before = (await service.requests()).length
      await handler.firstOrderAggregationHandler?.(
        name,
        Promise.resolve(await handler.dataHandler(march, filter)),
        march,
        filter,
      )
      // Requests to other APIs are left out, so a handler that uses only those passes without
      // being judged.
      const asked = (await service.requests()).slice(before).filter(({ path }) => path.includes('api/stats'))
      const isCompetitors = name.startsWith('competitor')
      // The start of the name tells which series are a competitor's. A request is wrong if it
      // lacks the filter there, or carries it for the brand's own. The names are collected so that
      // a failure lists them all.
      if (asked.some(({ query }) => query.includes('igcompetitorid=7') !== isCompetitors)) wrong.push(name)
    }
    // If no name matched, the loop would check nothing and the next line would pass all the same.
    expect(handlers).not.toEqual([])
    expect(wrong).toEqual([])
  })

  it('reaches the list of its posts', async () => {
    const path = 'api/stats/instagram/posts/competitor'
    await answer(path, [])
    // The list takes its filter as 'idCompetitor', unlike the 'igcompetitorid' of the timelines.
    await instagramService.getCompetitorPosts(march, ZONE, undefined, { idCompetitor: 7 })
    expect(await lastQuery(path)).toContain('idCompetitor=7')
  })
})

// A missing figure must stay undefined: a 0 would claim that there was no engagement.
it.each([
  [{ data: 4.5 }, 4.5],
  [{ data: null }, undefined],
  [{}, undefined],
])("reads the reels' engagement %j as %s", async (body, value) => {
  await answer('api/v2/analytics/aggregation', body)
  const { firstOrderAggregationHandler } = instagramService.reelsSummaryEngagementTimelineHandler
  // The points passed in are empty, so the 4.5 can only come from the aggregation's own request.
  expect((await firstOrderAggregationHandler?.('key', Promise.resolve([]), march))?.value).toBe(value)
})
