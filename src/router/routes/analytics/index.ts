/*
 * Gathers the route tables of the analytics sections into one object by key, and exports their
 * records as one flat list as well. The router spreads that list into the children of `/tabs/`,
 * which is why the paths inside are relative.
 */
import facebook from '@/router/routes/analytics/facebook/facebook.routes'
import facebookAds from '@/router/routes/analytics/facebookAds/facebookAds.routes'
import gmb from '@/router/routes/analytics/gmb/gmb.routes'
import googleAds from '@/router/routes/analytics/googleAds/googleAds.routes'
import instagram from '@/router/routes/analytics/instagram/instagram.routes'
import linkedin from '@/router/routes/analytics/linkedin/linkedin.routes'
import pinterest from '@/router/routes/analytics/pinterest/pinterest.routes'
import reports from '@/router/routes/analytics/reports/reports.routes'
import summary from '@/router/routes/analytics/summary/summary.routes'
import tiktok from '@/router/routes/analytics/tiktok/tiktok.routes'
import tiktokAds from '@/router/routes/analytics/tiktokAds/tiktokAds.routes'
import twitch from '@/router/routes/analytics/twitch/twitch.routes'
import twitter from '@/router/routes/analytics/twitter/twitter.routes'
import web from '@/router/routes/analytics/web/web.routes'
import youtube from '@/router/routes/analytics/youtube/youtube.routes'

/** By route key, in the order in which equal paths are decided. */
export const analyticsTables = {
  summary,
  web,
  facebook,
  instagram,
  twitter,
  linkedin,
  pinterest,
  tiktok,
  gmb,
  youtube,
  twitch,
  facebookAds,
  googleAds,
  tiktokAds,
  reports,
}

/**
 * `Object.values` keeps the order in which the keys are written, and `flat` removes just one
 * level. Facebook Ads, for example, adds five records in a row: its navigation page and four
 * pages.
 */
export default Object.values(analyticsTables).flat()
