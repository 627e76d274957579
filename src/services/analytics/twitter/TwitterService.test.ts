import { beforeEach, expect, it } from 'vitest'
import type { TimelineHandler } from '@/services/analytics/common/timeline/models'
import { timelineService } from '@/services/analytics/common/timeline/TimelineService'
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { useDemoService } from '@/test/service'

const service = useDemoService()
const answer = (path: string, body: unknown) => service.planAnswer({ path, status: 200, body })

const ZONE = 'Europe/Madrid'
const march = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31, 23, 59, 59) }

beforeEach(async () => {
  await service.reset({ now: '2026-04-14T10:00:00Z' })
  await service.signIn('marta')
})

/** The figure of the first series, on a page that has the others, too. */
const figureOf = (...handlers: TimelineHandler[]) =>
  new Promise<number | undefined>(resolve =>
    timelineService.processTimelineDataProviders(
      march,
      undefined,
      true,
      handlers,
      undefined,
      (index, figure) => {
        if (index === 0) resolve(figure?.value)
      },
    ),
  )

it("reads a tweet's three slices, and sums the impressions of tweets that lack some", async () => {
  const metricsV2 = {
    total_linkclicks: 9,
    organic_impressions: 100,
    promoted_impressions: 70,
    total_likes: null,
  }
  const body = [{ idStr: '15', promoted: true, metricsV2 }, { metricsV2: { promoted_impressions: 5 } }, {}]
  await service.planAnswer({ path: 'api/stats/twitter/posts', status: 200, body, times: 2 })

  const [full, , bare] = await twitterService.getTweets(march, ZONE)
  expect(full).toEqual({
    id: '15',
    link: 'https://x.com/a/status/15',
    promoted: true,
    metrics: { linkClicks: 9 },
    organicMetrics: { impressions: 100 },
    promotedMetrics: { impressions: 70 },
  })
  expect(bare).toEqual({ promoted: false, metrics: {}, organicMetrics: {}, promotedMetrics: {} })
  expect(await twitterService.getImpressionsStats(march, ZONE)).toEqual({ organic: 100, promoted: 75 })
})

it('links a competitor by its handle, and never by its number', async () => {
  await answer('api/v2/analytics/competitors/twitter', {
    data: [{ providerId: '12', screenName: 'mirlo' }, { providerId: '13' }],
  })
  const rows = await twitterService.getCompetitors(march, ZONE)
  expect(rows.map(row => row.link)).toEqual(['https://x.com/mirlo', undefined])
})

it.each([
  [null, []],
  [
    [{ screenName: 'ana' }, { twitterId: '2', screenName: '' }, { screenName: 'leo' }],
    ['ana', 'leo'],
  ],
])('finds in the events %j the accounts %j', async (body, handles) => {
  await answer('api/stats/twEvents/unfollows', body)
  const users = await twitterService.getTwitterUsers('unfollows', march, 1)
  expect(users.map(user => user.screenName)).toEqual(handles)
})

it('counts as acquired and as lost exactly those who stand in the two lists', async () => {
  const listed = async (kind: 'follows' | 'unfollows') => {
    const pages = await Promise.all(
      [1, 2, 3, 4, 5, 6].map(page => twitterService.getTwitterUsers(kind, march, page)),
    )
    return new Set(pages.flat().map(user => user.twitterId)).size
  }
  const { acquiredFollowersTimelineHandler: acquired, lostFollowersTimelineHandler: lost } = twitterService

  expect(await listed('follows')).toBeGreaterThan(200)
  expect(await figureOf(acquired, lost, twitterService.growthFollowersTimelineHandler)).toBe(
    await listed('follows'),
  )
  expect(await figureOf(lost)).toBe(await listed('unfollows'))
})

it('gives engagement as the interactions for a thousand impressions', async () => {
  const day = String(new Date(2026, 2, 5).getTime())
  await answer('api/stats/timeline/twInteractions', [[day, '250']])
  await answer('api/stats/timeline/twImpressions', [[day, '50000']])
  const {
    summaryEngagementTimelineHandler,
    summaryInteractionsTimelineHandler,
    summaryImpressionsTimelineHandler,
  } = twitterService
  expect(
    await figureOf(
      summaryEngagementTimelineHandler,
      summaryInteractionsTimelineHandler,
      summaryImpressionsTimelineHandler,
    ),
  ).toBe(5)
})
