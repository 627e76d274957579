/*
 * Checks the Pinterest cards against the pin rows, both read from the demo service for March 2026.
 * The clock, data and sign-in are reset before each test, so planned answers don't carry over. One
 * test derives the expected cards from the rows themselves, the other plants a posts answer to see
 * how links are built.
 */
import { beforeEach, expect, it } from 'vitest'
import { cardFigures, columnTotal } from '@/test/figures'
import { useDemoService } from '@/test/service'
import { pinterestService } from './PinterestService'

const service = useDemoService()
beforeEach(async () => {
  await service.reset({ now: '2026-04-14T10:00:00Z' })
  await service.signIn('marta')
})

const ZONE = 'Europe/Madrid'
const march = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31, 23, 59, 59) }

it('has cards that are the sums of its pins, and takes the engagement as the service tells it', async () => {
  // Engagement has an endpoint of its own and can't be added up from pins, so the planned 4.2 must
  // reach the card unchanged.
  await service.planAnswer({ path: 'api/stats/aggregation/pinterestEngagement', status: 200, body: 4.2 })
  const pins = await pinterestService.getPins(march, ZONE)
  const cards = [
    'impressionsPins',
    'engagementEngagement',
    'impressionsImpressions',
    'interactionsClicks',
    'interactionsOutboundClicks',
    'interactionsSaves',
  ] as const
  expect(
    await cardFigures(
      cards.map(card => pinterestService[`${card}TimelineHandler`]),
      march,
    ),
  ).toEqual([
    pins.length,
    4.2,
    ...['impressions', 'pinClicks', 'outboundClicks', 'saves'].map(metric => columnTotal(pins, metric)),
  ])
})

it('links a pin by its id, and one without an id nowhere', async () => {
  // The shop link in the answer must not win: the row's link comes from the id.
  const body = { data: [{ id: '81', link: 'https://shop.example' }, { id: null }] }
  await service.planAnswer({ path: 'api/v2/analytics/posts/pinterest', status: 200, body })
  const links = (await pinterestService.getPins(march, ZONE)).map(pin => pin.link)
  expect(links).toEqual(['https://www.pinterest.com/pin/81/', undefined])
})
