/*
 * Sets up the table page for a Facebook page's reels, with rows from getReels and a default order
 * by the social actions on them.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * The fields have other names than their headings: blueReelsPlayCount stands under the key for
 * video views, postImpressionsUnique under reach and postVideoReactions under likes.
 */
export default postsPage(
  'Reels',
  'evolution.facebook.page.reels.list.title',
  'evolution.facebook.page.sections.reelsPublished',
  () => ({
    network: FACEBOOK,
    dataProvider: {
      handler: facebookPageService.getReels,
      columns: [
        field('date', 'date', 'common.date.date'),
        metric('blueReelsPlayCount', 'number', 'evolution.tables.facebook.videoviews'),
        metric('postImpressionsUnique', 'number', 'evolution.tables.facebook.reach'),
        metric('postVideoReactions', 'number', 'evolution.tables.facebook.likes'),
        metric('postVideoSocialActions', 'number', 'evolution.tables.facebook.actions', {
          defaultOrderBy: true,
        }),
        metric('engagement', 'number', 'evolution.tables.facebook.engagement'),
      ],
    },
  }),
)
