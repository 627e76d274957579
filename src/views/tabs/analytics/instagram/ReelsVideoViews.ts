/*
 * Defines the chart page of video views on Instagram reels, built by the shared traffic chart.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'
import { trafficChart } from '@/views/tabs/analytics/common/chart/traffic'

/**
 * The title reuses the key of the tables' video views column, so both change together.
 */
export default chartPage(
  'ReelsVideoViews',
  'evolution.tables.instagram.videoViews',
  'evolution.instagram.sections.reelsPublished',
  () =>
    trafficChart(INSTAGRAM, (range, timezone) => instagramService.getReelsImpressionsStats(range, timezone)),
)
