/*
 * Lets a signed-in person read, change and delete their own account. Each route runs `signedIn`
 * first, which finds the person by token and puts that object from `world.people` into the
 * context; handlers then change it in place, so the next request reads the new values. The form
 * route hands its body to one of two helpers, which check everything before they write. Deletion
 * takes the person out of `world.people`, where tokens are looked up, so a later call with either
 * token gets 401.
 */
import { Hono } from 'hono'
import type { Context } from 'hono'
import { LANGUAGES } from '../../src/catalogues/languages.ts'
import type { UserSettingsRaw, UserStatusRaw } from '../../src/services/settings/account/models.ts'
import { refuse, signedIn, tokenOf } from '../access.ts'
import type { DemoEnv } from '../access.ts'
import { changedFields } from '../fields.ts'
import { isTimezone, timezones } from '../timezones.ts'

export const account = new Hono<DemoEnv>()

account.get('/api/admin/userstatus', signedIn, c => {
  const { world, person } = c.var
  return c.json<UserStatusRaw>({
    userId: person.id,
    username: person.username,
    token: tokenOf(world, person, 'status'),
    errorCode: null,
    errorMessage: null,
  })
})

account.get('/api/user/settings', signedIn, c => {
  const { person } = c.var
  return c.json<UserSettingsRaw>({
    mail: person.email,
    name: person.name,
    lastName: person.lastName,
    address: null,
    company: person.company,
    country: person.country,
    language: person.language,
    timezone: person.timezone,
    marketingNotifications: person.marketingNotifications,
    beta: person.beta,
    vendastaUser: false,
    sharedWithUser: person.whiteLabel !== null,
    whiteLabelSettings: person.whiteLabel,
    subscription: person.subscription,
  })
})

account.patch('/api/v2/settings/users/:userId/properties', signedIn, async c => {
  if (c.req.param('userId') !== String(c.var.person.id)) return refuse(c, 403, 'Only your own properties')
  return (await changedFields(c)) ? c.body(null, 204) : refuse(c, 400, 'Fields and body differ')
})

account.get('/api/admin/timezones', signedIn, c =>
  c.json(Object.fromEntries(timezones.map(zone => [zone, zone]))),
)

type Form = Record<string, string | File>
const text = (form: Form, name: string) => String(form[name] ?? '')

/** A new user name or password needs the present password. */
function updateIdentification(c: Context<DemoEnv>, form: Form) {
  const { world, person } = c.var
  const [name, surname, username] = ['name', 'surname', 'username'].map(field => text(form, field).trim())
  if (!name || !surname || !username) return refuse(c, 400, 'Name, surname and user name are required')
  const holder = world.findPerson(username)
  if (holder && holder !== person) return refuse(c, 400, 'This user name is taken')
  const password = text(form, 'password')
  // Past the check above, `holder` is the person or nobody, and nobody means that the user name is
  // new. Sending the own user name with an empty `password` therefore changes name and surname
  // without `oldPasswordValidated`.
  if ((password || !holder) && text(form, 'oldPasswordValidated') !== person.password) {
    return refuse(c, 400, 'The current password is wrong')
  }
  Object.assign(person, { name, lastName: surname, password: password || person.password })
  // Who signs in by e-mail sends it as the unchanged user name.
  if (username.toLowerCase() !== person.email.toLowerCase()) person.username = username
  return c.body(null, 204)
}

function updateSettings(c: Context<DemoEnv>, form: Form) {
  const { language, timezone, marketingNotifications: consent } = form
  // `hasOwn` keeps out names that objects inherit, such as `toString`, which `in` would accept.
  if (language !== undefined && !Object.hasOwn(LANGUAGES, String(language)))
    return refuse(c, 400, 'Unknown language')
  if (timezone !== undefined && !isTimezone(timezone)) return refuse(c, 400, 'Unknown time zone')
  if (consent !== undefined && consent !== 'true' && consent !== 'false') {
    return refuse(c, 400, 'marketingNotifications is neither true nor false')
  }
  // Nothing is assigned until all three fields have passed, so a refused form leaves no half-made
  // change. A field that is absent keeps its value.
  const { person } = c.var
  if (language !== undefined) person.language = String(language)
  if (timezone !== undefined) person.timezone = timezone
  if (consent !== undefined) person.marketingNotifications = consent === 'true'
  return c.body(null, 204)
}

/** One address, two forms. */
account.post('/api/admin/update-settings', signedIn, async c => {
  const form = (await c.req.parseBody()) as Form
  // An empty `username` counts as present too: the form goes to `updateIdentification` and is
  // refused there with 400.
  return 'username' in form ? updateIdentification(c, form) : updateSettings(c, form)
})

account.delete('/api/admin/delete-account', signedIn, c => {
  const { world, person } = c.var
  world.people = world.people.filter(other => other !== person)
  world.brands = world.brands.filter(({ ownerId }) => ownerId !== person.id)
  // The person's own brands are already gone here, so this only ends what others shared with them.
  for (const brand of world.brands)
    brand.shares = brand.shares.filter(({ personId }) => personId !== person.id)
  return c.body(null, 204)
})
