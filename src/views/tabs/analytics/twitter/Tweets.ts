/*
 * Sets up the table of the brand's tweets, whose visible columns and default order depend on the
 * permissions of the plan.
 */
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { hasPlanPermissions } from '@/services/permissions/current-permissions'
import { PlanPermission } from '@/services/permissions/models'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The permission is read inside the config function, so the answer is as fresh as the last call of
 * that function.
 */
export default postsPage(
  'Tweets',
  'evolution.twitter.tweets.list.title',
  'evolution.twitter.sections.tweetsPublished',
  () => {
    // Without the permission, date, likes and retweets remain visible and likes lead the order.
    const advanced = { visible: hasPlanPermissions(PlanPermission.ViewAdvancedAnalytics) }
    // Impressions spread the advanced options into an object of their own, so defaultOrderBy is
    // not added to the one the other restricted columns share.
    return {
      network: TWITTER,
      imageComponent: 'none',
      dataProvider: {
        handler: twitterService.getTweets,
        columns: [
          field('date', 'date', 'common.date.date'),
          // Of the two defaults, the first that the plan shows wins.
          metric('impressions', 'number', 'evolution.tables.twitter.impressions', {
            ...advanced,
            defaultOrderBy: true,
          }),
          metric('likes', 'number', 'evolution.tables.twitter.likes', { defaultOrderBy: true }),
          metric('retweets', 'number', 'evolution.tables.twitter.retweets'),
          metric('replies', 'number', 'evolution.tables.twitter.replies', advanced),
          metric('quotes', 'number', 'evolution.tables.twitter.quotes', advanced),
          metric('linkClicks', 'number', 'evolution.tables.twitter.linkclicks', advanced),
          metric('profileClicks', 'number', 'evolution.tables.twitter.profileclicks', advanced),
          metric('engagement', 'number', 'evolution.tables.twitter.engagement', advanced),
          metric('videoViews', 'number', 'evolution.tables.twitter.videoviews', advanced),
        ],
      },
    }
  },
)
