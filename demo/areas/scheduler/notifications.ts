/*
 * Keeps who in a brand's team is told about posts, and how. The type and the mail addresses are
 * stored for each brand, while devices are looked up among those of the world at each request. A
 * change passes all its checks before anything is written, and is answered with the settings as
 * they then stand.
 */
import { Hono } from 'hono'
import type { Context } from 'hono'
import { refuse } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { worksWith } from '../../brand-records.ts'
import { bodyOf } from '../../fields.ts'
import { perBrand } from '../../world.ts'
import { devicesOf } from '../devices.ts'
import { asWriter } from './rights.ts'

interface Settings {
  notificationType: string
  emailList: { mail: string; userId: number; username: string; blogId?: number }[]
}

interface Sent extends Settings {
  deviceList: { id: number; userId: number; status: 'enabled' | 'disabled' | 'deleted' }[]
}

const settingsOf = perBrand((world, brand): Settings => ({
  notificationType: brand.oddRecords ? 'unknown' : 'mail',
  emailList: world.people
    .filter(person => !brand.oddRecords && worksWith(person, brand))
    .map(({ id, email, username }) => ({ mail: email, userId: id, username, blogId: brand.id })),
}))

/**
 * Deleted devices are left out for reading and writing alike, so a later request can't enable one
 * again.
 */
const teamDevices = ({ var: { world, brand } }: Context<DemoEnv>) =>
  devicesOf(world).filter(({ userId, status }) => worksWith({ id: userId }, brand) && status !== 'deleted')

const stored = (c: Context<DemoEnv>) =>
  c.json({ data: { ...settingsOf(c.var.world, c.var.brand), deviceList: teamDevices(c) } })

export const notifications = new Hono<DemoEnv>().basePath('/api/v2/scheduler/notifications-config')

notifications.get('/', asWriter, stored)

/** Lists with the sender's entries alone replace the sender's; with anybody else's they replace everybody's. */
notifications.put('/', asWriter, async c => {
  const { world, brand, person } = c.var
  const { notificationType = '', emailList, deviceList } = await bodyOf<Sent>(c)
  if (!['mail', 'device'].includes(notificationType)) return refuse(c, 400, 'No such notificationType')
  if (!Array.isArray(emailList) || !Array.isArray(deviceList)) return refuse(c, 400, 'A list is missing')
  // For an entry that is null the pattern tests the word "undefined", which has no @, so `userId`
  // is never read from it.
  if (
    !emailList.every(entry => /^[^@]+@[^@]+$/.test(entry?.mail) && worksWith({ id: entry.userId }, brand))
  ) {
    return refuse(c, 400, 'An entry is no address of a member of the team')
  }
  if (!deviceList.every(device => ['enabled', 'disabled', 'deleted'].includes(device?.status))) {
    return refuse(c, 400, 'No such status')
  }
  // Two empty lists name nobody else, so they clear only the sender's own addresses.
  const forTeam = [...emailList, ...deviceList].some(({ userId }) => userId !== person.id)
  if (forTeam && person.id !== brand.ownerId) return refuse(c, 403, 'Only the owner decides for the team')

  // If member 7 sends only entries of their own, the addresses and devices of member 8 stay as
  // they were.
  const isReplaced = ({ userId }: { userId: number }) => forTeam || userId === person.id
  const settings = settingsOf(world, brand)
  settings.notificationType = notificationType
  settings.emailList = [...emailList, ...settings.emailList.filter(entry => !isReplaced(entry))]
  for (const device of teamDevices(c).filter(isReplaced)) {
    // A device that the list doesn't mention keeps its status.
    device.status = deviceList.find(({ id }) => id === device.id)?.status ?? device.status
  }
  return stored(c)
})
