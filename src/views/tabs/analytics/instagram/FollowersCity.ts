/*
 * Defines the chart page of Instagram followers by city.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

/**
 * No chart type is given, so the default applies, and the handler takes no date range.
 */
export default chartPage(
  'FollowersCity',
  'evolution.instagram.geographic.followersByCity',
  'evolution.instagram.sections.demographics',
  () => ({
    network: INSTAGRAM,
    dataProvider: { handler: () => instagramService.getFollowersByCity() },
  }),
)
