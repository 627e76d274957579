/*
 * Serves the competitors that a brand follows on one network: lists them with their figures, lists
 * their posts, and adds, stars and removes them. The network comes from the path and has to offer
 * competitors. Each brand and network has one list per world, filled at its first use and then
 * changed in place, so later requests see the change. For figures and posts, a competitor is laid
 * over the brand's own account and handed to the network's table.
 */
import { setTimeout as wait } from 'node:timers/promises'
import { Hono } from 'hono'
import type { DemoEnv } from '../../access.ts'
import { accountNamed, cafes, neighbours } from '../../directory.ts'
import type { KnownAccount } from '../../directory.ts'
import { changedFields } from '../../fields.ts'
import { fraction, hash } from '../../hash.ts'
import { perWorld } from '../../world.ts'
import { knownDays } from './accounts.ts'
import type { Account } from './accounts.ts'
import { topicOf } from './captions.ts'
import type { Network } from './network.ts'
import { networks } from './networks/index.ts'
import { instantOf } from './posts.ts'
import { accountOn, listed, rangeOf, reject, timezoneOf, viewer } from './requests.ts'
import type { Asked } from './requests.ts'

interface Competitor {
  id: number
  known: KnownAccount
  favorite: boolean
}

/** Longer than the app waits for most networks. */
const SLOW_ANSWER = 25_000

const lists = perWorld(() => new Map<string, Competitor[]>())

const planOf = ({ var: { world, brand } }: Asked) =>
  world.people.find(({ id }) => id === brand.ownerId)?.subscription?.plan

/**
 * A plan that doesn't name the network allows none. The plan's -1 becomes Infinity, so that
 * `Math.min` and `>=` need no special case.
 */
function limitOf(c: Asked, { key }: Network): number {
  const limit = planOf(c)?.influencersRestrictions?.[key] ?? 0
  return limit === -1 ? Infinity : limit
}

/** A brand begins with five, which is all that the free plan allows. */
function competitorsOf(c: Asked, network: Network): Competitor[] {
  const { world, brand } = c.var
  const name = `${brand.id}/${network.key}`
  if (!lists(world).has(name)) {
    // A limit of 3 leaves three of the five, Infinity leaves all five, and 0 starts the list
    // empty.
    const first = (topicOf(brand) === 'general' ? neighbours : cafes).slice(
      0,
      Math.min(5, limitOf(c, network)),
    )
    // The start depends on the name alone and is a multiple of ten, so the list gets the same ids
    // whenever it is built anew. A remainder of 1 gives 100,010 to 100,014.
    const firstId = 100_000 + (hash(name) % 90_000) * 10
    lists(world).set(
      name,
      first.map((known, index) => ({ id: firstId + index, known, favorite: index === 1 })),
    )
  }
  // This is the stored array itself, which adding and removing rely on.
  return lists(world).get(name)!
}

const competitorWith = (c: Asked, network: Network, id?: string) =>
  competitorsOf(c, network).find(each => String(each.id) === id) ?? reject(c, 404, 'No such competitor')

/**
 * The order matters: the known account replaces the brand's identity, and the lines after it
 * replace what would make the figures alike. A fraction of 0.5 gives a scale of 1.3 and a
 * diligence of 0.6. `recentPosts` is cleared because the spread would hand the brand's own posts
 * to the competitor.
 */
const accountOf = (own: Account, { known }: Competitor): Account => ({
  ...own,
  ...known,
  seed: hash(known.handle),
  topic: own.topic === 'coffee' ? 'rivals' : own.topic,
  scale: 0.4 + 1.8 * fraction(`scale/${known.handle}`),
  diligence: 0.3 + 0.6 * fraction(`diligence/${known.handle}`),
  recentPosts: undefined,
})

export function competitorAccount(c: Asked, network: Network, id?: string) {
  // Where the query holds the account's identifier, it is first turned into the record's id. If
  // nobody matches, the text `undefined` fits no record and the lookup below answers 404.
  const recordId = network.competitors?.filtersByAccount
    ? String(competitorsOf(c, network).find(({ known }) => known.id === id)?.id)
    : id
  return accountOf(accountOn(c, network), competitorWith(c, network, recordId))
}

function askedNetwork(c: Asked) {
  const key = c.req.param('network')
  // Several networks can share a key, as those of Facebook do, so the search passes over the ones
  // without competitors.
  const network = networks.find(each => each.key === key && each.competitors)
  if (!network?.competitors) return reject(c, 400, `There are no competitors on ${key}`)
  return { network, table: network.competitors, own: accountOn(c, network) }
}

export const competitors = new Hono<DemoEnv>().basePath('/api/v2/analytics/competitors/:network')

competitors.use(viewer)

competitors.get('/', c => {
  const { network, table, own } = askedNetwork(c)
  const days = knownDays(own, rangeOf(c, 'local'))
  timezoneOf(c)
  const rows = competitorsOf(c, network).map(competitor => {
    const account = accountOf(own, competitor)
    return {
      id: competitor.id,
      providerId: (table.idPrefix ?? '') + account.id,
      displayName: account.name,
      screenName: account.handle,
      picture: account.picture,
      favorite: competitor.favorite,
      updated: instantOf(own, { day: own.today, minute: 0 }),
      ...Object.fromEntries(Object.entries(table.figures).map(([name, of]) => [name, of(account, days)])),
    }
  })
  return c.json({ data: listed(c, rows) })
})

competitors.on('GET', ['/:path', '/:id/:path'], c => {
  const { network, table, own } = askedNetwork(c)
  const { id, path } = c.req.param() as { id?: string; path: string }
  if (path !== table.postsPath) return c.notFound()
  const days = knownDays(own, rangeOf(c, 'local'))
  const timezone = timezoneOf(c)
  const asked = id ? [competitorWith(c, network, id)] : competitorsOf(c, network)
  const rows = asked.flatMap(competitor => table.posts(accountOf(own, competitor), days, timezone))
  // The limit cuts the joined rows, not those of each competitor, so the first one's posts may use
  // it up.
  return c.json({ data: listed(c, rows.slice(0, Number(c.req.query('limit') ?? Infinity))) })
})

/** Any name is an account, but `nobody`; `slow` takes its time. One that is followed already isn't added. */
competitors.post('/', async c => {
  const { network, table } = askedNetwork(c)
  // An account's address ends in its handle or its identifier.
  const typed = c.req.query('id')?.trim().split('/').findLast(Boolean)
  const name =
    typed?.replace(new RegExp(`^(@|${table.idPrefix ?? ''})`), '') || reject(c, 400, 'id is missing')
  if (name === 'nobody') reject(c, 404, 'No such account')
  if (name === 'slow') await wait(SLOW_ANSWER)
  // Read after the wait, with no `await` from here to the push, so two requests can't both take
  // the last free place.
  const list = competitorsOf(c, network)
  if (list.length >= limitOf(c, network)) reject(c, 403, 'The plan allows no more competitors')
  const known = accountNamed(name)
  // Compares accounts, not records. A full list has already answered 403, even for an account that
  // is on it.
  if (list.some(each => each.known.id === known.id)) return c.json({ data: false })
  list.push({ id: c.var.world.nextId(), known, favorite: false })
  return c.json({ data: true })
})

competitors.patch('/:id', async c => {
  const competitor = competitorWith(c, askedNetwork(c).network, c.req.param('id'))
  const favorite = (await changedFields(c))?.favorite
  if (typeof favorite !== 'boolean') return reject(c, 400, 'Only favorite can be changed')
  competitor.favorite = favorite
  return c.json({ data: true })
})

competitors.delete('/', c => {
  const { network } = askedNetwork(c)
  const competitor = competitorWith(c, network, c.req.query('competitorId'))
  if (String(planOf(c)?.id).includes('FREE')) reject(c, 403, 'The free plan keeps its competitors')
  const list = competitorsOf(c, network)
  // `indexOf` finds the competitor because the lookup returned the very object that this list
  // holds.
  list.splice(list.indexOf(competitor), 1)
  return c.json({ data: true })
})
