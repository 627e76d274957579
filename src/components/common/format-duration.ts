import humanizeDuration, { type Unit } from 'humanize-duration'
import type { Language } from '@/catalogues/languages'

export type DurationUnit = Unit

export interface DurationFormatOptions {
  /** Of the value. */
  valueUnits?: string
  language?: string
  /** That the text may use, the largest first. */
  outputUnits?: DurationUnit[]
}

const UNITS = ['y', 'mo', 'w', 'd', 'h', 'm', 's', 'ms'] as const

/** One character for each unit, but where it would say something else: "2時" is two o'clock. */
const LABELS: Record<Language, ArrayLike<string>> = {
  en: 'ymwdhmsm',
  es: 'amsdhmsm',
  fr: 'amsjhmsm',
  pt: 'amsdhmsm',
  de: 'JMWThmsm',
  ja: ['年', 'か月', '週間', '日', '時間', '分', '秒', 'ミリ秒'],
}

const languages = Object.fromEntries(
  Object.entries(LABELS).map(([language, labels]) => [
    language,
    Object.fromEntries(UNITS.map((unit, index) => [unit, () => labels[index] ?? ''])),
  ]),
)

const humanize = humanizeDuration.humanizer({
  languages,
  fallbacks: ['en'],
  spacer: '',
  delimiter: ' ',
  round: true,
})

const SECONDS: Partial<Record<string, number>> = { minutes: 60, hours: 3600 }

/** A time span in short: "2h 20m 3s". */
export function formatDuration(
  value: number | null | undefined,
  { valueUnits = 'seconds', language = 'en', outputUnits = ['h', 'm', 's'] }: DurationFormatOptions = {},
): string {
  if (value == null) return ''
  const seconds = (Number(value) || 0) * (SECONDS[valueUnits] ?? 1)
  return humanize(seconds * 1000, { language, units: outputUnits })
}
