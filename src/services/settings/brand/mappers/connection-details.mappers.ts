/*
 * Collects from a full raw brand the name, identifier, picture and address of the account behind
 * each connector key. Entries are built whether or not the account is connected; the brand mapper
 * picks those it needs and removes their empty values. Addresses come from the raw data, from a
 * configured site plus a part of the account, or are fixed.
 */
import type { PublicBlogRaw } from '@/services/settings/brand/models'
import { buildSettings, networkSites } from '@/settings/build'
import { isLinkedinPersonal } from '@/utils/model/brand'
import type { NetworkKeyId } from '@/utils/models/BrandUtils'

type Text = string | null | undefined

/**
 * The fields may hold undefined but are not optional, so an entry that forgets one of them does
 * not compile.
 */
export interface ConnectionDetails {
  accountName: Text
  identifier: Text
  avatarUrl: Text
  externalUrl: Text
}

/** No link at all when the part that makes it is missing. */
const link = (address: string, part: Text) => (part ? address + part : undefined)

function linkedinLink(raw: PublicBlogRaw) {
  if (isLinkedinPersonal(raw)) return raw.linkedInUserProfileURL
  // Takes the digits after the last colon: 'urn:li:organization:77' leads to '/company/77'. An
  // ending such as ':x7' does not match, and the address then stops after '/company/'.
  return `${networkSites.linkedin}/company/${raw.linkedinCompany?.match(/:(\d+)$/)?.[1] ?? ''}`
}

/** What the service tells of each account. An RSS feed never becomes a connection. */
export function getConnectionDetails(
  raw: PublicBlogRaw,
): Record<Exclude<`${NetworkKeyId}`, 'feedRss'>, ConnectionDetails> {
  const site = raw.url?.replace('http://', '').replace('https://', '').replace('www.', '')
  // Serves both TikTok keys below, as the raw brand has one set of fields for either type of
  // account.
  const tiktok = {
    accountName: raw.tiktok,
    identifier: raw.tiktok,
    avatarUrl: raw.tiktokPicture,
    externalUrl: raw.tiktokUserProfileUrl,
  }
  // The return type requires an entry for each NetworkKeyId but the feed, so a new key does not
  // compile until it is added here. Some entries differ from the usual pattern: Instagram is
  // identified by fbBusinessId, Twitch is linked by name and not by identifier, and Google's
  // location falls back to the user on empty texts too. The ads accounts show the brand's own
  // picture, and the addresses for Google and TikTok ads are the same for everybody.
  return {
    web: {
      accountName: site,
      identifier: site,
      avatarUrl: link(`${buildSettings.faviconHost}/s2/favicons?sz=48&domain=`, raw.url),
      externalUrl: raw.url,
    },
    facebookPage: {
      accountName: raw.facebook,
      identifier: raw.facebookPageId,
      avatarUrl: raw.facebookPicture,
      externalUrl: link(`${networkSites.facebook}/`, raw.facebookPageId),
    },
    facebookGroup: {
      accountName: raw.facebookGroup,
      identifier: raw.facebookGroupId,
      avatarUrl: raw.facebookGroupPicture,
      externalUrl: link(`${networkSites.facebook}/`, raw.facebookGroupId),
    },
    instagram: {
      accountName: raw.instagram,
      identifier: raw.fbBusinessId,
      avatarUrl: raw.instagramPicture,
      externalUrl: link(`${networkSites.instagram}/`, raw.instagram),
    },
    twitter: {
      accountName: raw.twitter,
      identifier: raw.twitter,
      avatarUrl: raw.twitterPicture,
      externalUrl: link(`${networkSites.twitter}/@`, raw.twitter),
    },
    linkedin: {
      accountName: raw.linkedInCompanyName,
      identifier: raw.inUserId,
      avatarUrl: raw.linkedInPicture,
      externalUrl: linkedinLink(raw),
    },
    gmb: {
      accountName: raw.gmbAccountName || raw.gmbUserId,
      identifier: raw.gmbAddress || raw.gmbUserId,
      avatarUrl: raw.picture,
      externalUrl: raw.gmbUrl,
    },
    pinterest: {
      accountName: raw.pinterest,
      identifier: raw.pinterest,
      avatarUrl: raw.pinterestPicture,
      externalUrl: link(`${networkSites.pinterest}/`, raw.pinterest),
    },
    tiktok,
    tiktokBusiness: tiktok,
    youtube: {
      accountName: raw.youtubeChannelName?.replaceAll('+', ' '),
      identifier: raw.youtube,
      avatarUrl: raw.youtubeChannelPicture,
      externalUrl: link(`${networkSites.youtube}/channel/`, raw.youtube),
    },
    twitch: {
      accountName: raw.twitchName,
      identifier: raw.twitch,
      avatarUrl: raw.twitchPicture,
      externalUrl: link(`${networkSites.twitch}/`, raw.twitchName),
    },
    facebookAds: {
      accountName: raw.facebookAdsName,
      identifier: raw.facebookAds,
      avatarUrl: raw.picture,
      externalUrl: link(`${networkSites.facebook}/adsmanager/manage/campaigns?act=`, raw.facebookAds),
    },
    googleAds: {
      accountName: raw.adwordsAccountName,
      identifier: raw.adwords,
      avatarUrl: raw.picture,
      externalUrl: `${networkSites.googleAds}/nav/selectaccount`,
    },
    tiktokAds: {
      accountName: raw.tiktokadsDisplayName,
      identifier: raw.tiktokads,
      avatarUrl: raw.picture,
      externalUrl: `${networkSites.tiktokAds}/i18n/campaign/ad-campaign/create`,
    },
  }
}
