/*
 * Answers the searches that an editor makes while typing: accounts on several networks, places on
 * Facebook and the brand's own hashtags on Instagram. Accounts come from one shared directory
 * through found, and each network only reshapes the same hits into its own fields. Places come
 * from two fixed lists, and hashtags are counted from the brand's analytics.
 */
import { Hono } from 'hono'
import type { Context } from 'hono'
import { onBrand, refuse } from '../access.ts'
import type { DemoEnv } from '../access.ts'
import { withAddresses } from '../addresses.ts'
import { accountNamed, directory, isFoundBy } from '../directory.ts'
import type { KnownAccount } from '../directory.ts'
import { hash } from '../hash.ts'
import { knownDays } from './analytics/accounts.ts'
import { hashtagRows, instagram } from './analytics/networks/instagram.ts'
import { accountOn } from './analytics/requests.ts'

/**
 * Name, street, latitude and longitude. The const assertion keeps each entry a tuple, so that
 * taking it apart below gives texts and numbers, not a mix of both.
 */
const places = [
  ['Café Lumbre', 'Calle de la Cebada 7', 40.4112, -3.7094],
  ['Mercado de la Cebada', 'Plaza de la Cebada', 40.4109, -3.7103],
  ['El Rastro', 'Calle de la Ribera de Curtidores', 40.4087, -3.7073],
  ['Plaza Mayor', 'Plaza Mayor', 40.4155, -3.7074],
  ['Parque del Retiro', 'Plaza de la Independencia 7', 40.4153, -3.6845],
  ['Sala Corcho', 'Calle del Olmo 12', 40.4116, -3.7012],
  ['Madrid Río', 'Paseo de la Ermita del Santo 14', 40.4094, -3.7224],
] as const

/** Facebook knows some places without an address, and some without an identifier. */
const incompletePlaces = [
  { id: '106504859386230', name: 'La Latina, Madrid' },
  { name: 'Madrid de los Austrias' },
]

/** Whoever searches for `nobody` or `slow` finds the accounts that can't be added, or only slowly. */
function found(c: Context, query = ''): KnownAccount[] {
  // The two special words must be the whole query. The account made for them has the word itself
  // as its identifier, so a later request can recognise it by that.
  const accounts = ['nobody', 'slow'].includes(query)
    ? [{ ...accountNamed(query), id: query }]
    : directory.filter(({ name }) => isFoundBy(query, name))
  return withAddresses(c, accounts)
}

/**
 * Worked out from the handle, so an account keeps its status from one request to the next and has
 * the same one on Twitter and Facebook.
 */
const isVerified = ({ handle }: KnownAccount) => hash(`verified/${handle}`) % 3 === 0

/** The older API calls everybody's identifier `twitterId`. */
const hits: Record<string, (account: KnownAccount) => object> = {
  // These fields are added to the name and picture that every network sends. Twitter gets the
  // handle and no identifier, while the other two get the identifier.
  twitter: account => ({ screenName: account.handle, isVerified: isVerified(account) }),
  facebook: account => ({ twitterId: account.id, isVerified: isVerified(account) }),
  linkedin: account => ({ statusId: 'urn:li:organization:', twitterId: account.id }),
}

export const suggestions = new Hono<DemoEnv>()

// The keys of hits become part of the paths, so a further entry there is enough to open another
// route.
for (const [network, hit] of Object.entries(hits)) {
  suggestions.get(`/api/actions/${network}/suggestions`, onBrand(), c =>
    c.json(
      found(c, c.req.query('q')).map(each => ({ fullName: each.name, picture: each.picture, ...hit(each) })),
    ),
  )
}

suggestions.get('/api/v2/analytics/catalogs/accounts/youtube', onBrand(), c => {
  // Here the search text is required, while the three routes above also answer without one.
  const handle = c.req.query('handle')
  if (!handle) return refuse(c, 400, 'handle is missing')
  const data = found(c, handle).map(each => ({
    url: `https://www.youtube.com/@${each.handle}`,
    channelId: `UC${each.id}`,
    fullName: each.name,
    picture: each.picture,
  }))
  return c.json({ data })
})

suggestions.get('/api/actions/facebook/search-location', onBrand(), c => {
  const query = c.req.query('q')
  if (!query) return refuse(c, 400, 'q is missing')
  // Incomplete places are searched by name alone, as they have no street. The complete ones below
  // can also be found by street and city.
  const incomplete = incompletePlaces.filter(({ name }) => isFoundBy(query, name))
  const complete = places
    .filter(([name, street]) => isFoundBy(query, `${name} ${street} Madrid`))
    .map(([name, street, latitude, longitude]) => ({
      id: String(hash(name)),
      name,
      link: `https://www.facebook.com/${hash(name)}`,
      location: {
        street,
        zip: '28005',
        city: 'Madrid',
        state: null,
        country: 'Spain',
        latitude,
        longitude,
      },
    }))
  // Complete places come first. Their identifier is a hash of the name, so it stays the same
  // between searches and agrees with the number in the link.
  return c.json([...complete, ...incomplete])
})

/** The hashtags of the brand's own posts of the last three months. */
suggestions.get('/api/actions/instagram/suggestions/hashtags', onBrand(), c => {
  const account = accountOn(c, instagram)
  // Takes the last 90 entries, which are the most recent days only as long as knownDays lists the
  // oldest first. An account with fewer known days simply gives them all.
  const rows = hashtagRows(account, knownDays(account).slice(-90))
  // The answer is an object from hashtag to count, not a list of rows.
  return c.json(Object.fromEntries(rows.map(({ hashtag, count }) => [hashtag, count])))
})
