import { shallowReactive } from 'vue'
import { t } from '@/plugins/i18n'
import type {
  ExtraParams,
  TimelineDataset,
  TimelineDatasetProvider,
  TimelineSummary,
} from '@/services/analytics/common/timeline/models'
import { timelineService } from '@/services/analytics/common/timeline/TimelineService'
import type { DateRange } from '@/services/range/models'
import { frameworkColors, ownColors } from '@/theme/colors'

/** One record for the curve and the card, so that they can't disagree. */
export interface TimelineSeries extends TimelineDataset, TimelineSummary {
  /** Of the request for its points, or for its figure. */
  failure?: unknown
}

const COLORS = { ...frameworkColors, ...ownColors }

function emptySeries(provider: TimelineDatasetProvider) {
  const { textKey, color = 'medium', type = 'line', active = true, visible = true, kind } = provider
  return shallowReactive<TimelineSeries>({
    get name() {
      return textKey ? t(textKey) : '?'
    },
    color,
    hexColor: COLORS[color].light,
    type,
    active,
    visible,
    kind,
    loading: true,
    loadingValue: true,
    loadingTrend: true,
  })
}

/**
 * Gives the series at once and fills them in as results arrive; `drawable` tells when the last points have. Each load
 * has records of its own, so the late results of an overtaken one show nowhere.
 */
export function loadSeries(
  providers: TimelineDatasetProvider[],
  range: DateRange,
  extraParams: ExtraParams | undefined,
  computeTrends: boolean,
) {
  const series = providers.map(emptySeries)
  const update = (index: number, changes: Partial<TimelineSeries>, failure?: unknown) =>
    Object.assign(series[index] ?? {}, changes, failure ? { failure } : undefined)

  const drawable = new Promise<void>(resolve => {
    if (!series.length) resolve()
    timelineService.processTimelineDataProviders(
      range,
      extraParams,
      computeTrends,
      providers.map(provider => provider.handler),
      (index, points, failure) => {
        update(index, { data: series[index]?.visible ? points : [], loading: false }, failure)
        if (!series.some(one => one.loading)) resolve()
      },
      (index, aggregation, failure) => {
        const value = aggregation?.value
        update(index, { value: Number.isFinite(value) ? value : undefined, loadingValue: false }, failure)
      },
      (index, change) =>
        update(index, {
          trend: change?.trend,
          trendAbsolute: change?.absolute,
          trendPercent: change?.percent,
          loadingTrend: false,
        }),
    )
  })
  return { series, drawable }
}

/** The largest first, those without a value last. */
export const byValueDesc = <Summary extends Pick<TimelineSummary, 'value'>>(summaries: Summary[]) =>
  [...summaries].sort((one, other) => (other.value ?? -Number.MAX_VALUE) - (one.value ?? -Number.MAX_VALUE))

/** A series without a trend adds nothing to the previous total. */
export function totalsOf(summaries: Pick<TimelineSummary, 'value' | 'trendAbsolute'>[]) {
  let total = 0
  let previousTotal = 0
  for (const { value = 0, trendAbsolute } of summaries) {
    total += value
    if (value && trendAbsolute !== undefined) previousTotal += value - trendAbsolute
  }
  return { total, previousTotal }
}
