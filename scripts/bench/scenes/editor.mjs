// What closing the post editor leaves behind.
import { compareHeap } from '../measure.mjs'

const NETWORKS = ['twitter', 'facebook', 'instagram', 'linkedin', 'gmb', 'pinterest', 'tiktok', 'youtube']

export default async function ({ app, open }) {
  const { page, session, close } = await open({
    user: 'marta',
    remembered: { blogId: 101, brandsSchedulerPostEditorConfig: { 101: { networks: NETWORKS } } },
  })
  // Idle network first, so that what the agenda still loads does not fall into the first rounds.
  await page.goto(`${app}/tabs/scheduler/agenda`)
  await page.waitForLoadState('networkidle')

  // Through locators alone: a handle to an element would keep it alive.
  const editor = page.locator('.post-editor')
  // Each round ends where it began, with the editor gone, so the twentieth can be compared with
  // the fifth.
  await compareHeap(
    'Opening and closing the post editor, with eight networks',
    session,
    [5, 20],
    async () => {
      await page.locator('ion-fab-button').click()
      await page.getByRole('dialog', { name: 'New post' }).waitFor()
      await editor.getByRole('textbox', { name: 'Post content' }).pressSequentially('Fresh beans ')
      await editor.getByRole('button', { name: 'Close' }).click()
      await page.locator('ion-alert').getByRole('button', { name: 'Accept' }).click()
      // Detached, not merely hidden: an editor still in the document would count as kept memory,
      // and the next round would start beside it.
      await editor.waitFor({ state: 'detached' })
    },
  )
  await close()
}
