// What closing the post editor leaves behind: the heap after twenty openings, compared with that after five.

const ALLOWED_GROWTH = 0.1
const NETWORKS = ['twitter', 'facebook', 'instagram', 'linkedin', 'gmb', 'pinterest', 'tiktok', 'youtube']

export default async function ({ app, open }) {
  const { page, session, close } = await open({
    user: 'marta',
    remembered: { blogId: 101, brandsSchedulerPostEditorConfig: { 101: { networks: NETWORKS } } },
  })
  await page.goto(`${app}/tabs/scheduler/agenda`)
  await page.waitForLoadState('networkidle')

  // Through locators alone: a handle to an element would keep it alive.
  async function openAndClose(times) {
    const editor = page.locator('.post-editor')
    for (let time = 0; time < times; time++) {
      await page.locator('ion-fab-button').click()
      await page.getByRole('dialog', { name: 'New post' }).waitFor()
      await editor.getByRole('textbox', { name: 'Post content' }).pressSequentially('Fresh beans ')
      await editor.getByRole('button', { name: 'Close' }).click()
      await page.locator('ion-alert').getByRole('button', { name: 'Accept' }).click()
      await editor.waitFor({ state: 'detached' })
    }
    // Elements go only at the collection after that of the scripts which held them.
    for (let pass = 0; pass < 3; pass++) await session.send('HeapProfiler.collectGarbage')
    const { usedSize } = await session.send('Runtime.getHeapUsage')
    return { usedSize, ...(await session.send('Memory.getDOMCounters')) }
  }

  const figures = { '5 openings': await openAndClose(5), '20 openings': await openAndClose(15) }
  await close()

  console.log('\nWhat the post editor leaves behind, with eight networks chosen')
  for (const [name, { usedSize, nodes, jsEventListeners }] of Object.entries(figures)) {
    console.log(
      `  ${name.padEnd(16)}${Math.round(usedSize / 1024)} kB, ${nodes} nodes, ${jsEventListeners} listeners`,
    )
  }
  const growth = figures['20 openings'].usedSize / figures['5 openings'].usedSize - 1
  const verdict = growth <= ALLOWED_GROWTH ? 'within' : 'MORE THAN'
  console.log(`  ${(growth * 100).toFixed(1)}% more, ${verdict} the ${ALLOWED_GROWTH * 100}% allowed`)
}
