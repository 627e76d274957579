/*
 * Checks that the rules of the chosen networks decide whether a post can be saved. The tests
 * change text, networks, draft switch or type of post, and after each change read the listed
 * problems or the state of the accept button. The second test also looks at the body that was
 * sent.
 */
import {
  acceptButton,
  chooseNetworks,
  editorOf,
  openNewPost,
  pick,
  postText,
  savePost,
  sectionOf,
  turn,
} from './editing.ts'
import { expect, test } from './fixtures.ts'
import { POSTS } from './planning.ts'

test('what a network would refuse is listed, and keeps all but a draft from being saved', async ({
  page,
  openAs,
}) => {
  const lines = sectionOf(page, 'Remember').locator('ol > li')
  const draft = editorOf(page).getByRole('switch', { name: 'Draft' })
  await openAs('marta', '/tabs/scheduler', 101)
  await openNewPost(page)
  // Four characters and 277 more make 281, one over the limit that Twitter's line names. Facebook
  // is chosen too but has no complaint.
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

test('a boost that the type of post hides neither keeps it from being saved nor costs anything', async ({
  page,
  openAs,
  service,
}) => {
  const type = editorOf(page).getByRole('button', { name: /Facebook Content type/ })
  const amount = editorOf(page).getByRole('textbox', { name: 'Amount' })
  await openAs('marta', '/tabs/scheduler', 101)
  await openNewPost(page)
  await chooseNetworks(page, ['Facebook'])
  await postText(page).fill('Quince tart is back')
  await turn(sectionOf(page, 'Facebook presets'), 'Boost this post')
  await amount.fill('1')
  // The amount of 1 is below the minimum of 2, so there is a problem that the change to a story
  // must take away.
  await expect(editorOf(page).locator('ol > li')).toHaveText([
    'Facebook - The minimum value to boost your post is 2.',
  ])
  await pick(type, 'Story')
  await expect(amount).toHaveCount(0)
  await expect(acceptButton(page)).toBeEnabled()

  await pick(type, 'Post')
  // The hidden amount is kept, not cleared, and comes back with the type that shows it.
  await expect(amount).toHaveValue('1')
  await amount.fill('25')
  await expect(acceptButton(page)).toBeEnabled()
  await pick(type, 'Story')
  await savePost(page)
  const [sent] = await service.posted(POSTS)
  expect(sent?.body).toMatchObject({ facebookData: { type: 'STORY' } })
  // The amount is a valid 25 by now, so it's missing from the body because of the type and not
  // because a rule refused it.
  expect(JSON.stringify(sent?.body)).not.toContain('boost')
})
