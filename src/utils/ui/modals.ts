import { type Component, defineComponent, h, inject, type InjectionKey, provide } from 'vue'
import { closeAll, closeAllOpenActionSheets, closeAllOpenAlerts, loadOverlays } from '@/utils/ui/dialogs'
import { ignoreEarlyTaps } from '@/utils/ui/overlay-shield'

/** The root component gives its outlet this id. */
export const ROUTER_OUTLET_ID = 'main-outlet'

interface Surroundings {
  /** Closes this modal or popover, whatever lies on top of it, also one that the user can't close. */
  close: (data?: unknown) => Promise<boolean>
  /** Decides whether Escape, the back key, a swipe or a tap beside the modal closes it. */
  guard: (mayClose: (role?: string) => boolean) => void
}

const SURROUNDINGS: InjectionKey<Surroundings> = Symbol('modal')

/** For the components in a modal or popover, however deep: the one in which they stand. */
export const useModal = (): Surroundings =>
  inject(SURROUNDINGS, { close: async () => false, guard: () => undefined })

/** A component that knows the overlay around it, which exists only after its content. */
function inOverlay(component: Component, props: object) {
  let overlay: HTMLIonModalElement | HTMLIonPopoverElement | undefined
  const close = async (data?: unknown) => {
    if (overlay && 'canDismiss' in overlay) overlay.canDismiss = true
    return (await overlay?.dismiss(data)) ?? false
  }
  const guard: Surroundings['guard'] = mayClose => {
    if (overlay && 'canDismiss' in overlay) overlay.canDismiss = async (_data, role) => mayClose(role)
  }
  const content = defineComponent(() => {
    provide(SURROUNDINGS, { close, guard })
    return () => h(component, props)
  })
  return {
    content,
    surroundWith: (element: typeof overlay) => {
      overlay = element
    },
  }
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

/** Ionic gives a modal no spoken name. */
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

/** A modal in a file of its own, for openers that must be on the screen before that file has come. */
export function lazyModal<Result = unknown, Props extends object = object>(
  load: () => Promise<{ default: Component }>,
) {
  return {
    preload: load,
    async open(props?: Props, { canDismiss }: { canDismiss?: boolean } = {}) {
      ignoreEarlyTaps()
      return openModal<Result>((await load()).default, props, undefined, undefined, canDismiss)
    },
  }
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

/** For a modal that opens by itself, and shouldn't cover what the user is doing. */
export async function whenNoModalIsOpen() {
  const { modalController } = await loadOverlays()
  for (let top; (top = await modalController.getTop());) await top.onDidDismiss()
}

/** Popovers and those that the user can't close included. */
export async function closeAllOpenModals() {
  closings++
  const { modalController, popoverController } = await loadOverlays()
  await closeAll(popoverController)
  await closeAll(modalController, modal => {
    modal.canDismiss = true
  })
}

/** Before the app leads the user elsewhere by itself: nothing that was asked on the former screen stays. */
export async function closeAllOverlays() {
  await closeAllOpenModals()
  await closeAllOpenAlerts()
  await closeAllOpenActionSheets()
}
