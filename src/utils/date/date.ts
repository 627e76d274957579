import { TZDate } from '@date-fns/tz'
import { constructFrom, isAfter, isBefore, isSameDay } from 'date-fns'
import { dateToTimezone } from '@/utils/date'

/** The current time, on the clock of a time zone if one is given. */
export const now = (timezone?: string | null): Date =>
  timezone ? dateToTimezone(new Date(), timezone) : new Date()

/**
 * Whether both fall on one calendar day. A plain date beside a zoned one is read on the zoned one's clock,
 * whichever comes first.
 */
export function isSameDate(a: Date, b?: Date | null): boolean {
  if (!b) return false
  // date-fns reads both on the clock of the first.
  return a instanceof TZDate ? isSameDay(a, b) : isSameDay(b, a)
}

/** The current time on the clock of the zone, or without a zone on the date's own. */
const nowBeside = (date: Date, timezone?: string | null) =>
  timezone ? now(timezone) : constructFrom(date, Date.now())

export const isToday = (date: Date, timezone?: string | null): boolean =>
  isSameDay(nowBeside(date, timezone), date)

export function isSameHourAsNow(date: Date, timezone?: string | null): boolean {
  const current = nowBeside(date, timezone)
  return isSameDay(current, date) && current.getHours() === constructFrom(current, date).getHours()
}

export const isBeforeNow = (date: Date, timezone?: string | null): boolean => isBefore(date, now(timezone))

export const isAfterNow = (date: Date, timezone?: string | null): boolean => isAfter(date, now(timezone))

const minutesOfDay = (date: Date) => date.getHours() * 60 + date.getMinutes()

/** Compares the hours and minutes that both clocks show, whatever the days. */
export const isTimeBefore = (left: Date, right: Date): boolean => minutesOfDay(left) < minutesOfDay(right)

export const isTimeAfter = (left: Date, right: Date): boolean => minutesOfDay(left) > minutesOfDay(right)
