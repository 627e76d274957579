// A button that is only an icon shows its spoken name to a mouse that rests on it.
window.addEventListener(
  'pointerover',
  event => {
    if (event.pointerType !== 'mouse') return
    const button = event
      .composedPath()
      .find(part => part instanceof HTMLElement && part.matches(':is(a, button)[aria-label]')) as
      HTMLElement | undefined
    if (!button) return
    // Ionic draws its buttons in a shadow root, and their text stays outside.
    const root = button.getRootNode()
    const text = (root instanceof ShadowRoot ? root.host : button).textContent
    if (!text?.trim()) button.title = button.getAttribute('aria-label')!
  },
  { passive: true },
)

// Ionic's links take every click for themselves, also one that asks for a tab or a window of its own.
window.addEventListener(
  'click',
  event => {
    const isLink = event.composedPath().some(part => part instanceof HTMLAnchorElement && part.href)
    if (isLink && (event.ctrlKey || event.metaKey || event.shiftKey)) event.stopImmediatePropagation()
  },
  { capture: true },
)
