import { type ChartEntry, totalOf } from '@/components/charts/wrappers/doughnut'
import type { DateRange } from '@/services/range/models'
import type { Network } from '@/services/settings/brand/models'
import type { ownColors } from '@/theme/colors'

/** Values by key, in the order in which they are shown. */
export type Distribution = Record<string, number>

export interface LegendEntry extends ChartEntry {
  percent: number
}

/** Values that are percentages keep their figure even where they don't add up to 100, as in a list of top cities. */
export function entriesOf(
  dataset: Distribution,
  isPercent: boolean,
  labelOf = (key: string) => key,
): LegendEntry[] {
  // Some answers bring their numbers as text.
  const entries = Object.entries(dataset).map(([key, value]) => ({
    label: labelOf(key),
    value: Number(value),
  }))
  const total = totalOf(entries)
  return entries.map(entry => ({
    ...entry,
    percent: isPercent ? entry.value : total && (entry.value * 100) / total,
  }))
}

export interface ChartDataProvider {
  /** Gets no range from a section that ignores it. The time zone is the device's. */
  handler: (range: DateRange | undefined, timezone: string) => Promise<Distribution | null | undefined>
  /** The text for a key; without it the keys are shown. */
  labelCallback?: (key: string) => string
}

/** One of the theme's own colours, by name. */
export type PaletteColor = keyof typeof ownColors

interface ChartSettings {
  network?: Network
  chart?: 'doughnut' | 'bar'
  type?: 'bar' | 'horizontalBar'
  /** Follows each tick of the x axis: "s" for seconds. */
  xAxesLabel?: string
  /** The values are percentages already, unless this is false. */
  isPercent?: boolean
  /** For bars only. */
  hidePercentColumn?: boolean
  /** A doughnut has at most as many slices as colours. */
  customColorArray?: PaletteColor[]
}

export interface ChartSectionProps extends ChartSettings {
  title?: string
  subtitle?: string
  dataProvider?: ChartDataProvider
  /** True unless it's set to false. */
  ignoresDateRange?: boolean
}

type ProviderOver<Range> = Omit<ChartDataProvider, 'handler'> & {
  handler: (range: Range, timezone: string) => ReturnType<ChartDataProvider['handler']>
}

/** A page that follows the range can count on getting one. */
export type ChartPageSettings = ChartSettings &
  (
    | { ignoresDateRange: false; dataProvider: ProviderOver<DateRange> }
    | { ignoresDateRange?: true; dataProvider: ProviderOver<undefined> }
  )
