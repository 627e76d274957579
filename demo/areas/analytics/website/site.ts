/** What a brand's website holds, and where its visitors come from. Numbers are weights. */
import { brands } from '../../../brands.ts'
import type { Account } from '../accounts.ts'
import { homeOf } from '../audience.ts'

export type Weights = Record<string, number>

/** The hotel never put the counting script on its site. */
export const isCounted = ({ brand }: Account) => brand.id !== brands.hotel.id

/**
 * The path brings the slash, so the brand's own address has to end without one.
 */
export const addressOf = ({ brand }: Account, path: string) => `${brand.accounts.url}${path}`

/** The first takes the most, and each further one less. */
const ranked = (names: string[], steepness = 1.4): Weights =>
  Object.fromEntries(names.map((name, rank) => [name, 1 / (rank + 1) ** steepness]))

// prettier-ignore
const cafePaths = [
  '/', '/menu', '/shop', '/visit', '/shop/el-mirador', '/brunch', '/blog', '/shop/subscription', '/events', '/shop/decaf',
  '/shop/cart', '/roastery', '/gift-cards', '/wholesale', '/jobs',
]
const generalPaths = ['/', '/shop', '/about', '/blog', '/contact', '/events', '/shop/cart', '/faq']

/**
 * The order of the paths is their rank. At a steepness of 0.9 the weights begin with 1, 0.54 and
 * 0.37; the usual 1.4 would already drop the second to 0.38.
 */
export const pagesOf = (account: Account) =>
  ranked(
    (account.topic === 'coffee' ? cafePaths : generalPaths).map(path => addressOf(account, path)),
    0.9,
  )

/**
 * The step makes 120 different addresses, which `ranked` needs, since equal names would fall
 * together into one key. They are ranked at 0.5, so even the last keeps about 0.09 of the first
 * one's weight.
 */
const pins = Array.from({ length: 120 }, (_, index) => `https://www.pinterest.com/pin/${80417 + index * 379}`)

/** Each source's weight, and the addresses from which it sends visitors. */
const traffic: Record<string, [weight: number, referrers: Weights]> = {
  Google: [
    38,
    ranked([
      'https://www.google.com/',
      'https://www.google.es/',
      'https://www.google.co.uk/',
      'https://www.google.fr/',
    ]),
  ],
  Direct: [24, { '': 1 }],
  Instagram: [15, ranked(['https://l.instagram.com/', 'https://www.instagram.com/'])],
  'Google Maps': [7, ranked(['https://maps.google.com/'])],
  Facebook: [5, ranked(['https://m.facebook.com/', 'https://l.facebook.com/', 'https://www.facebook.com/'])],
  Pinterest: [4, ranked(pins, 0.5)],
  Newsletter: [
    3,
    ranked(['https://letters.example/this-month?reader=4711', 'https://letters.example/welcome']),
  ],
  'cityguide.example': [
    2.5,
    ranked(['https://cityguide.example/best-of-the-year', 'https://cityguide.example/a-perfect-sunday']),
  ],
  TikTok: [1, ranked(['https://www.tiktok.com/'])],
  YouTube: [0.5, ranked(['https://www.youtube.com/', 'https://m.youtube.com/'])],
}

/**
 * The weights add up to 100 and can be read as percentages. Nothing relies on that sum: `draw` in
 * `visits.ts` scales by whatever the total is.
 */
export const sources: Weights = Object.fromEntries(
  Object.entries(traffic).map(([source, [weight]]) => [source, weight]),
)

/**
 * Only for names that are keys of `traffic`; any other throws here.
 */
export const referrersOf = (source: string) => traffic[source]![1]

/**
 * The cities stand in the order of their rank, the one with the most visitors first.
 */
const abroad: Record<string, [weight: number, ...cities: string[]]> = {
  US: [7, 'New York', 'San Francisco', 'Chicago', 'Miami', 'Seattle'],
  GB: [5.5, 'London', 'Manchester', 'Edinburgh', 'Bristol'],
  MX: [4.5, 'Mexico City', 'Guadalajara', 'Mérida'],
  FR: [4, 'Paris', 'Lyon', 'Bordeaux'],
  DE: [3, 'Berlin', 'München', 'Hamburg'],
  PT: [2.6, 'Lisboa', 'Porto'],
  IT: [2.2, 'Milano', 'Roma', 'Torino'],
  AR: [1.6, 'Buenos Aires', 'Córdoba'],
  NL: [1.2, 'Amsterdam', 'Utrecht'],
  CO: [0.9, 'Bogotá', 'Medellín', 'Neiva'],
  JP: [0.5, 'Tokyo', 'Kyoto'],
}

/**
 * The home country is spread after the others, so a brand at home in MX gets 66 there in place of
 * 4.5. The countries abroad add up to 33, which gives a home outside that table two thirds of the
 * visitors.
 */
export const countriesOf = (account: Account): Weights => ({
  ...Object.fromEntries(Object.entries(abroad).map(([code, [weight]]) => [code, weight])),
  [homeOf(account)[0]]: 66,
  // Visitors from nowhere, a code in small letters, and one that is no country's.
  ...(account.brand.oddRecords && { '': 3, null: 2, br: 2, QQ: 1 }),
})

export function citiesOf(account: Account, country: string): Weights {
  const [home, ...near] = homeOf(account)
  // A country outside the table falls back to a lone weight, which leaves no cities.
  const [, ...far] = abroad[country] ?? [0]
  const cities = country === home ? near : far
  // One unnamed city takes everything when none is known. An empty list would make `draw` fail, as
  // it would find no entry to return.
  return cities.length ? ranked(cities, 1.8) : { '': 1 }
}
