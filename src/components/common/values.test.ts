/*
 * Checks the small components that turn a value into text, and the duration format beneath one of
 * them. The first table compares whole texts, the second covers rounding and languages, and the
 * last follows the circular counter through its thresholds. Each row mounts a component of its
 * own, so nothing carries over but the language, which is reset after each test.
 */
import { afterEach, expect, it } from 'vitest'
import { type Component, createApp } from 'vue'
import QvProgressCircular from '@/components/layout/QvProgressCircular.vue'
import { setI18nLanguage } from '@/plugins/i18n'
import { formatDuration } from './format-duration'
import QvBoolean from './QvBoolean.vue'
import QvDuration from './QvDuration.vue'
import QvFlag from './QvFlag.vue'
import QvNumber from './QvNumber.vue'
import QvRatio from './QvRatio.vue'

afterEach(() => setI18nLanguage('en'))

function draw(component: Component, props: object) {
  const root = document.createElement('div')
  createApp(component, { ...props }).mount(root)
  return root
}

// The hyphen stands for a missing value, so a zero still reads "0". Without that option a missing
// boolean counts as "No", and so do an empty string and 2.
it.each<[Component, object, string]>([
  [QvNumber, {}, ''],
  [QvNumber, { undefinedAsHyphen: true }, '-'],
  [QvNumber, { value: 0, undefinedAsHyphen: true }, '0'],
  [QvNumber, { value: 1234.5, decimals: 'always', sign: true, percent: true }, '+1,234.50%'],
  [QvProgressCircular, { value: 29, noThresholds: true, showPercent: true }, '29'],
  [QvRatio, { value: 4.25, maxValue: 5 }, '4.25 / 5'],
  [QvRatio, { maxValue: 5 }, ' / 5'],
  [QvDuration, { value: 1.5, valueUnits: 'hours' }, '1h 30m'],
  [QvDuration, { undefinedAsHyphen: true }, '-'],
  [QvBoolean, { undefinedAsHyphen: true }, '-'],
  [QvBoolean, {}, 'No'],
  [QvBoolean, { value: 'true' }, 'Yes'],
  [QvBoolean, { value: '' }, 'No'],
  [QvBoolean, { value: 2, falseLabel: 'Never' }, 'Never'],
  [QvFlag, { countryCode: 'ES' }, '🇪🇸'],
  [QvFlag, { countryCode: '' }, ''],
])('%o with %o reads "%s"', (component, props, text) => {
  expect(draw(component, props).textContent).toBe(text)
})

// Rounding to seconds comes before the split into units: 3599.6 becomes 3600 and reads "1h", not
// "59m 60s". Hours are the largest unit by default, so 108,000 seconds stay "30h".
it.each([
  ['en', 8403, '2h 20m 3s'],
  ['en', 3725.7, '1h 2m 6s'],
  ['en', 3599.6, '1h'],
  ['en', 108_000, '30h'],
  ['en', 0, '0s'],
  ['de', 8403, '2h 20m 3s'],
  ['ja', 8403, '2時間 20分 3秒'],
])('writes in "%s" %d seconds as %s', (language, seconds, text) => {
  expect(formatDuration(seconds, { language })).toBe(text)
})

// The counter shows what is left, and stays empty until that is down to the threshold: 280 - 259 =
// 21 shows nothing, 280 - 260 = 20 does. Zero left is still a warning, and below it comes danger.
// As a percentage, 33.7 is cut to 33 and -5 is raised to 0.
it.each([
  [{ value: 259 }, '', 'primary'],
  [{ value: 260 }, '20', 'warning'],
  [{ value: 280 }, '0', 'warning'],
  [{ value: 285 }, '-5', 'danger'],
  [{ value: 379 }, '-99', 'danger'],
  [{ value: 380 }, '-100', 'danger'],
  [{ value: 230, warningThreshold: 50 }, '50', 'secondary'],
  [{ value: 33.7, maxValue: 100, noThresholds: true, showPercent: true }, '33', 'primary'],
  [{ value: -5, maxValue: 100, noThresholds: true, showPercent: true }, '0', 'primary'],
])('counts %o as "%s" in %s', (props, text, color) => {
  // The limit of 280 comes first, so that a row can replace it with its own.
  const counter = draw(QvProgressCircular, { maxValue: 280, ...props })
  expect(counter.textContent).toBe(text)
  // The colour is compared as the theme variable's name, since no stylesheet resolves it here.
  expect(counter.querySelector<HTMLElement>('.number')!.style.color).toBe(`var(--ion-color-${color})`)
})
