/*
 * Tests how links of the web application are followed, kept or refused, with the real status
 * manager and account service running against a demo service. Router, browser and alerts are
 * mocks, so a test reads the outcome from the pushed route, the current brand and what the status
 * manager still keeps. The demo service can hold, cut or fail an answer, which lets a test end the
 * session or send a second link at a chosen moment. The later groups cover mailed activation links
 * and pages that are opened outside the app.
 */
import { readFileSync } from 'node:fs'
import { Capacitor } from '@capacitor/core'
import { alertController } from '@ionic/vue'
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest'
import { effectScope, watch } from 'vue'
import type { Router } from 'vue-router'
import { admin } from '@/api/v1/AdminRepository'
import { openInBrowser, openOverApp } from '@/platform/browser'
import { installNavigation } from '@/router/navigation'
import { appUrlOpenService } from '@/services/app-url-open/AppUrlOpenService'
import { accountService } from '@/services/settings/account/AccountService'
import { statusManager } from '@/services/StatusManager'
import { useDemoService } from '@/test/service'
import { useUnsavedWork } from '@/utils/overlays/useLeaveGuard'
import type { UpdateLoading } from '@/utils/ui/useLoadingOverlay'

/**
 * Hoisted because vi.mock factories run before the rest of the module. The function is filled in
 * only once init has registered its listener, so a test must await init before it opens a link.
 */
const links = vi.hoisted(() => ({ open: undefined as unknown as (url: string) => void }))
vi.mock('@/platform/app', () => ({
  onAppUrlOpen: async (opened: typeof links.open) => {
    links.open = opened
  },
}))

vi.mock('@/platform/browser')

const HOST = 'https://app.quorvella.example'
const service = useDemoService()
const push = vi.fn()
const openAlert = vi.spyOn(alertController, 'create')

/**
 * Only the path and the query of a link are read when it is followed, so any host would do here.
 */
const follow = (path: string, updateLoading?: UpdateLoading) =>
  appUrlOpenService.redirectEvent({ url: HOST + path }, updateLoading)
const brandId = () => statusManager.getCurrentBrand().value.id

async function signIn(username = 'marta') {
  await service.signIn(username)
  await accountService.loadAccount()
}

beforeEach(() => {
  push.mockReset()
  const alert = Object.assign(document.createElement('div'), { present: vi.fn(), onDidDismiss: vi.fn() })
  openAlert.mockReset().mockResolvedValue(alert as unknown as HTMLIonAlertElement)
  const router = { push, replace: vi.fn(), beforeEach: vi.fn(), afterEach: vi.fn(), onError: vi.fn() }
  installNavigation(router as unknown as Router, () => undefined)
  statusManager.cleanStatusData()
  // The kept link is reset by hand because cleanStatusData leaves it alone: the tests below rely
  // on a link that outlives the session.
  statusManager.setAppUrlOpenRouterPath(null)
  statusManager.setAppUrlOpenBlogId(null)
  statusManager.setAppUrlOpenTokenUser(null)
  statusManager.setAppUrlOpenEnabledUser(null)
})

describe('signed in', () => {
  let first: number
  let second: number
  // Runs after the outer beforeEach, which has just emptied the status. The ids are known only
  // from here on, which is why the table below holds functions and the placeholder SECOND.
  beforeEach(async () => {
    await signIn()
    ;[first, second] = statusManager.getCurrentAccountBrands()!.map(({ id }) => id) as [number, number]
  })

  it.each([
    ['', '/tabs/scheduler', () => first],
    ['?blogId=', '/tabs/scheduler', () => first],
    ['?blogId=SECOND&x=1#part', '/tabs/scheduler', () => second],
  ])('opens /planner%s in its brand, loaded in full', async (query, route, brand) => {
    // Starting from the third brand makes both expected brands a real switch.
    statusManager.setCurrentBrand(statusManager.getCurrentAccountBrands()![2]!)
    // The check runs at the moment of the push: the new brand must be in place before the page
    // changes.
    push.mockImplementation(() => expect(brandId()).toBe(brand()))
    // The page that is left would load the new brand while the loading overlay fades.
    const stillFading = () => new Promise<void>(() => undefined)
    // The promise of stillFading never settles, so this line would hang if the service awaited the
    // overlay before it pushed.
    await follow(`/planner${query.replace('SECOND', String(second))}`, stillFading)
    expect(push).toHaveBeenCalledExactlyOnceWith(route)
    // The last profile request names the brand, which shows that its data was fetched and not just
    // its id set.
    expect((await service.requests('api/admin/profile')).at(-1)?.query).toContain(`blogId=${brand()}`)
  })

  // An unknown id and one that parseInt turns into NaN both match no brand. Paths are looked up
  // exactly, so a trailing slash, a further segment or a lower-case letter is enough for a
  // refusal.
  it.each([
    ['/planner?blogId=999', 'no-brands-available'],
    ['/planner?blogId=none', 'no-brands-available'],
    ['/planner/', 'no-pathname-available'],
    ['/planner/7', 'no-pathname-available'],
    ['/activateuser', 'no-pathname-available'],
  ])('refuses %s and stays', async (path, kind) => {
    await expect(follow(path)).rejects.toMatchObject({ kind })
    expect(push).not.toHaveBeenCalled()
    expect(brandId()).toBe(first)
  })

  it('never leaves the brand when the other one fails to load', async () => {
    // A look at the brand at the end would miss one that changed and was then put back.
    const switched = vi.fn()
    onTestFinished(watch(brandId, switched))
    await service.planAnswer({ path: 'api/admin/profile', status: 500 })
    await expect(follow(`/planner?blogId=${second}`)).rejects.toBeDefined()
    expect(switched).not.toHaveBeenCalled()
    expect(push).not.toHaveBeenCalled()
  })

  it('stays where the last of two links led, however late the first brand comes', async () => {
    await service.planAnswer({ path: 'api/admin/profile', hold: 'brand' })
    const overtaken = follow(`/evolution?blogId=${second}`)
    // The sign-in made the first request, so a second one means that the switch for the first link
    // is under way and held.
    await expect.poll(() => service.requests('api/admin/profile')).toHaveLength(2)
    await follow(`/planner?blogId=${first}`)
    await service.release('brand')
    await overtaken
    expect(push).toHaveBeenCalledExactlyOnceWith('/tabs/scheduler')
    expect(brandId()).toBe(first)
  })

  // The held answer arrives after the session has ended, once as a success and once as a failure.
  // In both cases the link must wait for marta, while finn, who signs in instead, must not be led
  // to it.
  it.each([
    ['marta', {}],
    ['marta', { status: 500 }],
    ['finn', {}],
  ])(
    'leaves a link that a sign-out cuts short for the next sign-in of its user: %s, %j',
    async (username, answer) => {
      await service.planAnswer({ path: 'api/admin/profile', hold: 'brand', ...answer })
      const followed = follow(`/planner?blogId=${second}`)
      await expect.poll(() => service.requests('api/admin/profile')).toHaveLength(2)
      statusManager.cleanStatusData()
      await service.release('brand')
      await followed
      expect(push).not.toHaveBeenCalled()
      // An unknown path is refused before anything is stored, so the kept link, its brand and its
      // user stay as they were.
      await expect(appUrlOpenService.activateUser({ url: `${HOST}/planner/` })).rejects.toBeDefined()
      await signIn(username)
      await appUrlOpenService.followKeptLink()
      const isBack = username === 'marta'
      expect(push.mock.calls).toEqual(isBack ? [['/tabs/scheduler']] : [])
      expect(brandId() === second).toBe(isBack)
    },
  )

  // The first link is not awaited, so the session ends while its overlays are still closing. It is
  // then kept for marta with the second brand. The next link names no brand and must clear that
  // one, because it belonged to a link for a certain user; marta therefore lands in her first
  // brand.
  it('keeps a link that comes right after the end of the session, without the brand of one before', async () => {
    const cutShort = follow(`/evolution?blogId=${second}`)
    statusManager.cleanStatusData()
    await cutShort
    await follow('/planner')
    await signIn()
    await appUrlOpenService.followKeptLink()
    expect(push).toHaveBeenCalledExactlyOnceWith('/tabs/scheduler')
    expect(brandId()).toBe(first)
  })

  it('keeps a link when the session ends while the user is asked whether to leave a post for it', async () => {
    const editor = effectScope()
    editor.run(() => useUnsavedWork(() => true))
    onTestFinished(() => editor.stop())
    // Ends the session while the question is open and then answers without consent. A refusal
    // alone would drop the link; with nobody signed in any more it has to be kept.
    const onDidDismiss = async () => {
      statusManager.cleanStatusData()
      return { role: undefined }
    }
    const methods = { present: vi.fn(), dismiss: vi.fn(), onDidDismiss }
    const question = Object.assign(document.createElement('div'), methods)
    openAlert.mockResolvedValue(question as unknown as HTMLIonAlertElement)
    await follow('/planner')
    expect(statusManager.getAppUrlOpenRouterPath().value).toBe('/tabs/scheduler')
  })
})

// Runs without a sign-in, so activateUser stores each link instead of following it. The fb1234
// link has a scheme other than http or https and never reaches the listener.
it('keeps a link until somebody signs in, and hears only web links', async () => {
  const heard: string[] = []
  await appUrlOpenService.init(event => {
    heard.push(event.url)
    return appUrlOpenService.activateUser(event)
  })
  links.open('fb1234://authorize#access_token=x')
  links.open(`${HOST}/planner?blogId=102`)
  // Nobody hands back the listener's promise, and the link is stored only after the overlays have
  // closed, hence the polling.
  await vi.waitFor(() => expect(statusManager.getAppUrlOpenBlogId().value).toBe('102'))
  // The brand stays for a later link that names none.
  links.open(`${HOST}/evolution-instagram`)
  await vi.waitFor(() =>
    expect(statusManager.getAppUrlOpenRouterPath().value).toBe('/tabs/analytics/instagram'),
  )
  expect(heard).toEqual([`${HOST}/planner?blogId=102`, `${HOST}/evolution-instagram`])

  // The sign-in screen is shown once more: the link still waits.
  await appUrlOpenService.followKeptLink()
  expect(push).not.toHaveBeenCalled()

  await signIn()
  await appUrlOpenService.followKeptLink()
  expect(push).toHaveBeenCalledExactlyOnceWith('/tabs/analytics/instagram')
  // The brand was kept as the text 102 and is compared with the ids as a number.
  expect(brandId()).toBe(102)
  // The first call cleared the path, so a further one finds nothing to follow.
  await appUrlOpenService.followKeptLink()
  expect(push).toHaveBeenCalledOnce()
})

// Nothing can be checked against the account's brands before the sign-in, so the link is stored
// first and refused when it is followed. The path is cleared even though following it threw.
it('forgets a kept link to a brand that the account lacks', async () => {
  await appUrlOpenService.activateUser({ url: `${HOST}/planner?blogId=999` })
  await signIn()
  await expect(appUrlOpenService.followKeptLink()).rejects.toEqual({ kind: 'no-brands-available' })
  expect(push).not.toHaveBeenCalled()
  expect(statusManager.getAppUrlOpenRouterPath().value).toBeNull()
})

describe('a mailed link', () => {
  // Takes the link of the first mail whose address starts with the name; without such a mail this
  // throws and the test fails.
  async function mailedTo(username: string) {
    const headers = { Accept: 'application/json' }
    const mails = await (await fetch('https://service.test/demo/mails', { headers })).json()
    return (mails as { to: string; link: string }[]).find(({ to }) => to.startsWith(username))!.link
  }
  // The last pushed route, the flag that the password screen is to enable the account, and the
  // title of the last alert, undefined if none was opened.
  const state = () => [
    push.mock.lastCall?.[0],
    statusManager.getAppUrlOpenEnabledUser().value,
    openAlert.mock.lastCall?.[0]?.header,
  ]

  it('enables an account at once, or along with its first password', async () => {
    await signIn()
    await appUrlOpenService.redirectEvent({ url: await mailedTo('dora') })
    expect(statusManager.isAccountDefined()).toBe(false)
    // The alert is opened without being awaited, so it may come after the link has been followed.
    await vi.waitFor(() => expect(state()).toEqual(['/login/userpass', null, 'User activated']))
    await signIn('dora')

    await appUrlOpenService.redirectEvent({ url: await mailedTo('ines') })
    // For ines a password change is required: the flag is set for the next screen and no new alert
    // opens, so the title is still the one from dora.
    expect(state()).toEqual(['/login/recovery-password', true, 'User activated'])
  })

  it('enables an account although an answer is lost, and calls no link expired that got none', async () => {
    const path = 'api/v2/settings/users'
    const url = await mailedTo('dora')
    // A cut answer is no refusal, so the error passes through without a kind instead of being
    // reported as no-token-valid.
    await service.planAnswer({ path, cut: true })
    await expect(appUrlOpenService.activateUser({ url })).rejects.not.toHaveProperty('kind')
    await service.planAnswer({ path, method: 'PATCH', carriedOut: true, cut: true })
    await appUrlOpenService.activateUser({ url })
    await vi.waitFor(() => expect(state()).toEqual(['/login/userpass', null, 'User activated']))
  })

  // The link for ines sets the flag to true and is then given up. The recovery link must put it
  // back to null, or the new password would enable the account as well.
  it('never enables an account for a lost password, even after an activation that was given up', async () => {
    await appUrlOpenService.activateUser({ url: await mailedTo('ines') })
    await admin.forgotPassword('marta@cafelumbre.example')
    await appUrlOpenService.activateUser({ url: await mailedTo('marta') })
    expect(state()).toEqual(['/login/recovery-password', null, undefined])
  })

  it.each([
    ['/activateUser', 'no-token-available'],
    ['/activateUser?token=old', 'no-token-valid'],
  ])('signs out before it refuses %s', async (path, kind) => {
    await signIn()
    await expect(follow(path)).rejects.toMatchObject({ kind })
    expect(statusManager.isAccountDefined()).toBe(false)
    expect(push).not.toHaveBeenCalled()
  })
})

// Only the first row meets all three conditions: Android, the web application's own origin and a
// path that the app knows. Each later row breaks exactly one of them.
it.each([
  ['android', 'https://service.test/planner?blogId=7', openOverApp],
  ['android', 'https://service.test/invoices/7', openInBrowser],
  ['android', 'https://cafelumbre.example/planner', openInBrowser],
  ['ios', 'https://service.test/planner?blogId=7', openInBrowser],
])('leaves the app for a page, unless %s would hand it back: %s', async (platform, url, open) => {
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValueOnce(platform)
  await appUrlOpenService.openOutside(url)
  expect(open).toHaveBeenCalledWith(url)
})

// One that it refused would be opened outside, come straight back, and so on.
it('knows every page that Android hands to the app', () => {
  const manifest = readFileSync('android/app/src/main/AndroidManifest.xml', 'utf8')
  // Collects the value of each android:path attribute except those that begin with /activateUser,
  // which has no route of its own. Without a match the result is null and the loop throws, so the
  // test can't pass on an empty list.
  const paths = manifest.match(/(?<=android:path=")(?!\/activateUser)[^"]+/g)!
  for (const path of paths) expect(appUrlOpenService.mapPathnameKindToRouterPath(path, '')).toMatch(/^\/tabs/)
})
