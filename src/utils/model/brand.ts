import type { NetworkKey, PublicBlogLiteRaw, PublicBlogRaw } from '@/services/settings/brand/models'
import { NetworkKeyId } from '@/utils/models/BrandUtils'

export const isLinkedinPersonal = (raw: PublicBlogRaw) => !!raw.linkedinCompany?.startsWith('urn:li:person')

export const isTiktokBusiness = (raw: PublicBlogRaw) => raw.tiktokAccountType === 'BUSINESS'

const getConnectors = (raw: PublicBlogRaw) => ({
  // Older records hold the text "null" for a brand without a web site.
  [NetworkKeyId.Web]: raw.url != null && raw.url !== 'null',
  [NetworkKeyId.FacebookPage]: !!raw.facebook,
  [NetworkKeyId.FacebookGroup]: !!raw.facebookGroupId,
  [NetworkKeyId.Instagram]: !!raw.fbBusinessId,
  [NetworkKeyId.Twitter]: !!raw.twitter,
  [NetworkKeyId.Linkedin]: !!raw.linkedinCompany,
  [NetworkKeyId.Gmb]: !!raw.gmb,
  [NetworkKeyId.Pinterest]: !!raw.pinterest,
  [NetworkKeyId.TikTok]: !!raw.tiktok && !isTiktokBusiness(raw),
  [NetworkKeyId.TikTokBusiness]: !!raw.tiktok && isTiktokBusiness(raw),
  [NetworkKeyId.Youtube]: !!raw.youtube,
  [NetworkKeyId.Twitch]: !!raw.twitch,
  [NetworkKeyId.FacebookAds]: !!raw.facebookAds,
  [NetworkKeyId.GoogleAds]: !!raw.adwords,
  [NetworkKeyId.TikTokAds]: !!raw.tiktokads,
})

/** Which of a brand's accounts are connected. */
export const getNetworks = (raw: PublicBlogRaw): Record<NetworkKeyId, boolean> => ({
  ...getConnectors(raw),
  [NetworkKeyId.FeedRss]: !!raw.feedRss,
})

/** Which networks a brand is connected to, as far as an entry of the brand list tells. */
export function getConnectedNetworks(raw: PublicBlogLiteRaw): Record<NetworkKey, boolean> {
  const { web, facebookPage, facebookGroup, tiktokBusiness, ...networks } = getConnectors(raw)
  return {
    web,
    facebook: facebookPage || facebookGroup,
    ...networks,
    tiktok: networks.tiktok || tiktokBusiness,
  }
}

/** The accounts whose sign-in at the service is done, even where no page or ads account was chosen yet. */
export function getAuthorizations(raw: PublicBlogRaw): Partial<Record<NetworkKeyId, boolean>> {
  const connectors = getConnectors(raw)
  return {
    [NetworkKeyId.FacebookPage]: !!raw.fbUserId,
    [NetworkKeyId.FacebookGroup]: !!raw.fbUserId,
    [NetworkKeyId.Instagram]: !!raw.fbUserId,
    [NetworkKeyId.Twitter]: connectors.twitter,
    [NetworkKeyId.Linkedin]: !!raw.inUserId,
    [NetworkKeyId.Gmb]: !!raw.gmbUserId,
    [NetworkKeyId.Pinterest]: connectors.pinterest,
    [NetworkKeyId.TikTok]: connectors.tiktok,
    [NetworkKeyId.TikTokBusiness]: connectors.tiktokBusiness,
    [NetworkKeyId.Youtube]: connectors.youtube,
    [NetworkKeyId.Twitch]: connectors.twitch,
    [NetworkKeyId.FacebookAds]: !!raw.fbUserId,
    [NetworkKeyId.GoogleAds]: !!raw.adwordsUserId,
    [NetworkKeyId.TikTokAds]: !!raw.tiktokadsUserId,
  }
}
