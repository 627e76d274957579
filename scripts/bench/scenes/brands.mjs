// What a day among several brands leaves behind: each switch reloads the pages that lie open in the four tabs.
import { compareHeap } from '../measure.mjs'

const BRANDS = ['Lumbre Brooklyn', 'Hotel Miramar', 'Café Lumbre']
/** Until a page lies still and has its data. */
const SETTLED = 1500
/** What the user has opened in each tab. */
const TABS = { Analytics: ['Instagram', 'Growth'], Inbox: [], Planning: ['Agenda'], Settings: ['Brand'] }

export default async function ({ app, open }) {
  const { page, session, close } = await open({ slowdown: 1, user: 'marta', remembered: { blogId: 101 } })
  await page.goto(app)

  const shown = page.locator('.ion-page:not(.ion-page-hidden, .ion-page-invisible)')
  // A click that finds the former tab's button before that page is hidden waits for it in vain.
  const tapTab = async tab => {
    await page.getByRole('tab', { name: tab }).click()
    await page.waitForTimeout(SETTLED)
  }
  for (const [tab, rows] of Object.entries(TABS)) {
    await tapTab(tab)
    for (const row of rows) {
      await shown.locator('ion-item', { hasText: row }).first().click()
      await page.waitForTimeout(SETTLED)
    }
  }

  // Of brands and tabs alike, the fifth switch and the fiftieth end in the same one.
  const tabs = [...Object.keys(TABS), 'Analytics']
  await compareHeap('Switching the brand, in each of the four tabs in turn', session, [5, 50], async time => {
    await tapTab(tabs[time % tabs.length])
    await shown.getByRole('button', { name: 'Change brand' }).last().click()
    await page.locator('ion-modal ion-item', { hasText: BRANDS[time % BRANDS.length] }).click()
    await page.locator('ion-modal').waitFor({ state: 'detached' })
    await page.waitForTimeout(SETTLED)
  })
  await close()
}
