/** One list of visits, from which every real-time answer is counted. */
import { fraction } from '../../../hash.ts'
import { dateTimeInfo } from '../../../time.ts'
import type { Account } from '../accounts.ts'
import { sumOf } from '../measures.ts'
import { sessions } from '../networks/web.ts'
import { citiesOf, countriesOf, pagesOf, referrersOf, sources } from './site.ts'
import type { Weights } from './site.ts'

export const MINUTE = 60_000
export const HOUR = 60 * MINUTE

export interface Visit {
  visitor: number
  country: string
  region: string
  source: string
  /** Empty for direct traffic. */
  fromUrl: string
  /** The earliest first, and never none. */
  events: { date: number; url: string }[]
}

/** How busy each hour of the brand's day is beside the average. */
// prettier-ignore
const RHYTHM = [
  0.5, 0.35, 0.3, 0.3, 0.3, 0.35, 0.5, 0.9, 1.4, 1.65, 1.6, 1.45,
  1.3, 1.2, 1.05, 1.1, 1.3, 1.4, 1.3, 1.25, 1.3, 1.35, 1.1, 0.75,
]
const MOST_A_MINUTE = 3
/** So few that some come twice in a day. */
const PEOPLE = 2400

function draw(weights: Weights, key: string): string {
  const entries = Object.entries(weights)
  let rest = fraction(key) * sumOf(entries, ([, weight]) => weight)
  return entries.find(([, weight]) => (rest -= weight) < 0)![0]
}

/** Every tenth visitor stands for the user. */
export const isOwn = ({ visitor }: Visit) => visitor % 10 === 0

/** Of each visit what it viewed from `first` to `last`; one that viewed nothing then is left out. */
export const between = (visits: Visit[], first: number, last = Infinity) =>
  visits
    .map(visit => ({ ...visit, events: visit.events.filter(({ date }) => date >= first && date <= last) }))
    .filter(({ events }) => events.length)

/** The visits with a page view since `first`, each with all its views up to `now`. */
export function visitsOf(account: Account, first: number, now: number): Visit[] {
  const pages = pagesOf(account)
  const countries = countriesOf(account)

  function visitAt(minute: number, key: string): Visit {
    const visitor = Math.floor(fraction(`who/${key}`) * PEOPLE)
    const country = draw(countries, `country/${account.seed}/${visitor}`)
    const source = draw(sources, `source/${key}`)
    let date = minute + Math.floor(fraction(`second/${key}`) * MINUTE)
    const events = Array.from({ length: 1 + Math.floor(6 * fraction(`views/${key}`) ** 1.3) }, (_, view) => {
      if (view) date += 10_000 + Math.floor(fraction(`pause/${view}/${key}`) * 170_000)
      return { date, url: draw(pages, `page/${view}/${key}`) }
    })
    const region = draw(citiesOf(account, country), `city/${account.seed}/${visitor}`)
    return { visitor, country, region, source, fromUrl: draw(referrersOf(source), `from/${key}`), events }
  }

  const visits: Visit[] = []
  // No visit lasts an hour.
  for (let hour = first - (first % HOUR) - HOUR; hour <= now; hour += HOUR) {
    const { dateTime } = dateTimeInfo(hour, account.timezone)
    const usual = (sessions(account, [dateTime.slice(0, 10)]) ?? 0) / (24 * 60)
    const chance = (usual * RHYTHM[Number(dateTime.slice(11, 13))]!) / MOST_A_MINUTE
    for (let minute = hour; minute < hour + HOUR; minute += MINUTE) {
      for (let place = 0; place < MOST_A_MINUTE; place++) {
        const key = `${account.seed}/${minute / MINUTE}/${place}`
        if (fraction(`visit/${key}`) < chance) visits.push(visitAt(minute, key))
      }
    }
  }
  return between(visits, 0, now).filter(({ events }) => events.at(-1)!.date >= first)
}
