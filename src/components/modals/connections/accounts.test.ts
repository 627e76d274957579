/*
 * Checks that the name reaches to the last `::`, the address is the third field, and a text with
 * fewer separators comes back whole.
 */
import { expect, it } from 'vitest'
import { getAccountAddress, getAccountName } from './accounts'

it.each([
  ['1::Café::Main St 7', 'Café', 'Main St 7'],
  ['1::Café::', 'Café', ''],
  ['1::Café::Market::Stall 12', 'Café::Market', 'Market'],
  ['1::Café', '1::Café', '1::Café'],
  ['Café', 'Café', 'Café'],
])('reads the location %s', (value, name, address) => {
  expect([getAccountName(value), getAccountAddress(value)]).toEqual([name, address])
})
