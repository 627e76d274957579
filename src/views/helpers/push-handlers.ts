import type { PushHandlers } from '@/services/fcm/FcmService'

/** Fetched with the first tap: the notices are not for the first screen. */
const load = () => import('@/views/helpers/tapped-push')

/** What a tapped push opens, by the event that it raises. */
export const pushHandlers: PushHandlers = {
  ig_publish: async (...tap) => (await load()).handleInstagramNotification(...tap),
  tk_publish: async (...tap) => (await load()).handleTiktokNotification(...tap),
  product_marketing: async (...tap) => (await load()).handleMarketingNotification(...tap),
}
