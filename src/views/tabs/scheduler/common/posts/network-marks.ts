import { imageAddress } from '@/assets/images'
import { icons } from '@/plugins/icons'
import { ALL_NETWORKS_SCHEDULER } from '@/services/settings/brand/helpers/network.helpers'
import type { NetworkKey } from '@/services/settings/brand/models'

const addressOf = (icon: string) =>
  icon.startsWith('/')
    ? imageAddress(`icons${icon}`)
    : icons[icon.replace(/-(\w)/g, (_dash, letter: string) => letter.toUpperCase()) as keyof typeof icons]

const rules = ALL_NETWORKS_SCHEDULER.map(({ key, icon, color }) => {
  const mask = `url("${addressOf(icon)}") center/contain no-repeat`
  return `.qv-logo-${key}{color:var(--qv-color-${color})}.qv-logo-${key}::before{-webkit-mask:${mask};mask:${mask}}`
})
const style = document.createElement('style')
style.textContent = `.qv-logo::before{content:'';display:block;flex:none;width:1em;height:1em;background:currentcolor;forced-color-adjust:none}${rules.join('')}`
document.head.append(style)

/**
 * The classes that give an element a network's colour, and its icon before its text. A full month shows hundreds of
 * them, and as many of Ionic's icons would hold a slow phone up for half a second.
 */
export const networkMark = (key: NetworkKey) => `qv-logo qv-logo-${key}`
