import type { AnalyticsColor } from '@/services/analytics/common/timeline/models'

export interface WebMetric {
  textKey: string
  color: AnalyticsColor
}

// Each keeps its colour on every page.
export const PAGE_VIEWS = { textKey: 'evolution.web.growth.boxes.pageViews', color: 'blue' } as const
export const VISITS = { textKey: 'evolution.web.growth.boxes.visits', color: 'teal' } as const
export const VISITORS = { textKey: 'evolution.web.growth.boxes.visitors', color: 'pink' } as const
