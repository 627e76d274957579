/*
 * Checks the network catalogue and its address builders: lookup by key must find exactly the
 * catalogued entries, an entry must keep its identity inside Vue's reactive wrappers, and post
 * identifiers must turn into the right addresses.
 */
import { expect, it } from 'vitest'
import { ref } from 'vue'
import {
  ALL_NETWORKS,
  ALL_NETWORKS_MAP,
  FACEBOOK,
  resolveFacebookLink,
  resolveTwitterLink,
  TIKTOK,
} from './network.helpers'

it('finds each network by its key and nothing by any other text', () => {
  expect(ALL_NETWORKS.map(({ key }) => ALL_NETWORKS_MAP[key])).toEqual(ALL_NETWORKS)
  // The first three keys name split accounts or a feed, not catalogue entries. 'constructor' and
  // '__proto__' would find inherited members if the map were an ordinary object.
  for (const key of ['facebookPage', 'tiktokBusiness', 'feedRss', 'constructor', '__proto__', '']) {
    expect(ALL_NETWORKS_MAP[key]).toBeUndefined()
  }
})

it('keeps an entry the same object inside an observed record', () => {
  expect(ref({ network: FACEBOOK }).value.network).toBe(FACEBOOK)
})

it('connects TikTok business accounts through a provider of their own', () => {
  expect([undefined, 'personal', 'company'].map(kind => TIKTOK.connectionKey(kind as 'company'))).toEqual([
    'tiktok',
    'tiktok',
    'tiktokbusiness',
  ])
})

// A page inside the identifier wins over the separate page argument, and parts after the second
// are dropped.
it.each([
  ['123_456', '789', 'https://www.facebook.com/123/posts/456'],
  ['456', '789', 'https://www.facebook.com/789/posts/456'],
  ['456', undefined, 'https://www.facebook.com/posts/456'],
  ['1_2_3', undefined, 'https://www.facebook.com/1/posts/2'],
  ['', '789', undefined],
])('the Facebook post %s of page %s is at %s', (identifier, page, link) => {
  expect(resolveFacebookLink(identifier, page)).toBe(link)
})

it('links a post on X only when there is one', () => {
  expect(resolveTwitterLink('1500')).toBe('https://x.com/a/status/1500')
  expect(resolveTwitterLink('')).toBeUndefined()
})
