import type { Context } from 'hono'
import { createMiddleware } from 'hono/factory'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { may, worksWith } from './brand-records.ts'
import type { DemoBrand, RoleAction } from './brands.ts'
import type { Person } from './people.ts'
import type { World, WorldStart } from './world.ts'

/** What every route finds in its context; the person behind `signedIn`, the brand behind `onBrand`. */
export interface DemoEnv {
  Variables: {
    world: World
    /** Puts a new world in the place of this one. */
    begin: (start: WorldStart) => void
    end: () => void
    person: Person
    brand: DemoBrand
  }
}

/** The newer API explains a refusal in `detail`, the older one in `title`. */
export function refuse(c: Context, status: ContentfulStatusCode, reason: string) {
  return c.json(c.req.path.startsWith('/api/v2/') ? { detail: reason } : { title: reason }, status)
}

type TokenUse = 'sign-in' | 'status'

/** Two tokens, both good: the one of the sign-in, and the one that replaces it at the next start. */
export const tokenOf = (world: World, person: Person, use: TokenUse) => world.secret(`${use}/${person.id}`)

export function personOf(world: World, token: string | undefined): Person | undefined {
  return world.people.find(
    person =>
      person.state === 'active' &&
      [tokenOf(world, person, 'sign-in'), tokenOf(world, person, 'status')].some(own => own === token),
  )
}

function authenticate(c: Context<DemoEnv>): boolean {
  const person = personOf(c.var.world, c.req.header('X-QV-Auth'))
  const claimed = c.req.query('userId')
  if (!person || (claimed && claimed !== String(person.id))) return false
  c.set('person', person)
  return true
}

/** For calls about the account: whatever brand they name is ignored. */
export const signedIn = createMiddleware<DemoEnv>(async (c, next) =>
  authenticate(c) ? next() : refuse(c, 401, 'Unauthorized'),
)

/** For calls about the brand that `blogId` names. Of the given rights the person needs one. */
export const onBrand = (...actions: RoleAction[]) =>
  createMiddleware<DemoEnv>(async (c, next) => {
    if (!authenticate(c)) return refuse(c, 401, 'Unauthorized')
    const id = c.req.query('blogId')
    if (!id) return refuse(c, 400, 'blogId is missing')
    const { person, world } = c.var
    const brand = world.brands.find(({ id: own }) => String(own) === id)
    if (!brand || !worksWith(person, brand)) return c.json({ detail: 'Unauthenticated blog' }, 403)
    if (actions.length && !actions.some(action => may(person, brand, action))) {
      return refuse(c, 403, 'Your role on this brand does not allow it')
    }
    c.set('brand', brand)
    return next()
  })
