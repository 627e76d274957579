import type { ActionSheetButton, AlertButton, AlertInput, ToastButton } from '@ionic/vue'
import { type Component, defineComponent, h, inject, type InjectionKey, provide } from 'vue'
import { t } from '@/plugins/i18n'
import { ignoreEarlyTaps } from '@/utils/overlay-shield'

/** The root component gives its outlet this id. */
export const ROUTER_OUTLET_ID = 'main-outlet'

/** Fetched right after the first screen stands. */
export const loadOverlays = () => import('@/utils/overlays')

const cancelButton = () => ({ text: t('common.actions.cancel'), role: 'cancel' })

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
  ignoreEarlyTaps()
  const { actionSheetController } = await loadOverlays()
  const sheet = await actionSheetController.create({ header, buttons: startOnly(buttons) })
  await sheet.present()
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

/** Completes when the alert has closed. Its texts are plain: markup shows as written. */
export async function openAlert(
  header: string,
  subtitle: string,
  message: string | string[],
  buttons: AlertButton[] = [{ text: t('common.actions.accept'), role: 'cancel' }],
  backdropDismiss = true,
  inputs: AlertInput[] = [],
): Promise<AlertDismissal> {
  ignoreEarlyTaps()
  const { alertController } = await loadOverlays()
  const alert = await alertController.create({
    header,
    subHeader: subtitle,
    message: [message].flat().join('\n'),
    buttons: startOnly(buttons),
    backdropDismiss,
    inputs,
  })
  const dismissal = alert.onDidDismiss()
  await alert.present()
  alert.querySelector<HTMLElement>('input, textarea')?.focus()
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
    let confirmed = false
    const confirm = () => void (confirmed = true)
    const sheet = await showActionSheet(actionSheetMessage, [
      { text: actionName, role: role || undefined, handler: confirm },
      cancelButton(),
    ])
    await sheet.onDidDismiss()
    if (!confirmed) return
    if (!doubleCheck) return handler()
    const action = { text: actionName, role: 'destructive', handler: () => void handler() }
    await openAlert(doubleCheckTitle, '', t('common.questions.areYouReallySure'), [action, cancelButton()])
  })()
}

/** The caller dismisses it; with a duration in milliseconds it also goes by itself. */
export async function openLoading(message: string, duration?: number): Promise<HTMLIonLoadingElement> {
  const { loadingController } = await loadOverlays()
  const loading = await loadingController.create({ message, duration })
  await loading.present()
  return loading
}

/** Stays until a button closes it; without buttons it goes by itself. The tabs below it stay within reach. */
export async function openToast(message: string, color?: string, buttons?: ToastButton[]): Promise<void> {
  const { toastController } = await loadOverlays()
  const tabBar = document.querySelector<HTMLElement>('ion-tab-bar')
  const toast = await toastController.create({
    message,
    color,
    position: 'bottom',
    positionAnchor: tabBar?.offsetHeight ? tabBar : undefined,
    ...(buttons?.length ? { buttons: startOnly(buttons) } : { duration: 3000 }),
  })
  await toast.present()
}

interface Surroundings {
  /** Closes this modal or popover, whatever lies on top of it, also one that the user can't close. */
  close: (data?: unknown) => Promise<boolean>
}

const SURROUNDINGS: InjectionKey<Surroundings> = Symbol('modal')

/** For the components in a modal or popover, however deep: the one in which they stand. */
export const useModal = (): Surroundings => inject(SURROUNDINGS, { close: async () => false })

/** A component that knows the overlay around it, which exists only after its content. */
function inOverlay(component: Component, props: object) {
  let overlay: HTMLIonModalElement | HTMLIonPopoverElement | undefined
  const close = async (data?: unknown) => {
    if (overlay && 'canDismiss' in overlay) overlay.canDismiss = true
    return (await overlay?.dismiss(data)) ?? false
  }
  const content = defineComponent(() => {
    provide(SURROUNDINGS, { close })
    return () => h(component, props)
  })
  return { content, surroundWith: (element: typeof overlay) => void (overlay = element) }
}

/** The modal, not yet shown. With `canDismiss` false only its own component closes it. */
export async function openModalRef(
  modalComponent: Component,
  props: object = {},
  cssClass?: string,
  canDismiss = true,
): Promise<HTMLIonModalElement> {
  const { content, surroundWith } = inOverlay(modalComponent, props)
  const { modalController } = await loadOverlays()
  const below = (await modalController.getTop()) ?? document.getElementById(ROUTER_OUTLET_ID)
  const modal = await modalController.create({
    component: content,
    presentingElement: below ?? undefined,
    showBackdrop: true,
    cssClass,
    canDismiss,
  })
  surroundWith(modal)
  return modal
}

/** How often all modals were closed: one that was still opening then must go, too. */
let closings = 0

/** The framework gives a modal no spoken name. */
function nameByTitle(modal: HTMLIonModalElement) {
  const title = modal.querySelector('ion-title')?.textContent.trim()
  if (title) modal.shadowRoot?.querySelector('[role=dialog]')?.setAttribute('aria-label', title)
}

/** What the modal closes with, once it has closed. Nothing, and no callback, when the user just left it. */
export async function openModal<Result>(
  modalComponent: Component,
  props?: object,
  callback?: (result: Result) => unknown,
  cssClass?: string,
  canDismiss?: boolean,
): Promise<Result | undefined> {
  ignoreEarlyTaps()
  const before = closings
  const modal = await openModalRef(modalComponent, props, cssClass, canDismiss)
  const dismissal = modal.onDidDismiss<Result | null>()
  await modal.present()
  nameByTitle(modal)
  if (closings !== before) {
    modal.canDismiss = true
    void modal.dismiss()
  }
  const { data } = await dismissal
  if (data == null) return undefined
  callback?.(data)
  return data
}

export type PopoverSize = 'auto' | 'medium' | 'wide' | 'fullwidth'

/** Answers as soon as the popover begins to close. Only who brings a callback gets a result; `null` is one. */
export async function openPopover<Result>(
  popoverComponent: Component,
  props: object = {},
  callback?: (result: Result) => unknown,
  event?: Event,
  size: PopoverSize = 'wide',
  backdropDismiss = true,
): Promise<Result | undefined> {
  const { content, surroundWith } = inOverlay(popoverComponent, props)
  ignoreEarlyTaps()
  const { popoverController } = await loadOverlays()
  const popover = await popoverController.create({
    component: content,
    cssClass: `${size}-popover`,
    event,
    backdropDismiss,
  })
  surroundWith(popover)
  const dismissal = popover.onWillDismiss<Result>()
  await popover.present()
  const { data } = await dismissal
  if (data === undefined || !callback) return undefined
  callback(data)
  return data
}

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
  const columns = [{ ...pickerColumn('startColumn', options, current), prefix }]
  const endColumns = endOptions
    ? [{ ...pickerColumn('endColumn', endOptions, endCurrent), suffix: endSuffix }]
    : []
  const accept = {
    text: t('common.actions.accept'),
    handler: (chosen: { startColumn: { value: Start }; endColumn?: { value: End } }) => {
      handler(chosen.startColumn.value, chosen.endColumn?.value)
    },
  }
  ignoreEarlyTaps()
  const { pickerController } = await loadOverlays()
  const picker = await pickerController.create({
    columns: [...columns, ...endColumns],
    buttons: [cancelButton(), accept],
  })
  const dismissal = picker.onDidDismiss()
  await picker.present()
  await dismissal
}

/** From the topmost down, until none is left or one refuses. No button's handler runs. */
async function closeAll<Overlay extends { dismiss: () => Promise<boolean> }>(
  controller: { getTop: () => Promise<Overlay | undefined> },
  prepare?: (overlay: Overlay) => void,
) {
  let closed: Overlay | undefined
  for (let top = await controller.getTop(); top && top !== closed; top = await controller.getTop()) {
    prepare?.(top)
    await top.dismiss()
    closed = top
  }
}

export const closeAllOpenAlerts = async () => closeAll((await loadOverlays()).alertController)
export const closeAllOpenActionSheets = async () => closeAll((await loadOverlays()).actionSheetController)

/** Those that the user can't close included. */
export async function closeAllOpenModals() {
  closings++
  await closeAll((await loadOverlays()).modalController, modal => void (modal.canDismiss = true))
}
