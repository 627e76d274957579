/*
 * Checks that a null property counts as present, and that null itself is handled.
 */
import { expect, it } from 'vitest'
import { isOfType } from '.'

it.each([
  [{ kind: null }, true],
  [{ other: 1 }, false],
  ['a text', false],
  [null, false],
])('tells whether %j has the property', (value, expected) => {
  expect(isOfType<{ kind: unknown }>(value, 'kind')).toBe(expected)
})
