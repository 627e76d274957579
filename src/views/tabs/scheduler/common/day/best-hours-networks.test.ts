/*
 * Checks which networks are offered for best hours, and which one is shown for a given choice and
 * data.
 */
import { expect, it } from 'vitest'
import { FACEBOOK, LINKED_IN, TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import type { Brand, NetworkKey } from '@/services/settings/brand/models'
import { getBestHoursNetworks, pickBestHoursNetwork } from './best-hours-networks'

it('offers Facebook once, and TikTok only for a company', () => {
  const others = [
    { network: FACEBOOK, kind: 'page' },
    { network: FACEBOOK, kind: 'group' },
    { network: LINKED_IN },
  ]
  // The cast is enough because the function reads only `network` and `kind` of a connection.
  const offered = (kind?: string) =>
    getBestHoursNetworks({ connections: [...others, { network: TIKTOK, kind }] as Brand['connections'] })
  expect(offered('company')).toEqual([FACEBOOK, TIKTOK])
  expect(offered('personal')).toEqual([FACEBOOK])
  expect(offered()).toEqual([FACEBOOK])
})

// Instagram wins the first row by its late place in `BEST_HOURS_SUPPORTED_NETWORKS`; in the row's
// own list it comes first, not last.
it.each<[NetworkKey | null | undefined, NetworkKey[], NetworkKey | null]>([
  [undefined, ['instagram', 'twitter', 'facebook'], 'instagram'],
  ['twitter', ['instagram', 'twitter'], 'twitter'],
  ['tiktok', ['facebook'], 'facebook'],
  ['tiktok', [], 'tiktok'],
  [null, ['facebook'], null],
])('the choice %s with data for %j shows %s', (chosen, withData, shown) => {
  expect(pickBestHoursNetwork(chosen, withData)).toBe(shown)
})
