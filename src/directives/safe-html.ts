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

const TAGS = ['a', 'b', 'code', 'li', 'mark', 'ol', 'p', 'span', 'strong', 'ul']
const PLAIN = { ALLOWED_TAGS: TAGS, ALLOWED_ATTR: ['class', 'href', 'target'] }
/** Without classes and styles, with which a text could cover the app's own controls. */
const RICH = {
  ALLOWED_TAGS: [...TAGS, ...'blockquote br div em h1 h2 h3 h4 h5 h6 hr i img s sub sup u'.split(' ')],
  ALLOWED_ATTR: ['alt', 'href', 'src'],
}

const clean = (text = '', rich?: boolean) =>
  purifier.sanitize(text, {
    ...(rich ? RICH : PLAIN),
    ALLOWED_URI_REGEXP: /^https?:\/\//i,
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  })

/** Shows a catalogue text with its markup, and nothing else that the text may hold. `rich` is for an article. */
export const vSafeHtml: Directive<HTMLElement, string | undefined, 'rich'> = {
  beforeMount(element, { value, modifiers }) {
    element.innerHTML = clean(value, modifiers.rich)
  },
  updated(element, { value, oldValue, modifiers }) {
    if (value !== oldValue) element.innerHTML = clean(value, modifiers.rich)
  },
}
