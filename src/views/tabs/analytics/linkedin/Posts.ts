/*
 * Defines the table of LinkedIn posts, from the handler that fetches them to the columns with
 * their formats and text keys.
 */
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { LINKED_IN } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Posts start out ordered by reactions, not by date as the stories do. The two watch times use the
 * 'secs' format instead of 'number'. The text key of avgTimeWatched ends in
 * timeWatchedForVideoViews, so a search for the column's own name does not find its label.
 */
export default postsPage(
  'Posts',
  'evolution.linkedin.posts.list.title',
  'evolution.linkedin.sections.postsPublished',
  () => ({
    network: LINKED_IN,
    dataProvider: {
      handler: linkedinService.getPosts,
      columns: [
        field('date', 'date', 'common.date.date'),
        metric('reactions', 'number', 'evolution.tables.linkedin.reactions', { defaultOrderBy: true }),
        metric('comments', 'number', 'evolution.tables.linkedin.comments'),
        metric('clicks', 'number', 'evolution.tables.linkedin.clicks'),
        metric('impressions', 'number', 'evolution.tables.linkedin.impressions'),
        metric('engagement', 'number', 'evolution.tables.linkedin.engagement'),
        metric('videoViews', 'number', 'evolution.tables.linkedin.videoViews'),
        metric('viewers', 'number', 'evolution.tables.linkedin.viewers'),
        metric('timeWatched', 'secs', 'evolution.tables.linkedin.timeWatched'),
        metric('avgTimeWatched', 'secs', 'evolution.tables.linkedin.timeWatchedForVideoViews'),
      ],
    },
  }),
)
