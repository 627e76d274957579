/*
 * Checks youtubeService against the demo service. Planned answers fix how watch time, revenue and
 * traffic sources are worked out, and the demo's own data must give the same figure on a card as
 * in the list behind it. `figureOf` and `totalOf` supply the two sides of that comparison. The
 * last test adds a competitor while the answer to the request gets lost.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import type { TableData } from '@/services/analytics/common/table/models'
import type { ExtraParams, TimelineHandler } from '@/services/analytics/common/timeline/models'
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { getDateRangeFromRangeConfig } from '@/services/range/RangeResolver'
import { searchService } from '@/services/search/SearchService'
import { useDemoService } from '@/test/service'

const service = useDemoService()
const answer = (path: string, body: unknown) => service.planAnswer({ path, status: 200, body })

const ZONE = 'Europe/Madrid'
const VIDEOS = 'api/v2/analytics/posts/youtube'
const COMPETITORS = 'api/v2/analytics/competitors/youtube'
const range = getDateRangeFromRangeConfig({ rangeShortcutKey: 'last30Days' })

/**
 * Gives the figure of a card by running the handler's own aggregation, last or sum, over its
 * points, so a wrong choice between the two shows up here. It is undefined for a series without
 * such an aggregation.
 */
const figureOf = async (series: TimelineHandler, extra?: ExtraParams) =>
  (await series.firstOrderAggregationHandler?.('key', series.dataHandler(range, extra), range))?.value
/**
 * A row that lacks the key turns the total into NaN, so a missing figure fails the comparison and
 * doesn't pass as 0.
 */
const totalOf = (rows: TableData[], key: string) =>
  rows.reduce((total, { metrics }) => total + Number(metrics[key]), 0)

beforeEach(() => service.signIn('marta'))

it('gives the watch time in seconds, and none where the service has none', async () => {
  // 2.5 minutes are 150 seconds. A real 0 must stay, while null leaves the figure out of the row.
  await answer(VIDEOS, { data: [{ watchMinutes: 2.5 }, { watchMinutes: 0 }, { watchMinutes: null }] })
  const rows = await youtubeService.getYouTubeVideos(range, ZONE)
  expect(rows.map(row => row.metrics)).toEqual([{ watchTimeSeconds: 150 }, { watchTimeSeconds: 0 }, {}])
})

it('lists only videos with revenue, and counts a missing part as 0 in the total alone', async () => {
  // The first two videos go because their flag is missing or false. The third has one part only,
  // so its total is 3 and the other part stays absent. The last comes as text and must be added as
  // numbers, 12 + 7 = 19, not joined.
  await answer(VIDEOS, {
    data: [
      { views: 9 },
      { hasRevenueData: false },
      { hasRevenueData: true, estimatedAdRevenue: 3 },
      { hasRevenueData: true, estimatedAdRevenue: '12', estimatedRedPartnerRevenue: '7' },
    ],
  })
  expect(await youtubeService.getVideosWithPeriodRevenue(range, ZONE)).toEqual([
    { metrics: { hasRevenueData: true, estimatedAdRevenue: 3, totalRevenue: 3 } },
    {
      metrics: {
        hasRevenueData: true,
        estimatedAdRevenue: 12,
        estimatedRedPartnerRevenue: 7,
        totalRevenue: 19,
      },
    },
  ])
})

// The first counts add up to 200, so 160 is 80 percent, 30 is 15 and 10 is 5. A total of 0 must
// give 0 percent and not NaN, and null gives an empty list.
it.each([
  [{ A: 30, B: 10, C: 160 }, ['C 160 80', 'A 30 15', 'B 10 5']],
  [{ A: 0 }, ['A 0 0']],
  [null, []],
])('turns the traffic sources %j into shares, the largest first', async (counts, rows) => {
  await answer('api/stats/trafficsource/youtube', counts)
  const sources = await youtubeService.getTrafficSources()
  expect(sources.map(({ source, value, percent }) => `${source} ${value} ${percent}`)).toEqual(rows)
})

describe('the cards agree with the lists', () => {
  it('of published and of all videos', async () => {
    const counts: number[] = []
    for (const postsType of ['publishedInRange', 'all']) {
      const rows = await youtubeService.getYouTubeVideos(range, ZONE, undefined, { postsType })
      const views = await figureOf(youtubeService.youtubeViewsTimelineHandler, { postsType })
      expect(views).toBe(totalOf(rows, 'views'))
      counts.push(rows.length)
    }
    expect(await figureOf(youtubeService.growthVideosTimelineHandler)).toBe(counts[0])
    // Would fail if `postsType` were ignored, as both lists would then be equally long.
    expect(counts[1]).toBeGreaterThan(counts[0]!)
  })

  it('of revenue', async () => {
    const rows = await youtubeService.getVideosWithPeriodRevenue(range, ZONE, undefined, { postsType: 'all' })
    // Fractions added in a different order can differ in their last digits, so the comparison
    // allows for rounding.
    expect(await figureOf(youtubeService.growthRevenueTimelineHandler)).toBeCloseTo(
      totalOf(rows, 'totalRevenue'),
    )
  })

  it('of a competitor', async () => {
    const { id, metrics } = (await youtubeService.getCompetitors(range, ZONE))[0]!
    // The same filter picks the competitor for the series and for the list of videos.
    const filter = { ytcompetitorid: id }
    const videos = await youtubeService.getCompetitorVideos(range, ZONE, undefined, filter)
    // The likes are held against the list of videos, the other three figures against their series.
    expect(metrics).toMatchObject({
      subscriptions: await figureOf(youtubeService.competitorGrowthSubscribersTimelineHandler, filter),
      views: await figureOf(youtubeService.competitorGrowthTotalVideoViewsTimelineHandler, filter),
      videos: await figureOf(youtubeService.competitorGrowthVideosTimelineHandler, filter),
      likes: totalOf(videos, 'likes'),
    })
  })
})

it('finds a channel that was added by its address when the answer is lost', async () => {
  const [channel] = await searchService.searchMentionables('canela', ['youtube'], 101)
  // The request is carried out but its answer is cut off, so the call can report true only by
  // finding out that the channel was added.
  await service.planAnswer({ path: COMPETITORS, method: 'POST', carriedOut: true, cut: true })
  expect(await youtubeService.addCompetitor(channel!, 101)).toBe(true)
  // The new competitor is expected as the last row.
  expect((await youtubeService.getCompetitors(range, ZONE)).at(-1)).toMatchObject({
    title: 'Casa Canela',
    link: `https://www.youtube.com/channel/${channel!.description}`,
  })
})
