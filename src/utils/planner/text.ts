import twitterText from 'twitter-text'
import type { NetworkKey } from '@/services/settings/brand/models'
import { getUrls } from '@/utils/url'

/** A mention that was merely typed has its name for its identifier. */
export interface Mention {
  id: string
  name: string
}

/** An account that was picked from a network's suggestions: "@[123|Name]". */
const MENTION_REGEX = /@\[([^\]|]*)\|([^\]]*)\]/g
const SIMPLE_MENTION = /(?<!\w)@([\w.]*\w)?/g

/** What X counts for any link, however long. */
const SHORT_LINK_LENGTH = 23

export function getMentionNetwork({ id, name }: Mention): NetworkKey | undefined {
  if (id && id !== name && !Number.isNaN(Number(id))) return 'facebook'
  return id.startsWith('urn:li:') ? 'linkedin' : undefined
}

/**
 * The length of a post's text as the network counts it; Japanese letters and emoji weigh 2 on all of them. The
 * text is the one that the service stores, never the editor's HTML: "<" and "&amp;" count as they are typed.
 */
export function getLength(rawText: string, network?: NetworkKey): number {
  const shown = rawText.replace(MENTION_REGEX, network === 'twitter' ? '@$2' : '$2')
  const { weightedLength } = twitterText.parseTweet(shown.trim())
  if (network === 'twitter') return weightedLength

  // Not those of the raw text: a channel of YouTube is mentioned by its address, which nobody sees.
  const urls = getUrls(shown)
  const length = urls.reduce((sum, url) => sum + url.length - SHORT_LINK_LENGTH, weightedLength)
  if (network !== 'pinterest') return length

  // A link that ends a pin's text costs nothing.
  const lastWord = shown.split(/[ \n]/).at(-1)?.trim() ?? ''
  return urls.includes(lastWord) ? length - lastWord.length : length
}

/** The typed ones, then the picked ones. But on X, an "@" without a name is a mention too. */
export function getMentions(rawText: string, network?: NetworkKey): Mention[] {
  const names =
    network === 'twitter'
      ? twitterText.extractMentions(rawText)
      : Array.from(rawText.matchAll(SIMPLE_MENTION), ([, name = '']) => name)
  return [
    ...names.map(name => ({ id: name, name })),
    ...Array.from(rawText.matchAll(MENTION_REGEX), ([, id = '', name = '']) => ({ id, name })),
  ]
}

export const getHashtags = (text: string): string[] => twitterText.extractHashtags(text)

/** The first two characters of each. Unlike X, Instagram takes "#1" for one, and "#a#b" for two. */
export const getInstagramHashtags = (text: string): string[] =>
  (text.match(/#./g) ?? []).filter(pair => /^#[^#\s]/.test(pair))
