import { Repository } from '@/api/Repository'

/** Of the back office's record, what the app shows. The capitals are the service's. */
export interface MarketingNotificationRaw {
  Campaign?: string | null
  Term?: string | null
  Title?: string | null
  Image?: string | null
  /** HTML. */
  Text?: string | null
  CTAText?: string | null
  CTAAction?: string | null
  CTAActionType?: string | null
}

class MarketingNotificationsRepository extends Repository {
  find(id: string) {
    return this.get<{ data: MarketingNotificationRaw }>(`api/v2/backoffice/marketing-notifications/${id}`)
  }
}

export const marketingNotificationsRepository = new MarketingNotificationsRepository()
