import type { TimelinePoint, TimelineRaw } from '@/services/analytics/common/timeline/models'
import type { DateRange } from '@/services/range/models'

/** The points inside the range, in the order of time. */
export function mapTimelineRawToTimelinePoints(
  raw: TimelineRaw | '',
  { start, end }: DateRange,
  transform = (value: number) => value,
): TimelinePoint[] {
  // The mark for "no data" needs no rule of its own: read as milliseconds, its day lies in 1970.
  return (raw === '' ? [] : raw)
    .map(([time, value = '']) => ({
      date: new Date(parseInt(time, 10)),
      value: transform(parseFloat(value)),
    }))
    .filter(({ date }) => date >= start && date <= end)
    .sort((one, other) => one.date.getTime() - other.date.getTime())
}
