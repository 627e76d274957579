import { expect, it } from 'vitest'
import { formatUrl, placeOf, timeAgo } from './labels'

it.each([
  ['https://ana:secret@shop.example:8443/cart?token=1#top', 'https://shop.example:8443/cart'],
  ['https://shop.example', 'https://shop.example/'],
  ['shop.example:8080/cart', 'shop.example:8080/cart'],
  ['', 'Direct'],
])('shows the address %j as %s', (address, text) => {
  expect(formatUrl(address)).toBe(text)
})

it.each([
  [-300, /^A few seconds ago$/],
  [59, /^A few seconds ago$/],
  [90, /^A minute ago$/],
  [3599, /^59 minutes ago$/],
  [3600, /^11:00\sAM$/],
])('tells of a visit %i seconds ago', (seconds, text) => {
  const now = new Date(2026, 3, 14, 12)
  expect(timeAgo(new Date(+now - seconds * 1000), now)).toMatch(text)
})

it.each([
  ['Getafe', 'es', 'Getafe, Spain'],
  ['', 'ES', 'Spain'],
  ['Atlantis', '', 'Atlantis'],
])('names the place %j in %j', (region, country, text) => {
  expect(placeOf({ region, country })).toBe(text)
})
