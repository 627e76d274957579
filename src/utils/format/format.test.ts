/*
 * Checks the formatting helpers against exact text, since separators, suffixes and signs depend on
 * the language set beforehand. That language is module state shared by the tests, so the number
 * cases set it before they format.
 */
import { afterEach, expect, it } from 'vitest'
import { formatDeviceMobileAppEvent, formatDeviceOS } from './format-device-info'
import { formatNumber, type NumberFormatOptions, setNumberLanguage, toTruncatedString } from './format-number'
import { mapKeyValueArrayToRecord, mapRecordToKeyValueArray } from './format-object'

// Without this reset, the language of the last case would carry over into later tests.
afterEach(() => setNumberLanguage('en'))

// The unit follows the rounded number: 999,994 gives 999.99 thousands and stays at K, while
// 999,999 gives 1000.00 and moves up to M. Without decimals, 999,600 already does so.
it.each<[string, number | undefined, NumberFormatOptions | undefined, string]>([
  ['en', 1234567.891, undefined, '1,234,567.89'],
  ['ja', 1234.5, undefined, '1,234.5'],
  ['es', 1234567.891, undefined, '1.234.567,89'],
  ['es', 1234, undefined, '1.234'],
  ['fr', 1234, { abbreviate: true }, '1,23K'],
  ['pt', 2e9, { abbreviate: true }, '2MM'],
  ['de', -3.5e12, { abbreviate: true, sign: true }, '-3,5B'],
  ['es', 12.5, { sign: true, percent: true }, '+12,5%'],
  ['de', 2, { decimals: 'always' }, '2,00'],
  ['en', 2.999, undefined, '3'],
  ['en', 1.6, { decimals: 'never' }, '2'],
  ['en', 999, { abbreviate: true }, '999'],
  ['en', 999_994, { abbreviate: true }, '999.99K'],
  ['en', -999_999, { abbreviate: true }, '-1M'],
  ['de', 999.999, { abbreviate: true }, '1K'],
  ['en', 999_600, { abbreviate: true, decimals: 'never' }, '1M'],
  ['en', 0, { sign: true }, '0'],
  ['en', -0, undefined, '0'],
  ['en', -0.001, { percent: true }, '0%'],
  ['en', Infinity, { sign: true, percent: true }, '+∞%'],
  ['en', -Infinity, undefined, '-∞'],
  ['en', undefined, { percent: true }, ''],
  ['en', NaN, undefined, ''],
])('writes in %s %d with %j', (language, value, options, text) => {
  setNumberLanguage(language)
  expect(formatNumber(value, options)).toBe(text)
})

// Rounding would give 1.778 and 2 for the first two.
it('cuts decimals without rounding', () => {
  expect([toTruncatedString(1.7777, 3), toTruncatedString(1.999), toTruncatedString(5)]).toEqual([
    '1.777',
    '1.99',
    '5',
  ])
})

// Platforms missing from a table keep their own spelling, as `web` does among the systems and
// `amazon-fireos` among the events.
it('names platforms', () => {
  expect(['IOS', 'amazon-fireos', 'web', 'Tizen', undefined].map(formatDeviceOS)).toEqual([
    'iOS',
    'FireOS',
    'web',
    'Tizen',
    '',
  ])
  expect(['ios', 'Web', 'amazon-fireos'].map(formatDeviceMobileAppEvent)).toEqual([
    'IOS',
    'Web',
    'amazon-fireos',
  ])
})

it('turns a record into pairs and back, the last value of a key winning', () => {
  const pairs = [...mapRecordToKeyValueArray({ ES: 5, FR: 9 }), { key: 'ES', value: 7 }]
  // Comparing entries also checks the order, which `toEqual` ignores in objects: ES keeps its
  // first place with its later value.
  expect(Object.entries(mapKeyValueArrayToRecord(pairs))).toEqual([
    ['ES', 7],
    ['FR', 9],
  ])
})
