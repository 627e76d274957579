import { t } from '@/plugins/i18n'

/** Where the keys stood on each page that was left. */
const lastFocus = new WeakMap<EventTarget, HTMLElement>()
let left: EventTarget | null = null

function focusedElement() {
  let element = document.activeElement
  while (element?.shadowRoot?.activeElement) element = element.shadowRoot.activeElement
  return element as HTMLElement | null
}

// Ionic's events of a page don't bubble, but they can be captured on their way down.
window.addEventListener(
  'ionViewWillLeave',
  ({ target }) => {
    left = target
    const element = focusedElement()
    // A text field always shows its focus, and taking it back would open a phone's keyboard.
    const byKeys = element?.matches(':focus-visible:not(input, textarea, [contenteditable])')
    if (target && byKeys && (target as Element).contains(document.activeElement))
      lastFocus.set(target, element!)
    else if (target) lastFocus.delete(target)
  },
  { capture: true },
)

/**
 * On a page that is there to type in, whoever has a keyboard begins at once. A phone's would jump up and cover the
 * page.
 */
async function beginTyping(page: HTMLElement) {
  if (!matchMedia('(hover: hover)').matches) return
  const fields = page.querySelectorAll<HTMLIonInputElement | HTMLIonTextareaElement>(
    'ion-input, ion-textarea',
  )
  const inputs = await Promise.all(Array.from(fields, field => field.getInputElement()))
  if (page.contains(document.activeElement)) return
  const first = inputs.find(({ value }) => !value) ?? inputs.at(-1)
  first?.focus()
}

// Whoever comes back by keys goes on where they were, and needn't pass the whole page again.
window.addEventListener(
  'ionViewDidEnter',
  ({ target }) => {
    const active = document.activeElement
    if (active === document.body || (left as Element | null)?.contains(active))
      lastFocus.get(target!)?.focus()
    if ((target as HTMLElement).matches('[data-typing]')) void beginTyping(target as HTMLElement)
  },
  { capture: true },
)

// Tab leads from the user's name to the password. What is typed on the cross between them would be lost, and Enter there
// would empty the field. Screen readers still find it, and Ionic has but an English name for it.
window.addEventListener('focusin', ({ target }) => {
  const cross = (target as Element).closest('ion-input')?.querySelector<HTMLElement>('.input-clear-icon')
  if (!cross) return
  cross.tabIndex = -1
  cross.ariaLabel = t('common.accessibility.clearText')
})
