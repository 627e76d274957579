/*
 * Translates a post's text between the service's raw form, the HTML that fills the rich-text
 * editor, and plain text. Raw text goes in by one pass of a token pattern; on the way out the
 * document is walked and each mention or hashtag is written back as a token. Plain text is made
 * from those tokens, so both ways out treat a mention alike.
 */
import type { Editor, Range } from '@tiptap/core'
import type { Node } from '@tiptap/pm/model'
import { mapScheduledPostRawTextToPlainText } from '@/services/scheduler/scheduled-post.mapper'
import { escapeHtml } from '@/utils/html'

/** The first that fits wins. A blank never begins a name: "meet @ noon" mentions nobody. */
const TOKENS = new RegExp(
  [
    /@\[(\d*)\|([^\]|\r\n]*)\]/u,
    /@\[([^\]|\r\n]*)\|([^\]|\d\r\n]*)\]/u,
    /@([^[\s]\w*)/u,
    /#([^[\s][\d_\p{L}\p{M}]*)/u,
    /(\r\n?|\n)/u,
    /[&<>"]/u,
  ]
    .map(({ source }) => source)
    .join('|'),
  'gu',
)

function span(kind: 'mention' | 'hashtag', id: string, text: string, source?: string) {
  const label = escapeHtml(text)
  const sourceAttribute = source ? ` data-source="${source}"` : ''
  return `<span class="${kind}" data-id="${escapeHtml(id)}" data-text="${label}"${sourceAttribute}>${label}</span>`
}

export function mapScheduledPostRawTextToEditorHTMLText(rawText?: string | null): string {
  // What a replacer function returns is inserted as it stands, so a "$&" in the post stays as
  // typed.
  return (rawText ?? '').replace(TOKENS, (token, ...groups: (string | undefined)[]) => {
    // These follow the order of the capturing groups in `TOKENS`; a group added there shifts them
    // all.
    const [pageId, pageName = '', urn, companyName = '', account, tag, lineBreak] = groups
    // A page's id may be empty, so only undefined means that this kind didn't match.
    if (pageId !== undefined) return span('mention', pageId, pageName, 'facebook')
    if (urn !== undefined) return span('mention', urn, companyName, 'linkedin')
    if (account) return span('mention', account, token)
    if (tag) return span('hashtag', tag, token)
    return lineBreak ? '<p>' : escapeHtml(token)
  })
}

/** How a mention or a hashtag is written for the service. */
function tokenOf(node: Node) {
  const { id, text, source } = node.attrs as Partial<Record<'id' | 'text' | 'source', string | null>>
  if (node.type.name === 'hashtag') return `#${id ?? ''}`
  return source ? `@[${id ?? ''}|${text ?? ''}]` : `@${id ?? ''}`
}

export function mapEditorHTMLTextToScheduledPostRawText(editor?: Editor): string {
  const doc = editor?.state.doc
  return doc?.textBetween(0, doc.content.size, '\n', tokenOf).trim() ?? ''
}

export const mapEditorHTMLTextToPlainText = (editor?: Editor): string =>
  mapScheduledPostRawTextToPlainText(mapEditorHTMLTextToScheduledPostRawText(editor))

/** The plain text, untrimmed, with the range of the document that each of its characters stands in. */
export function mapDocumentToPlacedText(doc: Node) {
  let text = ''
  const ranges: Range[] = []
  doc.descendants((node, from) => {
    if (node.text) {
      text += node.text
      // One range for each UTF-16 unit, as ProseMirror counts text: in a first line "Hi", the "H"
      // stands in 1 to 2.
      for (let at = from; at < from + node.nodeSize; at++) ranges.push({ from: at, to: at + 1 })
    } else {
      const label = node.isBlock ? '\n' : mapScheduledPostRawTextToPlainText(tokenOf(node))
      text += label
      // All characters of a label share their node's place: "Zoo" for a mention at 5 gives 5 to 6
      // three times.
      while (ranges.length < text.length) ranges.push({ from, to: from + 1 })
    }
  })
  return { text, ranges }
}
