import type { MediaItem } from '@/utils/file'
import { urlToImage } from '@/utils/image'
import { readUrl } from '@/utils/url/urlutils'
import { loadVideoMetadata } from '@/utils/video'

/** How MP4, QuickTime and MPEG (a length or start code that begins with 0), WebM, AVI and Ogg files begin. */
const VIDEO_START = /^(\0|.{4}mdat|.E\xdf\xa3|RIFF|OggS)/s

/** One letter for each of the file's first bytes. */
export const readStart = async (blob: Blob, length: number): Promise<string> =>
  String.fromCharCode(...new Uint8Array(await blob.slice(0, length).arrayBuffer()))

async function findAddress(addresses: string[], load: (src: string) => Promise<unknown>) {
  for (const address of addresses) {
    try {
      await load(address)
      return address
    } catch {
      // Which address shows differs between versions of Android.
    }
  }
}

/** Picked bytes as a typed file, with the first of the addresses that shows it. Nothing when none does. */
export async function getMediaDataFromSrc(
  type: string,
  blob: Blob,
  format: string,
  src?: string,
  webPath?: string,
): Promise<MediaItem | undefined> {
  if (type !== 'image' && type !== 'video') return undefined
  const addresses = [...new Set([src, webPath])].filter((address): address is string => !!address)
  let shown = await findAddress(addresses, type === 'image' ? urlToImage : loadVideoMetadata)
  // The service can publish codings that this device can't play, such as HEVC.
  if (!shown && type === 'video' && VIDEO_START.test(await readStart(blob, 8))) shown = addresses[0]
  const url = shown && readUrl(shown)
  if (!url) return undefined
  return { file: new File([blob], `dummyFileName.${format}`, { type: `${type}/${format}` }), url }
}
