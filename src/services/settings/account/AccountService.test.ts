/*
 * Runs sign-in, restore, brand reloads and sign-out against a demo service, mostly with answers
 * that arrive after something else has changed. The tests share the status manager and the stored
 * credentials, which a logout empties before each one. Those about late answers follow one order:
 * start the request, wait until the held answer exists, change the state, release the answer, and
 * await the call before asserting.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { admin } from '@/api/v1/AdminRepository'
import { connection } from '@/api/v1/ConnectionRepository'
import { facebookLoginService } from '@/services/connections/FacebookLoginService'
import { crispService } from '@/services/crisp/CrispService'
import { accountService } from '@/services/settings/account/AccountService'
import type { UserStatusRaw } from '@/services/settings/account/models'
import { brandService } from '@/services/settings/brand/BrandService'
import { PINTEREST } from '@/services/settings/brand/helpers/network.helpers'
import { statusManager } from '@/services/StatusManager'
import { stgAuthData, stgBlogId, stgRangeConfig } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'

/**
 * Created while the file loads, because the sign-out table below already reads demo.signIn when
 * the tests are collected.
 */
const demo = useDemoService()
/**
 * Both constants stay valid across sign-ins because the tests read .value afresh at each use.
 */
const account = statusManager.getCurrentAccount()
const brand = statusManager.getCurrentBrand()

/**
 * Signs in, then restores from storage. The brand id has to be stored before loadAccount, which
 * reads it to choose the current brand. The result holds the token from sign-in, not the newer one
 * that the restore stores.
 */
async function restore(username: string, blogId?: number) {
  const authData = await demo.signIn(username)
  if (blogId) await stgBlogId.set(blogId)
  await accountService.loadAccount()
  return authData
}

/** The next answer is there, but reaches the app only when the test lets it. */
function holdNextAnswer(method: 'brand' | 'simpleBrands') {
  // Bound before the spy goes in, so this still reaches the real method.
  const ask = admin[method].bind(admin) as () => Promise<never>
  let release = () => {}
  const answered = new Promise<void>(resolve => {
    vi.spyOn(admin, method).mockImplementationOnce(async () => {
      const answer = await ask()
      resolve()
      await new Promise<void>(go => (release = go))
      return answer
    })
  })
  // A wrapper, since release is replaced only when the held call gets that far; returning the
  // variable itself would hand out the empty first function.
  return { answered, release: () => release() }
}

beforeEach(() => accountService.logout())

describe('a restore', () => {
  it('brings back the account with its new token, the brand in full and the range', async () => {
    await stgRangeConfig.set({ rangeShortcutKey: 'lastWeek' })
    const { userToken } = await restore('marta', 103)
    expect(account.value).toMatchObject({
      id: 1,
      username: 'marta',
      subscription: { plan: { maxBrands: 25 } },
    })
    expect([brand.value.id, brand.value.authorizations]).toEqual([103, expect.any(Array)])
    // toContain compares by identity: the current brand and its entry in the account's list must
    // be one object, or later changes would reach only one of them.
    expect(account.value.brands).toContain(brand.value)
    expect(statusManager.getCurrentRangeConfig().value).toEqual({ rangeShortcutKey: 'lastWeek' })
    const stored = await stgAuthData.get()
    expect(stored?.userToken).toBe(account.value.apiPrivateToken)
    // The status request of a restore brings a fresh token, which replaces the one from sign-in.
    expect(stored?.userToken).not.toBe(userToken)
  })

  it('goes on when another window stores a newer token, and keeps that where it gets none', async () => {
    const { userId, userName } = await demo.signIn('marta')
    // Asked for directly, so the demo service issues a newer token that the app has not seen; it
    // plays the other window's token below.
    const { status, data } = await admin.userStatus()
    const late = holdNextAnswer('simpleBrands')
    // An empty token makes loadAccount fall back to whatever storage holds when the answers are
    // in.
    vi.spyOn(admin, 'userStatus').mockResolvedValueOnce({ status, data: { ...data, token: '' } })
    const loading = accountService.loadAccount()
    await late.answered
    // Written past stgAuthData, as another window would do it. The userId has to stay the same, or
    // loadAccount would take it for another user and return false.
    localStorage.setItem(
      'CapacitorStorage.authData',
      JSON.stringify({ userId, userName, userToken: data.token }),
    )
    late.release()
    expect(await loading).toBe(true)
    expect((await stgAuthData.get())?.userToken).toBe(data.token)
  })

  it('changes no credentials when it fails, however late the rest of its answers come', async () => {
    const { userToken } = await demo.signIn('marta')
    await demo.planAnswer({ path: 'api/admin/simpleProfiles', status: 500 })
    await expect(accountService.loadAccount()).rejects.toBeDefined()
    // This too obtains a new token, but fetchUser leaves storing to its caller, so the one from
    // sign-in must still be there.
    await accountService.fetchUser()
    expect((await stgAuthData.get())?.userToken).toBe(userToken)
  })

  it('leaves alone whoever signs in over it', async () => {
    await demo.signIn('marta')
    const late = holdNextAnswer('simpleBrands')
    const loading = accountService.loadAccount()
    await late.answered
    // The hold covers one call only, so this second restore runs through while the first still
    // waits. The first then finds another userId in storage and gives up.
    await restore('finn')
    late.release()
    expect(await loading).toBe(false)
    expect(account.value.username).toBe('finn')
  })

  it('gives up a range that the plan no longer reaches', async () => {
    await stgRangeConfig.set({ rangeShortcutKey: 'last12Months' })
    await restore('lena')
    expect(statusManager.getCurrentRangeConfig().value).toEqual({ rangeShortcutKey: 'last30Days' })
    // The stored range may be cleared a little after the current one has changed, hence the wait.
    await vi.waitFor(async () => expect(await stgRangeConfig.get()).toBeUndefined())
  })

  it('finds the brand again where the service writes its id as a text, which older versions kept', async () => {
    await demo.signIn('marta')
    const { data } = await admin.simpleBrands()
    const body = data!.map(record => ({ ...record, id: String(record.id) }))
    // Planned for several requests, so that a repeated look at the list gets text ids as well.
    await demo.planAnswer({ path: 'api/admin/simpleProfiles', body, times: 9 })
    await stgBlogId.set('103' as never)
    await accountService.loadAccount()
    expect(brand.value.id).toBe(103)
  })

  it.each([
    ['takes the first brand in place of a lost one', 'marta', 101],
    ['goes without a brand when there is none', 'nina', undefined],
  ])('%s', async (_case, username, id) => {
    // No brand has the id 999. With brands in the list the first one is taken, here 101; with an
    // empty list the stored id is cleared, so that no request asks for a lost brand.
    await restore(username, 999)
    expect(statusManager.isBrandDefined()).toBe(id !== undefined)
    expect(await stgBlogId.get()).toBe(id)
  })
})

it('keeps whoever has signed in while Facebook was silent', async () => {
  vi.spyOn(facebookLoginService, 'loginFacebook').mockImplementationOnce(async () => {
    // This login raises the counter of logins while the social one still waits. If that began as
    // number 1, the counter now says 2, and its result is discarded before anything is stored.
    await accountService.loginWithUsernameAndPassword('marta', 'demo')
    const userStatusRaw = { userId: 6, username: 'finn', token: 'late' } as UserStatusRaw
    return { socialAuthResult: { tokenData: {} as never }, userStatusRaw }
  })
  await expect(accountService.loginWithSocial('facebook')).rejects.toEqual({ kind: 'login-canceled-by-user' })
  expect(await stgAuthData.get()).toMatchObject({ userName: 'marta' })
})

it('drops the answer about a brand that was left meanwhile', async () => {
  await restore('marta')
  const late = holdNextAnswer('brand')
  const reloading = accountService.reloadCurrentBrand(account.value)
  await late.answered
  // The reload asked about 101, the first brand, and 103 is current when the answer comes; the ids
  // differ, so the answer is dropped without asking again.
  statusManager.setCurrentBrand(account.value.brands![2]!)
  late.release()
  await reloading
  expect(brand.value.id).toBe(103)
})

it.each([
  ['name', () => brandService.updateBrandInfo('Café Brasa', ''), { name: 'Café Brasa' }],
  ['time zone', () => brandService.updateBrandTimezone('Asia/Tokyo'), { timezone: 'Asia/Tokyo' }],
  [
    'connections',
    async () => {
      await connection.disconnect('pinterest', 101)
      await accountService.reloadCurrentBrand(account.value)
    },
    { connections: expect.not.arrayContaining([expect.objectContaining({ network: PINTEREST })]) },
  ],
])('takes back no new %s when an answer from before comes late', async (_case, change, changed) => {
  await restore('marta')
  // Makes sure that the change is not there beforehand, or the last check would prove nothing.
  expect(brand.value).not.toMatchObject(changed)
  // The list comes through and only the full record is held, with the values from before the
  // change.
  const late = holdNextAnswer('brand')
  const reloading = accountService.loadAccountBrands(account.value)
  await late.answered
  // The change replaces the brand's record under the same id. The reload notices that the object
  // is another one and asks again instead of applying the old answer.
  await change()
  late.release()
  await reloading
  expect(brand.value).toMatchObject(changed)
  expect(account.value.brands).toContain(brand.value)
})

describe('a sign-out', () => {
  // The begin step differs because a refresh needs a restored account, while a restore must start
  // from credentials alone.
  it.each([
    ['a restore', demo.signIn, () => accountService.loadAccount(), 'simpleBrands'],
    ['the last step of a restore', demo.signIn, () => accountService.loadAccount(), 'brand'],
    ['a refresh', restore, () => accountService.loadAccountBrands(account.value), 'simpleBrands'],
  ] as const)('during %s is final', async (_case, begin, load, method) => {
    await begin('marta')
    const late = holdNextAnswer(method)
    const loading = load()
    await late.answered
    // Signing out before the release means that the load continues with no account, and must write
    // neither state nor storage.
    accountService.logout()
    late.release()
    await loading
    expect([statusManager.isAccountDefined(), statusManager.isBrandDefined()]).toEqual([false, false])
    expect([await stgAuthData.get(), await stgBlogId.get()]).toEqual([undefined, undefined])
  })

  it('keeps the user from a support chat that loads only then', async () => {
    const tell = vi.spyOn(crispService, 'setSessionData')
    await restore('marta')
    accountService.logout()
    // The listener that the restore registered runs now, finds its account signed out and says
    // nothing. It listens once, so the next event reaches only the listener of the second restore.
    document.dispatchEvent(new Event('crispLoaded'))
    expect(tell).not.toHaveBeenCalled()

    await restore('otto')
    document.dispatchEvent(new Event('crispLoaded'))
    expect(tell).toHaveBeenCalledExactlyOnceWith(account.value, brand.value)
  })
})
