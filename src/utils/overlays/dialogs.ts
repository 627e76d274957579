import type { ActionSheetButton, AlertButton, AlertInput, ToastButton } from '@ionic/vue'
import { t } from '@/plugins/i18n'
import { isComposing } from '@/utils/input-method'
import { startOpening, watchClosing } from '@/utils/overlays/closing'

/** Fetched right after the first screen stands. */
export const loadOverlays = () => import('@/utils/overlays/controllers')

export const cancelButton = () => ({ text: t('common.actions.cancel'), role: 'cancel' })
/** Only closes its alert. */
export const acceptButton = () => ({ text: t('common.actions.accept'), role: 'cancel' })

/**
 * Ionic waits for a handler's promise: the overlay would stay open until then, for good after a failure, and run
 * the handler again at every tap. So a handler is only started, once. A plain `false` keeps the overlay open.
 */
function startOnly<Button extends AlertButton | ActionSheetButton | ToastButton>(
  buttons: Button[],
): Button[] {
  let chosen = false
  return buttons.map(button => ({
    ...button,
    handler: (value?: unknown) => {
      if (chosen) return
      chosen = button.handler?.(value) !== false
      if (!chosen) return false
    },
  }))
}

async function showActionSheet(header: string, buttons: ActionSheetButton[]) {
  const present = startOpening()
  const { actionSheetController } = await loadOverlays()
  // Ionic draws an empty strip for an empty header.
  const sheet = await actionSheetController.create({
    header: header || undefined,
    buttons: startOnly(buttons),
  })
  await present(sheet)
  return sheet
}

/** Completes when the sheet is shown; the buttons' handlers tell the choice. */
export async function openActionSheet(header: string, buttons: ActionSheetButton[]): Promise<void> {
  await showActionSheet(header, buttons)
}

export interface AlertDismissal {
  role?: string
  /** What the inputs held, by name. A dismissal from outside brings none. */
  data?: { values?: Record<string, string> }
}

const FIELDS = 'input, textarea'

/**
 * Ionic's alerts are no forms, so Enter would do nothing in their field. It takes the last button. Only where there is
 * one field: in the first of several it may lead on, or hide a phone's keyboard, and must not pay for a boost.
 */
function confirmOnEnter(event: KeyboardEvent) {
  if (event.key !== 'Enter' || isComposing(event) || !(event.target instanceof HTMLInputElement)) return
  event.preventDefault()
  event.target.closest('ion-alert')?.querySelector<HTMLElement>('.alert-button:last-child')?.click()
}

/**
 * Completes when the alert has closed. Its texts are plain: markup shows as written. Without buttons it has one
 * that accepts. A field's placeholder is its spoken name, too, and one of several shows it also when filled.
 */
export async function openAlert(
  header: string,
  subtitle: string,
  message: string | string[],
  buttons: AlertButton[] = [],
  backdropDismiss = true,
  inputs: AlertInput[] = [],
): Promise<AlertDismissal> {
  const present = startOpening()
  const { alertController } = await loadOverlays()
  const alert = await alertController.create({
    header,
    subHeader: subtitle,
    message: [message].flat().join('\n'),
    buttons: startOnly(buttons.length ? buttons : [acceptButton()]),
    backdropDismiss,
    inputs: inputs.map(input => ({
      ...input,
      attributes: { 'aria-label': input.placeholder, ...input.attributes },
    })),
  })
  if (inputs.length > 1) {
    alert.querySelectorAll<HTMLElement>('.alert-input-wrapper').forEach((field, index) => {
      field.dataset.label = inputs[index]?.placeholder
    })
  }
  if (inputs.length === 1) alert.addEventListener('keydown', confirmOnEnter)
  const dismissal = alert.onDidDismiss()
  // Once the alert has come in, Ionic takes the focus even from a field that a quick user has tapped by then.
  let tapped: HTMLElement | undefined
  alert.addEventListener('focusin', ({ target }) => {
    if (target instanceof HTMLElement && target.matches(FIELDS)) tapped = target
  })
  if (!(await present(alert))) return {}
  const field = tapped ?? alert.querySelector<HTMLElement>(FIELDS)
  field?.focus()
  return dismissal
}

/** Asks before something that can't be undone, on request twice. Returns before the user answers. */
export function openConfirmation(
  actionName: string,
  actionSheetMessage: string,
  handler: () => unknown,
  doubleCheck = false,
  doubleCheckTitle = actionName,
  role = 'destructive',
): void {
  void (async () => {
    const isTooLate = watchClosing()
    let confirmed = false
    const confirm = () => {
      confirmed = true
    }
    const sheet = await showActionSheet(actionSheetMessage, [
      { text: actionName, role: role || undefined, handler: confirm },
      cancelButton(),
    ])
    await sheet.onDidDismiss()
    if (!confirmed) return
    if (!doubleCheck) return handler()
    if (isTooLate()) return
    const action = { text: actionName, role: 'destructive', handler: () => void handler() }
    await openAlert(doubleCheckTitle, '', t('common.questions.areYouReallySure'), [action, cancelButton()])
  })()
}

/** The caller dismisses it; with a duration in milliseconds it also goes by itself. */
export async function openLoading(message: string, duration = 0): Promise<HTMLIonLoadingElement> {
  const { loadingController } = await loadOverlays()
  const loading = await loadingController.create({ message, duration })
  await loading.present()
  return loading
}

/**
 * Stays until a button closes it; without buttons it goes by itself. The tabs below it stay within reach, and so do
 * a page's round button and its footer.
 */
export async function openToast(
  message: string,
  color?: string,
  buttons?: ToastButton[],
): Promise<HTMLIonToastElement> {
  const { toastController } = await loadOverlays()
  // The page's come before the tab bar in the document, and have no height on a page that Ionic hides.
  const anchor = [...document.querySelectorAll<HTMLElement>('ion-fab-button, ion-footer, ion-tab-bar')].find(
    ({ offsetHeight }) => offsetHeight,
  )
  const toast = await toastController.create({
    message,
    color,
    position: 'bottom',
    positionAnchor: anchor,
    ...(buttons?.length ? { buttons: startOnly(buttons) } : { duration: 3000 }),
  })
  await toast.present()
  return toast
}
