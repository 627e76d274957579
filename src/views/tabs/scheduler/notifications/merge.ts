import type { NotificationEmail, PlannerNotificationConfiguration } from '@/services/scheduler/models'

/** The service may send null for an empty list, and the channel 'unknown'. */
export const tidy = (config?: PlannerNotificationConfiguration) => ({
  notificationType: config?.notificationType === 'device' ? ('device' as const) : ('mail' as const),
  emailList: config?.emailList ?? [],
  deviceList: config?.deviceList ?? [],
})

type Tidy = ReturnType<typeof tidy>

/** Colleagues may share an address. Either may come with an id that is a text. */
const keyOf = ({ userId, mail }: NotificationEmail) => `${userId} ${mail}`
const has = ({ emailList }: Tidy, email: NotificationEmail) =>
  emailList.some(each => keyOf(each) === keyOf(email))

/** Makes the user's changes to what the service has by now: another window or a colleague may have saved since. */
export function merge(before: Tidy, edited: Tidy, present: Tidy): Tidy {
  const statusIn = ({ deviceList }: Tidy, id: unknown) => deviceList.find(each => each.id === id)?.status
  return {
    notificationType:
      edited.notificationType === before.notificationType
        ? present.notificationType
        : edited.notificationType,
    emailList: [
      ...edited.emailList.filter(email => has(present, email) || !has(before, email)),
      ...present.emailList.filter(email => !has(edited, email) && !has(before, email)),
    ],
    deviceList: present.deviceList.map(device => {
      const status = statusIn(edited, device.id)
      return status && status !== statusIn(before, device.id) ? { ...device, status } : device
    }),
  }
}
