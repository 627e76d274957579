/*
 * Works out which days a planner view loads and which icon name a post type gets. A handler turns
 * a reference day into a first range, then the edges of what is loaded into the ranges before and
 * after. Both ends of a range belong to it, so a neighbour starts or stops one day beyond the
 * edge, and nothing is loaded twice or left out.
 */
import { addDays, addMonths, endOfMonth, startOfMonth, subDays, subMonths } from 'date-fns'
import type { DateRange } from '@/services/range/models'
import { INSTAGRAM_POST_TYPE_ICONS } from '@/utils/planner/post-type-icons'

/** Which days a view loads at a time. Its dates are plain ones, which stand for their calendar day alone. */
export interface SchedulerRangeHandler {
  getInitRange: (reference: Date) => DateRange
  getPreviousRange: (start: Date) => DateRange
  getNextRange: (end: Date) => DateRange
}

export function getDayBasedSchedulerHandler(
  previousLoadingRangeDays: number,
  nextLoadingRangeDays: number,
): SchedulerRangeHandler {
  // The end counts too, hence the minus one: three days from 31 March end on 2 April.
  const getInitRange = (start: Date) => ({ start, end: addDays(start, nextLoadingRangeDays - 1) })
  return {
    getInitRange,
    getPreviousRange: start => ({ start: subDays(start, previousLoadingRangeDays), end: subDays(start, 1) }),
    getNextRange: end => getInitRange(addDays(end, 1)),
  }
}

const months = (first: Date, last = first) => ({ start: startOfMonth(first), end: endOfMonth(last) })

export const monthBasedSchedulerHandler: SchedulerRangeHandler = {
  // Two whole months. date-fns shortens a day that the next month lacks, so 31 March gives 30
  // April and not May.
  getInitRange: day => months(day, addMonths(day, 1)),
  getPreviousRange: start => months(subMonths(start, 1)),
  getNextRange: end => months(addMonths(end, 1)),
}

/** An hour's grade, from 0 to 100, times this is the opacity of its shade in percent. */
export const BEST_HOURS_COLOR_SMOOTHING_FACTOR = 0.43

export const getFormFirstMedia = <Medium>(form: { media?: Medium[] }) => form.media?.[0]

/**
 * A missing type and one without an entry both give undefined.
 */
const iconOf = (icons: Record<string, string>) => (type?: string) => (type ? icons[type] : undefined)

export const getInstagramPostTypeIcon = iconOf(INSTAGRAM_POST_TYPE_ICONS)
export const getFacebookPostTypeIcon = getInstagramPostTypeIcon
export const getGmbPostTypeIcon = iconOf({ post: 'reader-outline', photo: 'camera-outline' })
export const getYouTubePostTypeIcon = iconOf({ video: '/youtube-video.svg', short: '/youtube-short.svg' })
