/*
 * Serves the brands of a world to the people who work with them: listing, reading, adding,
 * deleting, leaving, and changing a name, picture or time zone. Routes behind `signedIn` work from
 * the person and pick brands themselves, while those behind `onBrand` find theirs in
 * `c.var.brand`. Handlers change the world's own objects in place, so the next request sees the
 * result. Records are built for the person who asks, with the owner looked up again for each
 * answer.
 */
import { Hono } from 'hono'
import type { Context } from 'hono'
import { onBrand, refuse, signedIn } from '../access.ts'
import type { DemoEnv } from '../access.ts'
import { withAddresses } from '../addresses.ts'
import { fullRecord, listRecord, worksWith } from '../brand-records.ts'
import { brand as newBrand } from '../brands.ts'
import type { DemoBrand } from '../brands.ts'
import { isTimezone } from '../timezones.ts'
import type { Person } from '../people.ts'
import type { World } from '../world.ts'

/**
 * Undefined if nobody in the world has the owner's id, which is why callers read on with `?.`.
 */
const ownerOf = (world: World, brand: DemoBrand) => world.people.find(({ id }) => id === brand.ownerId)

const brandsOf = (world: World, person: Person) => world.brands.filter(brand => worksWith(person, brand))

export const brands = new Hono<DemoEnv>()

brands.get('/api/admin/simpleProfiles', signedIn, c => {
  const { world, person } = c.var
  return c.json(
    brandsOf(world, person).map(brand => withAddresses(c, listRecord(brand, person, ownerOf(world, brand)))),
  )
})

const answerBrand = (c: Context<DemoEnv>, brand: DemoBrand) =>
  c.json(withAddresses(c, fullRecord(brand, c.var.person, ownerOf(c.var.world, brand))))

/** Without a brand's id the answer is the first brand, or nothing for whoever has none. */
brands.get(
  '/api/admin/profile',
  signedIn,
  async (c, next) => {
    // With an id, the request moves on to `onBrand()` and the last handler; without one it's
    // answered here and neither of them runs.
    if (c.req.query('blogId')) return next()
    const [first] = brandsOf(c.var.world, c.var.person)
    return first ? answerBrand(c, first) : c.json(null)
  },
  onBrand(),
  c => answerBrand(c, c.var.brand),
)

/** A brand more than the own plan allows is fine for whoever works under a larger plan of someone else. */
brands.get('/api/admin/add-profile', signedIn, c => {
  const { world, person } = c.var
  const known = brandsOf(world, person)
  // The person's own plan and those of the owners of all brands they work with. An owner may occur
  // several times, which doesn't matter for a maximum.
  const plans = [person, ...known.map(brand => ownerOf(world, brand))].map(owner => owner?.subscription?.plan)
  // Shared brands count as well as owned ones. With an own plan for 1 brand and an owner's plan
  // for 10, the limit is 10, and whoever already has 10 is refused. Without any plan the limit is
  // 0, so even the first brand is refused.
  if (known.length >= Math.max(...plans.map(plan => plan?.profiles ?? 0))) {
    return refuse(c, 403, 'The plan allows no more brands')
  }
  const brand = newBrand({ id: world.nextId(), ownerId: person.id, timezone: person.timezone })
  world.brands.push(brand)
  return answerBrand(c, brand)
})

brands.get('/api/admin/delete-profile', onBrand(), c => {
  const { world, person, brand } = c.var
  if (brand.ownerId !== person.id || brand.readOnly)
    return refuse(c, 403, 'Only the owner can delete a brand')
  world.brands = world.brands.filter(other => other !== brand)
  return c.body(null, 204)
})

/** Asked while the brand to leave is still the current one, and again after it's left. */
brands.delete('/api/v2/authorization/:userId/assignment', signedIn, c => {
  const { world, person } = c.var
  if (c.req.param('userId') !== String(person.id))
    return refuse(c, 403, 'Only your own access can be given up')
  const brand = world.brands.find(({ id }) => String(id) === c.req.query('brandId'))
  // An unknown brand and a brand without a share for this person both end at -1. The second
  // request after leaving therefore gets the 404.
  const share = brand?.shares.findIndex(({ personId }) => personId === person.id) ?? -1
  if (!brand || share < 0) return refuse(c, 404, 'Assignment not found')
  brand.shares.splice(share, 1)
  return c.body(null, 204)
})

brands.get('/api/admin/update-label-blog', onBrand('editBrand'), c => {
  const { newName, newImage } = c.req.query()
  if (!newName?.trim()) return refuse(c, 400, 'newName is missing')
  if (newImage && !/^https?:\/\/\S+$/.test(newImage)) return refuse(c, 400, 'newImage is no address')
  c.var.brand.label = newName
  // An empty or missing `newImage` leaves the picture as it is.
  if (newImage) c.var.brand.picture = newImage
  return c.body(null, 204)
})

brands.post('/api/profile/timezone', onBrand('editBrand'), async c => {
  const { timezone } = await c.req.parseBody()
  if (!isTimezone(timezone)) return refuse(c, 400, 'Unknown time zone')
  c.var.brand.timezone = timezone
  return c.body(null, 204)
})

brands.get('/api/profile/subscription', onBrand(), c => {
  const subscription = ownerOf(c.var.world, c.var.brand)?.subscription
  // An owner without a plan gives null, even if a subscription object exists.
  return c.json(subscription?.plan ? subscription : null)
})
