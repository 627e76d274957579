/*
 * Checks in a browser how competitors are added, by typed name for Instagram and by search for
 * Facebook. Each test plans the service's answers before the step that asks for them. An answer
 * planned with `hold` waits until `release` is called with the same name, which leaves time to act
 * while a request is under way.
 */
import type { Page } from '@playwright/test'
import { alertOf, expect, test } from './fixtures.ts'

const modalOf = (page: Page) => page.locator('ion-modal')

test('a typed name is added once, and a refusal leaves it there to be corrected', async ({
  page,
  openAs,
  service,
}) => {
  const PATH = 'api/v2/analytics/competitors/instagram'
  // Only POSTs count, as other requests to the same path add nothing.
  const added = async () =>
    (await service.requests(PATH))
      .filter(({ method }) => method === 'POST')
      .map(({ query }) => new URLSearchParams(query).get('id'))
  await openAs('marta', '/tabs/analytics/instagram/competitors')
  await page.getByRole('button', { name: 'Add competitor' }).click()
  const name = modalOf(page).getByLabel('Name')

  await name.fill('  ')
  await name.press('Enter')
  // This refusal has status 200 and is told by `data: false` alone.
  await service.planAnswer({ path: PATH, method: 'POST', status: 200, body: { data: false } })
  await name.fill(' olmo.typo ')
  await name.press('Enter')
  await expect(alertOf(page)).toContainText('not available anymore in Instagram')

  // The alert gives the focus back to the field while the key that closed it is still down.
  await alertOf(page).getByRole('button', { name: 'Accept' }).focus()
  await page.keyboard.down('Enter')
  await expect(name).toBeFocused()
  await page.keyboard.up('Enter')

  await service.planAnswer({ path: PATH, method: 'POST', hold: 'adding' })
  await name.fill('cafedelolmo')
  await name.press('Enter')
  // Pressed again while the first request is held, which must not send a second one.
  await page.keyboard.press('Enter')
  await service.release('adding')
  await expect(modalOf(page)).toHaveCount(0)
  await expect(page.getByText('@cafedelolmo')).toBeVisible()
  // Proves several things at once: the blank name was never sent, spaces were trimmed, and neither
  // the held key nor the second Enter added anything twice.
  expect(await added()).toEqual(['olmo.typo', 'cafedelolmo'])
})

test('the suggestions are those of the last text, and a failed search can be repeated', async ({
  page,
  openAs,
  service,
}) => {
  const PATH = 'api/actions/facebook/suggestions'
  await openAs('marta', '/tabs/analytics/facebook/competitors')
  await page.getByRole('button', { name: 'Add competitor' }).click()
  const modal = modalOf(page)
  const search = modal.getByRole('searchbox')

  await service.planAnswer({ path: PATH, query: { q: 'mirlo' }, hold: 'late' })
  await service.planAnswer({ path: PATH, query: { q: 'olmo' }, status: 500 })
  await search.fill('mirlo')
  await expect(modal.getByRole('progressbar')).toBeVisible()
  await search.fill(' olmo ')
  await modal.getByRole('button', { name: 'Retry' }).click()
  await expect(modal.locator('ion-item')).toHaveText([/Café del Olmo/])

  // The wait begins before the release, or the event could pass unnoticed. Only then does the
  // click below show that the late answer didn't replace the newer suggestions.
  const late = page.waitForEvent('requestfinished', request => request.url().includes('q=mirlo'))
  await service.release('late')
  await late
  await modal.getByText('Café del Olmo').click()
  await expect(modal).toHaveCount(0)
  await expect(page.getByText('Café del Olmo')).toBeVisible()
})
