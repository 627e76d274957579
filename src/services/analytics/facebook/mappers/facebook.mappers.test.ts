/*
 * Pins what the mappers make of missing, null and zero values.
 */
import { expect, it } from 'vitest'
import { mapFacebookCompetitorRawToTableData, mapFacebookPostRawToTableData } from './facebook.mappers'

// Spending alone doesn't make a post promoted, nor do paid figures of zero or null, but a paid
// reach of 5 does.
it.each([
  [{}, false],
  [{ impressionsPaid: 0, videoViewsPaid: null, spend: 20 }, false],
  [{ impressionsUniquePaid: 5 }, true],
])('a post with %j is promoted: %s', (paid, promoted) => {
  expect(mapFacebookPostRawToTableData({ postId: '1_2', impressions: 90, ...paid }).promoted).toBe(promoted)
})

it('a competitor of whom nothing is known yet has no figures, no date and no star', () => {
  const raw = { id: 7, providerId: '55', favorite: null, updated: '', followers: null, picture: null }
  // `toEqual` ignores keys whose value is undefined, so `text` needn't be listed.
  expect(mapFacebookCompetitorRawToTableData(raw)).toEqual({
    id: 7,
    parentId: '55',
    link: 'https://www.facebook.com/55',
    favorite: false,
    metrics: {},
  })
})
