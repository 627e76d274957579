import { type Component, defineComponent, h, inject, type InjectionKey, provide } from 'vue'
import { letLast, startOpening } from '@/utils/overlays/closing'
import { loadOverlays } from '@/utils/overlays/dialogs'
import { isClosing, topOverlay } from '@/utils/overlays/overlay-shield'

/** The root component gives its outlet this id. */
export const ROUTER_OUTLET_ID = 'main-outlet'

interface Surroundings {
  /** Closes this modal or popover, whatever lies on top of it, also one that the user can't close. */
  close: (data?: unknown) => Promise<boolean>
  /** From the moment at which it begins to fade. */
  isClosing: () => boolean
  /** Decides whether Escape, the back key, a swipe or a tap beside the modal closes it. */
  guard: (mayClose: (role?: string) => boolean) => void
  /** Leaves this modal open, with all that is asked in it, when another brand becomes current. */
  outlastBrand: () => void
}

const SURROUNDINGS: InjectionKey<Surroundings> = Symbol('modal')

/** For the components in a modal or popover, however deep: the one in which they stand. */
export const useModal = (): Surroundings =>
  inject(SURROUNDINGS, {
    close: async () => false,
    isClosing: () => false,
    guard: () => undefined,
    outlastBrand: () => undefined,
  })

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
  const outlastBrand = () => void (overlay && letLast(overlay))
  const content = defineComponent(() => {
    provide(SURROUNDINGS, { close, isClosing: () => !!overlay && isClosing(overlay), guard, outlastBrand })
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

/**
 * Ionic gives a modal no spoken name, and the focus only once it has come in: what is typed until then would be lost.
 * Where there is a mouse, there are keys as well, and they begin in the first field. A phone's would cover the screen.
 */
function leadInto(modal: HTMLIonModalElement, takesKeys: boolean) {
  const dialog = modal.shadowRoot?.querySelector<HTMLElement>('[role=dialog]')
  const title = modal.querySelector('ion-title')?.textContent.trim()
  if (title) dialog?.setAttribute('aria-label', title)
  if (topOverlay() !== modal) return
  dialog?.focus({ preventScroll: true })
  if (!takesKeys || !matchMedia('(pointer: fine)').matches) return
  const first = Array.from(modal.querySelectorAll<HTMLElement>(':read-write')).find(field => {
    field.focus({ preventScroll: true })
    return field.matches(':focus')
  })
  // Some fields would begin before the text that they hold. Only a post's is meant to.
  if (first && !first.isContentEditable) getSelection()?.modify('move', 'forward', 'documentboundary')
}

/** What the modal closes with, once it has closed. Nothing, and no callback, when the user just left it. */
export async function openModal<Result>(
  /** As a promise while its file is still on the way. */
  modalComponent: Component | Promise<Component>,
  props?: object,
  callback?: (result: Result) => unknown,
  cssClass?: string,
  canDismiss?: boolean,
  /** Not when it opens by itself: somebody may be writing elsewhere, and their words must not go on in it. */
  takesKeys = true,
): Promise<Result | undefined> {
  const present = startOpening()
  const modal = await openModalRef(await modalComponent, props, cssClass, canDismiss)
  const dismissal = modal.onDidDismiss<Result | null>()
  // A modal is hidden until then, and nothing hidden takes the focus.
  modal.addEventListener('ionModalWillPresent', () => queueMicrotask(() => leadInto(modal, takesKeys)))
  if (!(await present(modal))) return undefined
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
    open(props?: Props, { canDismiss, takesKeys }: { canDismiss?: boolean; takesKeys?: boolean } = {}) {
      const component = load().then(file => file.default)
      return openModal<Result>(component, props, undefined, undefined, canDismiss, takesKeys)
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
  const present = startOpening()
  const { popoverController } = await loadOverlays()
  const popover = await popoverController.create({
    component: content,
    cssClass: `${size}-popover`,
    event,
    backdropDismiss,
  })
  surroundWith(popover)
  const dismissal = popover.onWillDismiss<Result>()
  if (!(await present(popover))) return undefined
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
