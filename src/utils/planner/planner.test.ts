/*
 * Pins down how lengths, mentions, hashtags and size limits come out for different networks,
 * mostly in tables whose last columns hold the expected results.
 */
import { expect, it } from 'vitest'
import { getMaxImageResolution, getMaxThumbnailResolution } from './media'
import { getInstagramHashtags, getLength, getMentionNetwork, getMentions } from './text'

const LINK = 'https://example.com/'.padEnd(40, 'a')

// Ten digits, a blank and the link of 40: X counts 11 + 23 = 34, Facebook the full 51, Pinterest
// 51 - 40 = 11. A blank behind the link makes the last word empty, so Pinterest counts all 51.
it.each([
  ['nothing', ' \n ', [0, 0, 0]],
  ['a closing link', `0123456789 ${LINK}`, [34, 51, 11]],
  ['a link before a blank', `0123456789 ${LINK} `, [34, 51, 51]],
  ['a link without a scheme', 'a.com b', [25, 7, 7]],
  ['lines and double blanks', ' a\nb  c ', [6, 6, 6]],
  ['a picked mention', '@[123|Z"$1]', [5, 4, 4]],
  ['a mentioned channel', '@[https://www.youtube.com/channel/UC0123456789|Zoo]', [4, 3, 3]],
  ['what looks like markup', `x<y &amp; ${'a'.repeat(400)}`, [410, 410, 410]],
  ['Japanese and an emoji of several parts', '日本👩‍👩‍👧', [6, 6, 6]],
])('counts %s on X, Facebook and Pinterest', (_case, text, lengths) => {
  expect((['twitter', 'facebook', 'pinterest'] as const).map(network => getLength(text, network))).toEqual(
    lengths,
  )
})

// The first "@" follows a word character and starts no mention. A name can't end in a dot, so
// "city.news." loses its last one.
it.each([
  ['a@b.com @city.news. meet @ noon', 'instagram', ['city.news', '']],
  ['a@b.com @city.news. meet @ noon', 'twitter', ['city']],
  ['Hi @[123|Zoo] @ana', 'instagram', ['', 'ana', 'Zoo']],
] as const)('finds the mentions in %j for %s', (text, network, names) => {
  expect(getMentions(text, network).map(({ name }) => name)).toEqual(names)
})

// An identifier equal to the name counts as typed, even if it is a number.
it('tells the network of a mention by its identifier', () => {
  const mentions = getMentions(
    '@[123|Zoo] @[urn:li:organization:5|Acme] @[123|123] @[abc|Zoo] @[|Zoo]',
    'twitter',
  )
  expect(mentions.map(getMentionNetwork)).toEqual(['facebook', 'linkedin', undefined, undefined, undefined])
})

// Pairs are cut from the left: "##c" is used up as "##", while "###e" leaves "#e".
it("finds Instagram's hashtags", () => {
  expect(getInstagramHashtags('#a#b ##c # d ###e #1 #\u00a0 #\nf')).toEqual(['#a', '#b', '#e', '#1'])
})

it.each([
  [['instagram'], true, 1440, 1920],
  [['instagram'], false, 3840, 1920],
  [['instagram', 'facebook'], false, 2048, 1280],
  [['gmb', 'pinterest'], true, 1500, 1280],
  [['gmb', 'twitter'], true, 1280, 1280],
] as const)('bounds pictures and covers for %j, automatic: %s', (networks, auto, picture, cover) => {
  expect([getMaxImageResolution(networks, auto), getMaxThumbnailResolution(networks)]).toEqual([
    picture,
    cover,
  ])
})
