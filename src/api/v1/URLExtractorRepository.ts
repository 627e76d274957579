/*
 * Asks the service for the title, description and picture of a web page.
 */
import { LegacyRepository } from '@/api/LegacyRepository'

export interface FacebookScraperResultRaw {
  title?: string | null
  description?: string | null
  picture?: string | null
}

export class URLExtractorRepository extends LegacyRepository {
  /** The body may be empty. */
  fromFacebook(url: string) {
    const urlInfo = /^https?:\/\//i.test(url) ? url : `http://${url}`
    return this.get<FacebookScraperResultRaw | '' | null>('api/stats/rt/urlextractor/facebook', {
      params: { urlInfo },
    })
  }
}

export const urlExtractor = new URLExtractorRepository()
