/*
 * Defines the chart page that splits Instagram posts by type.
 */
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { postTypeLabel } from '@/views/tabs/analytics/common/chart/labels'
import { chartPage } from '@/views/tabs/analytics/common/chart/pages'

/**
 * The handler passes the range on, which goes with ignoresDateRange being false. Values are not
 * percentages, and postTypeLabel supplies the labels.
 */
export default chartPage(
  'Types',
  'evolution.facebook.page.posts.types.title',
  'evolution.instagram.sections.postsPublished',
  () => ({
    network: INSTAGRAM,
    ignoresDateRange: false,
    isPercent: false,
    dataProvider: { handler: range => instagramService.getTypesStats(range), labelCallback: postTypeLabel },
  }),
)
