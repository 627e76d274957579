import { randomUUID } from 'node:crypto'
import { type APIRequestContext, expect, type Page, test as base } from '@playwright/test'
import type { ConnectionChange } from '../demo/areas/connections/index.ts'
import type { IncomingMessage } from '../demo/areas/inbox/index.ts'
import type { PlannedAnswer } from '../demo/plans.ts'
import type { ReceivedRequest, WorldStart } from '../demo/world.ts'
import { Phone, type Platform, USER_AGENTS } from './phone.ts'

export { expect }

/** The alert that the user can answer: one on its way out may still lie beside it. */
export const alertOf = (page: Page) =>
  page.locator("ion-alert:not(.overlay-hidden, [style*='pointer-events: none'])").last()

/** By one of its buttons. Waits until it has faded out: the action that opened it runs until then. */
export async function closeAlert(page: Page, name = 'Accept') {
  await alertOf(page).getByRole('button', { name }).click()
  await expect(page.locator('ion-alert')).toHaveCount(0)
}

/** From the choice of ways to sign in. */
export async function sendCredentials(page: Page, name: string) {
  await page.getByRole('button', { name: 'User and password' }).click()
  await page.getByLabel('Username or E-mail').fill(name)
  await page.getByLabel('Password', { exact: true }).fill('demo')
  await page.getByRole('button', { name: 'Go!' }).click()
}

export async function signIn(page: Page, name: string) {
  await sendCredentials(page, name)
  await expect(page.locator('ion-tab-bar')).toBeVisible()
}

/** Another window signs out. */
export const endSession = (page: Page) =>
  page.evaluate(() => {
    localStorage.removeItem('CapacitorStorage.authData')
    dispatchEvent(new Event('storage'))
  })

export const pressBackKey = (page: Page) =>
  page.evaluate(() => document.dispatchEvent(new Event('backbutton')))

/** With a finger, from a point by so many pixels. */
export async function drag(page: Page, [x, y]: [number, number], [right, down]: [number, number]) {
  const device = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove', share: number) =>
    device.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: [{ x: x + right * share, y: y + down * share }],
    })
  await touch('touchStart', 0)
  for (let step = 1; step <= 12; step++) await touch('touchMove', step / 12)
  await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

/** Runs in the page. Playwright's own clock replaces `Date`, after which a `TZDate` shows the device's time. */
export function shiftClock(shift: number) {
  const now = Date.now.bind(Date)
  globalThis.Date = new Proxy(Date, {
    construct: (real, given, kind) => Reflect.construct(real, given.length ? given : [now() + shift], kind),
    get: (real, name) => (name === 'now' ? () => now() + shift : Reflect.get(real, name)),
  })
}

/** The demo service's controls, for the test's own world. */
class Service {
  constructor(private readonly request: APIRequestContext) {}

  async reset(start: WorldStart = {}) {
    await expect(await this.request.post('/demo/reset', { data: start })).toBeOK()
  }

  /** Fails or delays what the next requests to a path get. */
  async planAnswer(answer: PlannedAnswer) {
    await expect(await this.request.post('/demo/answers', { data: answer })).toBeOK()
  }

  /** Lets go of the answers held under this name. */
  async release(hold: string) {
    await expect(await this.request.post('/demo/release', { data: { hold } })).toBeOK()
  }

  /** Behind the app's back. */
  async changeConnection(change: ConnectionChange) {
    await expect(await this.request.post('/demo/connections', { data: change })).toBeOK()
  }

  async customerWrites(message: IncomingMessage) {
    await expect(await this.request.post('/demo/inbox', { data: message })).toBeOK()
  }

  async requests(path: string): Promise<ReceivedRequest[]> {
    return (await this.request.get('/demo/requests', { params: { path } })).json()
  }

  async posted(path: string) {
    return (await this.requests(path)).filter(({ method }) => method === 'POST')
  }

  async mails(): Promise<{ to: string; subject: string; link: string; token: string }[]> {
    return (await this.request.get('/demo/mails', { headers: { Accept: 'application/json' } })).json()
  }

  async events(): Promise<{ event: string; userId: string; properties: Record<string, unknown> }[]> {
    return (await this.request.get('/demo/events')).json()
  }

  /** What the app stores about a signed-in user. */
  async credentials(username: string) {
    const answer = await this.request.get('/api/v2/settings/users/tokens', {
      headers: { Authorization: `Basic ${btoa(`${username}:demo`)}` },
      params: { type: 'PRIVATE', code_challenge: '0'.repeat(64) },
    })
    await expect(answer).toBeOK()
    const { data } = await answer.json()
    return { userId: data.userId, userName: username, userToken: data.token }
  }
}

interface Options {
  /** Where the app runs: a plain browser, or a phone played by the test. */
  platform: Platform | 'web'
}

interface Fixtures {
  service: Service
  /** Stores values in the app's memory before it starts for the first time. */
  remember: (entries: Record<string, unknown>) => Promise<void>
  /** Opens the app as somebody who signed in earlier. */
  openAs: (username: string, path?: string, brandId?: number) => Promise<void>
  /** Begins the world anew, and the page with it, at this ISO date. Before the page is opened. */
  startAt: (now: string, seeds?: WorldStart['seeds']) => Promise<void>
  phone: Phone
}

/** Each test has a world of its own in the demo service, so tests never meet. */
export const test = base.extend<Options & Fixtures>({
  platform: ['web', { option: true }],
  userAgent: async ({ platform, userAgent }, use) =>
    use(platform === 'web' ? userAgent : USER_AGENTS[platform]),

  context: async ({ context, baseURL }, use) => {
    await context.addCookies([{ name: 'demo', value: randomUUID(), url: baseURL! }])
    const faults: string[] = []
    // A text that English lacks arrives as an uncaught error, too.
    context.on('weberror', error => faults.push(error.error().stack || String(error.error())))
    context.on('console', line => {
      if (line.text().includes('Uncaught in a component')) faults.push(line.text())
    })
    await use(context)

    await Promise.all(context.pages().map(page => page.close()))
    const unknownPaths: string[] = await (await context.request.delete('/demo/world')).json()
    expect(faults, 'errors in the page').toEqual([])
    expect(unknownPaths, 'paths that the demo service lacks').toEqual([])
  },

  startAt: async ({ context, service }, use) =>
    use(async (now, seeds) => {
      await service.reset({ now, seeds })
      await context.addInitScript(shiftClock, Date.parse(now) - Date.now())
    }),

  service: async ({ context }, use) => use(new Service(context.request)),

  phone: async ({ page, platform }, use) => {
    const phone = new Phone(page, platform as Platform)
    if (platform !== 'web') await phone.install()
    await use(phone)
  },

  remember: async ({ page }, use) =>
    use(async entries => {
      await page.addInitScript(given => {
        for (const [key, value] of Object.entries(given)) {
          if (sessionStorage.getItem(`remembered.${key}`)) continue
          sessionStorage.setItem(`remembered.${key}`, 'true')
          localStorage.setItem(`CapacitorStorage.${key}`, JSON.stringify(value))
        }
      }, entries)
    }),

  openAs: async ({ page, phone, remember, service }, use) =>
    use(async (username, path = '/', blogId) => {
      void phone
      await remember({ lastSliderVersionSeen: 2, authData: await service.credentials(username) })
      if (blogId) await remember({ blogId })
      await page.goto(path)
      await expect(page.locator('ion-tab-bar')).toBeVisible()
    }),
})
