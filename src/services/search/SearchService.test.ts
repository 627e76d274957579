/*
 * Runs the search service against planned answers and looks at its results, its requests and what
 * it stores. Answers for the same path are used up in the order they were planned, which lets a
 * hashtag case play a success, a failure and a recovery in turn. The account is loaded first,
 * since the searches default to the current brand.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { searchService } from '@/services/search/SearchService'
import { accountService } from '@/services/settings/account/AccountService'
import { statusManager } from '@/services/StatusManager'
import { stgBrandsHashtagsCache } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'

const service = useDemoService()
const answer = (path: string, body: unknown, status = 200) => service.planAnswer({ path, status, body })

beforeEach(async () => {
  await service.signIn('marta')
  await accountService.loadAccount()
})

describe('accounts', () => {
  it('take turns in a fixed order of networks, each with the id that a mention needs', async () => {
    await answer(
      'api/actions/twitter/suggestions',
      ['t1', 't2', 't3'].map(screenName => ({ screenName })),
    )
    await answer('api/actions/facebook/suggestions', [{ twitterId: 7 }])
    await answer('api/actions/linkedin/suggestions', [
      { statusId: 'urn:', twitterId: '1' },
      { twitterId: '2' },
    ])
    await answer('api/v2/analytics/catalogs/accounts/youtube', { data: [{ url: 'https://y.test/@a' }] })

    // The keys are given in another order than the results come in: the service's own order
    // counts. Round one takes t1, 7, urn:1 and the channel, round two t2 and 2, and t3 is left for
    // the third.
    const found = await searchService.searchMentionables('a', ['youtube', 'linkedin', 'facebook', 'twitter'])
    expect(found.map(({ id, source }) => [id, source])).toEqual([
      ['t1', undefined],
      ['7', 'facebook'],
      ['urn:1', 'linkedin'],
      ['https://y.test/@a', 'youtube'],
      ['t2', undefined],
      ['2', 'linkedin'],
      ['t3', undefined],
    ])
  })

  it('are asked of the given networks alone, and an empty answer holds none', async () => {
    const before = (await service.requests()).length
    await answer('api/actions/facebook/suggestions', undefined)
    expect(await searchService.searchMentionables('a', ['instagram', 'facebook'])).toEqual([])
    // Instagram has no account search, so Facebook's is the one request; those with `admin` in
    // their path are left out of the count.
    expect(
      (await service.requests()).slice(before).filter(({ path }) => !path.includes('admin')),
    ).toHaveLength(1)
  })
})

it('drops places that a post could not be tagged with', async () => {
  await answer('api/actions/facebook/search-location', [
    { id: '1', name: 'Café', link: 'no address', location: { city: 'Madrid', zip: null, latitude: 0 } },
    { id: '2', name: '' },
    { name: 'Plaza' },
    { id: '4', name: 'Park', link: 'https://p.test/' },
  ])
  // An unreadable link costs a place its link alone, but a missing identifier or an empty name
  // costs the whole place.
  expect(await searchService.searchLocation('a')).toEqual([
    { id: '1', name: 'Café', details: { city: 'Madrid', latitude: 0 } },
    { id: '4', name: 'Park', link: new URL('https://p.test/') },
  ])
})

describe('hashtags', () => {
  const PATH = 'api/actions/instagram/suggestions/hashtags'
  const HOUR = 3_600_000
  const search = async (query = '') =>
    (await searchService.searchHashtags(query, ['twitter', 'instagram'])).map(({ id }) => id)

  afterEach(() => {
    vi.useRealTimers()
  })

  // Travel leads with 9 uses. Of the three that tie at 5, 2030 comes first because JavaScript
  // lists integer-like keys before others. The lone `#` has 20 uses but no text left once the sign
  // is removed.
  it.each([
    ['', ['Travel', '2030', 'travelling', 'food']],
    ['tRa', ['Travel', 'travelling']],
    ['ravel', []],
    ['#tra', []],
  ])('that begin with "%s" come by their uses', async (query, ids) => {
    await answer(PATH, { '#travelling': 5, Travel: 9, '#': 20, food: 5, 2030: 5 })
    expect(await search(query)).toEqual(ids)
  })

  it('are kept for four hours, and a failed fetch leaves them as they were', async () => {
    // Just the date is faked, so that real timers still run while the searches are awaited.
    vi.useFakeTimers({ toFake: ['Date'] })
    await answer(PATH, { old: 1 })
    await answer(PATH, {}, 500)
    await answer(PATH, { new: 1 })
    await search()
    const kept = await stgBrandsHashtagsCache.get()

    vi.advanceTimersByTime(4 * HOUR - 1)
    expect(await search()).toEqual(['old'])
    // At exactly four hours the entry is stale; a millisecond earlier it was not.
    vi.advanceTimersByTime(1)
    await expect(search()).rejects.toThrow()
    expect(await stgBrandsHashtagsCache.get()).toEqual(kept)
    expect(await search()).toEqual(['new'])
  })

  it('stay with the brand that they were searched for, also when two searches overlap', async () => {
    const [first, second] = statusManager.getCurrentAccount().value.brands!
    await service.planAnswer({ path: PATH, query: { blogId: first!.id }, status: 200, body: { one: 1 } })
    await service.planAnswer({ path: PATH, query: { blogId: second!.id }, status: 200, body: { two: 1 } })

    // Not awaited: the default brand is taken when the call is made, so switching the brand
    // afterwards leaves this search with the first one.
    const early = search()
    statusManager.setCurrentBrand(second!)
    expect(await Promise.all([early, search()])).toEqual([['one'], ['two']])
    expect(await stgBrandsHashtagsCache.get()).toMatchObject({
      [first!.id]: { instagram: { entries: ['one'] } },
      [second!.id]: { instagram: { entries: ['two'] } },
    })
  })
})
