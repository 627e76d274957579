import 'chartjs-adapter-date-fns'
import type { Chart, ChartConfiguration, ChartDataset, Point, Scale, ScaleOptions, Tick } from 'chart.js'
import zoom from 'chartjs-plugin-zoom'
import {
  labelledTicks,
  limitsOf,
  positionOf,
  type Resolution,
  RESOLUTIONS,
  sizesOf,
} from '@/components/charts/timeline/time-axis'
import { BAR_CORNER_RADIUS, TEXT_SCALE } from '@/plugins/charts'
import { currentLanguage, dateFnsLocale } from '@/plugins/i18n'
import type { TimelineDataset, TimelinePopoverData } from '@/services/analytics/common/timeline/models'
import type { DateRange } from '@/services/range/models'
import { frameworkColors, ownColors } from '@/theme/colors'
import { hexToRGBA } from '@/utils/colors'
import { formatNumber } from '@/utils/format/format-number'

/** How many pixels a tap may miss its point or bar by. */
export const HIT_RADIUS = 12
/** More than so many are drawn thinner, or they would cover each other. */
const MANY_LINES = 7
const NEGATIVE_COLOR = ownColors.pink.light

export const isDisplayed = (series: TimelineDataset) => series.active && series.visible

/** The greys would be lost on a dark page. */
const GREYS = [ownColors.charcoal, ownColors.slate]
const colorOf = ({ hexColor }: TimelineDataset, dark: boolean) =>
  (dark && GREYS.find(grey => grey.light === hexColor)?.dark) || hexColor

/** What each series has at that date, whether it's switched on or not. */
export function valuesAt(
  date: Date,
  datasets: TimelineDataset[],
  resolution: Resolution,
  dark: boolean,
): TimelinePopoverData {
  const position = positionOf(date, resolution)
  const data = datasets.flatMap(series => {
    const value = series.data?.find(point => positionOf(point.date, resolution) === position)?.value
    if (value === undefined) return []
    return {
      name: series.name,
      color: value < 0 ? NEGATIVE_COLOR : colorOf(series, dark),
      value,
      kind: series.kind,
    }
  })
  return { date, data }
}

/** Abbreviated, unless that would round them: 12,401 and 12,402 followers would both read 12.4K. */
export function valueLabel(value: number, ticks: Pick<Tick, 'value'>[]) {
  const fits = ({ value }: Pick<Tick, 'value'>) => value % (Math.abs(value) < 1e6 ? 10 : 10_000) === 0
  return formatNumber(value, { abbreviate: ticks.every(fits) })
}

function valueAxis(datasets: TimelineDataset[], ink: string): ScaleOptions<'linear'> {
  const whole = datasets.every(({ data = [] }) => !data.some(point => point.value % 1))
  return {
    type: 'linear',
    axis: 'y',
    position: 'right',
    display: 'auto',
    border: { display: false },
    grid: { drawTicks: false, color: ({ tick }) => hexToRGBA(ink, tick?.value === 0 ? 25 : 7) },
    ticks: {
      maxTicksLimit: 5,
      precision: whole ? 0 : 2,
      padding: 6,
      color: hexToRGBA(ink, 65),
      callback: (value, _index, ticks) => valueLabel(Number(value), ticks),
    },
  }
}

/** Fades from a line's colour to nothing at the foot of the chart. */
function wash({ ctx, height }: Chart, color: string) {
  const gradient = ctx.createLinearGradient(0, 0, 0, height)
  gradient.addColorStop(0, hexToRGBA(color, 28))
  gradient.addColorStop(0.9, hexToRGBA(color, 0))
  return gradient
}

/** Sets what follows the zoom, the chart's size and the series that are switched on. */
function fitSeries(chart: Chart, datasets: TimelineDataset[], resolution: Resolution) {
  const { min, max } = chart.options.scales?.timeXAxis ?? {}
  const sizes = sizesOf({ min: Number(min), max: Number(max), width: chart.width }, resolution)
  const displayed = datasets.filter(isDisplayed)
  const bars = displayed.filter(series => series.type === 'bar').length
  const lines = displayed.length - bars
  const isStacked = (chart.options.scales?.barYAxis as ScaleOptions<'linear'> | undefined)?.stacked
  const abreast = isStacked ? 1 : bars
  const loneLine = lines === 1

  chart.data.datasets.forEach((drawn, index) => {
    drawn.hidden = !displayed.some(series => series === datasets[index])
    if (drawn.type === 'bar') {
      const barThickness = Math.max(sizes.barRoom / (abreast || 1), 0.5)
      // Hairlines show no corners, and a year has hundreds of them.
      const borderRadius = barThickness < 2 ? 0 : BAR_CORNER_RADIUS
      Object.assign(drawn, { barThickness, borderRadius, grouped: abreast > 1 })
      return
    }
    Object.assign(drawn, {
      tension: sizes.tension,
      borderWidth: lines > MANY_LINES ? Math.min(sizes.lineWidth, 1.5) : sizes.lineWidth,
      // A single point makes no line.
      pointRadius: drawn.data.length === 1 ? 3 : sizes.pointRadius,
      fill: loneLine && 'start',
      backgroundColor: loneLine ? wash(chart, drawn.borderColor as string) : undefined,
    })
  })
}

/** Doesn't read which series are switched on, so a switch needs no new chart: the next update looks. */
export function timelineConfiguration(
  datasets: TimelineDataset[],
  range: DateRange,
  resolution: Resolution,
  dark: boolean,
  stacked = false,
): ChartConfiguration {
  const { unit, patterns } = RESOLUTIONS[resolution]
  const limits = limitsOf(range, resolution)
  const ink = frameworkColors.dark[dark ? 'dark' : 'light']
  const lines = datasets.filter(series => series.type === 'line')
  const bars = datasets.filter(series => series.type === 'bar')

  function toDrawn(series: TimelineDataset): ChartDataset<'line' | 'bar', Point[]> {
    const color = colorOf(series, dark)
    const data = (series.data ?? []).map(({ date, value }) => ({ x: positionOf(date, resolution), y: value }))
    const shared = { label: series.name, data, xAxisID: 'timeXAxis' }
    if (series.type === 'line') {
      return {
        ...shared,
        type: 'line',
        yAxisID: 'lineYAxis',
        borderColor: color,
        borderJoinStyle: 'round',
        pointBackgroundColor: dark ? '#000' : '#fff',
        pointHitRadius: HIT_RADIUS,
      }
    }
    const fill = hexToRGBA(color, lines.length ? 50 : 85)
    // A colour for each bar makes Chart.js resolve all options bar by bar, so only a series with losses gets them.
    const hasLosses = series === bars[0] && data.some(({ y }) => y < 0)
    return {
      ...shared,
      type: 'bar',
      yAxisID: 'barYAxis',
      order: 1,
      // Inflated as they are by default, the zeros on top of a stack would show as hairlines.
      ...(stacked && { inflateAmount: 0 }),
      backgroundColor: hasLosses ? data.map(({ y }) => (y < 0 ? NEGATIVE_COLOR : fill)) : fill,
    }
  }

  return {
    type: 'line',
    data: { datasets: datasets.map(toDrawn) },
    plugins: [zoom, { id: 'fitSeries', beforeUpdate: chart => fitSeries(chart, datasets, resolution) }],
    options: {
      animation: false,
      parsing: false,
      normalized: true,
      scales: {
        timeXAxis: {
          type: 'time',
          axis: 'x',
          min: limits.min,
          max: limits.max,
          offset: false,
          adapters: { date: { locale: dateFnsLocale() } },
          time: { unit, displayFormats: { [unit]: patterns[currentLanguage()] } },
          border: { display: false },
          grid: { display: false, drawTicks: false, offset: false },
          ticks: { color: hexToRGBA(ink, 65), autoSkip: false, maxRotation: 0, padding: 8 },
          afterBuildTicks(axis: Scale) {
            const view = { min: axis.min, max: axis.max, width: axis.chart.width / TEXT_SCALE }
            axis.ticks = axis.ticks.filter(labelledTicks(view, range.start, resolution))
          },
        },
        lineYAxis: {
          ...valueAxis(lines, ink),
          // Chart.js would put a line of zeros in the middle of a scale from -1 to 1.
          afterDataLimits(axis: Scale) {
            if (axis.getMinMax(true).min === 0) axis.min = 0
          },
        },
        barYAxis: {
          ...valueAxis(bars, ink),
          beginAtZero: true,
          stacked,
          // Beside lines the bars keep low, where they hide the least.
          afterDataLimits(axis: Scale) {
            axis.max *= lines.some(isDisplayed) ? 3.5 : 1.25
          },
          // There is room for one scale of values, and the lines have it.
          afterBuildTicks(axis: Scale) {
            if (lines.some(isDisplayed)) axis.ticks = []
          },
        },
      },
      plugins: {
        zoom: {
          limits: { timeXAxis: limits },
          pan: { enabled: true, mode: 'x' },
          // The wheel alone scrolls the page. A pinch on a touchpad arrives as the wheel with this key.
          zoom: { mode: 'x', pinch: { enabled: true }, wheel: { enabled: true, modifierKey: 'ctrl' } },
        },
      },
    },
  }
}
