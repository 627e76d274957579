/*
 * Keeps the day, time or range that the user puts together and turns it into a selection. The rows
 * are computed from the refs, and each builds its picker with limits from `calendar.ts`; the
 * picker's `take` writes the answer back into those refs, so the shown texts follow. Nothing is
 * handed over before `getSelection` is called, and it gives undefined while a needed value is
 * missing.
 */
import { endOfDay, startOfDay } from 'date-fns'
import { computed, shallowRef } from 'vue'
import {
  type Bounds,
  type CalendarSelection,
  correctTime,
  cutSeconds,
  fromPickerText,
  getDateBounds,
  getEndBounds,
  getStartBounds,
  getTimeBounds,
  type QvCalendarProps,
  toPickerText,
} from '@/components/inputs/calendar'
import { d } from '@/plugins/i18n'
import { now as currentTime } from '@/utils/date/date'

/** What Ionic's picker starts with, in its own texts, and who takes what it answers. */
export interface CalendarPicker {
  presentation: 'date' | 'time'
  date: string
  minDate?: string
  maxDate?: string
  take: (text: string) => void
}

interface CalendarRow {
  key: 'date' | 'time' | 'start' | 'end'
  value?: string
  /**
   * A function, so that the limits come from the values held when the picker opens.
   */
  getPicker: () => CalendarPicker
}

/** The date or the two days that the user puts together, beginning with the opener's. */
export function useCalendarValues({
  mode = 'date-range',
  date: givenDate,
  range,
  restrictTo = 'none',
  timezone,
}: QvCalendarProps) {
  /** The time of the opening: with a clock that runs on, the limits would change while the user picks. */
  const now = currentTime(timezone)

  // A time of today that is already forbidden moves at once: with `future` and an opening at
  // 15:00, today's 10:00 becomes 15:00. Other days stay as given.
  const date = shallowRef(givenDate && correctTime(givenDate, restrictTo, now))
  /** A mere day gets a time only from the picker. */
  const hasTime = shallowRef(mode === 'datetime')
  const start = shallowRef(range?.start)
  const end = shallowRef(range?.end)

  const getPicker = (
    presentation: CalendarPicker['presentation'],
    value: Date | undefined,
    { min, max }: Bounds,
    take: (picked: Date) => void,
  ): CalendarPicker => ({
    presentation,
    date: toPickerText(value ?? now),
    minDate: min && toPickerText(min),
    maxDate: max && toPickerText(max),
    take: text => take(fromPickerText(text, now)),
  })

  // Serves both the date and the time picker. It asks for the time anew, since minutes may have
  // passed since the opening and `now` would let a time through that is over by then.
  function takeDate(picked: Date) {
    date.value = correctTime(picked, restrictTo, currentTime(timezone))
    hasTime.value = true
  }

  const dateRow = computed<CalendarRow>(() => ({
    key: 'date',
    value: date.value && d(date.value, 'dateFull'),
    getPicker: () => getPicker('date', date.value, getDateBounds(restrictTo, now), takeDate),
  }))
  const timeRow = computed<CalendarRow>(() => ({
    key: 'time',
    value: date.value && d(date.value, 'time'),
    getPicker: () => {
      // Only today is cut at the current time; another day offers all its hours. Without a date,
      // today counts.
      const bounds = getTimeBounds(date.value ?? now, restrictTo, currentTime(timezone))
      return getPicker('time', date.value, bounds, takeDate)
    },
  }))
  const startRow = computed<CalendarRow>(() => ({
    key: 'start',
    value: start.value && d(start.value, 'medium'),
    // The other end is the limit here and in `endRow`, so the pickers don't offer a start after
    // the end.
    getPicker: () =>
      getPicker('date', start.value, getStartBounds(restrictTo, now, end.value), picked => {
        start.value = picked
      }),
  }))
  const endRow = computed<CalendarRow>(() => ({
    key: 'end',
    value: end.value && d(end.value, 'medium'),
    getPicker: () =>
      getPicker('date', end.value, getEndBounds(restrictTo, now, start.value), picked => {
        end.value = picked
      }),
  }))

  const rows = computed(() => {
    if (mode === 'date') return [dateRow.value]
    if (mode === 'datetime') return [dateRow.value, timeRow.value]
    return mode === 'date-range' ? [startRow.value, endRow.value] : []
  })

  function getSelection(): CalendarSelection | undefined {
    if (mode === 'date' || mode === 'datetime') {
      // A picked 14:30:45 becomes 14:30:00, a mere day its midnight.
      return date.value && { fixedDate: hasTime.value ? cutSeconds(date.value) : startOfDay(date.value) }
    }
    if (mode !== 'date-range' || !start.value || !end.value) return undefined
    // Widened to whole days, so the same day at both ends still covers it from 00:00 to its last
    // millisecond.
    return { fixedRange: { start: startOfDay(start.value), end: endOfDay(end.value) } }
  }

  /** For a date shortcut, which brings a day only. */
  const getTime = () => (hasTime.value ? date.value : undefined)

  return { now, rows, start, end, getSelection, getTime }
}
