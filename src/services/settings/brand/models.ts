import type { Subscription } from '@/services/settings/common/models'

export type ConnectionKind = 'page' | 'group' | 'personal' | 'company'
export type NetworkTag = 'account' | 'posts' | 'ads'
export type NetworkKey =
  | 'web'
  | 'facebook'
  | 'instagram'
  | 'twitter'
  | 'linkedin'
  | 'pinterest'
  | 'tiktok'
  | 'gmb'
  | 'youtube'
  | 'twitch'
  | 'facebookAds'
  | 'googleAds'
  | 'tiktokAds'

export interface Network {
  readonly key: NetworkKey
  readonly name: string
  /** An icon's name, or "/" and the file name of one of the app's own pictures. */
  readonly icon: string
  readonly color: string
  readonly altColor?: string
  /** The name under which the service's connection pages know the network, if it can be connected at all. */
  readonly connectionKey: (kind?: ConnectionKind) => string | undefined
  readonly tags?: readonly NetworkTag[]
}

export interface NetworkConnection {
  network: Network
  accountName?: string
  avatarUrl?: string
  externalUrl?: string
  identifier?: string
  /** Absent for networks that have but one kind, and on every brand that was not loaded in full. */
  kind?: ConnectionKind
}

export type BrandRoleType = 'SYSTEM' | 'USER'

export interface BrandRole {
  type: BrandRoleType
  name: string
  actions: Record<string, boolean>
}

export interface Brand {
  id: number
  name?: string
  description?: string
  logoUrl?: string
  shared: boolean
  ownerUsername?: string
  connections: NetworkConnection[]
  /** Network keys; only on a brand loaded in full. */
  authorizations?: string[]
  timezone: string
  ownerUserId?: number
  role: string
  brandRole?: BrandRole
  isWhiteLabelOnlyRead?: boolean
  /** Loaded when a shared brand becomes current. */
  ownerSubscription?: Subscription
}

type Text = string | null

/** One entry of the brand list. A connection's field is set when the network is connected. */
export interface PublicBlogLiteRaw {
  id: number
  label?: Text
  description?: Text
  picture?: Text
  isShared: boolean
  ownerUsername?: Text
  ownerUserId?: number | null
  timezone?: Text
  role: string
  brandRole?: BrandRole | null
  isWhiteLabelOnlyRead?: boolean | null
  url?: Text
  facebook?: Text
  facebookGroupId?: Text
  fbBusinessId?: Text
  twitter?: Text
  linkedinCompany?: Text
  gmb?: Text
  pinterest?: Text
  tiktok?: Text
  youtube?: Text
  twitch?: Text
  facebookAds?: Text
  adwords?: Text
  tiktokads?: Text
}

/** One brand in full. */
export interface PublicBlogRaw extends PublicBlogLiteRaw {
  feedRss?: Text
  facebookPageId?: Text
  facebookPicture?: Text
  facebookGroup?: Text
  facebookGroupPicture?: Text
  fbUserId?: Text
  instagram?: Text
  instagramPicture?: Text
  twitterPicture?: Text
  linkedInCompanyName?: Text
  inUserId?: Text
  linkedInPicture?: Text
  linkedInUserProfileURL?: Text
  gmbAccountName?: Text
  gmbUserId?: Text
  gmbAddress?: Text
  gmbUrl?: Text
  pinterestPicture?: Text
  pinterestBusiness?: unknown
  tiktokAccountType?: Text
  tiktokPicture?: Text
  tiktokUserProfileUrl?: Text
  youtubeChannelName?: Text
  youtubeChannelPicture?: Text
  twitchName?: Text
  twitchPicture?: Text
  facebookAdsName?: Text
  adwordsAccountName?: Text
  adwordsUserId?: Text
  tiktokadsDisplayName?: Text
  tiktokadsUserId?: Text
}
