/*
 * Fetches the YouTube categories, with labels for the language passed as `lang`; `data` may be
 * missing or null.
 */
import { Repository } from '@/api/Repository'

export interface YoutubeCategory {
  /** What a post stores. */
  key: string
  label: string
}

class YouTubeCategoriesRepository extends Repository {
  retrieve(lang: string) {
    return this.get<{ data?: YoutubeCategory[] | null }>('api/v2/scheduler/catalogs/youtube/categories', {
      params: { lang },
    })
  }
}

export const youTubeCategoriesRepository = new YouTubeCategoriesRepository()
