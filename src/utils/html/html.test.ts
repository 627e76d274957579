/*
 * Compares whole strings of markup made from plain text, so that a missed escape, a misplaced tag
 * or a lost character shows. Marking is tested first, then excerpts, then links combined with
 * marks.
 */
import { expect, it } from 'vitest'
import { textToAnchoredHtml, textToMarkedHtml } from '.'

it.each([
  ['every match once', 'Aa a', 'a', '<mark>A</mark><mark>a</mark> <mark>a</mark>'],
  ['the text, not its escapes', 'Tom & Jerry <amp>', 'amp', 'Tom &amp; Jerry &lt;<mark>amp</mark>&gt;'],
  ['a term with signs', 'a "b" & c', '"B" &', 'a <mark>&quot;b&quot; &amp;</mark> c'],
  ['nothing without a term', '<i>x</i>', '', '&lt;i&gt;x&lt;/i&gt;'],
  ['nothing in no text', undefined, 'a', ''],
])('marks %s', (_case, text, highlight, html) => {
  expect(textToMarkedHtml(text, highlight)).toBe(html)
})

// The opening tag takes the whole string, the closing tag only its first word.
it('marks with an element that has attributes', () => {
  expect(textToMarkedHtml('b class', 'b', false, 0, 'b class="x"')).toBe('<b class="x">b</b> class')
})

// In the first case the match begins at 26, so a margin of 10 cuts at 16, just before `6789`. In
// the emoji case the cut at 8 would split the pair at 7 and 8, so it moves back by one.
it.each([
  ['far in', '123456789012345 6789 12345match & more', '... 6789 12345<mark>match</mark> &amp; more'],
  ['at the margin', '1234567890match', '1234567890<mark>match</mark>'],
  ['behind an emoji on the cut', 'far in 😀 12345678match', '... 😀 12345678<mark>match</mark>'],
  ['nowhere', '123456789012345 none', '123456789012345 none'],
])('makes an excerpt around a match %s', (_case, text, html) => {
  expect(textToMarkedHtml(text, 'match', true, 10)).toBe(html)
})

/**
 * Both arguments go in as finished markup, so the cases must escape `&` themselves.
 */
const link = (href: string, text = href) => `<a href="${href}" target="_blank" class="c">${text}</a>`

// A match that runs past the end of a link is marked in two pieces, one inside and one behind it,
// because a single `mark` would overlap the anchor's closing tag.
it.each([
  [
    'a bare domain twice',
    'a.com, a.com',
    '',
    `${link('https://a.com', 'a.com')}, ${link('https://a.com', 'a.com')}`,
  ],
  ['one in quotes', '"https://a.com/a"', '', `&quot;${link('https://a.com/a')}&quot;`],
  ['a domain that begins like a scheme', 'httpbin.org', '', link('https://httpbin.org', 'httpbin.org')],
  ['a query', 'http://a.com/?b=1&c=2', '', link('http://a.com/?b=1&amp;c=2')],
  [
    'a marked part',
    'see https://a.com/sale',
    'SALE',
    `see ${link('https://a.com/sale', 'https://a.com/<mark>sale</mark>')}`,
  ],
  [
    'a match across its end',
    'https://a.com/x now',
    'x now',
    `${link('https://a.com/x', 'https://a.com/<mark>x</mark>')}<mark> now</mark>`,
  ],
  [
    'no script',
    '<script>javascript:alert(1)</script>',
    '',
    '&lt;script&gt;javascript:alert(1)&lt;/script&gt;',
  ],
])('links %s', (_case, text, highlight, html) => {
  expect(textToAnchoredHtml(text, 'c', highlight)).toBe(html)
})
