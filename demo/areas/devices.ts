import { Hono } from 'hono'
import { refuse, signedIn } from '../access.ts'
import type { DemoEnv } from '../access.ts'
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
  update: { dateTime: string; timezone: string }
}

const devicesOf = perWorld((): Device[] => [])

export const devices = new Hono<DemoEnv>()

/** The id of an earlier registration renews it, whoever made it: a phone changes hands. */
devices.get('/api/admin/senddevicetoken', signedIn, c => {
  const { world, person } = c.var
  const query = c.req.query()
  if (!query.token) return refuse(c, 400, 'token is missing')
  if (query.userToken !== c.req.header('X-QV-Auth')) return refuse(c, 400, 'userToken is not yours')
  const known = devicesOf(world).find(({ id }) => String(id) === query.id)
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
    update: dateTimeInfo(world.now(), 'UTC'),
  }
  if (known) Object.assign(known, device)
  else devicesOf(world).push(device)
  return c.json(device)
})
