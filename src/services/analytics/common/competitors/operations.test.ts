/*
 * Runs adding, starring and removing a competitor against the demo service, and checks that a
 * change takes effect once even when its answer is lost. Each test signs in, keeps the first
 * competitor's id and then makes another brand current, so a change that ignored its brand
 * argument would miss the list being checked. Planned answers stand in for failures, and the
 * recorded requests show what was really sent.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import type { PlannedAnswer } from '../../../../../demo/plans.ts'
import type { TableData } from '@/services/analytics/common/table/models'
import { getDateRangeFromRangeConfig } from '@/services/range/RangeResolver'
import { stgBlogId } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'
import { competitorOperations } from './operations'

const PATH = 'api/v2/analytics/competitors/instagram'
const CAFE = 101

const service = useDemoService()
const { getCompetitors, addCompetitor, updateCompetitor, removeCompetitor } = competitorOperations(
  'instagram',
  (raw: { id: number; screenName: string; favorite: boolean }) => ({
    ...raw,
    text: raw.screenName,
    metrics: {},
  }),
)
const range = getDateRangeFromRangeConfig({ rangeShortcutKey: 'last30Days' })
const list = () => getCompetitors(range, 'Europe/Madrid', undefined, { blogId: CAFE })
const add = (id: string) => addCompetitor({ id, text: id }, CAFE)
/**
 * The list is read under the same path, so only the method tells a change from the reads around
 * it.
 */
const sent = async (method: string) =>
  (await service.requests(`${PATH}*`)).filter(one => one.method === method)

let first: number
beforeEach(async () => {
  await service.signIn('marta')
  first = (await list())[0]!.id as number
  // The user has gone on to another brand.
  await stgBlogId.set(102)
})

// The brand starts with five competitors, hence 6 after adding and 4 after removing. `first` is
// read inside the functions because it has no value yet when this table is built.
describe.each<[string, () => Promise<boolean>, (rows: TableData[]) => boolean]>([
  ['POST', () => add('@CasaCanela'), rows => rows.length === 6],
  ['PATCH', () => updateCompetitor(first, true, CAFE), rows => rows[0]!.favorite!],
  ['DELETE', () => removeCompetitor(first, CAFE), rows => rows.length === 4],
])('%s', (method, change, isMade) => {
  const plan = (answer: Partial<PlannedAnswer>) => service.planAnswer({ path: `${PATH}*`, method, ...answer })

  it.each([{}, { cut: true }, { status: 502 }])(
    'is made once, in the brand given, with the answer %j',
    async answer => {
      await plan({ carriedOut: true, ...answer })
      expect(await change()).toBe(true)
      expect([isMade(await list()), (await sent(method)).length]).toEqual([true, 1])
    },
  )

  it("isn't sent again while nobody knows what became of it", async () => {
    await plan({ carriedOut: true, cut: true })
    // One lost read for the check after the failed change, one for the check that opens the second
    // attempt. The third attempt can read the list, finds the change made and sends nothing.
    await plan({ method: 'GET', cut: true, times: 2 })
    await expect(change()).rejects.toMatchObject({ kind: 'unknown' })
    await expect(change()).rejects.toMatchObject({ kind: 'unknown' })
    expect(await change()).toBe(true)
    expect(await sent(method)).toHaveLength(1)
  })

  it('is sent again when it has not arrived', async () => {
    await plan({ status: 503 })
    await expect(change()).rejects.toMatchObject({ kind: 'unknown' })
    expect(isMade(await list())).toBe(false)
    expect(await change()).toBe(true)
    expect(isMade(await list())).toBe(true)
  })
})

it.each([{}, { status: 409 }])('counts as added what a slow attempt adds just before %j', async answer => {
  await service.planAnswer({ path: PATH, method: 'POST', cut: true, carriedOut: true })
  // The empty lists hide the added competitor from both checks, so the second attempt does send
  // its request and meets the refusal.
  await service.planAnswer({ path: PATH, method: 'GET', status: 200, body: { data: [] }, times: 2 })
  await expect(add('casacanela')).rejects.toMatchObject({ kind: 'unknown' })
  await service.planAnswer({ path: PATH, method: 'POST', ...answer })
  expect(await add('casacanela')).toBe(true)
})

it('tells an unknown account from a refusal, and sends nothing without an identifier', async () => {
  expect(await add('')).toBe(false)
  expect(await sent('POST')).toEqual([])
  await expect(add('nobody')).rejects.toEqual({ kind: 'not-found' })
  // The first add was settled, so the refusal of the second stands and gives false.
  expect([await add('casacanela'), await add('casacanela')]).toEqual([true, false])
})

it('takes the removal of a competitor that is gone already for done', async () => {
  expect([await removeCompetitor(first, CAFE), await removeCompetitor(first, CAFE)]).toEqual([true, true])
  // Only a removal takes a 404 for success; an update passes it on.
  await expect(updateCompetitor(first, true, CAFE)).rejects.toEqual({ kind: 'not-found' })
})
