import { TZDate } from '@date-fns/tz'
import { format, isValid, parse } from 'date-fns'
import type { Context } from 'hono'

/** The first and the last day that a request asks for, as `yyyy-MM-dd`. */
export interface Days {
  first: string
  last: string
}

/** The older API takes `start` and `end` as days; the newer one `from` and `to`, with an offset or without. */
const RANGE_FORMS = {
  days: { names: ['start', 'end'], shape: /^(\d{4})(\d\d)(\d\d)$/ },
  offset: { names: ['from', 'to'], shape: /^(\d{4})-(\d\d)-(\d\d)T\d\d:\d\d:\d\d[+-]\d\d:\d\d$/ },
  local: { names: ['from', 'to'], shape: /^(\d{4})-(\d\d)-(\d\d)T\d\d:\d\d:\d\d$/ },
}

export type RangeForm = keyof typeof RANGE_FORMS

const isDay = (day?: string): day is string => !!day && isValid(parse(day, 'yyyy-MM-dd', 0))

/** The asked range, if it comes in one of the given forms and doesn't end before it begins. */
export function askedDays(c: Context, ...forms: RangeForm[]): Days | undefined {
  for (const form of forms) {
    const { names, shape } = RANGE_FORMS[form]
    const [first, last] = names.map(name =>
      shape
        .exec(c.req.query(name) ?? '')
        ?.slice(1)
        .join('-'),
    )
    if (isDay(first) && isDay(last) && first <= last) return { first, last }
  }
}

/** The day that an instant falls on in a zone. */
export const dayOf = (instant: Date | number, timezone: string) =>
  format(new TZDate(+instant, timezone), 'yyyy-MM-dd')

/** The newer API's date: a wall clock without offset, and its zone. */
export const dateTimeInfo = (instant: Date | number, timezone: string) => ({
  dateTime: format(new TZDate(+instant, timezone), "yyyy-MM-dd'T'HH:mm:ss"),
  timezone,
})

/** The instant at which the clocks of a zone show `yyyy-MM-ddTHH:mm:ss`; `NaN` if either is none. */
export function instantOf(dateTime: string, timezone: string): number {
  if (!/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d$/.test(dateTime) || !timezone) return NaN
  if (Number.isNaN(Date.parse(dateTime))) return NaN
  const [year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0] = dateTime.split(/\D/).map(Number)
  return +new TZDate(year, month - 1, day, hour, minute, second, timezone)
}

/**
 * Where a day's value stands in a series, in the forms of both APIs. It's noon on this machine's clock, which is
 * the clock of whoever tries the app: there the two forms meet, and in no zone does noon slip into another day.
 */
export function noonOf(day: string) {
  const noon = new Date(`${day}T12:00:00`)
  return { older: String(noon.getTime()), newer: format(noon, "yyyy-MM-dd'T'HH:mm:ssxx") }
}
