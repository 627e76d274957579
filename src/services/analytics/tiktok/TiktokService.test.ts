/*
 * Checks the TikTok cards against the video rows, and the readers of videos and audience shares
 * against planned answers. The demo service is reset and signed in before each test.
 */
import { beforeEach, expect, it } from 'vitest'
import { cardFigures, columnTotal } from '@/test/figures'
import { useDemoService } from '@/test/service'
import { tiktokService } from './TiktokService'

const service = useDemoService()
beforeEach(async () => {
  await service.reset({ now: '2026-04-14T10:00:00Z' })
  await service.signIn('marta')
})

const ZONE = 'Europe/Madrid'
const march = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31, 23, 59, 59) }

const answer = (path: string, body: unknown) => service.planAnswer({ path, status: 200, body })

it('has cards that agree with its videos', async () => {
  const videos = await tiktokService.getVideos(march, ZONE)
  const summed = ['views', 'likes', 'comments', 'shares'] as const
  const handlers = ([...summed, 'videos', 'reach'] as const).map(
    name => tiktokService[`${name}TimelineHandler`],
  )
  // Reach is the average per video, not the total, and comes from the service's own aggregation.
  // It must lie within 0.05 of the average worked out from the rows.
  expect(await cardFigures(handlers, march)).toEqual([
    ...summed.map(metric => columnTotal(videos, metric)),
    videos.length,
    expect.closeTo(columnTotal(videos, 'reach') / videos.length, 1),
  ])
})

it("lists under a video's views the sources that brought any, and takes a video without sources", async () => {
  // A zero source stays among the metrics but not in the list under views, and a null one is in
  // neither. The list has forYou before search although the answer gives them the other way round.
  const impressionSources = { search: 5, sound: 0, follow: null, forYou: 60 }
  await answer('api/v2/analytics/posts/tiktok', { data: [{ viewCount: 8, impressionSources }, {}] })
  const [found, bare] = await tiktokService.getVideos(march, ZONE)
  expect(found?.metrics).toEqual({ views: 8, forYou: 60, sound: 0, search: 5 })
  expect(found?.itemizedMetrics?.views).toEqual([
    { text: 'forYou', value: 60, kind: 'percent' },
    { text: 'search', value: 5, kind: 'percent' },
  ])
  expect(bare).toEqual({
    type: 'VIDEO',
    icon: 'videocam-outline',
    metrics: {},
    itemizedMetrics: { views: [] },
  })
})

const sources = [
  { key: 'SEARCH', value: 9 },
  { key: 'SOUND', value: 0 },
  { key: 'FOR_YOU', value: 91 },
]

// Gender arrives as counts, so 1 and 3 of 4 become 25 and 75. Countries pass through as they are,
// and the impression sources lose SOUND, whose share is zero.
it.each([
  ['getGenderStats', 'api/stats/gender/tiktokbusiness', { M: 1, F: 3, U: 0 }, { M: 25, F: 75, U: 0 }],
  ['getFollowersByCountry', 'api/stats/country/tiktokbusiness', { US: 10, ES: 90 }, { US: 10, ES: 90 }],
  ['getImpressionSources', 'api/v2/analytics/distribution', { data: sources }, { SEARCH: 9, FOR_YOU: 91 }],
] as const)("%s gives shares in the service's order", async (operation, path, body, shares) => {
  await answer(path, body)
  // Comparing entries as arrays checks the order too, which `toEqual` on two objects would ignore.
  expect(Object.entries((await tiktokService[operation](march))!)).toEqual(Object.entries(shares))
})
