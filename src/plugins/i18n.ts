import { TZDate } from '@date-fns/tz'
import { isValid, type Locale } from 'date-fns'
import { enUS } from 'date-fns/locale/en-US'
import { createI18n } from 'vue-i18n'
import { http } from '@/api/http'
import english from '@/catalogues/en'
import { type Language, LANGUAGES } from '@/catalogues/languages'
import type { Messages } from '@/catalogues/namespaces'
import { getLanguageTag } from '@/platform/device'
import { getLogger } from '@/plugins/logger'
import { statusManager } from '@/services/StatusManager'
import { setNumberLanguage } from '@/utils/format/format-number'

const logger = getLogger('i18n')

type Named = Record<string, unknown>

export const DEFAULT_LOCALE = 'en'

/** The help centre's languages; the first one serves all others. */
export const SUPPORTED_LOCALES_IN_QUORVELLA_HELP: readonly Language[] = ['en', 'es']

export const DATE_FNS_DATE_FORMATS: Record<Language, string> = {
  en: 'MMM d',
  es: 'd MMM',
  fr: 'd MMM',
  pt: 'd MMM',
  de: 'd MMM',
  ja: 'MMMdo',
}

export const DATE_FNS_TIME_FORMATS: Record<Language, string> = {
  en: 'h:mm a',
  es: 'H:mm',
  fr: 'H:mm',
  pt: 'H:mm',
  de: 'H:mm',
  ja: 'H:mm',
}

/** 0 is Sunday. */
export const WEEK_STARTS_ON: Record<Language, 0 | 1> = { en: 0, es: 1, fr: 1, pt: 0, de: 1, ja: 0 }

const day = { year: 'numeric', month: 'long', day: 'numeric' } as const
const shortDay = { year: 'numeric', month: 'short', day: 'numeric' } as const
const time = { hour: 'numeric', minute: 'numeric' } as const

export const DEFAULT_DATETIME_FORMATS = {
  weekday: { weekday: 'short' },
  monthYear: { year: 'numeric', month: 'long' },
  time,
  compact: { year: '2-digit', month: 'short', day: 'numeric' },
  short: shortDay,
  shortFull: { ...shortDay, ...time },
  medium: day,
  long: { ...day, ...time },
  dateFull: { ...day, weekday: 'long' },
  full: { ...day, weekday: 'long', hour: 'numeric' },
  months: { year: 'numeric', month: 'long' },
} as const satisfies Record<string, Intl.DateTimeFormatOptions>

export type DatetimeFormat = keyof typeof DEFAULT_DATETIME_FORMATS

export const i18n = createI18n({
  legacy: false,
  locale: DEFAULT_LOCALE as string,
  fallbackLocale: DEFAULT_LOCALE,
  messages: { en: english },
  datetimeFormats: Object.fromEntries(Object.keys(LANGUAGES).map(code => [code, DEFAULT_DATETIME_FORMATS])),
  // Other languages fall back to English; a key that English lacks is a fault of the app, and tests listen for it.
  missing(language, key) {
    if (language === DEFAULT_LOCALE) reportError(new Error(`There is no text for "${key}"`))
  },
  missingWarn: false,
  fallbackWarn: false,
  warnHtmlMessage: false,
})

const { locale } = i18n.global

/** Followed by whatever reads it in a template or a computed value. */
export const currentLanguage = () => locale.value as Language

export const t = (key: string, named: Named = {}): string => i18n.global.t(key, named)

/** The plural form for a count, which also fills `{count}`. The call writes into the values that it gets. */
export const tc = (key: string, count: number, named?: Named): string =>
  i18n.global.t(key, { ...named }, count)

/** Whether the current language itself has the text; English isn't asked. */
export const te = (key: string): boolean => i18n.global.te(key, locale.value)

/** For a code of the service's: one that the catalogue doesn't know is shown as it came. */
export const textOr = (key: string, code: string): string => (te(key) ? t(key) : code)

/** `Intl` ignores the zone that a zoned date carries. */
export function d(date: Date, format: DatetimeFormat): string {
  if (!isValid(date)) return ''
  return i18n.global.d(date, { key: format, ...(date instanceof TZDate && { timeZone: date.timeZone }) })
}

const catalogues = import.meta.glob<{ default: Messages }>(['../catalogues/*/index.ts', '!**/en/index.ts'])

/** The Portuguese texts and dates are those of Brazil, as in the platform's own formats. */
const dateLocales: Record<string, () => Promise<Locale>> = {
  es: async () => (await import('date-fns/locale/es')).es,
  fr: async () => (await import('date-fns/locale/fr')).fr,
  pt: async () => (await import('date-fns/locale/pt-BR')).ptBR,
  de: async () => (await import('date-fns/locale/de')).de,
  ja: async () => (await import('date-fns/locale/ja')).ja,
} satisfies Record<Exclude<Language, typeof DEFAULT_LOCALE>, unknown>

const loaded = new Map<string, Locale>([[DEFAULT_LOCALE, enUS]])

/** The current language for `date-fns`. */
export const dateFnsLocale = (): Locale => loaded.get(currentLanguage()) ?? enUS

async function fetchLanguage(code: string) {
  const catalogue = catalogues[`../catalogues/${code}/index.ts`]
  const dateLocale = dateLocales[code]
  if (!catalogue || !dateLocale) throw new Error(`There are no texts in "${code}"`)
  const [messages, dates] = await Promise.all([catalogue(), dateLocale()])
  i18n.global.setLocaleMessage(code, messages.default)
  loaded.set(code, dates)
}

/** Everything that follows the language changes at once. */
export function setI18nLanguage(code: string) {
  locale.value = code
  http.setLanguage(code)
  document.documentElement.lang = code
  setNumberLanguage(code)
}

let lastAsked = 0

/** Fetches a language when it's first needed and makes it current. Without its texts the app speaks English. */
export async function loadLanguageAsync(code: string): Promise<void> {
  const asked = ++lastAsked
  try {
    if (!loaded.has(code)) await fetchLanguage(code)
  } catch (error) {
    logger.error(`The language "${code}" could not be loaded`, error)
    if (asked === lastAsked) void loadLanguageAsync(DEFAULT_LOCALE)
    return
  }
  // Of two loads under way the one asked for last counts, whichever is fetched first.
  if (asked === lastAsked) setI18nLanguage(code)
}

/** The language of the signed-in account, else the device's. */
export async function loadLanguage(): Promise<void> {
  // The account is read after the wait, so that an overtaken call chooses what the newest one would.
  const [deviceLanguage] = (await getLanguageTag().catch(() => '')).split('-')
  const accountLanguage = statusManager.getCurrentAccountLanguage()
  const source = accountLanguage ? 'account' : deviceLanguage ? 'device' : 'default configuration'
  const code = accountLanguage || deviceLanguage || DEFAULT_LOCALE
  logger.info(`Language set from the ${source}: ${code}`)
  await loadLanguageAsync(code)
}
