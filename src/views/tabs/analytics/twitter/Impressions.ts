/*
 * Sets up the chart of Twitter impressions. trafficChart builds the whole config from the network
 * and a loader, which passes both the date range and the timezone to getImpressionsStats.
 */
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'
import { trafficChart } from '@/views/tabs/analytics/common/chart/traffic'

export default chartPage(
  'Impressions',
  'evolution.twitter.tweets.impressions.title',
  'evolution.twitter.sections.tweetsPublished',
  () => trafficChart(TWITTER, (range, timezone) => twitterService.getImpressionsStats(range, timezone)),
)
