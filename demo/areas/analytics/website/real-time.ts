/*
 * Answers the real-time questions about a website by counting one list of visits, which is asked
 * for anew on each request. The list reaches from a chosen instant, such as midnight or three
 * minutes ago, up to the world's own clock, and small helpers reduce it to views, people or a
 * timeline. The one piece of state is a set of brand ids for each world: the `ip-filters` route
 * changes it and `visitsSince` reads it, so a change shows in the next answer.
 */
import { Hono } from 'hono'
import type { DemoEnv } from '../../../access.ts'
import { instantOf } from '../../../time.ts'
import { perWorld } from '../../../world.ts'
import { tally } from '../measures.ts'
import { web } from '../networks/web.ts'
import { accountOn, viewer } from '../requests.ts'
import type { Asked } from '../requests.ts'
import { between, HOUR, isOwn, MINUTE, visitsOf } from './visits.ts'
import type { Visit } from './visits.ts'

export const realTime = new Hono<DemoEnv>()

/** The ids of the brands that leave out the user's own visits. */
const filtersOf = perWorld(() => new Set<number>())

realTime.on(['GET', 'POST', 'DELETE'], '/api/v2/settings/brands/ip-filters', viewer, c => {
  const filters = filtersOf(c.var.world)
  const { id } = accountOn(c, web).brand
  // Adding or deleting an id twice leaves the set as it was. GET changes nothing, and all three
  // methods answer with the state after the request.
  if (c.req.method === 'POST') filters.add(id)
  if (c.req.method === 'DELETE') filters.delete(id)
  return c.json({ data: { filtered: filters.has(id) } })
})

const nowOf = (c: Asked) => c.var.world.now().getTime()

function visitsSince(c: Asked, first: number) {
  const filtered = filtersOf(c.var.world).has(c.var.brand.id)
  return visitsOf(accountOn(c, web), first, nowOf(c)).filter(visit => !(filtered && isOwn(visit)))
}

function today(c: Asked) {
  const account = accountOn(c, web)
  const midnight = instantOf(`${account.today}T00:00:00`, account.timezone)
  // `visitsSince` keeps a visit whole if it ran across midnight, so its views from before have to
  // be cut off here.
  return between(visitsSince(c, midnight), midnight)
}

const reading = (c: Asked) => visitsSince(c, nowOf(c) - 3 * MINUTE)
const viewsOf = (visits: Visit[]) => visits.flatMap(({ events }) => events)
/**
 * One visit is left for each visitor, the last in the list. Any of them would give the same
 * country, which is drawn from the visitor's number.
 */
const peopleOf = (visits: Visit[]) => [...new Map(visits.map(visit => [visit.visitor, visit])).values()]
const lastView = ({ events }: Visit) => events.at(-1)!

/** The visits of the last minutes or hours, the running one included, and the page views in each. */
function latest(c: Asked, count: number, unit: number) {
  const startOf = (instant: number) => instant - (instant % unit)
  // Newest first: at 12:34:20, a count of 30 minutes gives 12:34, 12:33 and so on down to 12:05.
  const starts = Array.from({ length: count }, (_, back) => startOf(nowOf(c)) - back * unit)
  const visits = visitsSince(c, starts.at(-1)!)
  const views = tally(viewsOf(visits).map(({ date }) => startOf(date)))
  // Views from before the oldest start are tallied too, but no start looks them up. Without visits
  // the timeline is empty instead of a row of zeros.
  const timeline = visits.length ? Object.fromEntries(starts.map(start => [start, views[start] ?? 0])) : {}
  return { visits, timeline }
}

const answers: Record<string, (c: Asked) => object> = {
  'distribution/currentpageviews': c => tally(reading(c).map(visit => lastView(visit).url)),
  'distribution/referers': c => tally(viewsOf(today(c)).map(({ url }) => url)),
  'distribution/sources': c => tally(today(c).map(({ source }) => source)),
  'distribution/countries': c => tally(peopleOf(today(c)).map(({ country }) => country)),
  pvperhour: c => latest(c, 24, HOUR).timeline,
  values(c) {
    const visits = today(c)
    return {
      PageViews: viewsOf(visits).length,
      SessionsCount: visits.length,
      Visitors: peopleOf(visits).length,
      activeVisits: latest(c, 30, MINUTE).visits.length,
      reading: reading(c).length,
    }
  },
  sessions(c) {
    const { visits, timeline } = latest(c, 30, MINUTE)
    // The events are reversed in a copy, because `lastUrl` is read after them and would otherwise
    // give the first page.
    const sessions = visits.map(visit => ({
      pagesCount: visit.events.length,
      firstDate: visit.events[0]!.date,
      lastDate: lastView(visit).date,
      events: [...visit.events].reverse(),
      browser: visit.visitor % 3 ? 'Chrome' : 'Safari',
      device: visit.visitor % 4 ? 'Mobile' : 'Desktop',
      country: visit.country,
      region: visit.region,
      fromUrl: visit.fromUrl,
      lastUrl: lastView(visit).url,
    }))
    return { timeline, sessions: sessions.sort((one, other) => other.lastDate - one.lastDate) }
  },
}

for (const [path, answer] of Object.entries(answers)) {
  realTime.get(`/api/stats/rt/${path}`, viewer, c => c.json(answer(c)))
}
