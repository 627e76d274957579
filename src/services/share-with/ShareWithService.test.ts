/*
 * Runs shared data through the real `toIntentsHolder` and `parseIntents`, with only the reading of
 * files replaced. The cases fix the text that comes out, the order and number of the files, and
 * the kind of error for shares that are refused.
 */
import type { ShareReceivedEvent } from '@capgo/capacitor-share-target'
import { beforeEach, expect, it, vi } from 'vitest'
import { toIntentsHolder } from '@/platform/share-target'
import { photoGalleryService } from '@/services/settings/photoGallery/PhotoGalleryService'
import { shareWithService } from './ShareWithService'

/**
 * The cast lets the cases pass shares that break the event's type, such as a number among the
 * texts or null among the files.
 */
const read = (share: object) => shareWithService.parseIntents(toIntentsHolder(share as ShareReceivedEvent))
const file = (name: string, mimeType = 'image/jpeg') => ({ name, mimeType, uri: `/cache/${name}` })

beforeEach(() => {
  // A path with `broken` in it rejects; another path comes back in the address, by which a test
  // can tell which files were taken and in what order.
  vi.spyOn(photoGalleryService, 'getMediaFromPath').mockImplementation(async path => {
    if (path.includes('broken')) throw { kind: 'no-url-available' }
    return { file: new File([], path), url: new URL(`https://localhost${path}`) }
  })
})

// Addresses must come out to the letter. The stray `%` would make `decodeURIComponent` throw if it
// got there unescaped, and `encodeURIComponent` throws on half an emoji.
it.each([
  [
    'a page',
    { title: 'Visit', texts: ['https://a.test/New%20York/100%'] },
    'Visit\nhttps://a.test/New%20York/100%',
  ],
  ['a link that is its own title', { title: 'https://a.test', texts: ['https://a.test'] }, 'https://a.test'],
  [
    'a link cut inside an emoji',
    { title: 'Visit', texts: ['https://a.test/\ud83d'] },
    'https://a.test/\ud83d',
  ],
  ['a title alone', { title: 'https://a.test', texts: [] }, 'https://a.test'],
  ['texts under a name', { title: 'Notes', texts: ['One', ' ', 7, 'Two'] }, 'One\nTwo'],
  ['a named picture', { title: 'Screenshot', texts: null, files: [file('a.jpg')] }, ''],
])('makes a text of %s', async (_case, share, text) => {
  expect((await read(share)).text).toBe(text)
})

it('takes the first twenty files in their order, without those that came empty', async () => {
  const files = Array.from({ length: 25 }, (_, index) =>
    file(`${index}.jpg`, index % 2 ? '*/*' : 'video/mp4'),
  )
  // The file without an address stands second, after one that was taken, so it is skipped and
  // doesn't count towards the twenty: files 0 to 19 come out of the 26 that go in.
  const { media } = await read({ files: [files[0], { ...file('gone.jpg'), uri: '' }, ...files.slice(1)] })
  expect(media.map(({ url }) => url.pathname)).toEqual(files.slice(0, 20).map(({ uri }) => uri))
})

// A missing address is fatal here because it belongs to the first file, when nothing has been
// taken yet.
it.each([
  ['nothing', {}, 'intent-not-supported'],
  ['members of other kinds', { title: 1, texts: 'text', files: [null] }, 'intent-not-supported'],
  [
    'a document after a picture',
    { files: [file('a.jpg'), file('b.pdf', 'application/pdf')] },
    'intent-not-supported',
  ],
  ['a text file', { files: [file('a.txt', 'text/plain')] }, 'intent-not-supported'],
  [
    'a first file without address',
    { files: [{ ...file('a.jpg'), uri: '' }, file('b.jpg')] },
    'could-not-process-media',
  ],
  ['a file that shows nothing', { files: [file('a.jpg'), file('broken.jpg')] }, 'could-not-process-media'],
])('refuses %s', async (_case, share, kind) => {
  await expect(read(share)).rejects.toMatchObject({ kind })
})
