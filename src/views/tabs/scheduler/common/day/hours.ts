import { addHours } from 'date-fns'
import { millisecondsInHour } from 'date-fns/constants'
import type { PlannerDay } from '../section/days'

/**
 * The hours of a day that were still to end at the moment `since`, or that hold posts. They are counted in elapsed time:
 * the night on which the brand's clocks change has an hour less, or one twice.
 */
export function getShownHours({ date, end, posts }: PlannerDay, now: number, since = now) {
  const indexOf = (moment: Date | number) => Math.floor((+moment - +date) / millisecondsInHour)
  const current = indexOf(now)
  const indexes = Array.from({ length: indexOf(+end - 1) + 1 }, (_, index) => index)
  return indexes.flatMap(index => {
    const own = posts.filter(post => indexOf(post.date) === index)
    if (index < indexOf(since) && !own.length) return []
    return { start: addHours(date, index), posts: own, isNow: index === current, hasEnded: index < current }
  })
}
