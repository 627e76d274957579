/**
 * The paths that all networks share. What a network answers under them stands in its table in `networks/`.
 */
import { Hono } from 'hono'
import type { DemoEnv } from '../../access.ts'
import { shiftDay } from '../../series.ts'
import { noonOf } from '../../time.ts'
import type { Days } from '../../time.ts'
import { knownDays } from './accounts.ts'
import type { Account } from './accounts.ts'
import { acquisition } from './acquisition.ts'
import { boost } from './boost.ts'
import { competitorAccount, competitors } from './competitors.ts'
import { google } from './google.ts'
import type { Measure } from './measures.ts'
import type { Network, Statistics } from './network.ts'
import { networks } from './networks/index.ts'
import { accountOn, entryOf, listed, rangeOf, reject, timezoneOf, viewer } from './requests.ts'
import type { Asked } from './requests.ts'
import { website } from './website/index.ts'
import { summary } from './summary.ts'

export const analytics = new Hono<DemoEnv>()

analytics.route('/', competitors)
analytics.route('/', boost)
analytics.route('/', website)
analytics.route('/', google)
analytics.route('/', acquisition)
analytics.route('/', summary)

/** Finds a name in the older API's tables: in those of competitors, if the query names one. */
function older<T>(
  c: Asked,
  name: string,
  tableOf: (statistics: Statistics) => Record<string, T> | undefined,
) {
  // This is the field's name, not its value. With `fbcompetitorid` in the query, `facebookPost` is
  // looked up in the competitors' tables that list that field, and the networks' own tables are
  // left out.
  const filter = networks.flatMap(each => each.competitors?.filters ?? []).find(field => c.req.query(field))
  for (const network of networks) {
    const statistics = filter ? network.competitors?.filters.includes(filter) && network.competitors : network
    const entry = statistics && entryOf(tableOf(statistics), name)
    // The account is resolved after a table has the name, so that it is the account of the network
    // that answers. If two networks have the same name, the earlier one wins.
    if (!entry) continue
    // Measures receive an account and days but not the request, so the campaign travels with the
    // account.
    const account = filter
      ? competitorAccount(c, network, c.req.query(filter))
      : { ...accountOn(c, network), campaignId: c.req.query('campaignid') }
    return { entry, account, range: rangeOf(c, 'days') }
  }
  return reject(c, 400, `Unknown metric ${name}${filter ? ` with ${filter}` : ''}`)
}

/** Finds something in the newer API's tables of a network, of which Facebook has several. */
function newer<T>(
  c: Asked,
  key: string | undefined,
  find: (tables: NonNullable<Network['newer']>) => T | undefined,
) {
  // A table without the metric doesn't end the search. For `facebook`, `interactions` isn't among
  // the page's timelines and is found in the table of reels, which has the same key.
  for (const network of networks) {
    const entry = network.key === key && network.newer && find(network.newer)
    if (entry) return { entry, account: accountOn(c, network) }
  }
  return reject(c, 400, `Unknown network or metric: ${key} ${metricOf(c)}`)
}

/**
 * `subject=account` with `metric=postsCount` gives `account/postsCount`. Without a subject or
 * `metricType` the name is plain `postsCount`, with no slash before it.
 */
const metricOf = (c: Asked) =>
  [c.req.query('subject') ?? c.req.query('metricType'), c.req.query('metric')].filter(Boolean).join('/')

/**
 * A day for which the measure has no figure is left out instead of being shown as 0.
 */
const pointsOf = (measure: Measure, account: Account, range: Days) =>
  knownDays(account, range).flatMap(day => {
    const value = measure(account, [day])
    return value === undefined ? [] : [{ day, value }]
  })

/**
 * Without known days the measure isn't asked at all, since a sum over no days would give 0 where
 * there is no figure.
 */
function figureOf(measure: Measure, account: Account, range: Days) {
  const days = knownDays(account, range)
  return days.length ? measure(account, days) : undefined
}

/** The older API says "no figure" with an empty body. */
const bare = (c: Asked, answer: unknown) => (answer === undefined ? c.body('') : c.json(answer))

analytics.get('/api/stats/timeline/:metric', viewer, c => {
  const { entry, account, range } = older(c, c.req.param('metric'), each => each.timelines)
  // Values go out as text. If no day has a figure, the answer is a single `0` at the start that
  // the query gave.
  const points = pointsOf(entry, account, range).map(({ day, value }) => [noonOf(day).older, String(value)])
  // The real service keeps to no order, so the app must not lean on one.
  return c.json(points.length ? points.reverse() : [[c.req.query('start'), '0']])
})

analytics.get('/api/stats/aggregation/:metric', viewer, c => {
  const { entry, account, range } = older(c, c.req.param('metric'), each => each.aggregations)
  return bare(c, figureOf(entry, account, range))
})

analytics.get('/api/stats/facebookads/metricvalue', viewer, c => {
  const { metric, campaignid, idCampaign } = c.req.query()
  if (campaignid !== idCampaign) reject(c, 400, 'campaignid and idCampaign must be the same')
  // The metric `reach` is looked up as `facebookads/reach`. The lookup reads `campaignid` alone,
  // which is why the two fields are compared first.
  const { entry, account, range } = older(c, `facebookads/${metric}`, each => each.aggregations)
  return bare(c, figureOf(entry, account, range))
})

/**
 * Merging a network's own paths with its competitors' gives one handler for a path that both have.
 * `older` picks the table when the request comes.
 */
const paths = networks.flatMap(each => Object.keys({ ...each.answers, ...each.competitors?.answers }))

for (const path of paths) {
  analytics.get(`/api/stats/${path}`, viewer, c => {
    const { entry, account, range } = older(c, path, each => each.answers)
    // Lists go through `listed`, while an object, such as a distribution, is sent as it is.
    const answer = entry(account, knownDays(account, range), account.timezone)
    return c.json(Array.isArray(answer) ? listed(c, answer) : answer)
  })
}

for (const network of networks) {
  for (const [path, answer] of Object.entries(network.audience ?? {})) {
    analytics.get(`/api/stats/${path}`, viewer, c => {
      // Paths that start with `country/` or `city/` must ask for percent. No range is read for an
      // audience, as it holds for today.
      const inPercent = /^(country|city)\//.test(path)
      if (inPercent && c.req.query('format') !== 'percent') reject(c, 400, 'format must be percent')
      return c.json(answer(accountOn(c, network)))
    })
  }
}

analytics.get('/api/v2/analytics/timelines', viewer, c => {
  // The form under which the metric stands also decides how the range is read below:
  // `account/postsCount` needs `offset`, `postsInteractions` needs `local`. A table with neither
  // gives nothing, so the search goes on.
  const { entry, account } = newer(c, c.req.query('network'), ({ timelines }) =>
    (['offset', 'local'] as const)
      .map(form => ({ form, measure: entryOf(timelines?.[form], metricOf(c)) }))
      .find(({ measure }) => measure),
  )
  // For a brand with odd records, the contacts of three days ago are null: if today is the 10th,
  // the 7th has the gap. Otherwise `gap` is no day and matches none.
  const gap = account.brand.oddRecords && metricOf(c) === 'email_contacts' && shiftDay(account.today, -3)
  const values = pointsOf(entry.measure!, account, rangeOf(c, entry.form)).map(({ day, value }) => ({
    dateTime: noonOf(day).newer,
    value: day === gap ? null : value,
  }))
  return c.json({ data: values.length ? [{ values }] : [] })
})

analytics.get('/api/v2/analytics/aggregation', viewer, c => {
  const { entry, account } = newer(c, c.req.query('network'), each => entryOf(each.aggregations, metricOf(c)))
  // Null keeps `data` in the answer, since JSON drops a field that is undefined.
  return c.json({ data: figureOf(entry, account, rangeOf(c, 'offset')) ?? null })
})

analytics.get('/api/v2/analytics/distribution', viewer, c => {
  const { entry, account } = newer(c, c.req.query('network'), each =>
    entryOf(each.distributions, metricOf(c)),
  )
  const shares = entry(account, knownDays(account, rangeOf(c, 'local')), account.timezone)
  return c.json({ data: Object.entries(shares).map(([key, value]) => ({ key, value })) })
})

// The word is both the path's segment and the field in the network's table.
for (const list of ['posts', 'reels'] as const) {
  analytics.get(`/api/v2/analytics/${list}/:network`, viewer, c => {
    const { entry, account } = newer(c, c.req.param('network'), each => each[list])
    return c.json({ data: listed(c, entry(account, knownDays(account, rangeOf(c, 'local')), timezoneOf(c))) })
  })
}
