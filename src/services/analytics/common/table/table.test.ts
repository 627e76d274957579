/*
 * Pins down how table rows are sorted, loaded and mapped, mostly through tables of small cases
 * with the expected result beside each input. Sorting is read off as a string of row ids, loading
 * runs against fake requests that answer or reject at once, and dates are compared with a slower
 * exact conversion. The cases share fixtures within their block, so a changed row or range shifts
 * several expectations.
 */
import { describe, expect, it } from 'vitest'
import { mapDateTimeInfoToZonedTime } from '@/services/range/dateTimeInfo.mappers'
import type { TableData, TableOrderBy } from './models'
import { newerRows, olderRows, present, rowDate } from './rows'
import { collectOrganicVsPromotedMetric, isPromotedPost, typeAndIcon } from './table.mappers'
import { tableService } from './TableService'

describe('sorting', () => {
  // The gaps are deliberate: b has no likes, d no date, and c, e and f no text. Ascending by text
  // gives c, e, f first, then "Z" (code 90), "a" (97) and "b" (98).
  const rows: TableData[] = [
    { id: 'a', metrics: { likes: 5 }, date: new Date(1000), text: 'b' },
    { id: 'b', metrics: {}, date: new Date(4000), text: 'Z', favorite: false },
    { id: 'c', metrics: { likes: 5 }, date: new Date(3000), favorite: true },
    { id: 'd', metrics: { likes: 0 }, text: 'a' },
    { id: 'e', metrics: { likes: null }, date: new Date(2000) },
    { id: 'f', metrics: { likes: 40 }, date: new Date(500) },
  ]
  // Descending gives f (40), a and c (5), d (0) and e (null), then b. Equal rows keep their order
  // in the fixture until a fallback decides: by newest date c comes before a, and e before d,
  // which has none.
  const likes = { properties: ['likes'], propertiesAscs: [false] }

  it.each<[string, TableOrderBy | undefined, string]>([
    ['keeps the order without a request', undefined, 'abcdef'],
    ['puts a missing value last when descending, and counts null as 0', likes, 'facdeb'],
    ['ascends without a flag, a missing value first', { properties: ['likes'] }, 'bdeacf'],
    [
      'lets a field decide ties',
      { ...likes, fallbackProperties: ['date'], fallbackPropertiesAscs: [false] },
      'fcaedb',
    ],
    ['compares texts by their code units', { fallbackProperties: ['text'] }, 'cefbda'],
    [
      'puts favourites first',
      { fallbackProperties: ['favorite'], fallbackPropertiesAscs: [false] },
      'cbadef',
    ],
  ])('%s', (_case, order, expected) => {
    // The sort works on the array it is given, so each case needs a copy to start from the same
    // order.
    const sorted = [...rows]
    tableService.sortTableData(sorted, order)
    expect(sorted.map(row => row.id).join('')).toBe(expected)
  })
})

describe('loading', () => {
  const range = { start: new Date(2024, 2, 1), end: new Date(2024, 2, 31, 23, 59, 59) }
  const mapper = (likes: number) => ({ metrics: { likes } })

  it.each(['', null, {}, { data: null }])('takes the body %j for an empty list', async body => {
    const load = newerRows(async () => ({ status: 200, data: body as object }), mapper)
    expect(await load(range, 'UTC')).toEqual([])
  })

  it("gives a failed request its kind, and lets a mapper's own failure through", async () => {
    // A plain object with a response status stands for a refused request; 400 has to come out as
    // the kind 'bad-parameters'.
    const refused = olderRows(() => Promise.reject({ response: { status: 400 } }), mapper)
    await expect(refused(range, 'UTC')).rejects.toMatchObject({ kind: 'bad-parameters' })
    const broken = olderRows(
      async () => ({ status: 200, data: [1] }),
      (): TableData => {
        // The request succeeds here and only the mapper throws, so the error must keep its own
        // class and not be turned into a failed request.
        throw new RangeError()
      },
    )
    await expect(broken(range, 'UTC')).rejects.toBeInstanceOf(RangeError)
  })
})

describe('mapping', () => {
  it('copies 0, renames, and leaves null and missing figures out', () => {
    const raw: Record<string, number | null> = { likes: 0, saved: null, unique: 7 }
    // The strict comparison also fails on a key that is there with the value undefined, so `saved`
    // and `shares` must be left out altogether.
    expect(present(raw, 'likes', 'saved', 'shares', { reach: 'unique' })).toStrictEqual({
      likes: 0,
      reach: 7,
    })
  })

  it.each([
    ['12', 12],
    ['-3.5', -3.5],
    ['0', 0],
    ['', undefined],
    ['12:30', undefined],
    // What the service makes of a division by zero.
    ['Infinity', undefined],
  ])('reads the figure %j', (likes: unknown, figure) => {
    // The cast is needed because figures may arrive as text although their type says number.
    expect(present({ likes: likes as number }, 'likes').likes).toBe(figure)
  })

  it.each([
    [' video ', 'VIDEO', 'videocam-outline'],
    [null, 'UNKNOWN', 'document-text-outline'],
    ['hologram', 'HOLOGRAM', 'document-text-outline'],
  ])('reads the type %j', (raw, type, icon) => {
    expect(typeAndIcon(raw)).toEqual({ type, icon })
  })

  it('adds up organic and promoted shares, and calls only a post with paid figures promoted', () => {
    const rows: TableData[] = [
      { metrics: {}, organicMetrics: { reach: 5 }, promotedMetrics: { reach: 0 } },
      { metrics: {}, organicMetrics: {}, promotedMetrics: { reach: 3 } },
      { metrics: {} },
    ]
    expect(collectOrganicVsPromotedMetric(rows, 'reach')).toEqual({ organic: 5, promoted: 3 })
    expect(rows.map(isPromotedPost)).toEqual([false, true, false])
  })

  it.each([
    ['Europe/Madrid', '2024-03-27'],
    ['America/New_York', '2024-10-30'],
    ['Pacific/Auckland', '2024-04-03'],
    ['Australia/Lord_Howe', '2024-10-02'],
  ])('dates every hour around a clock change in %s as the exact conversion does', (timezone, firstDay) => {
    // Eight days of hours from `firstDay` take in the change itself: from 27 March the run for
    // Madrid passes 31 March 2024.
    for (let hour = 0; hour < 8 * 24; hour++) {
      // A date alone is parsed as UTC, and cutting the text after the seconds drops the Z. What
      // remains is a wall-clock time without offset: hour 26 from 2024-03-27 gives
      // 2024-03-28T02:00:00.
      const dateTime = new Date(Date.parse(firstDay) + hour * 3_600_000).toISOString().slice(0, 19)
      const exact = mapDateTimeInfoToZonedTime({ dateTime, timezone }, 'UTC')
      // The second argument names the hour that failed, since one case covers 192 of them.
      expect(rowDate({ dateTime, timezone })?.getTime(), dateTime).toBe(exact.getTime())
    }
  })

  it.each([
    [{ dateTime: '2024-06-01T12:00:00-04:00', timezone: 'Europe/Madrid' }, '2024-06-01T16:00:00.000Z'],
    [1717257600000, '2024-06-01T16:00:00.000Z'],
    [{ dateTime: 'soon', timezone: 'Europe/Madrid' }, undefined],
    [null, undefined],
  ])('reads the date %j', (raw, expected) => {
    // An offset inside the text wins over the timezone beside it: 12:00 at -04:00 is 16:00 UTC,
    // whatever Madrid's clocks show.
    expect(rowDate(raw)?.toISOString()).toBe(expected)
  })
})
