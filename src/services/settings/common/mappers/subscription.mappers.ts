import type { Subscription, SubscriptionRaw } from '@/services/settings/common/models'

/** Without its plan, which the caller adds. */
export const mapSubscriptionRawToSubscription = (raw?: SubscriptionRaw | null): Subscription | undefined =>
  raw
    ? {
        creationTimestamp: raw.created,
        nextPaymentTimestamp: raw.nextPaymentDate ?? undefined,
        status: raw.status,
      }
    : undefined
