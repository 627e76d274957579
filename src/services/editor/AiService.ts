/*
 * Asks the service for suggested texts and for its languages, and shapes both answers for the app.
 * Requests go through the inherited `call`; the texts come back trimmed, the languages with a name
 * looked up in the app's translations.
 */
import { API_LONG_OPERATION_TIMEOUT } from '@/api/http'
import { type LanguageRaw, languagesRepository } from '@/api/v2/integrations/LanguagesRepository'
import {
  type TextsCompletionParams,
  textsCompletionRepository,
} from '@/api/v2/integrations/TextsCompletionRepository'
import { textOr } from '@/plugins/i18n'
import { AbstractService } from '@/services/AbstractService'
import { readable } from '@/utils/readable'

export interface LocaleLanguage {
  /** Absent where the service is to choose. */
  locale?: string
  language: string
}

/**
 * The two fields left out are set by `getCopies` itself.
 */
export type CopiesRequest = Omit<TextsCompletionParams, 'numPosts' | 'timeout'>

/** The service takes minutes at busy times. */
const GENERATION_TIMEOUT = API_LONG_OPERATION_TIMEOUT

/**
 * For the locale 'es' the key is languages.es; the service's own name is passed along as the
 * fallback.
 */
const mapLanguageToLocaleLanguage = ({ locale, language }: LanguageRaw): LocaleLanguage => ({
  locale,
  language: textOr(`languages.${locale}`, language),
})

class AiService extends AbstractService {
  readonly logName = 'AiService'

  /** Each call uses up one of the brand's generations of the month. */
  async getCopies(request: CopiesRequest): Promise<string[]> {
    // The request is spread first, so that the fixed number and timeout win over fields of the
    // same name.
    const params = { ...request, numPosts: 5, timeout: GENERATION_TIMEOUT }
    const { data } = await this.call(() => textsCompletionRepository.search(params))
    return data.flatMap(readable(copy => copy.trim()))
  }

  async getLanguages(): Promise<LocaleLanguage[]> {
    const { data } = await this.call(() => languagesRepository.retrieve())
    // An answer without data gives an empty list.
    return (data ?? []).map(mapLanguageToLocaleLanguage)
  }
}

export const aiService = new AiService()
