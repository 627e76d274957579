import type { RouteRecord } from '@/router/records'
import { openPopover } from '@/utils/overlays/modals'
import type { PlannerDay } from '../section/days'
import SchedulerPopover from './SchedulerPopover.vue'

/** `onChange` gets the date of a post that was saved, copied or deleted from it. */
export const openSchedulerPopover = (
  day: PlannerDay,
  links: RouteRecord[],
  onChange: (date: Date) => unknown,
) => openPopover(SchedulerPopover, { day, links }, onChange)
