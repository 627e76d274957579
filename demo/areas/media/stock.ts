/** The searches for stock photos, stock videos and GIFs. */
import { Hono } from 'hono'
import type { Context } from 'hono'
import { onBrand, refuse } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { withAddresses } from '../../addresses.ts'
import { hash } from '../../hash.ts'
import { motifs, VARIANTS, wallOf } from '../../photos.ts'
import type { Motif } from '../../photos.ts'
import { channelsOf } from '../../raster/paint.ts'
import { clipOf, nameOf, STOCK } from './names.ts'
import type { ClipShape, Subject } from './names.ts'

const COFFEE = 'coffee café kaffee コーヒー drink morning'
const BAKERY = 'food bakery pastry sweet breakfast desayuno frühstück comida'

/**
 * Matched by `motifsFor` from the start of a word, together with the motif's own name. Keywords
 * may carry accents, since both sides go through `wordsOf`.
 */
const keywords: Record<Motif, string> = {
  cup: `${COFFEE} mug tea espresso hot winter taza tasse cozy hello`,
  filter: `${COFFEE} brew pour barista`,
  iced: `${COFFEE} cold ice summer cocktail party cheers`,
  moka: `${COFFEE} pot espresso kitchen home italian`,
  bag: `${COFFEE} product gift present christmas shopping sale`,
  cake: `${BAKERY} dessert birthday party happy celebrate tarta kuchen gâteau`,
  plant: 'green nature leaf flower garden spring office planta pflanze',
  churros: `${BAKERY} chocolate spain madrid`,
  bicycle: 'bike cycling sport delivery city travel bicicleta fahrrad vélo',
  shop: 'store restaurant street city house business open welcome café tienda laden',
  latte: `${COFFEE} cappuccino milk art heart love thanks barista`,
  croissant: `${BAKERY} bread butter french`,
  bun: `${BAKERY} cinnamon roll autumn christmas`,
  toast: 'food breakfast brunch lunch avocado egg bread healthy desayuno frühstück',
  beans: `${COFFEE} roast pattern background`,
  oranges: 'food fruit juice fresh healthy summer naranja',
  record: 'music vinyl dance party night concert música musik',
  hills: 'landscape nature mountains sun sky farm travel holiday outdoors paisaje',
}

/**
 * NFD splits an accented letter into the letter and its mark, and the marks are then removed:
 * "Café" and "cafe" both become "cafe". The split has to come first, or there would be no marks to
 * remove.
 */
const wordsOf = (text: string) => text.normalize('NFD').toLowerCase().replace(/\p{M}/gu, '').split(/\s+/)

/**
 * Sorts by a hash of each key instead of by chance, so the same search gives the same order again
 * and its pages fit together.
 */
const shuffled = <T>(list: T[], keyOf: (item: T) => string) =>
  list
    .map(item => ({ item, place: hash(keyOf(item)) }))
    .sort((a, b) => a.place - b.place)
    .map(({ item }) => item)

/** What the words name. As with the real providers, other words find something too; only `nothing` doesn't. */
export function motifsFor(query: string): Motif[] {
  // Words of one or two letters are dropped, because matching by beginnings would let them name
  // far too much.
  const words = wordsOf(query).filter(word => word.length > 2)
  if (words.includes('nothing')) return []
  // A beginning is enough, so "choc" finds chocolate, and a plain plural counts too, so "mugs"
  // finds mug.
  const isMeant = (keyword: string) => words.some(word => keyword.startsWith(word) || word === `${keyword}s`)
  const named = motifs.filter(motif => wordsOf(`${motif} ${keywords[motif]}`).some(isMeant))
  return named.length ? named : motifs
}

/**
 * The values are shapes that clips have as well, so photos and videos can share them. That is why
 * `portrait` leads to `upright` here and not to the picture shape called portrait.
 */
const orientations = new Map<string, ClipShape>([
  ['landscape', 'wide'],
  ['portrait', 'upright'],
  ['square', 'square'],
])

const variants = Array.from({ length: VARIANTS }, (_, variant) => variant)

/** Hues count for more than lightness: most walls are paler than a swatch. */
function distance(colour: string, variant: number) {
  // Each colour becomes four numbers: its channels' distances from their mean, divided by their
  // strength, and the mean as lightness. For `#ff0000` the mean is 85 and the strength about 218,
  // which gives roughly 0.78, -0.39, -0.39 and 0.33. The added 10 keeps a pure grey from dividing
  // by zero.
  const [wanted, wall] = [colour, wallOf(variant)].map(each => {
    const [red, green, blue] = channelsOf(each)
    const mean = (red + green + blue) / 3
    const strength = Math.hypot(red - mean, green - mean, blue - mean) + 10
    return [...[red, green, blue].map(channel => (channel - mean) / strength), mean / 255]
  })
  return Math.hypot(...wanted!.map((value, index) => value - wall![index]!))
}

/** The motifs that were asked for come first, then the others. */
function search(query: string, subjectsOf: (motif: Motif) => Subject[]): Subject[] {
  const named = motifsFor(query)
  // When the query names nothing at all, the others must stay empty too, or they would fill the
  // result.
  const others = named.length ? motifs.filter(motif => !named.includes(motif)) : []
  // Each group is shuffled by itself, so a named motif can't fall behind another. The query is
  // part of the key, which gives other searches another order.
  return [named, others].flatMap(group => shuffled(group.flatMap(subjectsOf), each => query + nameOf(each)))
}

const address = (size: 'original' | 'preview', subject: Subject, extension: string) =>
  `${STOCK}/${size}/${nameOf(subject)}.${extension}`

const PAGE = 60
const PAGES = 4

/**
 * `shapes` must not be empty, as `photosOf` picks from it by a remainder.
 */
interface Wanted {
  shapes: ClipShape[]
  color?: string
}

/** These two answers aren't wrapped in `data`. A short list of finds begins again, so that it fills its pages. */
const stockSearch =
  (
    name: string,
    subjectsOf: (motif: Motif, wanted: Wanted) => Subject[],
    show: (subject: Subject) => object,
  ) =>
  (c: Context) => {
    const { query = '', color, orientation, page: asked = '1' } = c.req.query()
    const page = Number(asked)
    const shape = orientations.get(orientation ?? '')
    if (!Number.isInteger(page) || page < 1) return refuse(c, 400, 'page counts from 1')
    if (orientation && !shape) return refuse(c, 400, 'No such orientation')
    if (color && !/^#[\da-f]{6}$/i.test(color)) return refuse(c, 400, 'color is no colour')

    const wanted = { shapes: shape ? [shape] : [...orientations.values()], color }
    const found = search(query, motif => subjectsOf(motif, wanted))
    // No finds, or a page past the fourth, give an empty list and no error. This also keeps the
    // remainder below from dividing by zero.
    const length = found.length && page <= PAGES ? PAGE : 0
    // With 100 finds, page 2 starts at index 60 and, after 40 more, goes on from index 0.
    const shown = Array.from({ length }, (_, index) => found[((page - 1) * PAGE + index) % found.length]!)
    return c.json({ page, [name]: withAddresses(c, shown.map(show)) })
  }

function photosOf(motif: Motif, { shapes, color }: Wanted): Subject[] {
  const fitting = color
    ? variants.toSorted((a, b) => distance(color, a) - distance(color, b)).slice(0, 8)
    : variants
  // The hash ties the shape to motif and variant, so a photo keeps its shape between requests for
  // the same shapes.
  return fitting.map(variant => ({ motif, variant, shape: shapes[hash(motif + variant) % shapes.length]! }))
}

export const stock = new Hono<DemoEnv>()

stock.get(
  '/api/v2/media/images',
  onBrand(),
  stockSearch('photos', photosOf, photo => ({
    src: { large: address('preview', photo, 'png'), original: address('original', photo, 'png') },
  })),
)

stock.get(
  '/api/v2/media/videos',
  onBrand(),
  stockSearch(
    'videos',
    (motif, { shapes }) => shapes.map(shape => clipOf(motif, shape)),
    video => ({
      image: address('preview', video, 'png'),
      videoFiles: [{ link: address('original', video, 'mp4') }],
    }),
  ),
)

const MOST_GIFS = 180

stock.get('/api/gifs/search', onBrand(), c => {
  const [offset = NaN, limit = NaN] = ['offset', 'limit'].map(name => Number(c.req.query(name)))
  // Written as a negated condition because a missing number is NaN, for which every comparison is
  // false.
  if (!(offset >= 0 && limit > 0)) return refuse(c, 400, 'offset and limit are no numbers')
  const data = search(c.req.query('q') ?? '', motif => photosOf(motif, { shapes: ['square'] }).slice(0, 22))
    .slice(offset, Math.min(MOST_GIFS, offset + limit))
    .map(each => ({
      previewUrl: address('preview', each, 'gif'),
      originalUrl: address('original', each, 'gif'),
    }))
  return c.json({ data: withAddresses(c, data), pageInfo: { offset, count: data.length } })
})
