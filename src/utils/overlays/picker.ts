/*
 * Opens Ionic's wheel picker with one or two columns and waits until it has closed. The options
 * become columns first, `present` then shows the picker, and the keys and spoken names are added
 * to what is on screen. The chosen values reach the caller through the handler, not through the
 * promise.
 */
import { t } from '@/plugins/i18n'
import { startOpening } from '@/utils/overlays/closing'
import { cancelButton, loadOverlays } from '@/utils/overlays/dialogs'
import { addPickerControls } from '@/utils/overlays/picker-controls'

export interface PickerOption<Value> {
  text: string
  value: Value
}

/** The picker writes into the options that it shows, so it gets copies. */
const pickerColumn = <Value>(name: string, options: PickerOption<Value>[], current?: Value) => ({
  name,
  options: options.map(option => ({ ...option })),
  selectedIndex: options.findIndex(({ value }) => value === current),
})

/** Completes when the picker has closed. Only Accept calls the handler. */
export async function openPicker<Start, End = never>(
  handler: (start: Start, end?: End) => unknown,
  options: PickerOption<Start>[],
  current?: Start,
  prefix?: string,
  endOptions?: PickerOption<End>[],
  endCurrent?: End,
  endSuffix?: string,
): Promise<void> {
  // A current value that no option has gives -1, which the picker's controls read as the first
  // row.
  const columns = [{ ...pickerColumn('startColumn', options, current), prefix }]
  const endColumns = endOptions
    ? [{ ...pickerColumn('endColumn', endOptions, endCurrent), suffix: endSuffix }]
    : []
  const accept = {
    text: t('common.actions.accept'),
    cssClass: 'picker-accept',
    // Drops the caller's result, since Ionic keeps a picker open when a button's handler returns
    // `false`.
    handler: (chosen: { startColumn: { value: Start }; endColumn?: { value: End } }) => {
      handler(chosen.startColumn.value, chosen.endColumn?.value)
    },
  }
  const present = startOpening()
  const { pickerController } = await loadOverlays()
  const picker = await pickerController.create({
    columns: [...columns, ...endColumns],
    buttons: [cancelButton(), accept],
  })
  // Asked for before presenting: a dismissal that came earlier than this call would never be
  // reported.
  const dismissal = picker.onDidDismiss()
  if (!(await present(picker))) return
  addPickerControls(picker, t('common.accessibility.picker'))
  await dismissal
}
