import { formatDuration } from '@/components/common/format-duration'
import { currentLanguage, t } from '@/plugins/i18n'
import type { ValueKind } from '@/services/analytics/common/timeline/models'
import { formatNumber } from '@/utils/format/format-number'

const DURATION_UNITS: Partial<Record<ValueKind, string>> = {
  secs: 'seconds',
  mins: 'minutes',
  hours: 'hours',
}

function formatAmount(value: number, kind: ValueKind, sign: boolean) {
  const valueUnits = DURATION_UNITS[kind]
  if (!valueUnits) return formatNumber(value, { abbreviate: true, sign, percent: kind === 'percent' })
  // The library writes a negative span like a positive one.
  const prefix = value < 0 ? '-' : sign && value > 0 ? '+' : ''
  return prefix + formatDuration(value, { valueUnits, language: currentLanguage() })
}

/** The text of a figure, or nothing when there is none to show. */
export function formatValue(value?: number | string | boolean | null, kind: ValueKind = 'number') {
  if (value == null) return undefined
  if (kind === 'string') return String(value)
  if (kind === 'i18nKey') return value ? t(String(value)) : undefined
  if (kind === 'boolean') {
    return t(value === true || value === 1 || value === 'true' ? 'common.booleans.yes' : 'common.booleans.no')
  }
  const amount = Number(value)
  if (!Number.isFinite(amount)) return undefined
  return kind === 'ratio5' ? `${formatNumber(amount)} / 5` : formatAmount(amount, kind, false)
}

/** What is rounded to zero. */
export const isNothing = (text = '') => !/[1-9]/.test(text)

/** A change against the previous period: "+12 (8.70%)". */
export function formatChange(absolute?: number, percent?: number, kind: ValueKind = 'number') {
  const amount = absolute === undefined ? undefined : formatAmount(absolute, kind, true)
  const share =
    percent === undefined ? undefined : formatNumber(percent, { decimals: 'always', percent: true })
  // A price per click often moves by less than a cent, and "0 (-0.87%)" would contradict itself.
  if (absolute && share && isNothing(amount)) return share
  return amount && share ? `${amount}\u00a0(${share})` : (amount ?? share)
}
