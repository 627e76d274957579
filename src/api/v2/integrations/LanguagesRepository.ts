/*
 * Fetches the languages of the AI integration; `data` can be null instead of an empty list.
 */
import { Repository } from '@/api/Repository'

export interface LanguageRaw {
  locale: string
  language: string
}

class LanguagesRepository extends Repository {
  retrieve() {
    return this.get<{ data: LanguageRaw[] | null }>('api/v2/integrations/ai/languages')
  }
}

export const languagesRepository = new LanguagesRepository()
