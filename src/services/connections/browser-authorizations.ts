import {
  GOOGLE_ADS,
  GOOGLE_MY_BUSINESS,
  LINKED_IN,
  TIKTOK_ADS,
} from '@/services/settings/brand/helpers/network.helpers'
import type { Network } from '@/services/settings/brand/models'

export interface BrowserAuthorization {
  network: Network
  /** Raised on the window once the user is back and the brand holds the authorisation. */
  successEvent: string
  /** The network's name in the customer-data event that is sent then. Without a name none is sent. */
  added?: string
  /** The names of the three steps in the remote logs. */
  tags: { opened: string; authorized: string; failed: string }
}

/** The networks that are authorised on the service's page, after which an account is chosen in the app. */
export const browserAuthorizations = {
  linkedin: {
    network: LINKED_IN,
    successEvent: 'linkedinConnectionSuccess',
    tags: {
      opened: 'LinkedinLogin.connectLinkedin',
      authorized: 'connection.getLinkedinPages',
      failed: 'LinkedinLogin',
    },
  },
  gmb: {
    network: GOOGLE_MY_BUSINESS,
    successEvent: 'gmbConnectionSuccess',
    added: 'Google Business Profile',
    tags: { opened: 'GmbLogin.connectGmb', authorized: 'connection.getGmbPages', failed: 'GmbLogin' },
  },
  googleAds: {
    network: GOOGLE_ADS,
    successEvent: 'googleAdsConnectionSuccess',
    added: 'Google Ads',
    tags: {
      opened: 'GoogleAdsLogin.connectGoogleAds',
      authorized: 'connection.authorizeGoogleAds',
      failed: 'GoogleAdsLogin',
    },
  },
  tiktokAds: {
    network: TIKTOK_ADS,
    successEvent: 'tiktokAdsConnectionSuccess',
    tags: {
      opened: 'TiktokLogin.connectTiktokAds',
      authorized: 'connection.authorizeTiktokAds',
      failed: 'TiktokAdsLogin',
    },
  },
} satisfies Record<string, BrowserAuthorization>
