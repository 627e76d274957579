/*
 * Defines the table of LinkedIn stories, a shorter counterpart of the posts table with a handler
 * of its own.
 */
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { LINKED_IN } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Stories start out ordered by date. They share the text keys of their columns with the posts
 * table, so rewording one of those labels changes both tables.
 */
export default postsPage(
  'Stories',
  'evolution.linkedin.stories.list.title',
  'evolution.linkedin.sections.stories',
  () => ({
    network: LINKED_IN,
    dataProvider: {
      handler: linkedinService.getStories,
      columns: [
        field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
        metric('impressions', 'number', 'evolution.tables.linkedin.impressions'),
        metric('clicks', 'number', 'evolution.tables.linkedin.clicks'),
        metric('engagement', 'number', 'evolution.tables.linkedin.engagement'),
        metric('timeWatched', 'secs', 'evolution.tables.linkedin.timeWatched'),
      ],
    },
  }),
)
