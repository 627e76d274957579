import { acceptButton, chooseNetworks, editorOf, openNewPost, postText, sectionOf } from './editing.ts'
import { expect, test } from './fixtures.ts'

test('what a network would refuse is listed, and keeps all but a draft from being saved', async ({
  page,
  openAs,
}) => {
  const lines = sectionOf(page, 'Remember').locator('ol > li')
  const draft = editorOf(page).getByRole('switch', { name: 'Draft' })
  await openAs('marta', '/tabs/scheduler', 101)
  await openNewPost(page)
  await postText(page).fill(`x<y ${'a'.repeat(277)}`)
  await chooseNetworks(page, ['Twitter', 'Facebook', 'Instagram'])
  await expect(lines).toHaveText([
    'Twitter - Max characters allowed 280.',
    'Instagram - Add at least 1 image or video.',
  ])
  await expect(acceptButton(page)).toBeDisabled()

  await draft.click()
  await expect(acceptButton(page)).toBeEnabled()
  await draft.click()
  await expect(acceptButton(page)).toBeDisabled()

  await chooseNetworks(page, ['Facebook'])
  await expect(acceptButton(page)).toBeEnabled()
  await expect(sectionOf(page, 'Remember')).toHaveCount(0)
})
