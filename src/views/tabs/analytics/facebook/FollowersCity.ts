/*
 * Defines the chart page for a Facebook page's followers by city. Unlike the one by country, it
 * gives no labelCallback for the entries.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'FollowersCity',
  'evolution.facebook.page.geographic.followersByCity',
  'evolution.facebook.page.sections.demographics',
  () => ({
    network: FACEBOOK,
    dataProvider: { handler: () => facebookPageService.getFollowersByCity() },
  }),
)
