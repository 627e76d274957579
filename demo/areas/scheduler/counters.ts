/*
 * Counts what a brand's plan limits by the month: published posts, worked out from the calendars
 * at each call, and written texts, kept as a number. Months begin at midnight in the brand's own
 * time zone.
 */
import type { DemoBrand } from '../../brands.ts'
import { dayOf, instantOf } from '../../time.ts'
import { perBrand } from '../../world.ts'
import type { World } from '../../world.ts'
import { recordAt, zoneOf } from './post.ts'
import { postsOf } from './posts.ts'

const monthOf = (instant: Date, brand: DemoBrand) => dayOf(instant, zoneOf(brand)).slice(0, 7)

/** The allowance is the owner's, so the posts of all their brands count. */
export function publishedThisMonth(world: World, brand: DemoBrand): number {
  const now = world.now()
  // A post on several networks counts once, and one still to come isn't published yet, so no upper
  // bound is needed.
  const first = instantOf(`${monthOf(now, brand)}-01T00:00:00`, zoneOf(brand))
  return world.brands
    .filter(({ ownerId }) => ownerId === brand.ownerId)
    .flatMap(each => postsOf(world, each))
    .filter(
      post => post.due >= first && recordAt(post, now).providers.some(each => each.status === 'PUBLISHED'),
    ).length
}

const usesOf = perBrand((world, brand) => ({ month: monthOf(world.began, brand), used: 3 }))

/** How often the brand had texts written this month. */
export function aiUsesOf(world: World, brand: DemoBrand) {
  const uses = usesOf(world, brand)
  const month = monthOf(world.now(), brand)
  // Changes the kept record itself, so later uses add to the new month.
  return uses.month === month ? uses : Object.assign(uses, { month, used: 0 })
}
