import { shallowRef } from 'vue'
import type { Language } from '@/catalogues/languages'

export interface NumberFormatOptions {
  /** Two decimals, at most two, or none. */
  decimals?: 'always' | 'auto' | 'never'
  abbreviate?: boolean
  sign?: boolean
  percent?: boolean
}

interface Convention {
  locale: string
  /** For thousands, millions, thousands of millions and millions of millions. */
  suffixes: readonly string[]
}

const ENGLISH: Convention = { locale: 'en-US', suffixes: ['K', 'M', 'B', 'T'] }
// The platform would write 1234 without a point in Spanish and with a blank in French.
const CONTINENTAL: Convention = { locale: 'de-DE', suffixes: ['K', 'M', 'MM', 'B'] }
const CONVENTIONS: Record<string, Convention> = {
  en: ENGLISH,
  es: CONTINENTAL,
  fr: CONTINENTAL,
  pt: CONTINENTAL,
  de: CONTINENTAL,
  ja: ENGLISH,
} satisfies Record<Language, Convention>

/** Reactive, so that the numbers on a screen follow a change of language. */
const convention = shallowRef(ENGLISH)

/** The language switch calls this; everyone else only formats. */
export function setNumberLanguage(language: string) {
  convention.value = CONVENTIONS[language] ?? ENGLISH
}

/** Making a number format takes far longer than using it. */
const formats = new Map<string, Intl.NumberFormat>()

function formatOf(locale: string, decimals: NumberFormatOptions['decimals']) {
  const key = `${locale} ${decimals}`
  let format = formats.get(key)
  if (!format) {
    format = new Intl.NumberFormat(locale, {
      minimumFractionDigits: decimals === 'always' ? 2 : 0,
      maximumFractionDigits: decimals === 'always' || decimals === 'auto' ? 2 : 0,
      // What is rounded to zero has no sign.
      signDisplay: 'negative',
    })
    formats.set(key, format)
  }
  return format
}

/** The number as the current language writes it. A percentage comes as such: 12.5 is 12.5%. */
export function formatNumber(
  value: number | null | undefined,
  { decimals = 'auto', abbreviate = false, sign = false, percent = false }: NumberFormatOptions = {},
): string {
  if (value == null || Number.isNaN(value)) return ''

  const { locale, suffixes } = convention.value
  let text = value > 0 ? '∞' : '-∞'
  if (Number.isFinite(value)) {
    const size = Math.abs(value)
    // What counts is the number as it's shown: 999,999 would read "1,000K".
    const isLong = (scale: number) => Number((size / scale).toFixed(decimals === 'never' ? 0 : 2)) >= 1000
    const unit = abbreviate ? [1, 1e3, 1e6, 1e9].filter(isLong).length : 0
    text = formatOf(locale, decimals).format(value / 1000 ** unit) + (suffixes[unit - 1] ?? '')
  }
  return (sign && value > 0 ? '+' : '') + text + (percent ? '%' : '')
}

/** The number cut, never rounded, after some decimals. */
export function toTruncatedString(value: number, decimals = 2): string {
  const [whole = '', fraction = ''] = String(value).split('.')
  const kept = fraction.slice(0, decimals)
  return kept ? `${whole}.${kept}` : whole
}
