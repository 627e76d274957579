import { differenceInDays, differenceInMinutes, startOfDay } from 'date-fns'
import { DATE_FNS_DATE_FORMATS, DATE_FNS_TIME_FORMATS } from '@/plugins/i18n'
import type { DateRange } from '@/services/range/models'

/** `radius` and `tension` are divided by the units in view, so that a long range stays legible. */
export const RESOLUTIONS = {
  days: {
    unit: 'day',
    length: 86_400_000,
    between: differenceInDays,
    patterns: DATE_FNS_DATE_FORMATS,
    radius: 500 / 24,
    tension: 288 / 24,
  },
  minutes: {
    unit: 'minute',
    length: 60_000,
    between: differenceInMinutes,
    patterns: DATE_FNS_TIME_FORMATS,
    radius: 1300 / 60,
    tension: 500 / 60,
  },
} as const

export type Resolution = keyof typeof RESOLUTIONS

/** The units that the closest zoom shows. */
const NARROWEST = 4
/** The pixels that a label needs, with the gap to the next. */
const LABEL_ROOM = 80

/**
 * Where a point stands on the axis. The older API sends instants and the newer one wall-clock times, so outside the
 * service's own zone the points of one day differ by hours.
 */
export const positionOf = (date: Date, resolution: Resolution) =>
  (resolution === 'days' ? startOfDay(date) : date).getTime()

/** How far the user can zoom and pan; the chart begins at the widest. */
export function limitsOf({ start, end }: DateRange, resolution: Resolution) {
  const { length, between } = RESOLUTIONS[resolution]
  const margin = length * (1 + Math.max(0, Math.floor((NARROWEST - between(end, start)) / 2)))
  return { min: start.getTime() - margin, max: end.getTime() + margin, minRange: NARROWEST * length }
}

/** The part of the axis that is in view, and its width in pixels. */
interface View {
  min: number
  max: number
  width: number
}

export function sizesOf({ min, max, width }: View, resolution: Resolution) {
  const { length, radius, tension } = RESOLUTIONS[resolution]
  const units = (max - min) / length
  return {
    pointRadius: radius / units < 0.5 ? 0 : Math.min(radius / units, 5),
    tension: Math.min(tension / units, 0.25),
    lineWidth: width / units < 2 ? 1.25 : 2,
    barRoom: Math.min((0.5 * width) / units, 32),
  }
}

/**
 * Which ticks get a label. Left to itself, Chart.js formats and measures one for each day of a year before it drops
 * most, and picks others at each step of a pan. These are counted from `origin`, or are the firsts of months.
 */
export function labelledTicks({ min, max, width }: View, origin: Date, resolution: Resolution) {
  const { length } = RESOLUTIONS[resolution]
  const room = (LABEL_ROOM * (max - min)) / width
  const step = Math.ceil(room / length)
  return ({ value }: { value: number }) => {
    if (value < min + room / 3 || value > max - room / 3) return false
    if (resolution === 'minutes' || step < 24)
      return Math.round((value - origin.getTime()) / length) % step === 0
    const date = new Date(value)
    return date.getDate() === 1 && (date.getFullYear() * 12 + date.getMonth()) % Math.ceil(step / 31) === 0
  }
}
