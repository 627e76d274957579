/*
 * Defines the table page of hashtags used in Instagram posts, ordered by impressions unless
 * another column is chosen.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/**
 * Rows are hashtags and not posts, so the image component is none. The posts column is labeled as
 * a count, being the number for that hashtag.
 */
export default postsPage(
  'Hashtags',
  'evolution.instagram.hashtags.list.title',
  'evolution.instagram.sections.postsPublished',
  () => ({
    network: INSTAGRAM,
    imageComponent: 'none',
    dataProvider: {
      handler: instagramService.getHashtags,
      columns: [
        metric('impressions', 'number', 'evolution.tables.instagram.impressions', { defaultOrderBy: true }),
        metric('posts', 'number', 'evolution.tables.instagram.count'),
        metric('likes', 'number', 'evolution.tables.instagram.likes'),
        metric('comments', 'number', 'evolution.tables.instagram.comments'),
      ],
    },
  }),
)
