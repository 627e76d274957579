/*
 * Lists the profile's posts, with the same columns as the photos and videos.
 */
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'
import { mediaListOf } from './lists'

export default postsPage('PostsList', 'evolution.gmb.posts.list.title', 'evolution.gmb.sections.posts', () =>
  mediaListOf(gmbService.getPosts),
)
