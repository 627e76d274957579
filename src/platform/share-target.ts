import type {
  CapacitorShareTargetPlugin,
  SharedFile,
  ShareReceivedEvent,
} from '@capgo/capacitor-share-target'
import { type PluginListenerHandle, registerPlugin } from '@capacitor/core'

/** By its types only: in a browser nothing is shared with the app. */
const ShareTarget = registerPlugin<CapacitorShareTargetPlugin>('CapacitorShareTarget')

/** One thing of those that another app has shared. */
export interface Intent {
  /** "text/plain", or a file's MIME type. */
  type?: string
  /** The text, a web page's title or a file's name. */
  title?: string
  /** A web page's address, percent-encoded once more, or where a file's copy lies. */
  url?: string
}

export interface IntentsHolder {
  intents: Intent[]
}

export const TEXT_TYPE = 'text/plain'

/** Without half of a surrogate pair, on which `encodeURIComponent` throws. */
const WEB_ADDRESS = /^https?:\/\/[^\s\p{Surrogate}]+$/iu

const asText = (value: unknown) => (typeof value === 'string' ? value : undefined)
const asList = <T>(value?: T[]) => (Array.isArray(value) ? value : [])

/** Any app can send anything, so no member is taken on trust. */
export function toIntentsHolder(share: Partial<ShareReceivedEvent>): IntentsHolder {
  const title = asText(share.title)?.trim()
  const texts = asList(share.texts).flatMap(text => asText(text)?.trim() || [])
  const files = asList(share.files).map((file?: SharedFile) => ({
    // A text file is a document, not a text to post.
    type: file?.mimeType === TEXT_TYPE ? undefined : asText(file?.mimeType),
    title: asText(file?.name),
    url: asText(file?.uri),
  }))
  const [text = ''] = texts
  if (title && title !== text && texts.length === 1 && WEB_ADDRESS.test(text)) {
    return { intents: [{ type: TEXT_TYPE, title, url: encodeURIComponent(text) }, ...files] }
  }
  // Beside other things the title only names the share, as "Screenshot" does.
  if (title && !texts.length && !files.length) texts.push(title)
  return { intents: [...texts.map(each => ({ type: TEXT_TYPE, title: each })), ...files] }
}

let listener: ((share: IntentsHolder) => void) | undefined
let handle: Promise<PluginListenerHandle> | undefined

/** On a phone, in place of the listener before. What was shared while nobody listened is reported at once. */
export async function onShare(shared: (share: IntentsHolder) => void) {
  listener = shared
  handle ??= ShareTarget.addListener('shareReceived', share => listener?.(toIntentsHolder(share)))
  await handle
}

export async function offShare() {
  const own = handle
  listener = handle = undefined
  await (await own)?.remove()
}
