/*
 * Lists the profile's photos and videos with the date and type columns of the shared media list.
 */
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'
import { mediaListOf } from './lists'

export default postsPage(
  'PhotosAndVideosList',
  'evolution.gmb.photosAndVideos.list.title',
  'evolution.gmb.sections.photosAndVideos',
  () => mediaListOf(gmbService.getPhotosAndVideos),
)
