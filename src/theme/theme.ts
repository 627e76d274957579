/*
 * Turns the colour tables into a single style element. Framework colours become `:root` variables
 * in six variants, while own colours get one variable each and a class that holds the six. The
 * light rules cover the whole table, and the dark ones follow in a media query.
 */
import '@/theme/theme.css'
import '@/theme/forced-colors.css'
import { frameworkColors, ownColors, type ThemeColor } from '@/theme/colors'

type Scheme = 'light' | 'dark'

const channels = (hex: string) => [1, 3, 5].map(at => parseInt(hex.slice(at, at + 2), 16))
/**
 * Moves each channel towards `other` by `share`: 235 towards 0 by 0.12 gives 206.8, rounded to
 * 207.
 */
const mix = (hex: string, other: number, share: number) =>
  `rgb(${channels(hex).map(channel => Math.round(channel + (other - channel) * share))})`

/** The six values that Ionic's components expect of every colour. */
function variants(color: ThemeColor, scheme: Scheme): [suffix: string, value: string][] {
  const base = color[scheme] ?? color.light
  const black = color.blackText === 'both' || color.blackText === scheme
  return [
    ['', base],
    ['-rgb', `${channels(base)}`],
    ['-contrast', black ? '#000' : '#fff'],
    ['-contrast-rgb', black ? '0,0,0' : '255,255,255'],
    ['-shade', mix(base, 0, 0.12)],
    ['-tint', mix(base, 255, 0.1)],
  ]
}

/**
 * Within a class, the plain colour and its channels take these suffixes; the other four stay as
 * they are.
 */
const OWN_NAMES: Record<string, string> = { '': '-base', '-rgb': '-base-rgb' }

function schemeRules(scheme: Scheme) {
  // A colour without a dark value is left out of the dark rules, so its light ones stay in force.
  const wanted = (colors: Record<string, ThemeColor>) =>
    Object.entries(colors).filter(([, color]) => scheme === 'light' || color.dark)
  const framework = wanted(frameworkColors).flatMap(([name, color]) =>
    variants(color, scheme).map(([suffix, value]) => `--ion-color-${name}${suffix}:${value};`),
  )
  const own = wanted(ownColors)
  const variables = own.map(([name, color]) => `--qv-color-${name}:${color[scheme] ?? color.light};`)
  const classes = own.map(([name, color]) => {
    const values = variants(color, scheme).map(
      ([suffix, value]) => `--ion-color${OWN_NAMES[suffix] ?? suffix}:${value};`,
    )
    return `.ion-color-${name}{${values.join('')}}`
  })
  return `:root{${framework.join('')}${variables.join('')}}${classes.join('')}`
}

/** Writes the colour table out as style rules, which takes a slow phone 4 ms: so the table stays the one place. */
export function installTheme() {
  const style = document.createElement('style')
  // A media query adds no specificity: the dark rules win only because they come later.
  style.textContent = `${schemeRules('light')}@media(prefers-color-scheme:dark){${schemeRules('dark')}}`
  document.head.append(style)
}
