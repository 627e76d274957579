import {
  ArcElement,
  BarController,
  BarElement,
  CategoryScale,
  Chart,
  DoughnutController,
  Filler,
  LinearScale,
  LineController,
  LineElement,
  PointElement,
  TimeScale,
} from 'chart.js'
import { hexToRGBA } from '@/utils/colors'

// Only what the app draws, so that the bundler drops the rest. Legends and tooltips are the app's own.
Chart.register(
  ArcElement,
  BarController,
  BarElement,
  CategoryScale,
  DoughnutController,
  Filler,
  LinearScale,
  LineController,
  LineElement,
  PointElement,
  TimeScale,
)

/** Reads on light and on dark. */
const AXIS_COLOR = '#888888'
export const AXIS_LINE_COLOR = hexToRGBA(AXIS_COLOR, 40)

/** The library caps it at half a bar, and leaves the corners at the bar's base square. */
export const BAR_CORNER_RADIUS = 20

/** The user's text size, which a canvas doesn't follow by itself. Beyond this the curves would lose their room. */
export const TEXT_SCALE = Math.min(
  parseFloat(getComputedStyle(document.documentElement).fontSize) / 16 || 1,
  1.5,
)

Chart.defaults.color = AXIS_COLOR
Chart.defaults.borderColor = AXIS_LINE_COLOR
Chart.defaults.font.family = getComputedStyle(document.body).fontFamily
Chart.defaults.font.size = 12 * TEXT_SCALE
Chart.defaults.maintainAspectRatio = false
// Nothing reacts to a pointer that merely passes by.
Chart.defaults.events = []
if (matchMedia('(prefers-reduced-motion: reduce)').matches) Chart.defaults.animation = false

export { Chart }
