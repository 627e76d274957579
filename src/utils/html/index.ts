import { lenientMatches, type Span } from '@/utils/text-search'
import { getUrlsWithIndices } from '@/utils/url'

const ESCAPES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
}

export const escapeHtml = (text: string) => text.replace(/[&<>"']/g, character => ESCAPES[character] ?? '')

/** Escapes a part of the text and wraps what the matches cover of it. */
function markPart(text: string, [from, to]: Span, matches: Span[], element: string) {
  let html = ''
  let position = from
  for (const match of matches) {
    const start = Math.max(match[0], from)
    const end = Math.min(match[1], to)
    if (start >= end) continue
    html += escapeHtml(text.slice(position, start))
    html += `<${element}>${escapeHtml(text.slice(start, end))}</${element.split(' ', 1)[0]}>`
    position = end
  }
  return html + escapeHtml(text.slice(position, to))
}

/**
 * Markup of a plain text in which every lenient match of `highlight` stands in `element` (a name, optionally
 * with attributes). An excerpt starts shortly before the first match.
 */
export function textToMarkedHtml(
  text: string | null | undefined,
  highlight?: string | null,
  excerpt = false,
  charactersMargin = 32,
  element = 'mark',
): string {
  if (!text) return ''
  const matches = lenientMatches(text, highlight ?? '')
  let start = (matches[0]?.[0] ?? 0) - charactersMargin
  if (!excerpt || start <= 0) return markPart(text, [0, text.length], matches, element)

  // Half an emoji would show as a broken character.
  if (/[\udc00-\udfff]/.test(text.charAt(start))) start--
  return `... ${markPart(text, [start, text.length], matches, element).trim()}`
}

/** Markup of a plain text with its web addresses as links and, with `highlight`, its matches marked. */
export function textToAnchoredHtml(
  text: string | null | undefined,
  cssClass?: string,
  highlight?: string | null,
  element = 'mark',
): string {
  if (!text) return ''
  const matches = lenientMatches(text, highlight ?? '')
  const attributes = `target="_blank"${cssClass ? ` class="${cssClass}"` : ''}`
  let html = ''
  let position = 0
  for (const { url, indices } of getUrlsWithIndices(text)) {
    const address = /^https?:/i.test(url) ? url : `https://${url}`
    html += markPart(text, [position, indices[0]], matches, element)
    html += `<a href="${escapeHtml(address)}" ${attributes}>${markPart(text, indices, matches, element)}</a>`
    position = indices[1]
  }
  return html + markPart(text, [position, text.length], matches, element)
}
