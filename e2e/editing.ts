import type { Locator, Page } from '@playwright/test'
import { alertOf, expect } from './fixtures.ts'

export const NETWORKS = [
  'Twitter',
  'Facebook',
  'Instagram',
  'LinkedIn',
  'Google Business Profile',
  'Pinterest',
  'TikTok',
  'YouTube',
]

export const editorOf = (page: Page) => page.locator('.post-editor')
/** While a mention is being typed it's a combobox, at other times a text box. */
export const postText = (page: Page) => editorOf(page).locator('[contenteditable][aria-label="Post content"]')
export const acceptButton = (page: Page) =>
  editorOf(page).locator('ion-header').getByRole('button', { name: 'Accept' })
export const networksButton = (page: Page) =>
  editorOf(page).getByRole('button', { name: /^Select the networks/ })

/** By its title: "Post content", "Global presets", "YouTube presets", "Actions". */
export const sectionOf = (page: Page, title: string) => editorOf(page).getByRole('region', { name: title })

/** The editor takes its title as its spoken name when it shows. */
const opened = (page: Page) =>
  expect(page.getByRole('dialog', { name: /^(New|Edit|View) post$/ })).toBeVisible()

/** From one of the planner's views. */
export async function openNewPost(page: Page) {
  await page.locator('ion-fab-button').filter({ visible: true }).last().click()
  await opened(page)
}

/** From the planner's day view or agenda, by a part of the post's text. */
export async function openPost(page: Page, text: string | RegExp) {
  await page.locator('button.post', { hasText: text }).filter({ visible: true }).first().click()
  await opened(page)
}

/** These and no others. */
export async function chooseNetworks(page: Page, names: string[]) {
  await networksButton(page).click()
  const chooser = page.locator('ion-popover')
  await expect(chooser.getByRole('checkbox').first()).toBeVisible()
  for (const row of await chooser.locator('ion-item').all()) {
    const box = row.getByRole('checkbox')
    const checked = names.includes((await box.innerText()).trim())
    // Ionic tells of the new state a frame after the click, too late for Playwright's `setChecked`.
    if ((await box.isChecked()) !== checked) await row.locator('ion-icon').first().click()
    await expect(box).toBeChecked({ checked })
  }
  await chooser.getByRole('button', { name: 'Accept' }).click()
  await expect(chooser).toHaveCount(0)
}

export const turn = (within: Locator, name: string) => within.locator('ion-toggle', { hasText: name }).click()

/** One of the choices behind a row. */
export async function pick(row: Locator, text: string) {
  await row.click()
  const wheel = row.page().getByRole('spinbutton')
  await wheel.press('Home')
  const position = (await wheel.locator('button').allTextContents()).indexOf(text)
  for (let step = 0; step < position; step++) await wheel.press('ArrowDown')
  await expect(wheel).toHaveAttribute('aria-valuetext', text)
  await wheel.press('Enter')
  // Until it has faded out, a row takes no other tap.
  await expect(row.page().locator('ion-picker-legacy')).toHaveCount(0)
}

/** By an entry of the sheet of sources: "Add images", "GIFs gallery". */
export async function addMedia(page: Page, entry: string) {
  await editorOf(page).getByRole('button', { name: 'Add multimedia' }).click()
  await page.locator('ion-action-sheet').getByRole('button', { name: entry }).click()
  await expect(page.locator('ion-action-sheet')).toHaveCount(0)
}

export async function savePost(page: Page) {
  await acceptButton(page).click()
  await expect(editorOf(page)).toHaveCount(0)
}

/** Through the close button and its question. */
export async function discardPost(page: Page) {
  await editorOf(page)
    .locator('ion-header')
    .getByRole('button', { name: /^(Close|Cancel)$/ })
    .click()
  await alertOf(page).getByRole('button', { name: 'Accept' }).click()
  await expect(editorOf(page)).toHaveCount(0)
}

export async function write(page: Page, text: string, networks = ['Twitter']) {
  await openNewPost(page)
  await chooseNetworks(page, networks)
  await postText(page).fill(text)
}

export async function schedule(page: Page, text: string) {
  await write(page, text)
  await savePost(page)
}
