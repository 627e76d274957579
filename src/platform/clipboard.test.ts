/*
 * Copies a text and reads it back through the browser's clipboard, accent included.
 */
import { expect, it } from 'vitest'
import { readClipboard, writeToClipboard } from './clipboard'

it('reads back what was copied', async () => {
  await writeToClipboard('Café')
  expect(await readClipboard()).toEqual({ type: 'text/plain', value: 'Café' })
})
