/*
 * Defines the chart page of impressions on Instagram posts, built by the shared traffic chart.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'
import { trafficChart } from '@/views/tabs/analytics/common/chart/traffic'

/**
 * The service needs both range and timezone. The title key sits under Facebook, so editing that
 * text changes this page.
 */
export default chartPage(
  'Impressions',
  'evolution.facebook.page.posts.impressions.title',
  'evolution.instagram.sections.postsPublished',
  () => trafficChart(INSTAGRAM, (range, timezone) => instagramService.getImpressionsStats(range, timezone)),
)
