/*
 * Blank strings, U+3000 included, and undefined must fail; padded text must pass.
 */
import { expect, it } from 'vitest'
import { noSpacesOnly } from './checks'

it.each([
  ['   ', false],
  ['\t\n\u3000', false],
  [undefined, false],
  [' a ', true],
])('checks %j', (value, passes) => {
  expect(noSpacesOnly.test(value)).toBe(passes)
})
