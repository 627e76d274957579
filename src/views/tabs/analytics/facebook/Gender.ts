/*
 * Defines the chart page for the gender figures of a Facebook page. The handler passes the service
 * no range, and genderLabel goes along as the callback for the labels.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { genderLabel } from '@/views/tabs/analytics/common/chart/labels'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'Gender',
  'evolution.facebook.page.demographic.gender',
  'evolution.facebook.page.sections.demographics',
  () => ({
    network: FACEBOOK,
    dataProvider: { handler: () => facebookPageService.getGenderStats(), labelCallback: genderLabel },
  }),
)
