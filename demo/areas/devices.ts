/*
 * Holds the phones registered in each world and lets a signed-in person register one or renew it.
 * `devicesOf` starts a world with the seeded phones, and the route then edits or extends that same
 * array, so it depends on getting the same one at every call.
 */
import { Hono } from 'hono'
import { refuse, signedIn } from '../access.ts'
import type { DemoEnv } from '../access.ts'
import { people } from '../people.ts'
import { dateTimeInfo } from '../time.ts'
import { perWorld } from '../world.ts'

/** A phone that may get pushes, as the notification settings list it. */
interface Device {
  id: number
  userId: number
  username: string
  label: string
  status: 'enabled' | 'disabled' | 'deleted'
  manufacturer: string
  model: string
  platform: string
  version: string
  appVersion: string
  update: { dateTime: string; timezone: string }
}

/**
 * The position sets both id and age: the first row becomes 901, last updated 2 hours before the
 * world began, the second 902 at 31 hours, then 60 and 89.
 */
const registered = [
  [people.marta, 'Marta’s iPhone', 'Apple', 'iPhone 15', 'ios', '18.2'],
  [people.marta, 'Tablet at the counter', 'Samsung', 'Galaxy Tab A9', 'android', '14'],
  [people.otto, 'Werkstatt', 'Google', 'Pixel 8', 'android', '15'],
  [people.iris, '', 'Fairphone', 'FP5', 'android', '14'],
] as const

const HOUR = 60 * 60 * 1000

export const devicesOf = perWorld((world): Device[] =>
  registered.map(([{ id: userId, username }, label, manufacturer, model, platform, version], index) => ({
    id: 901 + index,
    userId,
    username,
    label,
    status: 'enabled',
    manufacturer,
    model,
    platform,
    version,
    appVersion: '4.12.0',
    update: dateTimeInfo(+world.began - (2 + index * 29) * HOUR, 'UTC'),
  })),
)

export const devices = new Hono<DemoEnv>()

/** The id of an earlier registration renews it, whoever made it: a phone changes hands. */
devices.get('/api/admin/senddevicetoken', signedIn, c => {
  const { world, person } = c.var
  const query = c.req.query()
  if (!query.token) return refuse(c, 400, 'token is missing')
  if (query.userToken !== c.req.header('X-QV-Auth')) return refuse(c, 400, 'userToken is not yours')
  // Ids are compared as text because queries hold strings. A missing or unknown id finds nothing
  // and leads to a new registration.
  const known = devicesOf(world).find(({ id }) => String(id) === query.id)
  // A label sent empty stays empty, since `??` only passes over missing values. Other details left
  // out become empty even on renewal.
  const device: Device = {
    id: known?.id ?? world.nextId(),
    userId: person.id,
    username: person.username,
    label: query.label ?? known?.label ?? query.name ?? '',
    status: 'enabled',
    manufacturer: query.manufacturer ?? '',
    model: query.model ?? '',
    platform: query.platform ?? '',
    version: query.version ?? '',
    appVersion: query.appVersion ?? '',
    update: dateTimeInfo(world.now(), 'UTC'),
  }
  // Changing the record in place keeps its id and position while the owner becomes whoever is
  // signed in now.
  if (known) Object.assign(known, device)
  else devicesOf(world).push(device)
  return c.json(device)
})
