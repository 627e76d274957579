import type { TrendData } from '@/services/analytics/common/timeline/models'

/** There is none when either value is missing, zero or not finite. */
export function computeTrend(value?: number, previous?: number): TrendData | undefined {
  if (!value || !previous || !Number.isFinite(value) || !Number.isFinite(previous)) return undefined
  const absolute = value - previous
  const trend = absolute > 0 ? 'Upward' : absolute < 0 ? 'Downward' : 'Steady'
  return { absolute, percent: (absolute * 100) / previous, trend }
}
