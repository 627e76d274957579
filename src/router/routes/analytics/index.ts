import facebook from '@/router/routes/analytics/facebook.routes'
import facebookAds from '@/router/routes/analytics/facebookAds.routes'
import gmb from '@/router/routes/analytics/gmb.routes'
import googleAds from '@/router/routes/analytics/googleAds.routes'
import instagram from '@/router/routes/analytics/instagram.routes'
import linkedin from '@/router/routes/analytics/linkedin.routes'
import pinterest from '@/router/routes/analytics/pinterest.routes'
import reports from '@/router/routes/analytics/reports.routes'
import summary from '@/router/routes/analytics/summary.routes'
import tiktok from '@/router/routes/analytics/tiktok.routes'
import tiktokAds from '@/router/routes/analytics/tiktokAds.routes'
import twitch from '@/router/routes/analytics/twitch.routes'
import twitter from '@/router/routes/analytics/twitter.routes'
import web from '@/router/routes/analytics/web.routes'
import youtube from '@/router/routes/analytics/youtube.routes'

/** In the order in which equal paths are decided. */
export default [
  ...summary,
  ...web,
  ...facebook,
  ...instagram,
  ...twitter,
  ...linkedin,
  ...pinterest,
  ...tiktok,
  ...gmb,
  ...youtube,
  ...twitch,
  ...facebookAds,
  ...googleAds,
  ...tiktokAds,
  ...reports,
]
