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

// Whoever comes back by keys goes on where they were, and needn't pass the whole page again.
window.addEventListener(
  'ionViewDidEnter',
  ({ target }) => {
    const active = document.activeElement
    if (active === document.body || (left as Element | null)?.contains(active))
      lastFocus.get(target!)?.focus()
  },
  { capture: true },
)

// Tab leads from the user's name to the password. What is typed on the cross between them would be lost, and Enter there
// would empty the field.
window.addEventListener('focusin', ({ target }) => {
  const cross = (target as Element).closest('ion-input')?.querySelector<HTMLElement>('.input-clear-icon')
  if (cross) cross.tabIndex = -1
})
