/*
 * Lets people register, recover a password and activate their account, with mailed links as the
 * proof of who they are. A request for an account or a password leaves a mail in the world, and
 * `/demo/mails` shows it in place of a real mailbox. The token in its link then leads back to the
 * person through `addressee`, either as a bearer token for the app or as a query parameter for the
 * web page. Both ways end in `change`, which holds the rules for passwords and activation.
 */
import { Hono } from 'hono'
import type { Context } from 'hono'
import { html } from 'hono/html'
import { refuse } from '../access.ts'
import type { DemoEnv } from '../access.ts'
import { brand } from '../brands.ts'
import { changedFields } from '../fields.ts'
import { page } from '../page.ts'
import { freeSubscription, isExpected, person as newPerson } from '../people.ts'
import type { Person } from '../people.ts'
import type { World } from '../world.ts'

/**
 * Measured on the world's clock, so moving that clock by more than a day makes a link expire.
 */
const LINK_LIFETIME = 24 * 60 * 60 * 1000

/** The person whom a link's token belongs to, as long as the link is good. */
function addressee(world: World, token: string | undefined): Person | undefined {
  const mail = world.mails.find(({ token: own }) => own === token)
  // Looking a token up does not use it up: the page needs it once to show the form and again to
  // accept it.
  if (!mail || world.now().getTime() - mail.sent.getTime() > LINK_LIFETIME) return undefined
  // Searches the current people instead of returning `mail.person`, so a link to somebody who is
  // no longer among them leads nowhere.
  return world.people.find(person => person === mail.person)
}

/**
 * The values come straight from a request, so they stay `unknown` until `change` has checked them.
 */
interface Change {
  password?: unknown
  enabled?: unknown
}

/** Says what is wrong, if anything. */
function change(person: Person, { password, enabled }: Change): string | undefined {
  // Both checks come before the first write, so a refused change leaves the person as they were. A
  // missing password means "leave it", while an empty one is a fault.
  if (password !== undefined && (typeof password !== 'string' || !password)) return 'The password is empty'
  // Invited people have not chosen a password yet, so they cannot be activated without one.
  if (enabled && person.state === 'invited' && !password) return 'A password is required'
  if (typeof password === 'string') person.password = password
  if (enabled && isExpected(person)) person.state = 'active'
  return undefined
}

/** How people get their account and their password: by links that the service mails them. */
export const registration = new Hono<DemoEnv>()

/** The two field names are the real service's. */
registration.post('/registerAction', async c => {
  const { world } = c.var
  const { ihnmfelkg: email, jkkjklfg: password } = await c.req.parseBody()
  // A form field can also be a file or be missing, hence the check of the type before that of the
  // form.
  if (typeof email !== 'string' || !/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email))
    return refuse(c, 400, 'Invalid e-mail')
  if (typeof password !== 'string' || !password.trim()) return refuse(c, 400, 'Invalid password')
  const known = world.findPerson(email)
  if (known && !isExpected(known)) return refuse(c, 400, 'This e-mail address is already registered')
  // Somebody who registered or was invited but never activated just gets another link. The
  // password sent this time is not stored.
  if (known) {
    world.mailLink(known)
    return c.body(null, 204)
  }
  // The account starts as `disabled`, and the link in the mail is what makes it active.
  const person = newPerson({
    id: world.nextId(),
    username: email,
    email,
    password,
    name: null,
    language: null,
    timezone: null,
    subscription: freeSubscription(),
    state: 'disabled',
    note: 'registered',
  })
  world.people.push(person)
  // Registration also gives the new person a first brand of their own.
  world.brands.push(brand({ id: world.nextId(), ownerId: person.id, timezone: null }))
  world.mailLink(person)
  return c.body(null, 204)
})

/** Whether an address is known stays between the service and its owner. */
registration.post('/feedback', async c => {
  const { mail, subject } = await c.req.parseBody()
  if (typeof mail !== 'string' || !mail || subject !== 'remember')
    return refuse(c, 400, 'mail or subject is missing')
  const person = c.var.world.findPerson(mail)
  // The second argument marks the mail as a recovery, which decides its subject and adds
  // `&recovery=true` to its link.
  if (person) c.var.world.mailLink(person, true)
  return c.body(null, 204)
})

/**
 * Without a proper header the token is undefined, and the callers answer 401 when nobody is found.
 */
const bearer = (c: Context<DemoEnv>) =>
  addressee(c.var.world, /^Bearer (.+)$/.exec(c.req.header('Authorization') ?? '')?.[1])

registration.get('/api/v2/settings/users', c => {
  const person = bearer(c)
  if (!person) return refuse(c, 401, 'Invalid or expired token')
  const { id, username, email, state } = person
  return c.json({
    data: {
      id,
      userName: username,
      email,
      enabled: state === 'active',
      changePasswordRequired: state === 'invited',
    },
  })
})

registration.patch('/api/v2/settings/users', async c => {
  const person = bearer(c)
  if (!person) return refuse(c, 401, 'Invalid or expired token')
  // `changedFields` gives nothing when the fields named and the body do not match, and then the
  // person is not touched.
  const fields = await changedFields(c)
  const fault = fields ? change(person, fields) : 'Fields and body differ'
  return fault ? refuse(c, 400, fault) : c.body(null, 204)
})

registration.get('/demo/mails', c => {
  const { origin } = new URL(c.req.url)
  const list = c.var.world.mails.map(({ person, recovery, token }) => ({
    to: person.email,
    subject: recovery ? 'Choose a new password' : 'Activate your account',
    link: `${origin}/activateUser?token=${token}${recovery ? '&recovery=true' : ''}`,
    token,
  }))
  // A browser asks for HTML and gets links to click; scripts and tests get the same list as JSON,
  // with the bare token.
  if (!c.req.header('Accept')?.includes('text/html')) return c.json(list)
  const line = ({ to, subject, link }: (typeof list)[number]) =>
    html`<li>${to}: <a href="${link}">${subject}</a></li>`
  return c.html(
    page(
      'Mails of the demo service',
      html`<ul>
        ${list.map(line)}
      </ul>`,
    ),
  )
})

/** Phones open a link in the app. In a browser it leads here, to the service's own page. */
registration.on(['GET', 'POST'], '/activateUser', async c => {
  const { token, recovery } = c.req.query()
  const person = addressee(c.var.world, token)
  if (!person) return c.html(page('This link has expired', html`<a href="/">Sign in</a>`), 404)
  const withPassword = recovery === 'true' || person.state === 'invited'
  if (c.req.method === 'POST') {
    // When no password is wanted the body is not read, so one that is sent anyway changes nothing.
    const { password } = withPassword ? await c.req.parseBody() : {}
    // A recovery link only sets the password. It does not activate an account, so the state stays
    // as it was.
    const fault = change(person, { password, enabled: recovery !== 'true' })
    return c.html(page(fault ?? 'Done', html`<a href="/">Sign in</a>`), fault ? 400 : 200)
  }
  return c.html(
    page(
      withPassword ? 'Choose a password' : 'Activate your account',
      html`<form method="post">
        ${withPassword ? html`<input type="password" name="password" aria-label="Password" required />` : ''}
        <button>Accept</button>
      </form>`,
    ),
  )
})
