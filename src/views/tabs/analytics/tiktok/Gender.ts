/*
 * Breaks down a TikTok account's audience by gender. As with countries, the handler passes no
 * range on, so the request is the same for any dates.
 */
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import { genderLabel } from '@/views/tabs/analytics/common/chart/labels'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'Gender',
  'evolution.tiktok.demographic.gender',
  'evolution.tiktok.sections.demographics',
  () => ({
    network: TIKTOK,
    dataProvider: { handler: () => tiktokService.getGenderStats(), labelCallback: genderLabel },
  }),
)
