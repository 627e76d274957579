/**
 * Facebook, as far as signing in and connecting need it.
 *
 * The app opens `/demo/facebook` in a window. Whatever is tapped there reaches the opener by `postMessage`, as a
 * `FacebookLoginMessage`, and the app closes the window. Closed by hand it sends nothing.
 */
import { Hono } from 'hono'
import { html } from 'hono/html'
import type { FacebookLoginMessage } from '../../src/platform/facebook-login.ts'
import { refuse, tokenOf } from '../access.ts'
import type { DemoEnv } from '../access.ts'
import { may } from '../brand-records.ts'
import { choice, mark, page } from '../page.ts'
import { people } from '../people.ts'
import type { World } from '../world.ts'

/** What the service says to the owner of a token that it can't let in. */
const refusals: Record<string, string> = {
  'facebook-two-accounts': 'Several Quorvella accounts associated with the Facebook account were found',
  'facebook-denied':
    'For security reasons, it is not possible to identify yourself in a Premium account using the Twitter login',
}

const facebookToken = (person: { id: number }) => `facebook-${person.id}`

const STRANGER = 'facebook-nobody'

/** Whether the token's owner has pages, groups and ad accounts. Nothing for a token that Facebook never gave. */
export function managesAccounts(world: World, token = ''): boolean | undefined {
  const known = [...world.people.map(facebookToken), ...Object.keys(refusals), STRANGER]
  return known.includes(token) ? token === facebookToken(people.marta) : undefined
}

export const facebook = new Hono<DemoEnv>()

/** A refusal is an answer like any other here, with its reason inside. */
facebook.get('/api/admin/userstatus-auth', c => {
  const { world } = c.var
  const token = c.req.query('fbaccesstoken')
  if (!token) return refuse(c, 400, 'fbaccesstoken is missing')
  const person = world.people.find(each => facebookToken(each) === token)
  if (person?.state === 'active') {
    return c.json({ userId: person.id, username: person.username, token: tokenOf(world, person, 'sign-in') })
  }
  if (person) return c.json({ errorCode: 1, errorMessage: 'User is disabled' })
  if (refusals[token]) return c.json({ errorCode: 1, errorMessage: refusals[token] })
  return c.json({ errorCode: 2, errorMessage: 'No account is connected with this Facebook user' })
})

const login = (token?: string): FacebookLoginMessage => ({
  source: 'facebook-login',
  result: {
    accessToken: token ? { token } : undefined,
    recentlyGrantedPermissions: token ? ['email', 'public_profile'] : [],
    recentlyDeniedPermissions: token ? [] : ['email', 'public_profile'],
  },
})

const button = (look: string, message: FacebookLoginMessage, label: unknown) =>
  html`<button class="${look}" data-message="${JSON.stringify(message)}">${label}</button>`

const persons = (
  [
    [people.marta, 'Manages pages, groups and ad accounts'],
    [people.finn, 'Manages nothing on Facebook'],
    [people.dora, 'Has yet to activate her Quorvella account'],
  ] as const
).map(([person, note]) =>
  button(
    'choice',
    login(facebookToken(person)),
    choice(`/demo/pictures/person/${person.username}.svg`, `${person.name} ${person.lastName}`, note),
  ),
)

const mishaps = [
  button('choice', login('facebook-two-accounts'), 'Someone with two Quorvella accounts'),
  button('choice', login(STRANGER), 'Someone without a Quorvella account'),
  button('choice', login(), 'Go on without a token'),
  button('choice', { source: 'facebook-login', error: 'Facebook is not available' }, 'Fail'),
]

/** Whoever goes on grants every permission anew, which holds for the brands that they may connect. */
facebook.post('/demo/facebook', async c => {
  const { world } = c.var
  const token = await c.req.text()
  const person = world.people.find(each => facebookToken(each) === token)
  for (const brand of world.brands)
    if (person && may(person, brand, 'editBrand')) brand.instagramClosed = false
  return c.body(null, 204)
})

facebook.get('/demo/facebook', c =>
  c.html(
    page(
      'Continue with Facebook',
      html`<p>Choose who you are. No password is needed.</p>
        ${persons}
        <h2>See what else can happen</h2>
        <div class="grid">${mishaps}</div>
        ${button('quiet', { source: 'facebook-login', cancelled: true }, 'Cancel')}
        <script>
          const target = document.referrer ? new URL(document.referrer).origin : location.origin
          for (const button of document.querySelectorAll('button')) {
            button.onclick = async () => {
              const message = JSON.parse(button.dataset.message)
              await fetch(location.pathname, { method: 'POST', body: message.result?.accessToken?.token })
              window.opener?.postMessage(message, target)
            }
          }
        </script>`,
      mark('logo-facebook', '#1877f2'),
    ),
  ),
)
