/** The keys under which the service reports a brand's connections: the networks' own, but for Facebook and TikTok. */
export enum NetworkKeyId {
  Web = 'web',
  FacebookPage = 'facebookPage',
  FacebookGroup = 'facebookGroup',
  Instagram = 'instagram',
  Twitter = 'twitter',
  Linkedin = 'linkedin',
  Gmb = 'gmb',
  Pinterest = 'pinterest',
  TikTok = 'tiktok',
  TikTokBusiness = 'tiktokBusiness',
  Youtube = 'youtube',
  Twitch = 'twitch',
  FacebookAds = 'facebookAds',
  GoogleAds = 'googleAds',
  TikTokAds = 'tiktokAds',
  FeedRss = 'feedRss',
}
