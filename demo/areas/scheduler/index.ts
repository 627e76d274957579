/*
 * Joins the planner's routers into one and adds the routes for counters, boards and the best times
 * to post. The handlers work from the world and the brand in the request's context. The one thing
 * changed here is the list of Pinterest boards: a new board goes into the brand's kept list, from
 * which later requests read.
 */
import { Hono } from 'hono'
import { onBrand, refuse } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { bodyOf } from '../../fields.ts'
import { fraction } from '../../hash.ts'
import { bioboardsOf, pinterestBoardsOf } from './boards.ts'
import { aiUsesOf, publishedThisMonth } from './counters.ts'
import { notifications } from './notifications.ts'
import { isConnected } from './post.ts'
import { posts } from './posts.ts'
import { products } from './products.ts'
import { asViewer, asWriter } from './rights.ts'
import { youtubeCategories } from './youtube-categories.ts'

export const scheduler = new Hono<DemoEnv>().route('/', posts).route('/', notifications).route('/', products)

scheduler.get('/api/v2/scheduler/counters', onBrand(), c => {
  const { world, brand } = c.var
  const data = {
    monthPublishedPostsByUser: publishedThisMonth(world, brand),
    aiCopiesAttemptsUsedThisMonth: aiUsesOf(world, brand).used,
  }
  return c.json({ data })
})

const BOARDS = '/api/v2/scheduler/boards/pinterest'

scheduler.get(BOARDS, asViewer, c => {
  const { world, brand } = c.var
  return c.json({ data: isConnected(brand, 'pinterest') ? pinterestBoardsOf(world, brand) : [] })
})

scheduler.post(BOARDS, asWriter, async c => {
  const { world, brand } = c.var
  const { name } = await bodyOf<{ name: string }>(c)
  const boards = pinterestBoardsOf(world, brand)
  if (!isConnected(brand, 'pinterest')) return refuse(c, 400, 'The brand is not connected to Pinterest')
  if (typeof name !== 'string' || !name.trim() || name.length > 50) {
    return refuse(c, 400, 'name must have 1 to 50 characters')
  }
  if (boards.some(board => board.name === name)) return refuse(c, 400, 'A board of this name exists')
  // Seeded Pinterest boards have ids that begin with 8841, so this prefix keeps a new id from
  // meeting one of theirs.
  const data = { id: `8842${world.nextId()}`, name }
  // This is the kept list itself, not a copy, so all checks have to come before this line.
  boards.push(data)
  return c.json({ data })
})

scheduler.get('/api/v2/bio-boards/links', onBrand(), c => c.json({ data: bioboardsOf(c.var.brand) }))

scheduler.get('/api/v2/scheduler/catalogs/youtube/categories', asViewer, c =>
  c.json({ data: youtubeCategories(c.req.query('lang') ?? '') }),
)

/** The hours around which each network's followers are online on a working day. */
const peaks = new Map([
  ['twFollowers', [8, 14]],
  ['facebook', [13, 19]],
  ['instagram', [10, 20]],
  ['tiktok', [16, 21]],
])

/**
 * Both ends are included: 0 to 23 gives 24 keys.
 */
const numbered = <T>(first: number, last: number, valueOf: (number: number) => T) =>
  Object.fromEntries(
    Array.from({ length: last - first + 1 }, (_, index) => [first + index, valueOf(first + index)]),
  )

/** By weekday, 1 being Sunday, and hour. With too little data all grades are 0. */
scheduler.get('/api/stats/besttimes/:name', asViewer, c => {
  const { brand } = c.var
  const name = c.req.param('name')
  const { start, end, timezone } = c.req.query()
  const hours = peaks.get(name)
  if (!hours) return refuse(c, 404, 'No such network')
  // Written as a negation because a missing or unreadable number becomes NaN, for which every
  // comparison is false; `start > end` would let it pass.
  if (!(Number(start) <= Number(end)) || !timezone)
    return refuse(c, 400, 'start, end and timezone are no range')

  // The statistics call Twitter `twFollowers`, a name that `isConnected` doesn't know. An unknown
  // network still gets the full grid of days and hours, filled with zeros.
  const isKnown =
    isConnected(brand, name === 'twFollowers' ? 'twitter' : name) &&
    !(brand.oddRecords && name === 'facebook')
  // Adds up a bell curve around each peak, which comes 1.5 hours later at weekends. For Twitter at
  // 8 on a Monday the sum is about 1 + 0.02 + 0.04, so the grade lies between some 741 and 1058.
  const grade = (weekday: number, hour: number) => {
    const later = weekday === 1 || weekday === 7 ? 1.5 : 0
    const online = hours.reduce((sum, peak) => sum + Math.exp(-((hour - peak - later) ** 2) / 9), 0.04)
    return Math.round(online * (700 + 300 * fraction(`${brand.id}/${name}/${weekday}/${hour}`)))
  }
  return c.json(numbered(1, 7, weekday => numbered(0, 23, hour => (isKnown ? grade(weekday, hour) : 0))))
})
