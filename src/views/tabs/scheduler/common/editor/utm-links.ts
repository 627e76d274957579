import type { Editor, Range } from '@tiptap/core'
import { getUrlsWithIndices } from '@/utils/url'
import { readUrl } from '@/utils/url/urlutils'
import { mapDocumentToPlacedText } from './text-format'

export interface TaggedLink extends Range {
  url: URL
}

/** The link with campaign parameters that the caret or the selection touches. */
export function checkUrlWithUtm({ state: { doc, selection } }: Editor): TaggedLink | undefined {
  const { text, ranges } = mapDocumentToPlacedText(doc)
  for (const { url: address, indices } of getUrlsWithIndices(text, false)) {
    const url = readUrl(address)
    const from = ranges[indices[0]]?.from ?? 0
    const to = ranges[indices[1] - 1]?.to ?? 0
    if (url?.searchParams.has('utm_source') && selection.from <= to && selection.to >= from) {
      return { url, from, to }
    }
  }
}

/** In place of the old link, else at the end of the text. All around it stays as it is, mentions included. */
export function putLink({ state, view }: Editor, link: string, old?: Range) {
  if (old) return view.dispatch(state.tr.insertText(link, old.from, old.to))
  const { text, ranges } = mapDocumentToPlacedText(state.doc)
  const last = ranges[text.trimEnd().length - 1]
  view.dispatch(state.tr.insertText(last ? ` ${link}` : link, last?.to ?? 1, state.doc.content.size - 1))
}
