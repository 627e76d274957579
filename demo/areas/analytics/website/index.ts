/** The website's own paths. Each distribution adds up to its series in `networks/web.ts`. */
import { Hono } from 'hono'
import type { DemoEnv } from '../../../access.ts'
import { fraction } from '../../../hash.ts'
import { split } from '../../../series.ts'
import { knownDays } from '../accounts.ts'
import type { Account } from '../accounts.ts'
import { sumOf } from '../measures.ts'
import { pageViews, sessions, visitors, web } from '../networks/web.ts'
import { accountOn, entryOf, rangeOf, reject, viewer } from '../requests.ts'
import { articlesOf } from './articles.ts'
import { realTime } from './real-time.ts'
import { citiesOf, countriesOf, pagesOf, referrersOf, sources } from './site.ts'
import type { Weights } from './site.ts'

export const website = new Hono<DemoEnv>()

website.route('/', realTime)

type Counts = Record<string, number>
type Query = Partial<Record<string, string>>

/** The weights differ a little from brand to brand and from range to range. */
function divided({ seed }: Account, days: string[], total: number | undefined, weights: Weights): Counts {
  // A fraction of 0.5 leaves the weight as it is, and 0 lowers it to nine tenths. Only the first
  // day is part of the key, so ranges that start on the same day share their weights, however long
  // they are.
  const own = Object.entries(weights).map(([part, weight]): [string, number] => [
    part,
    weight * (0.9 + 0.2 * fraction(`${seed}/${days[0]}/${part}`)),
  ])
  return split(total ?? 0, Object.fromEntries(own))
}

function pages(account: Account, days: string[]): Counts {
  const articles = articlesOf(account, days).map(each => [each.postUrl, each.pageViews ?? 0] as const)
  // Articles bring their own views, so these come off the total before the fixed pages share the
  // rest: of 1000 views with 150 on articles, 850 are divided.
  const rest = (pageViews(account, days) ?? 0) - sumOf(articles, ([, views]) => views)
  return { ...divided(account, days, rest, pagesOf(account)), ...Object.fromEntries(articles) }
}

function traffic(account: Account, days: string[], { source }: Query): Counts {
  const all = divided(account, days, sessions(account, days), sources)
  if (source === undefined) return all
  // The referrers divide the count that the source has in `all`, so both levels agree. The check
  // has to come first, because `referrersOf` throws for a name outside its table.
  return entryOf(all, source) ? divided(account, days, all[source], referrersOf(source)) : {}
}

function places(account: Account, days: string[], { country }: Query): Counts {
  const all = divided(account, days, visitors(account, days), countriesOf(account))
  if (country === undefined) return all
  return entryOf(all, country) ? divided(account, days, all[country], citiesOf(account, country)) : {}
}

// The path `referers` answers with the site's own pages; the addresses that visitors came from are
// under `sources`, once a source is named.
for (const [name, countsOf] of Object.entries({ referers: pages, sources: traffic, country: places })) {
  website.get(`/api/stats/distribution/${name}`, viewer, c => {
    if (c.req.query('encode') !== 'true') reject(c, 400, 'encode must be true')
    const account = accountOn(c, web)
    const counts = countsOf(account, knownDays(account, rangeOf(c, 'days')), c.req.query())
    // Keys are written as in a form: `Google Maps` becomes `Google+Maps`. A real plus sign is
    // `%2B` by then, so the two can't be confused. Parts that got nothing are left out.
    const encoded = Object.entries(counts)
      .filter(([, count]) => count)
      .map(([key, count]) => [encodeURIComponent(key).replaceAll('%20', '+'), count])
    return c.json(Object.fromEntries(encoded))
  })
}
