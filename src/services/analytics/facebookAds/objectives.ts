import { t } from '@/plugins/i18n'

/** The objectives of a campaign that the catalogue has a text for, each with the end of that text's key. */
export const objectives: Partial<Record<string, string>> = {
  POST_ENGAGEMENT: 'postEngagement',
  MESSAGES: 'messages',
  APP_INSTALLS: 'appInstalls',
  BRAND_AWARENESS: 'brandAwareness',
  CONVERSIONS: 'conversions',
  EVENT_RESPONSES: 'eventResponses',
  LEAD_GENERATION: 'leadGeneration',
  LINK_CLICKS: 'linkClicks',
  LOCAL_AWARENESS: 'localAwareness',
  OFFER_CLAIMS: 'offerClaims',
  PAGE_LIKES: 'pageLikes',
  PRODUCT_CATALOG_SALES: 'productSales',
  REACH: 'reach',
  VIDEO_VIEWS: 'videoViews',
}

/** The objective's name in the user's language; one that the catalogue lacks stays as it is. */
export function getI18nCampaignKey(objective?: string): string {
  const suffix = objective && objectives[objective]
  return suffix ? t(`evolution.facebook.ads.campaigns.objectives.${suffix}`) : (objective ?? '')
}
