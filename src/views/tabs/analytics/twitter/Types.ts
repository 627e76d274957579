import { textOr } from '@/plugins/i18n'
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

export default chartPage(
  'Types',
  'evolution.twitter.tweets.types.title',
  'evolution.twitter.sections.tweetsPublished',
  () => ({
    network: TWITTER,
    ignoresDateRange: false,
    isPercent: false,
    dataProvider: {
      handler: range => twitterService.getTypesStats(range),
      labelCallback: type => textOr(`evolution.twitter.tweets.types.${type.toLowerCase()}`, type),
    },
  }),
)
