import { readdirSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { brands } from '../demo/brands.ts'
import { expect, test } from './fixtures.ts'

/** A value that went wrong, a text's key or placeholder, or a code of the service. */
const NOT_FOR_USERS =
  /NaN|undefined|\bnull\b|Infinity|∞|\[object|Invalid Date|\b(brands|common|errors|evolution|misc|navigation)\.\w|\{\w+\}|\b[A-Z]+_[A-Z]+/

/** What a layer shows now: Ionic keeps the pages beneath, and shows two while one slides over the other. */
const contentOf = (layer: Locator) => layer.locator('ion-content:visible')
const entriesOf = (layer: Locator) => contentOf(layer).locator('ion-item:has(> .label):not(:has(.swatch))')

async function turnPage(layer: Locator, control: Locator) {
  const before = await contentOf(layer).elementHandle()
  await control.click()
  await before.waitForElementState('hidden')
  await expect(contentOf(layer)).toHaveCount(1)
}

async function expectData(layer: Locator) {
  const content = contentOf(layer)
  await expect(content.locator('.summary-card, ion-item, .post').first()).toBeVisible()
  await expect(content.locator('ion-progress-bar, ion-skeleton-text')).toHaveCount(0)
  await expect(content.locator('.empty-state, .summary-card .missing, .warning')).toHaveCount(0)
  await expect(layer.page().locator('ion-alert')).toHaveCount(0)
  expect(await layer.innerText()).not.toMatch(NOT_FOR_USERS)

  const figures = await content.locator('.summary-card .value, .figure').allInnerTexts()
  if (figures.length) expect(figures.join(' '), 'more than zeros').toMatch(/[1-9]/)
  for (const canvas of await content.locator('canvas').all()) await expect(canvas).toHaveAccessibleName(/\w/)
}

/** Opens each page that a list offers. */
async function walkEntries(layer: Locator) {
  for (const entry of await entriesOf(layer).all()) {
    await test.step(await entry.innerText(), async () => {
      await turnPage(layer, entry)
      await expectData(layer)
      await walkFirstRow(layer)
      await walkFirstPopover(layer)
      await turnPage(layer, layer.getByRole('button', { name: 'Back', exact: true }))
    })
  }
}

/** A table's row opens its detail, which may list pages with tables of their own. */
async function walkFirstRow(layer: Locator) {
  const row = contentOf(layer).locator('.rows ion-item').first()
  if (!(await row.count())) return
  const modals = layer.page().locator('ion-modal')
  const depth = await modals.count()
  const detail = modals.nth(depth)
  await row.click()
  await expectData(detail)
  await walkEntries(detail)
  await detail.getByRole('button', { name: 'Close', exact: true }).click()
  await expect(modals).toHaveCount(depth)
}

/** The website's countries, sources and visits open a popover instead. */
async function walkFirstPopover(layer: Locator) {
  const row = contentOf(layer).locator('ion-item.ion-activatable:has(.count, .visit)').first()
  if (!(await row.count())) return
  const popover = layer.page().locator('ion-popover')
  await row.click()
  await expect(popover.locator('.count, li').first()).toBeVisible()
  expect(await popover.innerText()).not.toMatch(NOT_FOR_USERS)
  await expect(async () => {
    await layer.page().keyboard.press('Escape')
    await expect(popover).toHaveCount(0, { timeout: 1000 })
  }).toPass()
}

function refusalsOf(page: Page): string[] {
  const refusals: string[] = []
  page.on('response', answer => {
    if (answer.status() >= 400) refusals.push(`${answer.status()} ${answer.url()}`)
  })
  return refusals
}

/** The route tables need the app's build settings, so here their folders stand for them. */
const TABLES = new URL('../src/router/routes/analytics/', import.meta.url)
const networks = readdirSync(TABLES).filter(key => !key.includes('.') && key !== 'reports')

for (const key of networks) {
  test(`every ${key} page shows its data`, async ({ openAs, page, startAt }) => {
    const refusals = refusalsOf(page)
    const tabs = page.locator('ion-tabs')
    await startAt('2026-04-14T10:00:00Z')
    // The café has every network.
    await openAs('marta', '/tabs/analytics', brands.cafe.id)
    await turnPage(tabs, tabs.locator(`a[href="/tabs/analytics/${key}"]`).first())
    await expect(entriesOf(tabs).first()).toBeVisible()
    test.setTimeout(60_000 + (await entriesOf(tabs).count()) * 6_000)

    // Told even if the walk ends early: a refusal is the likeliest reason for a page without data.
    await walkEntries(tabs).finally(() => expect.soft(refusals, 'refused requests').toEqual([]))
  })
}
