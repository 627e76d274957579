/** By their codes, each named in its own. The types and tests tell what another one needs. */
export const LANGUAGES = {
  en: 'English',
  es: 'Español',
  fr: 'Français',
  pt: 'Português',
  de: 'Deutsch',
  ja: '日本語',
} as const

export type Language = keyof typeof LANGUAGES
