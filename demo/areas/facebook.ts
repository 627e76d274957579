/**
 * Facebook, as far as signing in needs it.
 *
 * The app opens `/demo/facebook` in a window. Whatever is tapped there reaches the opener by `postMessage`, as a
 * `FacebookLoginMessage`, and the window closes. Closed by hand it sends nothing.
 */
import { Hono } from 'hono'
import { html } from 'hono/html'
import type { FacebookLoginMessage } from '../../src/platform/facebook-login.ts'
import { refuse, tokenOf } from '../access.ts'
import type { DemoEnv } from '../access.ts'
import { page } from '../page.ts'
import { people } from '../people.ts'

/** What the service says to the owner of a token that it can't let in. */
const refusals: Record<string, string> = {
  'facebook-two-accounts': 'Several Quorvella accounts associated with the Facebook account were found',
  'facebook-denied':
    'For security reasons, it is not possible to identify yourself in a Premium account using the Twitter login',
}

const facebookToken = (person: { id: number }) => `facebook-${person.id}`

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

const choices: [label: string, message: FacebookLoginMessage][] = [
  ...[people.marta, people.finn, people.dora].map((person): [string, FacebookLoginMessage] => [
    `${person.name} ${person.lastName} (${person.note})`,
    login(facebookToken(person)),
  ]),
  ['Someone with two Quorvella accounts', login('facebook-two-accounts')],
  ['Someone without a Quorvella account', login('facebook-nobody')],
  ['Go on without a token', login()],
  ['Fail', { source: 'facebook-login', error: 'Facebook is not available' }],
  ['Cancel', { source: 'facebook-login', cancelled: true }],
]

facebook.get('/demo/facebook', c =>
  c.html(
    page(
      'Who signs in with Facebook?',
      html`${choices.map(
          ([label, message]) => html`<button data-message="${JSON.stringify(message)}">${label}</button>`,
        )}
        <script>
          const target = document.referrer ? new URL(document.referrer).origin : location.origin
          for (const button of document.querySelectorAll('button')) {
            button.onclick = () => {
              window.opener?.postMessage(JSON.parse(button.dataset.message), target)
              window.close()
            }
          }
        </script>`,
    ),
  ),
)
