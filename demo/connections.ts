/*
 * Makes up the fields that a brand's record gains when an account of some network is connected.
 * Each entry of `connectors` takes a name and a handle and returns a part of the raw record, so
 * several results can be merged into one brand. Nothing is stored or random: identifiers come from
 * a hash of the kind and the handle, and pictures are paths with the same two parts, so the same
 * account gives the same fields each time.
 */
import type { PublicBlogRaw } from '../src/services/settings/brand/models.ts'
import { hash } from './hash.ts'

export interface ConnectedAccount {
  name: string
  handle: string
}

const picture = (kind: string, { handle }: ConnectedAccount) => `/demo/pictures/${kind}/${handle}.svg`
/**
 * The hash stays below 2³², so the sum runs from 1000000000 to 5294967295 and has ten digits
 * whatever the handle. The kind is part of the text: connectors that pass the same one, as the
 * Facebook page and Instagram do with `facebook-user`, get the same user.
 */
const id = (kind: string, { handle }: ConnectedAccount) => String(1e9 + hash(`${kind}/${handle}`))
/** Names and addresses travel in URL form where the real service sends them so. */
const plus = (text: string) => text.replaceAll(' ', '+')

const tiktok = (a: ConnectedAccount) => ({
  tiktok: a.handle,
  tiktokAccountType: 'PERSONAL',
  tiktokPicture: picture('tiktok', a),
  tiktokUserProfileUrl: `https://www.tiktok.com/@${a.handle}`,
})

const pinterest = (a: ConnectedAccount) => ({
  pinterest: a.handle,
  pinterestPicture: picture('pinterest', a),
  pinterestBusiness: true,
})

/** What a brand's record holds once an account is connected, by kind of connection. */
export const connectors = {
  web: a => ({ url: `https://www.${a.handle}.example`, feedRss: `https://www.${a.handle}.example/feed` }),
  facebookPage: a => ({
    facebook: a.name,
    facebookPageId: `10482${id('page', a)}`,
    facebookPicture: picture('facebook-page', a),
    fbUserId: id('facebook-user', a),
  }),
  facebookGroup: a => ({
    facebookGroup: `Friends of ${a.name}`,
    facebookGroupId: id('group', a),
    facebookGroupPicture: picture('facebook-group', a),
    fbUserId: id('facebook-user', a),
  }),
  instagram: a => ({
    instagram: a.handle,
    fbBusinessId: id('instagram', a),
    instagramPicture: picture('instagram', a),
    fbUserId: id('facebook-user', a),
  }),
  twitter: a => ({ twitter: a.handle, twitterPicture: picture('x', a) }),
  linkedinCompany: a => ({
    linkedinCompany: `urn:li:organization:${id('linkedin', a)}`,
    linkedInCompanyName: a.name,
    inUserId: id('linkedin-user', a),
    linkedInPicture: picture('linkedin', a),
  }),
  // Shares `linkedinCompany` with the company connector; `person` or `organization` in the URN
  // tells the two apart.
  linkedinPerson: a => ({
    linkedinCompany: `urn:li:person:${id('linkedin', a)}`,
    linkedInCompanyName: a.name,
    inUserId: id('linkedin-user', a),
    linkedInPicture: picture('linkedin', a),
    linkedInUserProfileURL: `https://www.linkedin.com/in/${a.handle}`,
  }),
  // `encodeURIComponent` turns blanks into `%20` and a real plus into `%2B`, so the later swap is
  // unambiguous: the address becomes `Calle+de+la+Cebada+7%2C+28005+Madrid`.
  gmb: a => ({
    gmb: `locations/${id('gmb', a)}`,
    gmbAccountName: a.name,
    gmbUserId: id('google-user', a),
    gmbAddress: encodeURIComponent('Calle de la Cebada 7, 28005 Madrid').replaceAll('%20', '+'),
    gmbUrl: `https://maps.google.com/maps?cid=${id('gmb', a)}`,
  }),
  /** Access was granted, and no location chosen. */
  gmbUnbound: a => ({ gmbUserId: id('google-user', a) }),
  pinterest,
  // The override has to follow the spread, or the `true` from `pinterest` would win.
  pinterestPersonal: a => ({ ...pinterest(a), pinterestBusiness: false }),
  tiktokBusiness: a => ({ ...tiktok(a), tiktokAccountType: 'BUSINESS' }),
  tiktok,
  youtube: a => ({
    youtube: `UC${id('youtube', a)}`,
    youtubeChannelName: plus(a.name),
    youtubeChannelPicture: picture('youtube', a),
  }),
  twitch: a => ({ twitch: id('twitch', a), twitchName: a.handle, twitchPicture: picture('twitch', a) }),
  facebookAds: a => ({
    facebookAds: id('facebook-ads', a),
    facebookAdsName: `${a.name} Ads`,
    fbUserId: id('facebook-user', a),
  }),
  googleAds: a => ({
    adwords: id('google-ads', a),
    adwordsAccountName: `${a.name} Ads`,
    adwordsUserId: id('google-user', a),
  }),
  tiktokAds: a => ({
    tiktokads: id('tiktok-ads', a),
    tiktokadsDisplayName: `${a.name} Ads`,
    tiktokadsUserId: id('tiktok-user', a),
  }),
} satisfies Record<string, (account: ConnectedAccount) => Partial<PublicBlogRaw>>

/**
 * Follows from the keys, which `satisfies` leaves exact, so a new connector is a valid name here
 * at once.
 */
export type Connector = keyof typeof connectors

/** One account of each network, the Facebook group besides. */
export const everyNetwork: Connector[] = [
  'web',
  'facebookPage',
  'facebookGroup',
  'instagram',
  'twitter',
  'linkedinCompany',
  'gmb',
  'pinterest',
  'tiktokBusiness',
  'youtube',
  'twitch',
  'facebookAds',
  'googleAds',
  'tiktokAds',
]
