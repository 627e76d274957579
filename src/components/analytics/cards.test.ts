/*
 * Mounts the summary card and the distribution bar in detached elements and checks what a user
 * would read or see there. The tables give props and the expected result: first the card's texts,
 * then its arrow, then the labels and widths of the segments. Figures pass through the real
 * formatting, so a change in rounding or units shows up here too.
 */
import { arrowDown, arrowForward, arrowUp } from 'ionicons/icons'
import { expect, it } from 'vitest'
import { createApp, h, type VNode } from 'vue'
import type { Trend } from '@/services/analytics/common/timeline/models'
import QvSummariesDistribution from './QvSummariesDistribution.vue'
import QvSummaryCard from './QvSummaryCard.vue'

function render(node: VNode) {
  const host = document.createElement('div')
  createApp(() => node).mount(host)
  return host
}

/**
 * The whitespace pattern also matches the non-breaking space between an amount and its percentage,
 * so the tables can use a plain one.
 */
const linesOf = (host: Element) =>
  [...host.querySelectorAll('.value, .change, .secondary')].map(line =>
    line.textContent.replace(/\s+/g, ' ').trim(),
  )

// A change that rounds to zero gives way to its percentage: -0.0026 reads just "-0.87%". A change
// that really is zero stays "0", and a missing or NaN value counts as no data.
it.each<[InstanceType<typeof QvSummaryCard>['$props'], string[]]>([
  [{ value: 12_480, trendAbsolute: 12, trendPercent: 8.6957 }, ['12.48K', '+12 (8.70%)']],
  [{ value: 14, kind: 'percent', trendAbsolute: 1.5, trendPercent: 12 }, ['14%', '+1.5% (12.00%)']],
  [{ value: 1.5, kind: 'hours', trendAbsolute: -0.5, trendPercent: -25 }, ['1h 30m', '-30m (-25.00%)']],
  [{ value: 0.3, trendAbsolute: -0.0026, trendPercent: -0.87 }, ['0.3', '-0.87%']],
  [{ value: 0, trendAbsolute: 0 }, ['0', '0']],
  [{}, ['No data', 'No trend data']],
  [{ value: NaN, showTrend: false }, ['No data']],
  [{ kind: 'i18nKey', undefinedAsHyphen: true, showTrend: false }, ['-']],
  [{ value: false, kind: 'boolean', showTrend: false }, ['No']],
  [{ value: 4.5, kind: 'ratio5', showTrend: false }, ['4.5 / 5']],
  [
    {
      value: 90,
      kind: 'secs',
      showTrend: false,
      secondaryItems: [{ value: 0, text: 'Paid', kind: 'percent' }],
    },
    ['1m 30s', '0% Paid'],
  ],
])('a card with %j reads %j', (props, lines) => {
  expect(linesOf(render(h(QvSummaryCard, props)))).toEqual(lines)
})

// The arrow follows what is readable, not the trend alone: -0.003% rounds to 0.00%, so that row
// expects none although the trend is downward. While the value or the trend loads there is none
// either.
it.each<[number, number, Trend, string | null, object?]>([
  [12, 8.7, 'Upward', arrowUp],
  [-0.0026, -0.87, 'Downward', arrowDown],
  [-0.00001, -0.003, 'Downward', null],
  [0, 0, 'Steady', arrowForward],
  [12, 8.7, 'Upward', null, { loadingValue: true }],
  [12, 8.7, 'Upward', null, { loadingTrend: true }],
])('a change of %d (%d%%) has its direction', (trendAbsolute, trendPercent, trend, icon, loading) => {
  const card = render(h(QvSummaryCard, { value: 0.3, trend, trendAbsolute, trendPercent, ...loading }))
  expect(card.querySelector('ion-icon')).toEqual(icon && expect.objectContaining({ icon }))
})

// Narrow segments are widened to 10%, so the first row's widths add up to 105%. Of 1000, 6 is 0.6%
// and rounds to 1%, while 4 is 0.4% and gets no segment, like negative and missing values.
it.each([
  [[50, 30, 15, 5], 100, ['50% in 50%', '30% in 30%', '15% in 15%', '5% in 10%']],
  [[6, 4, -50, undefined], 1000, ['1% in 10%']],
  [[0, 0], 0, []],
  [[5, -5], 0, []],
])('the shares of %j in %d', (values, total, segments) => {
  const summaries = values.map(value => ({ value, color: 'blue' as const }))
  const drawn = render(h(QvSummariesDistribution, { summaries, total })).querySelectorAll<HTMLElement>(
    '.segment',
  )
  expect([...drawn].map(segment => `${segment.textContent.trim()} in ${segment.style.width}`)).toEqual(
    segments,
  )
})
