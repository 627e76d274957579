/*
 * Offers figures over time for the reviews, photos and posts of a Google business profile. `total`
 * exists in all three classes and reads another count in each: `posts.total(range)` asks for
 * `api/stats/timeline/gmbPostCount`.
 */
import { EvolutionTimelineRepository, metricsOf } from '@/api/v1/evolution/EvolutionTimelineRepository'

class GoogleMyBusinessReviewsRepository extends metricsOf(EvolutionTimelineRepository, {
  starRating: 'timeline/gmbReviewStarRating',
  total: 'timeline/gmbReviewCount',
}) {}

class GoogleMyBusinessPhotosAndVideosRepository extends metricsOf(EvolutionTimelineRepository, {
  photos: 'timeline/gmbPhotoViews',
  total: 'timeline/gmbPhotoCount',
}) {}

class GoogleMyBusinessPostsRepository extends metricsOf(EvolutionTimelineRepository, {
  views: 'timeline/gmbPostViews',
  total: 'timeline/gmbPostCount',
}) {}

export const reviews = new GoogleMyBusinessReviewsRepository()
export const photosAndVideos = new GoogleMyBusinessPhotosAndVideosRepository()
export const posts = new GoogleMyBusinessPostsRepository()
