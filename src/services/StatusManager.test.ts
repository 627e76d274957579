/*
 * Drives a fresh status manager through sign-in, brand changes and sign-out, and checks what ends
 * up in its cells and in storage. Setters change the cells at once, while watchers do the storing,
 * the plan lookup, the range check and the route guard later. Tests of those effects therefore
 * wait, mostly for the mocked guard, which is the last step of a followed-up brand change. Tests
 * that read only the cells need no waiting.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { guardCurrentRoute } from '@/router/navigation'
import type { Account } from '@/services/settings/account/models'
import type { Brand } from '@/services/settings/brand/models'
import { mapSubscriptionPlanRawToPlan } from '@/services/settings/common/mappers/plan.mapper'
import type { Subscription } from '@/services/settings/common/models'
import type { InboxConversation } from '@/services/inbox/models/Inbox'
import { StatusManager } from '@/services/StatusManager'
import { stgAuthData, stgBlogId, stgRangeConfig } from '@/store/StorageManager'
import * as build from '@/test/builders'

vi.mock('@/router/navigation', () => ({ guardCurrentRoute: vi.fn(async () => {}) }))

/**
 * Without a number of days the plan's history has no limit.
 */
const withHistoryOf = (historyMaxDays?: number): Subscription => ({
  creationTimestamp: '',
  status: '',
  plan: mapSubscriptionPlanRawToPlan({ id: 'STARTER', historyMaxDays }),
})
const anAccount = (given: Partial<Account> = {}) =>
  build.anAccount({ id: 7, username: 'ana', apiPrivateToken: 't', subscription: withHistoryOf(), ...given })
const aBrand = (given: Partial<Brand> = {}) => build.aBrand({ id: 42, ...given })

const lastYear = { rangeShortcutKey: 'last12Months' }
const last30Days = { rangeShortcutKey: 'last30Days' }

const getBrandSubscription = vi.fn<(id: number) => Promise<Subscription | undefined>>()
/**
 * Content with one call since the last clearing; a test that awaits a second change has to count
 * the calls itself.
 */
const guarded = () => vi.waitFor(() => expect(guardCurrentRoute).toHaveBeenCalled())

let manager: StatusManager

beforeEach(() => {
  vi.clearAllMocks()
  // Clearing the mocks drops their calls but not their behaviour, so an answer planned by an
  // earlier test is replaced here.
  getBrandSubscription.mockResolvedValue(undefined)
  manager = new StatusManager()
  manager.connect({ loadLanguage: async () => {}, getBrandSubscription })
})

it('keeps the credentials of whoever is signed in, and forgets them with the account', async () => {
  const account = anAccount()
  await manager.setCurrentAccount(account)
  expect(await stgAuthData.get()).toEqual({ userId: 7, userName: 'ana', userToken: 't' })

  // Emptied by hand, so that a second write would show. Neither a changed field nor the same
  // account set again sets off the watcher, which follows only the replacement of the record.
  await stgAuthData.clear()
  manager.getCurrentAccount().value.name = 'Ana'
  await manager.setCurrentAccount(account)
  expect(await stgAuthData.get()).toBeUndefined()

  // An equal but new object counts as a replacement, so the credentials are stored again before
  // the sign-out has to remove them.
  await manager.setCurrentAccount(anAccount())
  manager.setCurrentBrand(aBrand())
  await guarded()
  manager.cleanStatusData()
  await vi.waitFor(async () => expect((await stgAuthData.get()) ?? (await stgBlogId.get())).toBeUndefined())
  expect(getBrandSubscription).not.toHaveBeenCalled()
})

it('lets nothing of a user stay behind in the signed-out state', () => {
  // No account is defined, so both calls must do nothing. The signed-out account is a shared
  // constant: brands written into it would still be there after later sign-outs.
  manager.setCurrentAccountBrands([aBrand()])
  manager.setCurrentAccountBrand(aBrand())
  expect([manager.getCurrentAccountBrands(), manager.isBrandDefined()]).toEqual([undefined, false])
})

it("tells the user's own brands from those of others", async () => {
  expect(manager.getCurrentAccountBrandsOwner()).toBeUndefined()
  await manager.setCurrentAccount(anAccount({ brands: [aBrand({ shared: true }), aBrand({ id: 43 })] }))
  expect(manager.getCurrentAccountBrandsOwner()).toMatchObject([{ id: 43 }])
})

describe('a new brand', () => {
  it('is stored before its owner is asked for the plan, which its record then holds', async () => {
    await manager.setCurrentAccount(anAccount())
    // The list needs an entry with this id, since `setCurrentAccountBrand` puts the reloaded brand
    // in its place. List and current brand then share one record, which is why the plan shows up
    // in the list.
    manager.setCurrentAccountBrands([aBrand({ shared: true })])
    const asked: unknown[] = []
    getBrandSubscription.mockImplementation(async id => {
      // Notes the id asked for and the id stored at that moment; two times 42 proves that the
      // write came first.
      asked.push(id, await stgBlogId.get())
      return withHistoryOf(3)
    })
    manager.setCurrentAccountBrand(aBrand({ shared: true }))
    await guarded()
    expect(asked).toEqual([42, 42])
    expect(manager.getCurrentAccountBrands()?.[0]?.ownerSubscription?.plan?.historyMaxDays).toBe(3)

    manager.setCurrentBrand(aBrand({ shared: true, ownerSubscription: withHistoryOf() }))
    manager.setCurrentBrand(aBrand({ id: 43 }))
    // Vue runs a watcher once for changes made in the same tick, so the two sets above add one
    // guard call to the earlier one.
    await vi.waitFor(() => expect(guardCurrentRoute).toHaveBeenCalledTimes(2))
    expect(getBrandSubscription).toHaveBeenCalledTimes(1)
  })

  it('has its range and page judged even when the plan of its owner is not to be had', async () => {
    // The failure is caught on the way, and the user's own plan rules instead. Its 30 days don't
    // reach back twelve months, so the range falls back and the guard still runs.
    getBrandSubscription.mockRejectedValue(new Error())
    await manager.setCurrentAccount(anAccount({ subscription: withHistoryOf(30) }))
    manager.setCurrentRangeConfig(lastYear)
    manager.setCurrentBrand(aBrand({ shared: true }))
    await guarded()
    expect(manager.getCurrentRangeConfig().value).toEqual(last30Days)
  })

  it.each([
    ['keeps the range without a limit', {}, lastYear],
    [
      'falls back to the default range beyond the history of the plan',
      { subscription: withHistoryOf(30) },
      last30Days,
    ],
    ['falls back to it without any plan', { subscription: undefined }, last30Days],
  ])('%s', async (_case, account, range) => {
    await manager.setCurrentAccount(anAccount(account))
    manager.setCurrentRangeConfig(lastYear)
    manager.setCurrentBrand(aBrand())
    await guarded()
    expect(manager.getCurrentRangeConfig().value).toEqual(range)
    // The default range is kept as an absent entry, so falling back means that the store is empty.
    // The write comes from a watcher and has to be waited for.
    await vi.waitFor(async () =>
      expect(await stgRangeConfig.get()).toEqual(range === lastYear ? lastYear : undefined),
    )
  })

  it("waits with range and guard for its own owner's plan when its full record overtakes it", async () => {
    // The user's own 30 days would forbid last year's range. If it survives, it was judged by the
    // owner's unlimited plan and not before that arrived.
    await manager.setCurrentAccount(anAccount({ subscription: withHistoryOf(30) }))
    manager.setCurrentRangeConfig(lastYear)
    const answers: ((owner: Subscription) => void)[] = []
    getBrandSubscription.mockImplementation(() => new Promise(resolve => answers.push(resolve)))
    // Waiting for each question keeps the two records from merging into one watcher run. They have
    // the same id but are different objects, and each asks for its own plan.
    for (const count of [1, 2]) {
      manager.setCurrentBrand(aBrand({ shared: true }))
      await vi.waitFor(() => expect(answers).toHaveLength(count))
    }
    // Answers the replaced record first. Its run must end without judging the range or calling the
    // guard; the storage read gives it time to get there.
    answers[0]?.(withHistoryOf())
    await stgBlogId.get()
    expect(guardCurrentRoute).not.toHaveBeenCalled()
    answers[1]?.(withHistoryOf())
    await guarded()
    expect(manager.getCurrentRangeConfig().value).toEqual(lastYear)
  })
})

// The last case holds a subscription without a plan. It must not fall back to the user's plan,
// which would give 1.
it.each([
  ["the user's, on an own one", {}, 1],
  ["the owner's, on a shared one", { shared: true, ownerSubscription: withHistoryOf(2) }, 2],
  [
    'none, when the owner has none',
    { shared: true, ownerSubscription: { ...withHistoryOf(), plan: undefined } },
    undefined,
  ],
])('the plan that rules a brand is %s', async (_case, brand, historyMaxDays) => {
  await manager.setCurrentAccount(anAccount({ subscription: withHistoryOf(1) }))
  manager.setCurrentBrand(aBrand(brand))
  expect(manager.planEnabledFeatures()?.historyMaxDays).toBe(historyMaxDays)
})

it('shows nobody the conversations of another user or brand', () => {
  // Taken once and read throughout, as a screen would: the cell stays, only its content is
  // replaced.
  const inbox = manager.getInboxConversations()
  const load = { result: [{ id: 'private' } as InboxConversation], errors: new Map() }
  for (const leave of [() => manager.setCurrentBrand(aBrand({ id: 43 })), () => manager.cleanStatusData()]) {
    manager.setCurrentBrand(aBrand())
    // Has to follow the brand, because switching to another id empties the list.
    manager.setInboxConversations(load)
    // Another record with the same id 42 is still the same brand, so its conversations stay.
    manager.setCurrentBrand(aBrand({ name: 'In full' }))
    expect(inbox.value.result).toEqual([{ id: 'private' }])
    // The list is emptied by the setter itself and not by a watcher, so it can be checked without
    // waiting.
    leave()
    expect(inbox.value.result).toEqual([])
  }
})
