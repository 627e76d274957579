// The script of key presses in a post of 2,000 characters for eight networks, compared with TipTap alone.
import { withScriptTime } from '../measure.mjs'

const NETWORKS = ['twitter', 'facebook', 'instagram', 'linkedin', 'gmb', 'pinterest', 'youtube', 'tiktok']
const LINE =
  'Fresh beans from Huila, roasted this morning ☕ Come and taste them: https://cafelumbre.es/menu and more\n'
const TEXT = LINE.repeat(20).slice(0, 2000)
const TYPED = ' see you at the bar '

/** A quick typist's, in milliseconds. Whatever the page does between two keys counts. */
const PACE = 120

export default async function ({ app, yardstick, open, compare }) {
  const alone = await open()
  await alone.page.goto(await yardstick('rich-text'))

  const editor = await open({
    user: 'marta',
    remembered: { blogId: 101, brandsSchedulerPostEditorConfig: { 101: { networks: NETWORKS } } },
  })
  await editor.page.goto(`${app}/tabs/scheduler`)
  await editor.page.locator('ion-fab-button').click()

  async function typing({ page }) {
    const field = page.locator('.tiptap')
    await field.click()
    await field.evaluate(({ editor }, text) => {
      editor.commands.setContent(text.replaceAll('\n', '<p>'))
      editor.commands.focus('end')
    }, TEXT)
    // What follows a pause in typing, the validation above all, belongs to no key.
    await page.waitForTimeout(2000)
    return withScriptTime(page, () => page.keyboard.type(TYPED, { delay: PACE }))
  }

  await compare(
    `${TYPED.length} key presses in a long post`,
    { 'the editor': () => typing(editor), 'TipTap alone': () => typing(alone) },
    2,
  )
  await Promise.all([editor.close(), alone.close()])
}
