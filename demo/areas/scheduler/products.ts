/** The Instagram shop whose products can be tagged in a post. */
import { Hono } from 'hono'
import { refuse } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { withAddresses } from '../../addresses.ts'
import { brands } from '../../brands.ts'
import type { DemoBrand } from '../../brands.ts'
import { isFoundBy } from '../../directory.ts'
import { hash } from '../../hash.ts'
import { photoOf } from '../../photos.ts'
import type { Motif } from '../../photos.ts'
import { asViewer } from './rights.ts'

/**
 * The number of variants becomes the length of productVariants in the answer. The review status
 * may be left out, as for the gift card, and JSON then omits the field.
 */
type Product = [name: string, Motif, variants: number, reviewStatus?: string]

// prettier-ignore
const shelves: Record<string, Product[]> = {
  'Coffee beans': [
    ['Finca El Mirador, Huila', 'bag', 3, 'approved'], ['Guji, Ethiopia', 'bag', 3, 'approved'],
    ['House blend', 'beans', 2, 'approved'], ['Sugar cane decaf', 'bag', 0, ''],
    ['Cold brew, one litre', 'iced', 0, 'pending'], ['Last harvest’s Kenya', 'beans', 0, 'outdated'],
  ],
  'For your kitchen': [
    ['Stoneware cup', 'cup', 4, 'approved'], ['Moka pot', 'moka', 2, 'approved'],
    ['Pour-over set', 'filter', 0, 'approved'], ['Coffee liqueur', 'iced', 0, 'rejected'], ['Gift card', 'shop', 1],
  ],
}

/** Of the brands with a shop, the café has filled two catalogues, the tea house one and the rug dealer none. */
const catalogueCounts = new Map([
  [brands.cafe.id, 2],
  [brands.tea.id, 1],
  [brands.rugs.id, 0],
])

/** Identifiers are texts: as numbers they'd be too long for JavaScript. */
const idOf = (name: string) => `178414${1e11 + hash(name)}`

/**
 * Takes shelves from the top in the order in which they're written: the café gets both, the tea
 * house only the coffee beans. The fallback to 0 matters, since slice with an undefined end would
 * give a brand without a shop every shelf.
 */
const cataloguesOf = (brand: DemoBrand) =>
  Object.entries(shelves).slice(0, catalogueCounts.get(brand.id) ?? 0)

export const products = new Hono<DemoEnv>().basePath('/api/v2/scheduler/catalogs')

products.get('/instagram', asViewer, c => {
  // The count is the length of the shelf's array, so the coffee beans report 6 products and the
  // kitchen 5.
  const data = cataloguesOf(c.var.brand).map(([catalogName, { length: productCount }]) => ({
    catalogId: idOf(catalogName),
    catalogName,
    productCount,
  }))
  return c.json({ data })
})

products.get('/instagram/scopes', asViewer, c => {
  // The answer lists the scopes that are lacking, so an empty list means that nothing is in the
  // way.
  const isLacking = c.var.brand.id === brands.brooklyn.id
  return c.json({ data: isLacking ? ['catalog_management', 'instagram_shopping_tag_products'] : [] })
})

// Asks whether the brand is in the map, not how many catalogues it has: the rug dealer is eligible
// with 0.
products.get('/instagram/eligibility', asViewer, c => c.json({ data: catalogueCounts.has(c.var.brand.id) }))

products.get('/products/instagram', asViewer, c => {
  const { catalogId, q = '' } = c.req.query()
  // Identifiers are stored nowhere but worked out again from the names, so renaming a shelf
  // changes its identifier. Only the brand's own catalogues are searched: the tea house is refused
  // the kitchen one even with the right identifier.
  const shelf = cataloguesOf(c.var.brand).find(([name]) => idOf(name) === catalogId)?.[1]
  if (!shelf) return refuse(c, 400, 'No such catalogue')
  // Variants get identifiers from the product's name with their index appended: the stoneware cup
  // with 4 variants hashes “Stoneware cup0” to “Stoneware cup3”. A product with 0 variants gets an
  // empty list.
  const data = shelf
    .filter(([name]) => isFoundBy(q, name))
    .map(([productName, motif, length, reviewStatus]) => ({
      productId: idOf(productName),
      productName,
      imageUrl: photoOf(motif, productName),
      productVariants: Array.from({ length }, (_, index) => ({ productId: idOf(productName + index) })),
      reviewStatus,
    }))
  return c.json({ data: withAddresses(c, data) })
})
