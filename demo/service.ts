import { Hono } from 'hono'
import { getCookie } from 'hono/cookie'
import { cors } from 'hono/cors'
import type { DemoEnv } from './access.ts'
import { answers } from './answers.ts'
import { account } from './areas/account.ts'
import { ai } from './areas/ai/index.ts'
import { analytics } from './areas/analytics/index.ts'
import { brands } from './areas/brands.ts'
import { connections } from './areas/connections/index.ts'
import { controls } from './areas/controls.ts'
import { devices } from './areas/devices.ts'
import { diagnosis } from './areas/diagnosis.ts'
import { facebook } from './areas/facebook.ts'
import { marketing } from './areas/marketing.ts'
import { inbox } from './areas/inbox/index.ts'
import { media } from './areas/media/index.ts'
import { worldOfUpload } from './areas/media/storage.ts'
import { outside } from './areas/outside.ts'
import { registration } from './areas/registration.ts'
import { reports } from './areas/reports/index.ts'
import { scheduler } from './areas/scheduler/index.ts'
import { signIn } from './areas/sign-in.ts'
import { suggestions } from './areas/suggestions.ts'
import { pictures } from './pictures.ts'
import { World } from './world.ts'

/** Where the service lives on the app's own origin. Everything else there is the app's. */
export const servicePaths =
  /^\/(api|registerAction|feedback|socialConnection|brands\/connect|activateUser|demo)(?=[/?]|$)/

/** A phone's web view has one of these origins; the ports are those of developers' servers. */
const phoneOrigins = /^(capacitor|https?):\/\/localhost(:\d+)?$/

const areas = [
  signIn,
  registration,
  facebook,
  account,
  brands,
  connections,
  devices,
  marketing,
  diagnosis,
  outside,
  analytics,
  reports,
  suggestions,
  scheduler,
  media,
  ai,
  inbox,
]

/**
 * A small Quorvella service with made-up people and brands. It keeps what it's told, each world for itself:
 * the cookie `demo` names the world, and without it everybody shares one.
 */
export function createDemoService() {
  const worlds = new Map<string, World>()
  const service = new Hono<DemoEnv>()

  service.use(
    cors({
      origin: origin => (phoneOrigins.test(origin) ? origin : null),
      credentials: true,
      allowHeaders: ['X-QV-Auth', 'Authorization', 'Content-Type', 'Accept-Language'],
      allowMethods: ['GET', 'HEAD', 'POST', 'PUT', 'PATCH', 'DELETE'],
    }),
  )
  service.use(async (c, next) => {
    const name = worldOfUpload(c.req.path) ?? getCookie(c, 'demo') ?? ''
    const world = worlds.get(name) ?? new World(name)
    worlds.set(name, world)
    c.set('world', world)
    c.set('begin', start => worlds.set(name, new World(name, start)))
    c.set('end', () => worlds.delete(name))
    await next()
    // Some GETs change data: a browser that remembers their answers would leave the second one out.
    if (!c.res.headers.has('Cache-Control')) c.header('Cache-Control', 'no-store')
  })

  service.route('/', controls)
  service.route('/', pictures)
  service.use(answers)
  for (const area of areas) service.route('/', area)

  service.notFound(c => {
    const asked = `${c.req.method} ${c.req.path}`
    c.var.world.unknownPaths.push(asked)
    return c.json({ title: `The demo service has no ${asked}` }, 404)
  })
  return service
}
