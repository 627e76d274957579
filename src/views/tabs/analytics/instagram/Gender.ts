/*
 * Defines the chart page of Instagram followers by gender.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { genderLabel } from '@/views/tabs/analytics/common/chart/labels'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

/**
 * Labels go through genderLabel before they are shown. The handler ignores any arguments, so the
 * figures cannot follow a date range.
 */
export default chartPage(
  'Gender',
  'evolution.instagram.demographic.gender',
  'evolution.instagram.sections.demographics',
  () => ({
    network: INSTAGRAM,
    dataProvider: { handler: () => instagramService.getGenderStats(), labelCallback: genderLabel },
  }),
)
