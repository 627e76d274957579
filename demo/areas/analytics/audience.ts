/*
 * Builds, for one network, a table of functions that each break an account's audience into parts.
 * Gender and age divide today's follower count, while country and city divide a fixed whole into
 * percentages. All four go through shares, which tilts the base weights per account before split
 * divides the whole.
 */
import { fraction } from '../../hash.ts'
import { split } from '../../series.ts'
import type { Account } from './accounts.ts'
import type { Measure } from './measures.ts'

const genders = { F: 56, M: 39, U: 5 }
const ages = { '13-17': 2, '18-24': 17, '25-34': 36, '35-44': 24, '45-54': 12, '55-64': 6, '65+': 3 }
const abroad = { MX: 5, GB: 4.5, US: 6, FR: 4, PT: 3.4, IT: 3, DE: 2.6, AR: 2.2, NL: 1.4, ES: 1.2, JP: 0.8 }
const farCities = { London: 6, Paris: 5, Lisbon: 4, 'Mexico City': 3.5, Milan: 3, Amsterdam: 2.5 }

/**
 * The order of cities matters: the first is weighted as the home city and the others fall off by
 * position.
 */
const homes: Record<string, [country: string, ...cities: string[]]> = {
  'Europe/Madrid': ['ES', 'Madrid', 'Barcelona', 'Valencia', 'Getafe', 'Sevilla'],
  'America/New_York': ['US', 'New York', 'Jersey City', 'Philadelphia', 'Boston'],
  'Europe/Berlin': ['DE', 'Hamburg', 'Berlin', 'Bremen', 'Kiel'],
  'Europe/Vienna': ['AT', 'Wien', 'Graz', 'Linz', 'Salzburg'],
  'Europe/Warsaw': ['PL', 'Warszawa', 'Kraków', 'Poznań', 'Gdańsk'],
  'Europe/Dublin': ['IE', 'Ennis', 'Galway', 'Dublin', 'Limerick'],
  'Africa/Casablanca': ['MA', 'Marrakech', 'Casablanca', 'Rabat', 'Fès'],
  'Asia/Tokyo': ['JP', 'Tokyo', 'Kyoto', 'Osaka', 'Yokohama'],
}

export const homeOf = ({ timezone }: Account) => homes[timezone] ?? homes['Europe/Madrid']!

/** Who follows an account: counts by gender and age, percentages by place, and those in no useful order. */
export function audienceOf(network: string, followers: Measure) {
  const shares = ({ seed }: Account, whole: number, weights: Record<string, number>) => {
    // The key holds no day, so the tilt hangs on account, network and part alone. A fraction of
    // 0.5 keeps the weight, and 0 cuts it to 0.8 of itself.
    const own = Object.entries(weights).map(([part, weight]): [string, number] => [
      part,
      weight * (0.8 + 0.4 * fraction(`${seed}/${network}/${part}`)),
    ])
    return split(whole, Object.fromEntries(own))
  }
  // The assertion needs a measure that has a value for today.
  const counts = (weights: Record<string, number>) => (account: Account) =>
    shares(account, followers(account, [account.today])!, weights)
  // Splitting 10,000 keeps two decimals: 6,234 becomes 62.34.
  const percentages = (account: Account, weights: Record<string, number>) =>
    Object.fromEntries(Object.entries(shares(account, 10_000, weights)).map(([part, n]) => [part, n / 100]))

  return {
    [`gender/${network}`]: counts(genders),
    [`age/${network}`]: counts(ages),
    // The home country comes last to override its entry in abroad: for Madrid, ES rises from 1.2
    // to 62.
    [`country/${network}`]: (account: Account) =>
      percentages(account, { ...abroad, [homeOf(account)[0]]: 62 }),
    [`city/${network}`]: (account: Account) => {
      const [, ...cities] = homeOf(account)
      // The weights run 52, 9.33, 5.6, 4.
      const near = cities.map((city, rank): [string, number] => [city, rank ? 14 / (rank + 0.5) : 52])
      return percentages(account, { ...farCities, ...Object.fromEntries(near) })
    },
  }
}
