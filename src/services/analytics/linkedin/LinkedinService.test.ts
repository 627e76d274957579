/*
 * Checks the LinkedIn service against a demo backend: that cards and tables agree, that requests
 * name the right metric type, and that raw posts become the expected rows.
 */
import { beforeEach, expect, it } from 'vitest'
import { cardFigures, columnTotal } from '@/test/figures'
import { useDemoService } from '@/test/service'
import { linkedinService } from './LinkedinService'

const service = useDemoService()
beforeEach(async () => {
  // Reset comes before signing in, so each test starts from fresh data. The fixed clock puts the
  // whole of March in the past.
  await service.reset({ now: '2026-04-14T10:00:00Z' })
  await service.signIn('marta')
})

const ZONE = 'Europe/Madrid'
/**
 * Months count from 0, so 2 is March. The end is the month's last second, which keeps the 31st
 * inside.
 */
const march = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31, 23, 59, 59) }

it.each([
  ['getPosts', 'summary'],
  ['getStories', 'storiesSummary'],
] as const)('gives the interactions per 1000 impressions of the rows of %s', async (list, page) => {
  // The figures are destructured in the order of the names below.
  const [engagement, interactions, impressions] = await cardFigures(
    (['Engagement', 'Interactions', 'Impressions'] as const).map(
      name => linkedinService[`${page}${name}TimelineHandler`],
    ),
    march,
  )
  expect(impressions).toBe(columnTotal(await linkedinService[list](march, ZONE), 'impressions'))
  // For example, 30 interactions over 6000 impressions give 5.
  expect(engagement).toBe((interactions! * 1000) / impressions!)
})

it("names the metric's type itself, whatever the page says", async () => {
  // The caller's `posts` must lose against the handler's own `account`.
  await linkedinService.growthFollowersTimelineHandler.dataHandler(march, { metricType: 'posts' })
  const [request] = await service.requests('api/v2/analytics/timelines')
  expect(request?.query).toMatch(/&metric=Followers&network=linkedin&metricType=account$/)
})

it("renames a post's figures, keeps a 0 and leaves out what is missing", async () => {
  const body = [
    { comment: 'Hiring', likes: 0, comments: 3, clicks: null, timeWatched: 90, timeWatchedForVideoViews: 9 },
  ]
  await service.planAnswer({ path: 'api/stats/linkedin/posts', status: 200, body })
  // `toEqual` ignores undefined keys, so the absent id, link and image need no mention.
  expect(await linkedinService.getPosts(march, ZONE)).toEqual([
    { text: 'Hiring', metrics: { reactions: 0, comments: 3, timeWatched: 90, avgTimeWatched: 9 } },
  ])
})
