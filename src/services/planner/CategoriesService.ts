/*
 * Fetches YouTube's categories for a language through the inherited `call`; an answer without data
 * becomes an empty list, so callers can iterate.
 */
import { youTubeCategoriesRepository } from '@/api/v2/scheduler/catalogs/YouTubeCategoriesRepository'
import { AbstractService } from '@/services/AbstractService'

class CategoriesService extends AbstractService {
  readonly logName = 'CategoriesService'

  async getYoutubeCategories(language: string) {
    return (await this.call(() => youTubeCategoriesRepository.retrieve(language))).data ?? []
  }
}

export const categoriesService = new CategoriesService()
