/*
 * Gathers the locators and steps that tests of the scheduler share, and builds the posts with
 * which the service answers. Page content is sought in the page in front, popovers and modals in
 * the whole document, where Ionic puts them.
 */
import type { Page } from '@playwright/test'
import { expect } from './fixtures.ts'

export const POSTS = 'api/v2/scheduler/posts'

/**
 * Two pages can be unhidden during a transition; last settles on one.
 */
export const shown = (page: Page) => page.locator('ion-tabs .ion-page:not(.ion-page-hidden)').last()
export const days = (page: Page) => shown(page).locator('[data-day]')
export const day = (page: Page, key: string) => shown(page).locator(`[data-day="${key}"]`)
export const rows = (page: Page) => shown(page).locator('button.post')
export const button = (page: Page, name: string | RegExp) => shown(page).getByRole('button', { name })
export const popover = (page: Page) => page.locator('ion-popover')
export const startsAt = (page: Page, key: string) =>
  expect(days(page).first()).toHaveAttribute('data-day', key)

/**
 * The fields are spread last, so they can replace the Facebook provider.
 */
export const post = (text: string, dateTime: string, fields: object = {}, timezone = 'Europe/Madrid') => ({
  text,
  publicationDate: { dateTime, timezone },
  providers: [{ network: 'facebook', status: 'PENDING' }],
  ...fields,
})
/** What every range is answered with: the app takes its own days from it. */
export const answer = (data: object[]) => ({
  path: POSTS,
  method: 'GET',
  status: 200,
  body: { data },
  times: 99,
})

export async function pickBrand(page: Page, name: string) {
  await button(page, 'Change brand').click()
  await page.locator('ion-modal ion-item', { hasText: name }).click()
  await expect(page.locator('ion-modal')).toHaveCount(0)
}

export async function switchView(page: Page, name: string) {
  // The popover must be open already. Without exact, 'Day' would match any name that contains it.
  await popover(page).getByRole('button', { name, exact: true }).click()
  await expect(popover(page)).toHaveCount(0)
  await expect(shown(page).getByRole('heading', { level: 1 })).toHaveText(name)
}
