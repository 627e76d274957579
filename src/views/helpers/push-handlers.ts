import type { PushHandlers } from '@/services/fcm/FcmService'

/** What a tapped push opens, by the event that it raises. */
export const pushHandlers: PushHandlers = {}
