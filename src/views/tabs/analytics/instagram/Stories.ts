/*
 * Defines the table page of published Instagram stories, with their reach, replies, exits and taps
 * back and forward.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Date carries the default order here, where the tables of posts and reels use comments. No modal
 * component is given, so the page keeps its default. Paid figures are limited to reach.
 */
export default postsPage(
  'Stories',
  'evolution.instagram.stories.list.title',
  'evolution.instagram.sections.storiesPublished',
  () => ({
    network: INSTAGRAM,
    dataProvider: {
      handler: instagramService.getStories,
      columns: [
        field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
        field('type', 'type', 'evolution.tables.instagram.type'),
        metric('impressions', 'number', 'evolution.tables.instagram.impressions'),
        metric('reach', 'number', 'evolution.tables.instagram.reachOrganic'),
        metric('reachPaid', 'number', 'evolution.tables.instagram.reachPaid'),
        metric('replies', 'number', 'evolution.tables.instagram.repliesOrganic'),
        metric('tapsBack', 'number', 'evolution.tables.instagram.tapsbackOrganic'),
        metric('tapsForward', 'number', 'evolution.tables.instagram.tapsforwardOrganic'),
        metric('exits', 'number', 'evolution.tables.instagram.exitsOrganic'),
      ],
    },
  }),
)
