import DOMPurify from 'dompurify'
import type { Directive } from 'vue'

/** Of its own, since the hook below would also change what others clean. */
const purifier = DOMPurify(window)

purifier.addHook('afterSanitizeAttributes', element => {
  if (element.tagName !== 'A') return
  // A link must neither replace the app in its web view nor reach back into it.
  element.setAttribute('target', '_blank')
  element.setAttribute('rel', 'noopener')
})

const clean = (text: string) =>
  purifier.sanitize(text, {
    ALLOWED_TAGS: ['a', 'b', 'code', 'li', 'mark', 'ol', 'p', 'span', 'strong', 'ul'],
    ALLOWED_ATTR: ['class', 'href', 'target'],
    ALLOWED_URI_REGEXP: /^https?:\/\//i,
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  })

/** Shows a catalogue text with its markup, and nothing else that the text may hold. */
export const vSafeHtml: Directive<HTMLElement, string | undefined> = {
  beforeMount(element, { value }) {
    element.innerHTML = clean(value ?? '')
  },
  updated(element, { value, oldValue }) {
    if (value !== oldValue) element.innerHTML = clean(value ?? '')
  },
}
