import { eachDayOfInterval, endOfWeek, startOfWeek } from 'date-fns'
import type { ScheduledPost } from '@/services/scheduler/models'
import { ALL_NETWORKS_SCHEDULER } from '@/services/settings/brand/helpers/network.helpers'
import { type PlannerDay, toCalendarDay } from '../section/days'

export type Month = [PlannerDay, ...PlannerDay[]]

/** A month of `before` whose days are the same stays the same list, and isn't drawn again. */
export function splitIntoMonths(days: PlannerDay[], before: Month[] = []) {
  const months: Month[] = []
  for (const day of days) {
    if (day.date.getDate() === 1) months.push([day])
    else months.at(-1)?.push(day)
  }
  return months.map(month => before.find(old => month.every((day, at) => day === old[at])) ?? month)
}

/** What a month's grid shows beside its own days: the names of the week, and the days that fill it up at both ends. */
export function getMonthSurroundings(month: Month, weekStartsOn: 0 | 1) {
  const [first, last] = [toCalendarDay(month[0].date), toCalendarDay(month.at(-1)!.date)]
  const grid = eachDayOfInterval({
    start: startOfWeek(first, { weekStartsOn }),
    end: endOfWeek(last, { weekStartsOn }),
  })
  const numbers = grid.map(day => day.getDate())
  const at = numbers.indexOf(1)
  return { week: grid.slice(0, 7), leading: numbers.slice(0, at), trailing: numbers.slice(at + month.length) }
}

/** A post counts for each of its networks. Those without posts are left out. */
export const getPostsCountByNetwork = (posts: ScheduledPost[]) =>
  ALL_NETWORKS_SCHEDULER.map(network => ({
    network,
    count: posts.filter(post => post.statusDetailByNetwork.has(network.key)).length,
  })).filter(({ count }) => count)
