/*
 * Breaks down a TikTok account's followers by country. The handler passes no range to the service,
 * so the chosen dates have no part in the request.
 */
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { countryLabel } from '@/views/tabs/analytics/common/chart/labels'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'FollowersCountry',
  'evolution.tiktok.geographic.followersByCountry',
  'evolution.tiktok.sections.demographics',
  () => ({
    network: TIKTOK,
    dataProvider: { handler: () => tiktokService.getFollowersByCountry(), labelCallback: countryLabel },
  }),
)
