import {
  type Channel,
  LocalNotifications,
  type LocalNotificationSchema,
} from '@capacitor/local-notifications'

/** Only when the user lets the app show notifications. */
export async function createLocalChannel(channel: Channel) {
  const { display } = await LocalNotifications.requestPermissions()
  if (display === 'granted') await LocalNotifications.createChannel(channel)
}

export async function showLocalNotification(notification: LocalNotificationSchema) {
  await LocalNotifications.schedule({ notifications: [notification] })
}

/** For the life of the app. Gives what the notification carries. */
export async function onLocalNotificationTap(tapped: (extra: unknown) => void) {
  await LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) =>
    tapped(notification.extra),
  )
}
