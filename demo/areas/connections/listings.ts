/** The accounts that an authorisation reaches, and the binding of one. An empty answer refuses a binding. */
import { type Context, Hono } from 'hono'
import { createMiddleware } from 'hono/factory'
import { type DemoEnv, onBrand, refuse } from '../../access.ts'
import { withAddresses } from '../../addresses.ts'
import { fullRecord } from '../../brand-records.ts'
import type { DemoBrand } from '../../brands.ts'
import { type Connector, connectors } from '../../connections.ts'
import { managesAccounts } from '../facebook.ts'
import { accountOf, connect, pageIdOf, pagesOf, USER_WITHOUT_ACCOUNTS } from './accounts.ts'

interface Offer {
  id: string
  /** What the listing tells of it. */
  entry: unknown
  /**
   * Runs only for the offer that the binding route picks. Offers are built afresh for each
   * request, so an `id` must come out the same in the listing and in the binding that follows.
   */
  bind: () => void
}

interface Listing {
  paths: [list: string, bind: string]
  /** Names the chosen account in the binding. */
  parameter: string
  /** The field of the brand's record that holds the authorisation. */
  user: 'fbUserId' | 'inUserId' | 'gmbUserId' | 'adwordsUserId' | 'tiktokadsUserId'
  /** The listing brings a Facebook token, which becomes the authorisation. */
  byToken?: true
  /** Answered as a list in place of a record by identifier. */
  asList?: true
  /** In place of the usual acknowledgement, bound or not. */
  answer?: (c: Context<DemoEnv>) => object
  offers: (brand: DemoBrand) => Offer[]
}

/** One offer for each suffix to the brand's name, told from the fields that binding it would set. */
const offersOf =
  <Kind extends Connector>(
    kind: Kind,
    suffixes: string[],
    tell: (fields: ReturnType<(typeof connectors)[Kind]>) => [id: string, entry: unknown],
  ) =>
  (brand: DemoBrand): Offer[] =>
    suffixes.map(suffix => {
      // `bind` closes over this account, so what gets connected is exactly what the entry told of.
      const account = accountOf(brand, suffix)
      // With a generic `Kind`, TypeScript can't tie the called connector to its own fields, hence
      // the cast.
      const [id, entry] = tell(connectors[kind](account) as Parameters<typeof tell>[0])
      return { id, entry, bind: () => connect(brand, kind, account) }
    })

/**
 * The order counts: `locationsOf` picks the odd form of an entry by position, so a new row here
 * needs a fourth-and-on counterpart in `odd`.
 */
const LOCATIONS = [
  ['', 'Calle de la Cebada 7, 28005 Madrid'],
  ['Delivery', ''],
  ['Market Stall', 'Mercado de San Fernando, 28012 Madrid'],
  ['Pop-up', 'Plaza de Olavide 3, 28010 Madrid'],
] as const

const locationsOf = (brand: DemoBrand) =>
  LOCATIONS.map(([suffix, address], index): Offer => {
    const account = accountOf(brand, suffix)
    // Parts are joined by `::`, and an empty address still leaves its separator, so Delivery ends
    // in `::`. In the odd forms the first two rows stay as they are, Market Stall gains `::Stall
    // 12`, and Pop-up shrinks to its name.
    const usual = `accounts/1::${account.name}::${address}`
    // The service also sends more fields, or the name alone. A brand without a name gets to see those.
    const odd = [usual, usual, `${usual}::Stall 12`, account.name][index]
    // The address is set after `connect`, so nothing that `connect` writes can replace it. It is
    // stored encoded: `Calle de la Cebada 7` becomes `Calle%20de%20la%20Cebada%207`.
    const bind = () => {
      connect(brand, 'gmb', account)
      brand.accounts.gmbAddress = encodeURIComponent(address)
    }
    return { id: connectors.gmb(account).gmb, entry: brand.label ? usual : odd, bind }
  })

/**
 * The Careers page is deliberately nameless: its `name` is undefined, which JSON leaves out, so
 * the client receives an entry with an id alone.
 */
const linkedinPagesOf = (brand: DemoBrand) =>
  (
    [
      ['linkedinCompany', accountOf(brand), true],
      ['linkedinPerson', { name: 'Alex Romero', handle: 'alexromero' }, true],
      ['linkedinCompany', accountOf(brand, 'Careers'), false],
    ] as const
  ).map(([kind, account, isNamed]): Offer => {
    // Company and person both keep their URN in `linkedinCompany`. The whole URN is the offer's id
    // and must come back for binding, while the entry shows only what follows the last colon: one
    // ending in `:42` shows `42`.
    const urn = connectors[kind](account).linkedinCompany
    const entry = { id: urn.split(':').at(-1), name: isNamed ? account.name : undefined }
    return { id: urn, entry, bind: () => connect(brand, kind, account) }
  })

const LISTINGS: Listing[] = [
  {
    paths: ['facebook-user-connection', 'facebook-page-connection'],
    parameter: 'pageId',
    user: 'fbUserId',
    byToken: true,
    offers: brand =>
      pagesOf(brand).map((page, index) => ({
        id: pageIdOf(page),
        entry: page.name,
        // The first page brings its Instagram account along. Binding any other page leaves
        // Instagram untouched.
        bind() {
          connect(brand, 'facebookPage', page)
          if (index === 0) connect(brand, 'instagram', page)
        },
      })),
  },
  {
    paths: ['facebook-group-connection', 'facebook-set-group'],
    parameter: 'fbGroupId',
    user: 'fbUserId',
    byToken: true,
    asList: true,
    offers: offersOf('facebookGroup', ['', 'Events'], group => [
      group.facebookGroupId,
      { id: group.facebookGroupId, name: group.facebookGroup, picture: group.facebookGroupPicture },
    ]),
  },
  {
    paths: ['facebook-ads-user-connection', 'facebook-ads-account-connection'],
    parameter: 'accountId',
    user: 'fbUserId',
    byToken: true,
    asList: true,
    offers: offersOf('facebookAds', ['', 'Seasonal'], ({ facebookAds: id, facebookAdsName: name }) => [
      id,
      { id, name },
    ]),
  },
  {
    paths: ['instagram-business-accounts', 'instagram-business-connection'],
    parameter: 'pageid',
    user: 'fbUserId',
    asList: true,
    // Evaluated after `bind`, so the record already shows a new connection. It is also sent when
    // no offer matched, and then shows the brand unchanged.
    answer: ({ var: { brand, person, world } }) =>
      fullRecord(
        brand,
        person,
        world.people.find(({ id }) => id === brand.ownerId),
      ),
    // The first page is skipped because binding it as a Facebook page connects Instagram too.
    // `index` restarts after the slice, so the second page gets Events and the third Workshops.
    // The offer's id is the page's, not the Instagram account's, as `pageid` is what the binding
    // sends.
    offers: brand =>
      pagesOf(brand)
        .slice(1)
        .map((page, index) => {
          const account = accountOf(brand, ['Events', 'Workshops'][index])
          const { fbBusinessId: id, instagram: username, instagramPicture } = connectors.instagram(account)
          const pageId = pageIdOf(page)
          const entry = { id, igId: id, name: page.name, pageId, picture: instagramPicture, username }
          return { id: pageId, entry, bind: () => connect(brand, 'instagram', account) }
        }),
  },
  {
    paths: ['linkedin-user-companies', 'linkedin-page-connection'],
    parameter: 'pageId',
    user: 'inUserId',
    offers: linkedinPagesOf,
  },
  {
    paths: ['gmb-user-accounts', 'gmb-location-connection'],
    parameter: 'locationId',
    user: 'gmbUserId',
    offers: locationsOf,
  },
  {
    paths: ['adwords-user-accounts', 'adwords-page-connection'],
    parameter: 'accountId',
    user: 'adwordsUserId',
    offers: offersOf('googleAds', ['', 'Seasonal'], ads => [ads.adwords, ads.adwordsAccountName]),
  },
  {
    paths: ['tiktokads-accounts', 'tiktokads-account-connection'],
    parameter: 'accountId',
    user: 'tiktokadsUserId',
    offers: offersOf('tiktokAds', ['', 'Seasonal'], ads => [ads.tiktokads, ads.tiktokadsDisplayName]),
  },
]

export const listings = new Hono<DemoEnv>()

// Each row becomes two GET routes, one that lists and one that binds, sharing the helpers below.
for (const { paths, parameter, user, byToken, asList, answer, offers } of LISTINGS) {
  // An authorisation without accounts still counts as held, but reaches nothing: the listing is
  // empty and no id can be bound.
  const reached = (brand: DemoBrand) => (brand.accounts[user] === USER_WITHOUT_ACCOUNTS ? [] : offers(brand))

  // Has to run before `authorized`, because it writes the very field checked there. The other way
  // round, a brand's first Facebook listing would be refused with 409 despite its token.
  const takeToken = createMiddleware<DemoEnv>(async (c, next) => {
    if (!byToken) return next()
    const { brand, world } = c.var
    const manages = managesAccounts(world, c.req.query('token'))
    // `false` means a known token whose owner manages nothing, so only `undefined` is refused. The
    // earlier authorisation then stays in place.
    if (manages === undefined) return refuse(c, 400, 'Facebook does not know this token')
    brand.accounts.fbUserId = manages
      ? connectors.facebookPage(accountOf(brand)).fbUserId
      : USER_WITHOUT_ACCOUNTS
    return next()
  })
  const authorized = createMiddleware<DemoEnv>(async (c, next) =>
    c.var.brand.accounts[user] ? next() : refuse(c, 409, 'The brand holds no authorisation of this network'),
  )

  listings.get(`/api/admin/${paths[0]}`, onBrand('editBrand'), takeToken, authorized, c => {
    const all = reached(c.var.brand)
    const keyed = Object.fromEntries(all.map(({ id, entry }) => [id, entry]))
    // A list keeps the order of the offers. In the keyed record a repeated id would keep its last
    // entry, and integer-like ids would be sorted by number.
    return c.json(withAddresses<object>(c, asList ? all.map(({ entry }) => entry) : keyed))
  })

  // Takes no token: it relies on the authorisation that an earlier listing or sign-in left on the
  // brand.
  listings.get(`/api/admin/${paths[1]}`, onBrand('editBrand'), authorized, c => {
    // Without the parameter the query gives undefined, which equals no id, so nothing is bound.
    const chosen = reached(c.var.brand).find(({ id }) => id === c.req.query(parameter))
    chosen?.bind()
    if (answer) return c.json(withAddresses(c, answer(c)))
    return chosen ? c.json(true) : c.body(null, 200)
  })
}
