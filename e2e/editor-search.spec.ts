/*
 * Tries the searches that open above the post editor: stock pictures, GIFs and places. Each one
 * types into a search field, waits for results from the service and picks or removes something,
 * which must then show in the editor. Planned answers make a search fail or arrive late, and are
 * set before the typing that asks for them.
 */
import type { Page } from '@playwright/test'
import { addMedia, chooseNetworks, editorOf, openNewPost } from './editing.ts'
import { expect, test } from './fixtures.ts'

/**
 * The editor is an ion-modal as well, and the search opened above it comes last.
 */
const searchOf = (page: Page) => page.locator('ion-modal').last()

async function openSearch(page: Page, entry: string) {
  await addMedia(page, entry)
  await expect(page.getByRole('dialog', { name: entry })).toBeVisible()
}

test.beforeEach(async ({ page, openAs }) => {
  await openAs('marta', '/tabs/scheduler/agenda', 101)
  await openNewPost(page)
  await chooseNetworks(page, ['Facebook'])
})

test('stock pictures are found by words and colour, page by page', async ({ page, service }) => {
  await openSearch(page, 'Stock images')
  const tiles = searchOf(page).getByRole('button', { name: /^Stock images \d+/ })
  await expect(tiles).toHaveCount(60)
  await expect(searchOf(page).getByRole('searchbox')).toBeFocused()

  await searchOf(page).getByRole('searchbox').fill('cake')
  await searchOf(page).getByRole('radio', { name: '#F44336' }).click()
  // Reads the newest request at each call, so the same helper serves for page 1 here and for page
  // 2 below.
  const asked = async () => (await service.requests('api/v2/media/images')).at(-1)?.query
  await expect.poll(asked).toContain('query=cake&color=%23F44336&page=1')
  await expect(searchOf(page).getByRole('progressbar')).toHaveCount(0)
  // Fails the second page once. Retry must ask for that page again and add its 60 pictures to the
  // first 60, not start over.
  await service.planAnswer({ path: 'api/v2/media/images', query: { page: 2 }, status: 500 })
  await tiles.last().scrollIntoViewIfNeeded()
  await searchOf(page).getByRole('button', { name: 'Retry' }).click()
  await expect(tiles).toHaveCount(120)
  expect(await asked()).toContain('query=cake&color=%23F44336&page=2')

  await tiles.last().click()
  await expect(editorOf(page).getByRole('button', { name: 'Media item 1 of 1' })).toBeVisible()
})

test('a search for GIFs that fails says so, and a late answer changes nothing', async ({ page, service }) => {
  await service.planAnswer({ path: 'api/gifs/search', query: { q: 'cake' }, status: 500 })
  await service.planAnswer({ path: 'api/gifs/search', query: { q: 'cup' }, hold: 'cup' })
  await openSearch(page, 'GIFs gallery')
  const field = searchOf(page).getByRole('searchbox')
  const tiles = searchOf(page).getByRole('button', { name: /^GIF \d+/ })

  await field.fill('cake')
  await searchOf(page).getByRole('button', { name: 'Retry' }).click()
  await expect(tiles.first()).toBeVisible()

  // Waits until the request for "cup" is really out. Otherwise the next text could replace it
  // before it was sent, and there would be no late answer.
  await Promise.all([page.waitForRequest(/q=cup/), field.fill('cup')])
  await expect(searchOf(page).getByRole('progressbar')).toBeVisible()
  await field.fill('nothing')
  await expect(searchOf(page).getByText('No gifs matching your search.')).toBeVisible()
  const late = page.waitForResponse(/q=cup/)
  await service.release('cup')
  // The answer has to be complete before the count, or zero tiles might just mean that it hasn't
  // arrived.
  await (await late).finished()
  await expect(tiles).toHaveCount(0)
})

test('a place is picked, and removed after a question', async ({ page }) => {
  const row = editorOf(page).getByRole('button', { name: /^Post location/ })
  await row.click()
  await searchOf(page).getByRole('searchbox').fill(' retiro ')
  await searchOf(page).getByRole('button', { name: 'Parque del Retiro' }).click()
  await expect(editorOf(page).getByText('Plaza de la Independencia 7, Madrid, Spain')).toBeVisible()

  await row.click()
  await searchOf(page).getByRole('button', { name: 'Delete' }).click()
  await page.locator('ion-action-sheet').getByRole('button', { name: 'Delete' }).click()
  // The editor is the one modal left, so the deletion has closed the search too.
  await expect(page.locator('ion-modal')).toHaveCount(1)
  await expect(editorOf(page).getByText('Parque del Retiro')).toHaveCount(0)
})
