/*
 * Sets up the chart that splits Twitch subscriptions by tier. The colours come in the same order
 * the Subscribers page gives to tier1, tier2, tier3 and gifts.
 */
import { t } from '@/plugins/i18n'
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'Distribution',
  'evolution.twitch.stats.distribution.title',
  'evolution.twitch.sections.subscriptions',
  () => ({
    network: TWITCH,
    ignoresDateRange: false,
    isPercent: false,
    customColorArray: ['blue', 'teal', 'pink', 'purple'],
    dataProvider: {
      // Only the date range is passed on to the service.
      handler: range => twitchService.getDistributionStats(range),
      // A tier of tier1 gives evolution.twitch.subscribers.boxes.tier1, the same label the
      // Subscribers page uses.
      labelCallback: tier => t(`evolution.twitch.subscribers.boxes.${tier}`),
    },
  }),
)
