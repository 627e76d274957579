import { useEventListener } from '@vueuse/core'
import { isValid, parseISO } from 'date-fns'
import { computed, shallowRef, watch } from 'vue'
import { currentRoute } from '@/router/navigation'
import type { DateRange } from '@/services/range/models'
import { schedulerService } from '@/services/scheduler/SchedulerService'
import { statusManager } from '@/services/StatusManager'
import { isToday, now } from '@/utils/date/date'
import { afterPaint } from '@/utils/idle'
import { useLoader } from '@/utils/ui/useLoader'
import { usePageShown } from '@/utils/ui/usePageShown'
import { sharedPostSaved } from '../editor/open-post-detail-modal'
import { createDayFilter } from '../filters/post-filter'
import { usePostFilter } from '../filters/usePostFilter'
import type { SchedulerRangeHandler } from '../scheduler-section.helpers'
import { getPlannerDays, getPlannerTimezone, type PlannerDay, toCalendarDay } from './days'

export type SchedulerSectionState = ReturnType<typeof useSchedulerSection>

function getRouteDay() {
  const day = parseISO(String(currentRoute.value?.query.date).slice(0, 10))
  return isValid(day) ? day : undefined
}

/** The days of a planner view: a first range at every entry, then more on either side. For the route's component. */
export function useSchedulerSection(handler: SchedulerRangeHandler) {
  const brand = statusManager.getCurrentBrand()
  const shown = usePageShown()
  const { filter, openFiltersModal } = usePostFilter()

  /** Where the next start is to begin; without a day, today. A new record asks for a new start. */
  const wanted = shallowRef<{ day?: Date }>({})
  /** The present start: the brand's time at it, and the first day that it loaded. */
  const start = shallowRef<{ key: symbol; referenceDate: Date; firstDay: PlannerDay }>()
  const loadedDays = shallowRef<PlannerDay[]>([])

  watch(
    [() => shown.value && brand.value.id, () => brand.value.timezone],
    ([entry], [entryBefore]) => {
      // When only the brand's time zone has changed, the list starts at today, not at the day in the address.
      wanted.value = { day: entry === entryBefore ? undefined : getRouteDay() }
    },
    { immediate: true, flush: 'sync' },
  )

  const { loading, failed, reload } = useLoader(
    async isNewest => {
      const timezone = getPlannerTimezone(brand.value)
      const referenceDate = now(timezone)
      const range = handler.getInitRange(toCalendarDay(wanted.value.day ?? referenceDate))
      // The days show before their posts have come, and stay without them when the load fails.
      loadedDays.value = getPlannerDays(range, timezone)
      start.value = { key: Symbol(), referenceDate, firstDay: loadedDays.value[0]! }
      const posts = await schedulerService.getScheduledPostsByDay(range, timezone)
      if (isNewest())
        loadedDays.value = loadedDays.value.map(day => ({ ...day, posts: posts.get(day.key) ?? [] }))
    },
    { sources: [() => wanted.value] },
  )

  /** Starts anew at the day that the date's own clock shows, or today. Never fails. */
  function init(day?: Date) {
    wanted.value = { day }
    return reload()
  }
  sharedPostSaved.on(date => shown.value && init(date))

  // Left open overnight, the page would go on beginning at yesterday.
  useEventListener(document, 'visibilitychange', () => {
    if (document.hidden || !shown.value || !start.value) return
    const timezone = getPlannerTimezone(brand.value)
    const { day } = wanted.value
    const isAhead = day && toCalendarDay(day) > toCalendarDay(now(timezone))
    if (!isToday(start.value.referenceDate, timezone)) void init(isAhead ? day : undefined)
  })

  /** The days beyond one end. Nothing once the list no longer ends there, and then no failure either. */
  async function loadBeyond(at: 0 | -1, getRange: (day: Date) => DateRange) {
    const edge = loadedDays.value.at(at)
    if (!edge || loading.value || failed.value || !shown.value) return undefined
    const isCurrent = () => loadedDays.value.at(at) === edge && shown.value
    try {
      const range = getRange(toCalendarDay(edge.date))
      const posts = await schedulerService.getScheduledPostsByDay(range, edge.timezone)
      // The user is scrolling: reading the answer and drawing it are too much for one frame.
      await afterPaint()
      return isCurrent() ? getPlannerDays(range, edge.timezone, posts) : undefined
    } catch (error) {
      if (isCurrent()) throw error
      return undefined
    }
  }

  /** `holdPlace` runs the change, and keeps what the user is looking at where it is. */
  async function loadPreviousData(holdPlace: (change: () => void) => Promise<void>) {
    const more = await loadBeyond(0, handler.getPreviousRange)
    if (!more) return
    await holdPlace(() => {
      loadedDays.value = [...more, ...loadedDays.value]
    })
  }

  /** Whether the list has grown. */
  async function loadNextData() {
    const more = await loadBeyond(-1, handler.getNextRange)
    if (more) loadedDays.value = [...loadedDays.value, ...more]
    return Boolean(more)
  }

  const filterDay = computed(() => createDayFilter(filter.value))
  const days = computed(() => loadedDays.value.map(filterDay.value))

  return {
    days,
    start,
    loading,
    failed,
    filter,
    openFiltersModal,
    init,
    reload,
    loadPreviousData,
    loadNextData,
  }
}
