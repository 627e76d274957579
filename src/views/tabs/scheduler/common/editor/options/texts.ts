import { t } from '@/plugins/i18n'
import { openAlert } from '@/utils/overlays/dialogs'

/** A text of the options, by the end of its key. */
export const preset = (key: string) => t(`planner.planner.presets.${key}`)

export const optionsOf = <Value extends string>(values: readonly Value[], group: string) =>
  values.map(value => ({ value, text: preset(`${group}.${value}`) }))

/** Tells why nobody can be added now. The title's key is the message's with "Title" at its end. */
export const refuse = (key: string) => openAlert(preset(`${key}Title`), '', preset(key))
