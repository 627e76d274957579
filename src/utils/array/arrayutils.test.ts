/*
 * Pins down the edge cases of the array helpers: absent values, ties, letter case, repeated
 * elements and missing lists.
 */
import { expect, it } from 'vitest'
import {
  arraysContainSameValues,
  filterContainsCaseInsensitive,
  isEmptyIntersection,
  sort,
  sortRecordByKey,
} from './arrayutils'

it('sorts by several values, absent ones first, equal ones in their old order', () => {
  const devices = [
    { label: 'b', at: new Date(1) },
    { label: 'none', at: undefined },
    { label: 'a', at: new Date(1) },
    { label: 'new', at: new Date(2) },
  ]
  const labels = () => devices.map(({ label }) => label).join()
  sort(devices, [({ at }) => at])
  expect(labels()).toBe('none,b,a,new')
  // Dates now descend, so the absent one goes last, and the tie at 1 is settled by label: a before
  // b.
  sort(devices, [({ at }) => at, ({ label }) => label], [false, true])
  expect(labels()).toBe('new,a,b,none')
})

it('filters without regard to case but to accents', () => {
  const names = ['Acme Shop', '', undefined, 'Ácme']
  expect(filterContainsCaseInsensitive(names, 'ACME', name => name)).toEqual(['Acme Shop'])
})

// Keys compare by code unit, which puts capitals before small letters.
it('sorts a record by its keys', () => {
  expect(Object.keys(sortRecordByKey({ b: 1, a: 2, B: 3 }))).toEqual(['B', 'a', 'b'])
})

// The flags tell whether the lists hold the same values and whether they share none.
it.each([
  [['a', 'b'], ['b', 'a'], true, false],
  [['a'], ['a', 'a'], false, false],
  [['a'], ['b'], false, true],
  [['a'], undefined, false, true],
  [undefined, undefined, true, true],
])('compares %j with %j', (a, b, same, disjoint) => {
  expect([arraysContainSameValues(a, b), isEmptyIntersection(a, b)]).toEqual([same, disjoint])
})
