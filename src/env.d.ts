/// <reference types="vite/client" />

interface ViteTypeOptions {
  // Without it any other name would pass for a setting.
  strictImportMetaEnv: unknown
}

/**
 * Vite writes these values into the bundle at build time, so whoever has the app can read them,
 * keys and tokens included. Each is optional: a build that doesn't set one gets undefined, and the
 * code that reads it has to cope. A new setting must be declared here, or reading it fails the
 * type check.
 */
interface ImportMetaEnv {
  readonly VITE_SERVICE_ORIGIN?: string
  readonly VITE_WEB_APP_ORIGIN?: string
  readonly VITE_HELP_CENTRE?: string
  readonly VITE_INSTAGRAM_SHOP_HELP?: string
  readonly VITE_LEGAL_TERMS?: string
  readonly VITE_PRIVACY_POLICY?: string
  readonly VITE_CHAT_LOADER?: string
  readonly VITE_CHAT_WEBSITE_ID?: string
  readonly VITE_DATA_PLANE?: string
  readonly VITE_DATA_PLANE_WRITE_KEY?: string
  readonly VITE_PROBE_ADDRESS?: string
  readonly VITE_TWITTER_AVATAR_BASE?: string
  readonly VITE_SHORTENER_DOMAIN?: string
  readonly VITE_FAVICON_HOST?: string
  readonly VITE_LEGACY_STORAGE_MARKERS?: string
  readonly VITE_VIDEO_STREAMING_BASE?: string
  readonly VITE_IMAGE_DELIVERY_HOST?: string
  readonly VITE_STOCK_PROVIDER_SITE?: string
  readonly VITE_GIF_PROVIDER_SITE?: string
  readonly VITE_FACEBOOK_APP_ID?: string
  readonly VITE_FACEBOOK_CLIENT_TOKEN?: string
  readonly VITE_FACEBOOK_GRAPH_API?: string
  readonly VITE_FACEBOOK_LOGIN_PAGE?: string
  /**
   * Text like the others, so even "false" would count as true in a plain condition.
   */
  readonly VITE_PUSH?: string
}
