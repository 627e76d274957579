/*
 * Takes push registration through its whole course, with faked plug-ins and a demo service that
 * records what is registered. The fake phone reports a token by its event and as the answer, and
 * the recorded requests show what became of it. The tests build on each other: the first one
 * subscribes the listeners that a later one calls, and the one service instance keeps its state
 * between them.
 */
import type { DeviceInfo } from '@capacitor/device'
import { beforeEach, expect, it, vi } from 'vitest'
import { fcmService } from '@/services/fcm/FcmService'
import { statusManager } from '@/services/StatusManager'
import { useDemoService } from '@/test/service'

/** An Android phone's plug-ins, as the service drives them. */
const phone = vi.hoisted(() => ({
  permission: 'granted',
  token: 'token-1',
  shown: [] as { title: string; body: string; extra: unknown }[],
  listeners: [] as Record<string, (data: unknown) => void>[],
}))
vi.mock('@/platform/push', () => ({
  hasPush: () => true,
  requestPushPermission: async () => ({ receive: phone.permission }),
  // A channel that can't be created must not stop the registration, so this one fails throughout.
  createPushChannel: () => Promise.reject(new Error('not set up')),
  onPush: async (listeners: (typeof phone.listeners)[number]) => void phone.listeners.push(listeners),
  async getPushToken() {
    if (!phone.token) throw new Error('no connection to the provider')
    // The same token is returned below as well, so a single registration for each request shows
    // that the repeat is ignored.
    phone.listeners[0]?.onToken?.(phone.token)
    return phone.token
  },
}))
vi.mock('@/platform/local-notifications', () => ({
  createLocalChannel: async () => {},
  onLocalNotificationTap: async () => {},
  showLocalNotification: async (notification: (typeof phone.shown)[number]) =>
    void phone.shown.push(notification),
}))
vi.mock(import('@/platform/device'), async original => ({ ...(await original()), isAndroid: () => true }))

const open = vi.fn()
/**
 * One spy stands behind the three event names, so its count covers them together.
 */
const handlers = { ig_publish: open, tk_publish: open, product_marketing: open }

const service = useDemoService()
/**
 * Pairs of label and id in the order sent; a null id means that the request named none, as for a
 * new device.
 */
const registrations = async () => {
  const requests = await service.requests('api/admin/senddevicetoken')
  return requests
    .map(({ query }) => new URLSearchParams(query))
    .map(query => [query.get('label'), query.get('id')])
}

// Without a signed-in user or device data a registration ends before anything is sent.
beforeEach(async () => {
  await service.signIn('marta')
  statusManager.setCurrentDeviceInfo({ model: 'Pixel 9', platform: 'android' } as DeviceInfo)
  statusManager.setCurrentDeviceLabel('Pixel')
})

it('registers once the user allows it, and again for whoever signs in next', async () => {
  phone.permission = 'denied'
  await fcmService.registerPush(handlers)
  // A refusal ends the call before the listeners are subscribed.
  expect(phone.listeners).toEqual([])

  phone.permission = 'granted'
  await fcmService.registerPush(handlers)
  await vi.waitFor(() => expect(statusManager.getCurrentDeviceUserInfo().value?.label).toBe('Pixel'))
  const { id } = statusManager.getCurrentDeviceUserInfo().value!
  // Asks for the token again. It is the same one, yet it is registered anew, this time with the id
  // from the first answer.
  await fcmService.registerPush(handlers)
  await vi.waitFor(async () =>
    expect(await registrations()).toEqual([
      ['Pixel', null],
      ['Pixel', String(id)],
    ]),
  )

  const notification = { data: { qvType: 'ig_publish', qvPostId: '7' } }
  // Goes through every subscription: had the repeated call added another, the tap would raise its
  // event twice.
  for (const { onTapped } of phone.listeners) onTapped?.({ actionId: 'tap', notification })
  expect(open).toHaveBeenCalledOnce()
  expect((open.mock.lastCall?.[0] as CustomEvent).detail).toEqual(notification)

  // The spy now hears this event too. The push names it, but it isn't among the known names, so
  // the count stays at one.
  document.addEventListener('backbutton', open)
  phone.listeners[0]?.onTapped?.({ notification: { data: { qvType: 'backbutton' } } })
  expect(open).toHaveBeenCalledOnce()
})

it('stays one device when it is renamed during its first registration', async () => {
  // The delay keeps the first answer pending during the rename. The second registration has to
  // wait for it, and so sends the same id instead of creating another device.
  await service.planAnswer({ path: 'api/admin/senddevicetoken', delay: 50 })
  const first = fcmService.sendDeviceToken()
  await vi.waitFor(async () => expect(await registrations()).toHaveLength(1))
  statusManager.setCurrentDeviceLabel('Work phone')
  const [before, after] = await Promise.all([first, fcmService.sendDeviceToken()])
  expect(after).toMatchObject({ id: before?.id, label: 'Work phone' })
})

it('takes an empty reply for no registration', async () => {
  await service.planAnswer({ path: 'api/admin/senddevicetoken', status: 200, body: null })
  expect(await fcmService.sendDeviceToken()).toBeUndefined()
})

it('shows a push again that Android hides while the app is open', () => {
  const [{ onReceived } = {}] = phone.listeners
  // Has neither title nor body, so nothing is shown for it; the one entry expected below comes
  // from the second push.
  onReceived?.({ data: { qvType: 'ig_publish' } })
  const push = { title: 'Publish now', data: {} }
  onReceived?.(push)
  expect(phone.shown).toMatchObject([{ title: 'Publish now', body: '', extra: push }])
})

it('leaves the app in peace when the provider fails', async () => {
  // An empty token makes the fake throw. The call still completes, and nothing is registered.
  phone.token = ''
  await fcmService.registerPush(handlers)
  expect(await registrations()).toEqual([])
})
