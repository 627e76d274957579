/*
 * Runs the page service against the demo service, signing in before each test. One table plans raw
 * audience counts and compares the shares that come back. The other calls the `dataHandler` of a
 * series with two page parameters and reads which of them reached the query.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import { useDemoService } from '@/test/service'
import { facebookPageService } from './FacebookPageService'

const service = useDemoService()
beforeEach(() => service.signIn('marta'))

const range = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31, 23, 59, 59) }

describe('the audience', () => {
  // Shares are percentages of the total: 10 of 40 gives 25. The pairs are compared as a list, so
  // their order counts too, and FR stays before ES at equal shares.
  it.each([
    [
      'counts become shares',
      'getGenderStats',
      'gender',
      { M: 10, F: 30 },
      [
        ['M', 25],
        ['F', 75],
      ],
    ],
    ['nobody counted gives no shares', 'getAgeStats', 'age', { '18-24': 0 }, []],
    ['nor does an empty answer', 'getAgeStats', 'age', null, []],
    [
      'the largest place comes first',
      'getFollowersByCountry',
      'country',
      { PT: 10, FR: 45, ES: 45 },
      [
        ['FR', 45],
        ['ES', 45],
        ['PT', 10],
      ],
    ],
  ] as const)('%s', async (_case, operation, path, body, shares) => {
    await service.planAnswer({ path: `api/stats/${path}/facebook`, status: 200, body })
    expect(Object.entries((await facebookPageService[operation]())!)).toEqual(shares)
  })
})

it.each([
  ['pageGrowthLikesTimelineHandler', { start: '20260301' }, ['fbcompetitorid', 'subject']],
  ['competitorReactionsTimelineHandler', { start: '20260301', fbcompetitorid: '7' }, []],
  [
    'pageGrowthPostsAndReelsTimelineHandler',
    { subject: 'account', from: expect.stringMatching(/:00[+-]\d\d:\d\d$/) },
    [],
  ],
  ['reelsSummaryVideoViewsTimelineHandler', { subject: 'page', from: '2026-03-01T00:00:00' }, []],
] as const)('%s asks with %j and without %j', async (name, sent, dropped) => {
  await service.planAnswer({ path: 'api/*', status: 200, body: [] })
  await facebookPageService[name].dataHandler(range, { fbcompetitorid: 7, subject: 'page' })
  const query = Object.fromEntries(new URLSearchParams((await service.requests()).at(-1)?.query))
  expect(query).toMatchObject(sent)
  // `toMatchObject` lets further parameters pass, so the unwanted ones need a check of their own.
  expect(dropped.filter(parameter => parameter in query)).toEqual([])
})
