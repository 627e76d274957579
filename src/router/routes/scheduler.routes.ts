/*
 * Declares the scheduler's routes, whose views are loaded by dynamic import, so their code is
 * fetched when a loader runs and not with this module. Day, agenda and calendar can be imported
 * one by one as well as through the default list. The notifications are reached through that list
 * alone, and carry the only guard.
 */
import type { RouteRecord } from '@/router/records'
import { hasPermissions } from '@/services/permissions/current-permissions'
import { Permission } from '@/services/permissions/models'
import { INSTAGRAM, TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { statusManager } from '@/services/StatusManager'

// The three views take the day to start at from their query: ?date=2030-05-01.

export const SCHEDULER_DAY: RouteRecord = {
  name: 'SchedulerDay',
  path: 'scheduler/day',
  component: () => import('@/views/tabs/scheduler/Day.vue'),
  meta: { titleKey: 'navigation.subsections.scheduler.day', icon: 'today-outline' },
}

export const SCHEDULER_AGENDA: RouteRecord = {
  name: 'SchedulerAgenda',
  path: 'scheduler/agenda',
  component: () => import('@/views/tabs/scheduler/Agenda.vue'),
  meta: { titleKey: 'navigation.subsections.scheduler.agenda', icon: 'reader-outline' },
}

export const SCHEDULER_CALENDAR: RouteRecord = {
  name: 'SchedulerCalendar',
  path: 'scheduler/calendar',
  component: () => import('@/views/tabs/scheduler/Calendar.vue'),
  meta: { titleKey: 'navigation.subsections.scheduler.calendar', icon: 'calendar-outline' },
}

const SCHEDULER_NOTIFICATIONS: RouteRecord = {
  name: 'SchedulerNotifications',
  path: 'scheduler/notifications',
  // The guard is a function, so it judges the permissions and the brand held at the moment it's
  // called. With the permission and only TikTok connected, Instagram gives nothing and TikTok
  // decides.
  component: () => import('@/views/tabs/scheduler/Notifications.vue'),
  meta: {
    sectionKey: '',
    titleKey: 'navigation.subsections.scheduler.notifications',
    icon: 'notifications-outline',
    // Only these two networks have posts that are published by hand, after a reminder.
    guard: () =>
      hasPermissions(Permission.UpdatePosts) &&
      [INSTAGRAM, TIKTOK].some(network => statusManager.getCurrentBrandNetworkConnection(network)),
  },
}

export default [SCHEDULER_DAY, SCHEDULER_AGENDA, SCHEDULER_CALENDAR, SCHEDULER_NOTIFICATIONS]
