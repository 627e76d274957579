/*
 * Defines the chart page for the age figures of a Facebook page, as a bar chart; its handler
 * passes the service no date range.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'Age',
  'evolution.facebook.page.demographic.age',
  'evolution.facebook.page.sections.demographics',
  () => ({
    network: FACEBOOK,
    chart: 'bar',
    dataProvider: { handler: () => facebookPageService.getAgeStats() },
  }),
)
