/** The service's pages on which a user grants access to a network, and the one that they return to. */
import { type Context, Hono } from 'hono'
import { html } from 'hono/html'
import { type DemoEnv, personOf } from '../../access.ts'
import { may } from '../../brand-records.ts'
import type { DemoBrand } from '../../brands.ts'
import { type Connector, connectors } from '../../connections.ts'
import { choice, icon, mark, page } from '../../page.ts'
import { perWorld } from '../../world.ts'
import { accountOf, connect, USER_WITHOUT_ACCOUNTS } from './accounts.ts'

/**
 * In milliseconds, and measured on the world's clock. Opening the page doesn't prolong it.
 */
const TICKET_LIFE = 10 * 60_000

/**
 * One button on the page where access is granted. The first three fields are what the user sees.
 */
interface Grant {
  name: string
  note: string
  picture: string
  /**
   * Takes no arguments, because the brand and the account are bound when the grant is built.
   * Nothing changes until it's called.
   */
  apply: () => void
}

interface Provider {
  name: string
  icon: string
  color: string
  /** The account that a grant would replace. */
  connected?: (brand: DemoBrand) => unknown
  /**
   * Called once to show the page and again when the form comes back, so for the same brand it has
   * to give the same grants in the same order: the form sends only an index.
   */
  grants: (brand: DemoBrand) => Grant[]
}

/** The grant connects the account itself. */
const atOnce = (field: keyof DemoBrand['accounts'], first: Connector, second = first) => ({
  connected: (brand: DemoBrand) => brand.accounts[field],
  // There are two to pick from, the brand's own account and a person's. `second` lets the person's
  // connect as another kind, as Pinterest does with `pinterestPersonal`; otherwise both use
  // `first`.
  grants: (brand: DemoBrand) =>
    (
      [
        [first, accountOf(brand), 'brand'],
        [second, { name: 'Alex Romero', handle: 'alexromero' }, 'person'],
      ] as const
    ).map(([kind, account, looks]) => ({
      name: account.name,
      note: `@${account.handle}`,
      picture: `/demo/pictures/${looks}/${account.handle}.svg`,
      apply: () => connect(brand, kind, account),
    })),
})

/** The grant only leaves an authorisation: the app lists what it reaches. */
const toChoose = (kind: Connector, user: keyof DemoBrand['accounts'], what: string) => ({
  grants(brand: DemoBrand) {
    // The connector is run only to learn which user id belongs to the brand's account. Nothing of
    // this is stored unless the first grant is applied, and then only that id.
    const own: DemoBrand['accounts'] = connectors[kind](accountOf(brand))
    const grant = (name: string, handle: string, note: string, id: unknown): Grant => ({
      name,
      note,
      picture: `/demo/pictures/person/${handle}.svg`,
      // Writes the one user field and doesn't go through `connect`, so an account that is already
      // connected stays in place.
      apply: () => Object.assign(brand.accounts, { [user]: id }),
    })
    return [
      grant('Alex Romero', 'alexromero', `Manages several ${what}`, own[user]),
      grant('Robin Keller', 'robinkeller', `Has no ${what} to choose from`, USER_WITHOUT_ACCOUNTS),
    ]
  },
})

const TIKTOK = { icon: 'logo-tiktok', color: '#1f2a44' }

/**
 * A Map finds nothing for a name like `constructor`, which a plain object would answer with an
 * inherited member. That matters because the name comes straight from the address.
 */
const PROVIDERS = new Map<string, Provider>(
  Object.entries({
    twitter: { name: 'X', icon: '/logo-x-twitter.svg', color: '#33373d', ...atOnce('twitter', 'twitter') },
    pinterest: {
      name: 'Pinterest',
      icon: 'logo-pinterest',
      color: '#bd081c',
      ...atOnce('pinterest', 'pinterest', 'pinterestPersonal'),
    },
    tiktok: { name: 'TikTok', ...TIKTOK, ...atOnce('tiktok', 'tiktok') },
    tiktokbusiness: { name: 'TikTok for Business', ...TIKTOK, ...atOnce('tiktok', 'tiktokBusiness') },
    youtube: { name: 'YouTube', icon: 'logo-youtube', color: '#c4302b', ...atOnce('youtube', 'youtube') },
    twitch: { name: 'Twitch', icon: 'logo-twitch', color: '#7a3ee0', ...atOnce('twitch', 'twitch') },
    linkedin: {
      name: 'LinkedIn',
      icon: 'logo-linkedin',
      color: '#0a66c2',
      ...toChoose('linkedinCompany', 'inUserId', 'pages'),
    },
    gmb: {
      name: 'Google Business Profile',
      icon: 'storefront',
      color: '#3b78e7',
      ...toChoose('gmb', 'gmbUserId', 'locations'),
    },
    adwords: {
      name: 'Google Ads',
      icon: 'logo-google',
      color: '#2e8b46',
      ...toChoose('googleAds', 'adwordsUserId', 'ad accounts'),
    },
    tiktokads: { name: 'TikTok Ads', ...TIKTOK, ...toChoose('tiktokAds', 'tiktokadsUserId', 'ad accounts') },
  }),
)

/**
 * Holds what the first request has checked, so the page that follows needs neither the user's
 * token nor the brand's id in its address.
 */
interface Ticket {
  provider: Provider
  /**
   * The world's own object and not a copy, so that a grant changes the brand itself.
   */
  brand: DemoBrand
  returnPage: URL
  expires: number
}

const tickets = perWorld(() => new Map<string, Ticket>())

/** Only a window that a script opened can be closed by one; a phone's browser has a button of its own for it. */
const closeButton = html`<button hidden onclick="window.close()">Close this window</button>
  <script>
    const button = document.querySelector('button')
    if (window.opener) button.hidden = false
    else button.remove()
  </script>`

/**
 * One page for all refusals; only the title and the status tell them apart.
 */
const refusal = (c: Context, title: string, status: 400 | 403 | 410) =>
  c.html(
    page(
      title,
      html`<p>Close this window and start again in the app.</p>
        ${closeButton}`,
      mark('alert', '#b3541e'),
    ),
    status,
  )

export const authorization = new Hono<DemoEnv>()

// The ticket is part of the address. With this header the browser doesn't pass the address on when
// it loads the page's pictures or moves to another page.
authorization.use('/socialConnection/*', async (c, next) => {
  await next()
  c.header('Referrer-Policy', 'no-referrer')
})

/** Redirects at once, so that the user's token stays neither in the address nor in the browser's history. */
authorization.get('/socialConnection', c => {
  const { world } = c.var
  const { from = '', blogId, userId, userToken, returnPage = '' } = c.req.query()
  const person = personOf(world, userToken)
  const brand = world.brands.find(({ id }) => String(id) === blogId)
  // The token has to belong to the very user named in the address, and that person needs the right
  // to edit the brand. Ids are compared as text, since a query holds nothing else. Each failure
  // gets the same answer, which doesn't tell which check it was.
  if (!person || String(person.id) !== userId || !brand || !may(person, brand, 'editBrand')) {
    return refusal(c, 'You may not connect this brand', 403)
  }
  const provider = PROVIDERS.get(from)
  // `canParse` comes first because `new URL` throws on a malformed address. A relative address
  // fails as well, so the app has to send a full one.
  const back = URL.canParse(returnPage) ? new URL(returnPage) : undefined
  // The way back must lead to this same server. A missing or malformed address leaves `back`
  // undefined, and its origin then matches nothing.
  if (!provider || back?.origin !== new URL(c.req.url).origin)
    return refusal(c, 'This link is not valid', 400)

  const ticket = crypto.randomUUID()
  tickets(world).set(ticket, { provider, brand, returnPage: back, expires: +world.now() + TICKET_LIFE })
  return c.redirect(`/socialConnection/${ticket}`)
})

authorization.on(['GET', 'POST'], '/socialConnection/:ticket', async c => {
  const { world } = c.var
  const ticket = tickets(world).get(c.req.param('ticket'))
  // An unknown ticket, a used one and one past its time all get the same page. At the exact
  // instant of `expires` it still works.
  if (!ticket || ticket.expires < +world.now()) return refusal(c, 'This page has expired', 410)
  const { provider, brand, returnPage } = ticket
  const grants = provider.grants(brand)

  if (c.req.method === 'POST') {
    // The Cancel button has no name, so the form arrives without `grant`. `Number(undefined)` is
    // NaN, which finds no entry, and nothing is applied. An index beyond the list ends the same
    // way.
    const grant = grants[Number((await c.req.parseBody()).grant)]
    grant?.apply()
    // A ticket serves for one answer, whether a grant or a cancellation; sending the form again
    // leads to the page for expired ones.
    tickets(world).delete(c.req.param('ticket'))
    if (!grant) returnPage.searchParams.set('cancelled', 'true')
    // 303 makes the browser fetch the return page with GET instead of repeating the POST.
    return c.redirect(returnPage.href, 303)
  }

  // A brand without a picture of its own gets one by the handle that `accountOf` derives from its
  // label.
  const picture = brand.picture ?? `/demo/pictures/brand/${accountOf(brand).handle}.svg`
  // The value is the grant's place in the list, which the POST above uses to look it up again.
  const button = ({ picture, name, note }: Grant, index: number) =>
    html`<button class="choice" name="grant" value="${index}">
      ${choice(picture, `Authorise as ${name}`, note)}
    </button>`
  return c.html(
    page(
      `Connect ${provider.name}`,
      html`<p>
          Let Quorvella read statistics and act on ${provider.name} for
          <strong>${brand.label ?? 'your brand'}</strong>. You can disconnect it at any time.
        </p>
        ${
          provider.connected?.(brand)
            ? html`<p class="notice">The account that you choose replaces the one connected now.</p>`
            : ''
        }
        <form method="post">${grants.map(button)}<button class="quiet">Cancel</button></form>`,
      html`${mark(provider.icon, provider.color)}${icon('swap-horizontal')}
        <img class="mark" src="${picture}" alt="" />`,
    ),
  )
})

// The result is read from the address alone: any value for `cancelled` that isn't empty shows the
// page for no change. It needs no ticket, as that is gone by now.
authorization.get('/brands/connect/callback/mobile', c => {
  const cancelled = c.req.query('cancelled')
  return c.html(
    page(
      cancelled ? 'Nothing was changed' : 'Access granted',
      html`<p>Close this window to go on in the app.</p>
        ${closeButton}`,
      cancelled ? mark('arrow-undo', '#6b7280') : mark('checkmark', '#1f8a4c'),
    ),
  )
})
