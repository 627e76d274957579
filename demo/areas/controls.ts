/**
 * How tests steer the world that their cookie `demo` names. Bodies are JSON.
 *
 * - `POST /demo/reset` `{ now?, seeds? }`: begins anew. With `now` (an ISO date) the clock stands there;
 *   `seeds` adds what `seeds.ts` lists by name.
 * - `POST /demo/clock` `{ by }` or `{ to }`: moves the clock by milliseconds, or to an ISO date.
 * - `POST /demo/answers`, a `PlannedAnswer` of `plans.ts`: the next requests to a path fail, come late or lose
 *   their answer. `POST /demo/release` `{ hold }` lets go of those held under that name.
 * - `DELETE /demo/world`: frees the world, and answers the paths that it was asked for and doesn't have.
 * - `GET /demo/requests`: all requests of the world, oldest first, as `{ method, path, query, headers, body }`.
 *   `?path=` takes only those to one path, in which `*` stands for any text.
 * - `GET /demo/mails`: what the service has mailed, newest first, as `{ to, subject, link, token }`. A browser
 *   gets a page with links to follow.
 * - `POST /demo/connections` `{ brandId, connect?, disconnect? }`: changes a brand's connections as another device
 *   would. `connect` is a kind of `connections.ts`, `disconnect` a key of `DELETE api/connections/{key}`.
 * - `POST /demo/inbox` `{ blogId, provider, conversationId?, text, from? }`: a customer writes, without an id in a
 *   new conversation; answers its `{ id }`. Where the clock stands, nobody writes by themselves.
 * - `GET /demo/events`: the customer-data events that reached the data plane.
 */
import { Hono } from 'hono'
import type { DemoEnv } from '../access.ts'
import { isPath, type PlannedAnswer } from '../plans.ts'
import { seeds } from '../seeds.ts'
import type { WorldStart } from '../world.ts'

export const controls = new Hono<DemoEnv>()

const isDate = (text: string) => !Number.isNaN(Date.parse(text))

controls.post('/demo/reset', async c => {
  const start = await c.req.json<WorldStart>().catch((): WorldStart => ({}))
  const unknown = start.seeds?.filter(seed => !(seed in seeds))
  if (unknown?.length) return c.json({ title: `No such seed: ${unknown.join(', ')}` }, 400)
  if (start.now !== undefined && !isDate(start.now)) return c.json({ title: 'now is no date' }, 400)
  c.var.begin(start)
  return c.body(null, 204)
})

controls.post('/demo/clock', async c => {
  const { by, to } = await c.req.json<{ by?: number; to?: string }>()
  const { world } = c.var
  const distance = to === undefined ? by : Date.parse(to) - world.now().getTime()
  if (!Number.isFinite(distance)) return c.json({ title: 'Neither by nor to says how far' }, 400)
  world.moveClock(distance!)
  return c.json({ now: world.now().toISOString() })
})

controls.post('/demo/answers', async c => {
  const answer = await c.req.json<PlannedAnswer>()
  if (!answer.path) return c.json({ title: 'path is missing' }, 400)
  c.var.world.plans.add(answer)
  return c.body(null, 204)
})

controls.post('/demo/release', async c => {
  const { hold } = await c.req.json<{ hold: string }>()
  c.var.world.plans.hold(hold).release()
  return c.body(null, 204)
})

controls.delete('/demo/world', c => {
  c.var.end()
  return c.json(c.var.world.unknownPaths)
})

controls.get('/demo/requests', c => {
  const path = c.req.query('path')
  return c.json(c.var.world.requests.filter(request => !path || isPath(path, request.path)))
})
