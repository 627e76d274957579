/*
 * Builds campaign links from form values and reads them back, to show that blanks are dropped and
 * that the website's own query and fragment survive.
 */
import { expect, it } from 'vitest'
import { buildUtmLink, readUtmLink } from './utm'

// Without a link every field reads as an empty text, which the values then replace. The blank
// inside "spring sale" stays and is written as "+".
it('leaves out the blanks around a value, and a value of nothing else', () => {
  const values = { utm_source: ' news ', utm_medium: 'mail', utm_campaign: 'spring sale ', utm_term: ' ' }
  expect(buildUtmLink({ ...readUtmLink(), website: 'https://a.test', ...values })).toBe(
    'https://a.test/?utm_source=news&utm_medium=mail&utm_campaign=spring+sale',
  )
})

it.each([
  ['https://a.test', {}, 'https://a.test/?utm_source=news&utm_medium=mail&utm_campaign=spring+sale'],
  [
    'https://a.test/menu?day=1#cakes',
    { utm_content: '50% & more' },
    'https://a.test/menu?day=1&utm_source=news&utm_medium=mail&utm_campaign=spring+sale&utm_content=50%25+%26+more#cakes',
  ],
])('tags %s and reads the fields back', (website, more, link) => {
  const required = { utm_source: 'news', utm_medium: 'mail', utm_campaign: 'spring sale' }
  const values = { ...readUtmLink(), website, ...required, ...more }
  expect(buildUtmLink(values)).toBe(link)
  expect(readUtmLink(new URL(link))).toEqual({ ...values, website: new URL(website).href })
})
