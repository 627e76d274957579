import type { Locator, Page } from '@playwright/test'
import { alertOf, expect, test as base } from './fixtures.ts'
import type { Phone } from './phone.ts'

export const CONNECTIONS = '/tabs/settings/brand/connections'
export const EMPTY_BRAND = 103

/** The window closes at once, which would cut off an ordinary click. */
export const clickLast = (button: Locator) =>
  button.evaluate((element: HTMLElement) => void setTimeout(() => element.click()))

/** The user on the Connections screen, who does the same in a browser's windows and in a phone's sheets. */
export class Connecting {
  readonly picker: Locator

  constructor(
    private readonly page: Page,
    private readonly phone?: Phone,
  ) {
    this.picker = page.locator('ion-modal')
  }

  /** By the network's name, and where that has two rows by the line under it. */
  row(name: string, line = '') {
    const heading = this.page.getByRole('heading', { name, exact: true, includeHidden: true })
    return this.page.locator('ion-router-outlet ion-item', { has: heading, hasText: line })
  }

  /** The window that the tap opens. A phone's own browser is played by another page. */
  async open(tapped: Locator): Promise<Page> {
    const { page, phone } = this
    if (!phone) return (await Promise.all([page.waitForEvent('popup'), tapped.click()]))[0]
    const before = (await phone.calls('Browser.open')).length
    await tapped.click()
    await expect.poll(() => phone.calls('Browser.open')).toHaveLength(before + 1)
    const window = await page.context().newPage()
    await window.goto(String((await phone.calls('Browser.open'))[before]!.url))
    return window
  }

  /** Goes through the service's page and closes it. */
  async finish(window: Page, choice = 'Authorise as') {
    await window.getByRole('button', { name: choice }).first().click()
    await expect(window.getByText('Close this window to go on')).toBeVisible()
    if (!this.phone) return clickLast(window.getByRole('button', { name: 'Close this window' }))
    await window.close()
    await this.phone.raise('Browser.browserFinished', {})
  }

  async authorize(row: Locator, choice?: string) {
    await this.finish(await this.open(row), choice)
  }

  /** On a phone it's always Marta who logs in. */
  async logIn(tapped: Locator, choice = 'Marta') {
    if (!this.phone) return clickLast((await this.open(tapped)).getByRole('button', { name: choice }))
    await this.phone.answer('SocialLogin.login', {
      value: { result: { accessToken: { token: 'facebook-1' } } },
    })
    await tapped.click()
  }

  async pick(name: string) {
    await this.picker.getByRole('button', { name: `Connect: ${name}`, exact: true }).click()
    await expect(this.picker).toHaveCount(0)
  }

  cancelPicker() {
    return this.picker.getByRole('button', { name: /^(Close|Cancel)$/ }).click()
  }

  /** Answers the alert, which must say this. */
  async answer(text: string | RegExp, button = 'Accept') {
    const alert = alertOf(this.page).filter({ hasText: text })
    await alert.getByRole('button', { name: button }).click()
    await expect(this.page.locator('ion-alert', { hasText: text })).toHaveCount(0)
  }

  async disconnect(row: Locator, asked = 'Are you sure') {
    await row.click()
    await this.answer(asked, 'Disconnect')
    await this.expectIdle()
  }

  async switchBrand(name: string) {
    await this.page.getByRole('button', { name: 'Change brand' }).click()
    await this.picker.getByText(name).click()
    await expect(this.picker).toHaveCount(0)
  }

  /** No row is busy, and nothing lies over the screen. */
  expectIdle() {
    return expect(this.page.locator('ion-item ion-spinner, ion-modal, ion-alert')).toHaveCount(0)
  }
}

export const test = base.extend<{ user: Connecting }>({
  user: async ({ page, phone, platform, remember }, use) => {
    await remember({ userDeviceData: { id: 7, label: 'Pixel' } })
    await use(new Connecting(page, platform === 'web' ? undefined : phone))
  },
})
