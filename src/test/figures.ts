import type { TableData } from '@/services/analytics/common/table/models'
import type { ExtraParams, TimelineHandler } from '@/services/analytics/common/timeline/models'
import { timelineService } from '@/services/analytics/common/timeline/TimelineService'
import type { DateRange } from '@/services/range/models'

/** What the cards of a page with these series come to. Trends are off, so none may be made from one. */
export const cardFigures = (handlers: TimelineHandler[], range: DateRange, extra?: ExtraParams) =>
  new Promise<(number | undefined)[]>(resolve => {
    const figures = new Map<number, number | undefined>()
    timelineService.processTimelineDataProviders(
      range,
      extra,
      false,
      handlers,
      undefined,
      (index, figure) => {
        figures.set(index, figure?.value)
        if (figures.size === handlers.length) resolve(handlers.map((_, position) => figures.get(position)))
      },
    )
  })

export const columnTotal = (rows: TableData[], metric: string) =>
  rows.reduce((total, row) => total + Number(row.metrics[metric]), 0)
