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
  // For an exact time Android 14 and later would lead the user to the system's "Alarms & reminders".
  await LocalNotifications.schedule({ notifications: [{ ...notification, isExactNotification: false }] })
}

/** For the life of the app. Gives what the notification carries. */
export async function onLocalNotificationTap(tapped: (extra: unknown) => void) {
  await LocalNotifications.addListener('localNotificationActionPerformed', ({ notification }) =>
    tapped(notification.extra),
  )
}
