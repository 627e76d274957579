/*
 * Defines the bar chart page of Instagram audience ages.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

/**
 * The handler takes no arguments, so a date range would never reach the service.
 */
export default chartPage(
  'Age',
  'evolution.instagram.demographic.age',
  'evolution.instagram.sections.demographics',
  () => ({
    network: INSTAGRAM,
    chart: 'bar',
    dataProvider: { handler: () => instagramService.getAgeStats() },
  }),
)
