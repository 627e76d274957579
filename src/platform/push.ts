import type { Channel, FirebaseMessagingPlugin, Notification } from '@capacitor-firebase/messaging'
import { registerPlugin } from '@capacitor/core'
import { buildSettings } from '@/settings/build'
import { isPhone } from './device'

/** By its types only: the package itself wants the provider's whole browser library. */
const FirebaseMessaging = registerPlugin<FirebaseMessagingPlugin>('FirebaseMessaging')

export type PushNotification = Pick<Notification, 'title' | 'body'> & { data?: Record<string, string> }

/** What the user did with a push. */
interface PushAction {
  actionId: string
  notification: PushNotification
}

/** A build whose native projects aren't set up for pushes would fail at every call. */
export const hasPush = () => isPhone() && buildSettings.push

/** The system asks the user as long as the answer is open. */
export const requestPushPermission = () => FirebaseMessaging.requestPermissions()

/** Only Android has channels. */
export const createPushChannel = (channel: Channel) => FirebaseMessaging.createChannel(channel)

export const getPushToken = async () => (await FirebaseMessaging.getToken()).token

interface Listeners {
  onToken: (token: string) => void
  onReceived: (notification: PushNotification) => void
  onTapped: (action: PushAction) => void
}

/** For the life of the app. The push whose tap started the app is reported at once. */
export async function onPush({ onToken, onReceived, onTapped }: Listeners) {
  await Promise.all([
    FirebaseMessaging.addListener('tokenReceived', ({ token }) => onToken(token)),
    FirebaseMessaging.addListener('notificationReceived', ({ notification }) =>
      onReceived(notification as PushNotification),
    ),
    FirebaseMessaging.addListener('notificationActionPerformed', action => onTapped(action as PushAction)),
  ])
}
