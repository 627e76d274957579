const env = import.meta.env

/** `https://host/`, whatever the setting ends with. */
const origin = (value: string) => value.replace(/\/*$/, '/')

/** A page on the app's own origin may go without its host. */
const page = (address: string) => new URL(address, location.href).href

/** What a build is made with. An outside service without its settings is off. */
export const buildSettings = {
  /** The app in a browser is served by the service itself; a phone build names it. */
  serviceOrigin: origin(env.VITE_SERVICE_ORIGIN || location.origin),
  webAppOrigin: origin(env.VITE_WEB_APP_ORIGIN || env.VITE_SERVICE_ORIGIN || location.origin),
  helpCentre: page(env.VITE_HELP_CENTRE || 'https://help.quorvella.example/'),
  /** Instagram's own article on setting up a shop. */
  instagramShopHelp: page(env.VITE_INSTAGRAM_SHOP_HELP || 'https://help.instagram.com/1187859655048322'),
  legalTerms: page(env.VITE_LEGAL_TERMS || 'https://www.quorvella.example/legal-terms'),
  privacyPolicy: page(env.VITE_PRIVACY_POLICY || 'https://www.quorvella.example/privacy-policy'),
  chat: { loader: env.VITE_CHAT_LOADER, websiteId: env.VITE_CHAT_WEBSITE_ID },
  dataPlane: { origin: env.VITE_DATA_PLANE, writeKey: env.VITE_DATA_PLANE_WRITE_KEY },
  /** A public site that answers from anywhere: tells a blocked service from a dead connection. */
  probeAddress: env.VITE_PROBE_ADDRESS || 'https://www.example.com/',
  /** Followed by a screen name, it gives the picture of that account of X. */
  twitterAvatarBase: page(env.VITE_TWITTER_AVATAR_BASE || 'https://unavatar.io/x/'),
  /** Of the service's short links, as the editor names it. */
  shortenerDomain: env.VITE_SHORTENER_DOMAIN || 'qv.example',
  faviconHost: page(env.VITE_FAVICON_HOST || 'https://www.google.com').replace(/\/$/, ''),
  media: {
    /** The providers behind the service's searches, whom the credits link to. */
    stockProviderSite: page(env.VITE_STOCK_PROVIDER_SITE || 'https://www.pexels.com/'),
    gifProviderSite: page(env.VITE_GIF_PROVIDER_SITE || 'https://giphy.com/'),
    legacyStorageMarkers: (env.VITE_LEGACY_STORAGE_MARKERS || '').split(',').filter(Boolean),
    /** With its scheme and without a closing slash: the identifier of a video follows. */
    videoStreamingBase:
      env.VITE_VIDEO_STREAMING_BASE && page(env.VITE_VIDEO_STREAMING_BASE).replace(/\/$/, ''),
    imageDeliveryHost: env.VITE_IMAGE_DELIVERY_HOST,
  },
  facebook: {
    appId: env.VITE_FACEBOOK_APP_ID,
    clientToken: env.VITE_FACEBOOK_CLIENT_TOKEN,
    /** Serves the public pictures of pages. */
    graphApi: origin(page(env.VITE_FACEBOOK_GRAPH_API || 'https://graph.facebook.com')),
    /** Plays the provider's window in a browser. */
    loginPage: env.VITE_FACEBOOK_LOGIN_PAGE,
  },
  /** Push needs the platforms' own set-up in the native projects. */
  push: env.VITE_PUSH === 'true',
} as const

/** The outside sites that links to connected accounts lead to. */
export const networkSites = {
  facebook: 'https://www.facebook.com',
  instagram: 'https://www.instagram.com',
  twitter: 'https://x.com',
  linkedin: 'https://www.linkedin.com',
  pinterest: 'https://www.pinterest.com',
  tiktok: 'https://www.tiktok.com',
  youtube: 'https://www.youtube.com',
  twitch: 'https://www.twitch.tv',
  googleAds: 'https://ads.google.com',
  tiktokAds: 'https://ads.tiktok.com',
} as const
