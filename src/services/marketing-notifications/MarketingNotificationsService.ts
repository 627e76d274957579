/*
 * Fetches one marketing notification by its id and renames its raw fields for the app. The mapping
 * runs inside the promise chain, so an error there reaches the same handler as a failed request.
 */
import {
  type MarketingNotificationRaw,
  marketingNotificationsRepository,
} from '@/api/v2/backoffice/MarketingNotificationsRepository'
import { BaseService } from '@/services/BaseService'

/**
 * Keyed by `unknown` so that any raw value can be looked up; one that isn't listed gives
 * `undefined`.
 */
const ACTION_TYPES = new Map<unknown, 'IN_APP_LINK' | 'EXTERNAL_URL'>([
  ['inApp', 'IN_APP_LINK'],
  ['externalUrl', 'EXTERNAL_URL'],
])

/**
 * Missing texts become empty strings, but a missing action type stays undefined.
 */
const mapMarketingNotificationRawToMarketingNotification = (raw: MarketingNotificationRaw) => ({
  campaign: raw.Campaign ?? '',
  campaignTerm: raw.Term ?? '',
  title: raw.Title ?? '',
  imageUrl: raw.Image ?? '',
  text: raw.Text ?? '',
  buttonLabel: raw.CTAText ?? '',
  buttonAction: raw.CTAAction ?? '',
  buttonActionType: ACTION_TYPES.get(raw.CTAActionType),
})

/** The messages that the service's back office writes, and announces with a push. */
class MarketingNotificationsService extends BaseService {
  readonly logName = 'MarketingNotificationsService'

  getById(id: string) {
    return this.call(() => marketingNotificationsRepository.find(id))
      .then(({ data }) => mapMarketingNotificationRawToMarketingNotification(data))
      .catch(this.throwServiceError)
  }
}

export const marketingNotificationsService = new MarketingNotificationsService()
