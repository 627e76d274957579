/*
 * Runs the service against the demo service, with the clock fixed and a user signed in before each
 * test. The first tests compare figures that reach the caller by different ways, such as a
 * timeline's total and the length of a list, so they need no fixed numbers. The later ones plan an
 * answer for a path and check how it is read.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import type { TimelineHandler } from '@/services/analytics/common/timeline/models'
import { useDemoService } from '@/test/service'
import { gmbService } from './GmbService'

const service = useDemoService()
beforeEach(async () => {
  // This date lies after the whole range of the tests, so March is complete.
  await service.reset({ now: '2026-04-14T10:00:00Z' })
  await service.signIn('marta')
})

/**
 * Months count from 0, so 2 is March. The end is the last second of the day, which keeps the 31st
 * in the range.
 */
const range = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31, 23, 59, 59) }

/**
 * Works out the figure as a caller would: the handler's own data go into its aggregation, under
 * its own key.
 */
const figureOf = async ({ key, dataHandler, firstOrderAggregationHandler }: TimelineHandler) =>
  (await firstOrderAggregationHandler?.(key, dataHandler(range), range))?.value

it.each([
  ['totalReviewsTimelineHandler', 'getReviews'],
  ['totalPhotosAndVideosTimelineHandler', 'getPhotosAndVideos'],
  ['totalPostsTimelineHandler', 'getPosts'],
] as const)('%s counts the rows of %s', async (handler, list) => {
  const rows = await gmbService[list](range, 'UTC')
  // Without this, two empty answers would agree with each other and the test would prove nothing.
  expect(rows.length).toBeGreaterThan(5)
  expect(await figureOf(gmbService[handler])).toBe(rows.length)
})

it('divides the reach among the same sources as its timelines', async () => {
  const maps = (await figureOf(gmbService.mapsReachTimelineHandler))!
  const search = (await figureOf(gmbService.searchReachTimelineHandler))!
  expect(await gmbService.getDistributionStats(range)).toEqual({
    BUSINESS_IMPRESSIONS_MAPS: maps,
    BUSINESS_IMPRESSIONS_SEARCH: search,
  })
  // The total is a metric of its own, so its agreement with the two parts has to be checked.
  expect(await figureOf(gmbService.totalReachTimelineHandler)).toBe(maps + search)
})

it('sorts keywords by their count, and takes an answer without a list for a failure', async () => {
  const path = 'api/v2/analytics/keywords/gbp'
  // The text '40' must be sorted as a number, and the keyword without a count must come last and
  // keep its undefined value.
  const data = [{ value: 3 }, { keyword: 'uncounted' }, { value: '40' }, { value: 15 }]
  await service.planAnswer({ path, status: 200, body: { data } })
  expect((await gmbService.getKeywords(range)).map(({ value }) => value)).toEqual([40, 15, 3, undefined])
  await service.planAnswer({ path, status: 200, body: {} })
  await expect(gmbService.getKeywords(range)).rejects.toThrow()
})

describe('a review', () => {
  // Only the number 1 means answered, so the text '1' gives false. An empty body gives a review
  // without an id instead of an error.
  it.each([
    [
      { name: 'a/b', replied: 1, replyComment: 'Thanks' },
      { id: 'a/b', replied: true, replyText: 'Thanks' },
    ],
    [
      { name: 'a/b', replied: '1', replyComment: null },
      { id: 'a/b', replied: false },
    ],
    [null, { replied: false }],
    [undefined, { replied: false }],
  ])('is read from %j', async (body, review) => {
    await service.planAnswer({ path: 'api/stats/gmb/reviewbyid', status: 200, body })
    expect(await gmbService.getReview('a/b', 101)).toEqual(review)
  })

  it('is answered only with the right to', async () => {
    // The refusal has to reach the caller with its status.
    await expect(gmbService.updateReply('a/b', 0, 'Thanks', 107)).rejects.toMatchObject({
      response: { status: 403 },
    })
  })
})
