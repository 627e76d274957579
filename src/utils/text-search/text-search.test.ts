/*
 * Pins down how text is folded for searching, and that matches come back in their original
 * spelling.
 */
import { expect, it } from 'vitest'
import { latinize, lenientAllOccurrencesOf, lenientContains } from '.'

it('folds accents and case and nothing else', () => {
  expect(latinize('Straße ÆØŁ Ĳ İstanbul e\u0301 日本ガ Ωμέγα')).toBe(
    'strasse aeol ij istanbul e 日本ガ ωμέγα',
  )
  // Comparing the raw text would put "Écossais" last, since É has a higher code than any basic
  // letter.
  expect(['French', 'Écossais', 'Danish'].sort((a, b) => (latinize(a) < latinize(b) ? -1 : 1))).toEqual([
    'Danish',
    'Écossais',
    'French',
  ])
})

it('finds a term however it is written', () => {
  expect(lenientContains('Crème brûlée', 'CREME')).toBe(true)
  expect(lenientContains('Crème', '')).toBe(false)
  expect(lenientContains(undefined, 'a')).toBe(false)
})

// "ß" folds to two letters, yet a search for "s" must list it once. A lone accent folds to nothing
// and so finds nothing.
it.each([
  ['Señor SENOR señor', 'senor', ['Señor', 'SENOR', 'señor']],
  ['año', 'Ñ', ['ñ']],
  ['Straße, große Maße', 'ße', ['ße']],
  ['Cafe\u0301 und café', 'cafe', ['Cafe\u0301', 'café']],
  ['ß', 's', ['ß']],
  ['abc', 'x', []],
  ['abc', '\u0301', []],
])('lists the written forms in %s of %s', (text, term, forms) => {
  expect([...(lenientAllOccurrencesOf(text, term) ?? [])]).toEqual(forms)
})
