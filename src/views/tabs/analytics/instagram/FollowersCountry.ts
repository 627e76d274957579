/*
 * Defines the chart page of Instagram followers by country.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { countryLabel } from '@/views/tabs/analytics/common/chart/labels'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

/**
 * The label callback turns each label from the service into the one shown; the cities page does
 * without it.
 */
export default chartPage(
  'FollowersCountry',
  'evolution.instagram.geographic.followersByCountry',
  'evolution.instagram.sections.demographics',
  () => ({
    network: INSTAGRAM,
    dataProvider: { handler: () => instagramService.getFollowersByCountry(), labelCallback: countryLabel },
  }),
)
