/*
 * Defines the chart page for a Facebook page's followers by country. The handler passes the
 * service no range, and countryLabel goes along as the callback for the entries' labels.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { countryLabel } from '@/views/tabs/analytics/common/chart/labels'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'FollowersCountry',
  'evolution.facebook.page.geographic.followersByCountry',
  'evolution.facebook.page.sections.demographics',
  () => ({
    network: FACEBOOK,
    dataProvider: { handler: () => facebookPageService.getFollowersByCountry(), labelCallback: countryLabel },
  }),
)
