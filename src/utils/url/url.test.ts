/*
 * Runs the address helpers on sample texts and compares their plain results. Media markers and
 * hosts come from mocked build settings, so expectations don't depend on a real build. Warnings
 * are counted through a spy on the console, which is cleared before each case.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { getUrls, getUrlsWithIndices, isValidUrl, isValidUrlWithProtocols } from '.'
import {
  getCloudFlareVideoResourceId,
  getResourceUrlHostType,
  isLegacyStorageCloudFlareBackup,
} from './hosts'
import {
  addURLParams,
  getMimeTypeFromUrlString,
  getUrlFileName,
  guessFileFormatFromUrl,
  isDocument,
  isImageUrl,
  isVideo,
  isVideoUrl,
  parseUrl,
  splitFullPath,
  toWebAddress,
} from './urlutils'

// Vitest hoists this above the imports, which matters because `hosts.ts` takes the markers out of
// the settings as soon as it loads.
vi.mock('@/settings/build', () => ({
  buildSettings: {
    media: {
      legacyStorageMarkers: ['old-bucket', 'static.test'],
      videoStreamingBase: 'https://customer-1.stream.test',
      imageDeliveryHost: 'images.test/hash',
    },
  },
}))

const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
beforeEach(() => warn.mockClear())

it('finds addresses in a text', () => {
  const text = '😀 see example.com/a and https://a.com.'
  expect(getUrls(text)).toEqual(['example.com/a', 'https://a.com'])
  // Positions are UTF-16 units with the end exclusive: the emoji takes two, so the address starts
  // at 25, and its 13 characters end at 38, before the full stop.
  expect(getUrlsWithIndices(text, false)).toEqual([{ url: 'https://a.com', indices: [25, 38] }])
  expect([isValidUrl('example.com'), isValidUrl('example.com', false)]).toEqual([true, false])
})

// Only a text that fails to parse warns. `mailto:` parses but isn't among the schemes, and an
// empty text returns before parsing.
it.each([
  ['https://a.com/b', true, 0],
  ['mailto:a@b.com', false, 0],
  ['example.com', false, 1],
  ['', false, 0],
])('takes %j as an address with a scheme: %s', (text, valid, warnings) => {
  expect(isValidUrlWithProtocols(text)).toBe(valid)
  expect(warn).toHaveBeenCalledTimes(warnings)
})

describe('media addresses', () => {
  // The image marker includes the path `/hash`, so the same host with another path stays unknown.
  it.each([
    ['https://s3.test/old-bucket/cloudflare-video-backup/a.mp4', 'legacy-storage', true],
    ['https://images.test/hash/a', 'cloudflare', false],
    ['https://images.test/other/a', 'unknown', false],
    ['blob:https://a.com/1', 'local', false],
  ])('tells the host of %s', (url, type, backup) => {
    expect([getResourceUrlHostType(url), isLegacyStorageCloudFlareBackup(url)]).toEqual([type, backup])
  })

  it('reads the id of a streamed video', () => {
    const id = (host: string) => getCloudFlareVideoResourceId(`https://${host}/ab_1/downloads/default.mp4`)
    // The base is matched as literal text, so its dot doesn't stand for the `x`.
    expect([id('customer-1.stream.test'), id('customer-1xstream.test')]).toEqual(['ab_1', undefined])
  })

  // An exact segment such as `mp4` comes first, then an extension inside a segment, then the words
  // image or video. In `my-pptx-file` the earlier `ppt` of the list is found before `pptx`.
  it.each([
    ['/a/photo.JPG', undefined, 'jpg'],
    ['content://media/external/video/mp4/123', undefined, 'mp4'],
    ['content://media/external/video/media/123', undefined, 'mp4'],
    ['content://x/video-image/12', undefined, 'jpg'],
    ['/a/my-pptx-file', 'document', 'ppt'],
    ['/a/', 'video', 'mp4'],
    ['/a/name.', undefined, ''],
    ['/a/b', undefined, 'jpg'],
    ['', 'document', 'pdf'],
  ] as const)('guesses the format of %j (%s)', (url, kind, format) => {
    expect(guessFileFormatFromUrl(url, kind)).toBe(format)
  })

  it('tells the kind by address or MIME type', () => {
    expect([isImageUrl('/a/b'), isVideoUrl('/a/b')]).toEqual([true, false])
    expect([isVideo('/a.mov'), isVideo('/a', 'video/x'), isVideo()]).toEqual([true, true, false])
    expect([isDocument('/a.pdf'), isDocument(undefined, 'application/x'), isDocument('/a.png')]).toEqual([
      true,
      true,
      false,
    ])
  })

  it('knows the MIME types of documents', () => {
    // Without a dot the whole name counts as the extension, hence `/a/pdf`. `constructor` finds
    // nothing because the types are in a Map, which has no inherited keys.
    expect(['/a/Report.PDF', '/a/pdf', '/a.png', '/a/constructor', ''].map(getMimeTypeFromUrlString)).toEqual(
      ['application/pdf', 'application/pdf', undefined, undefined, undefined],
    )
  })
})

it('splits paths', () => {
  expect(splitFullPath('/first/second/third?x=1#top')).toEqual(['first', 'second', 'third'])
  expect(splitFullPath('/a b/c')).toEqual(['a%20b', 'c'])
  // A lone slash leaves one empty segment, while an empty text leaves none.
  expect([splitFullPath('/'), splitFullPath('a/b/'), splitFullPath('')]).toEqual([[''], ['a', 'b', ''], []])
  expect(getUrlFileName('file:///data/my files/a.tar.gz')).toBe('a.tar.gz')
})

it('appends to a query', () => {
  expect(addURLParams('https://a.com/?from=a', { from: 'b c', userId: 7 })).toBe(
    'https://a.com/?from=a&from=b+c&userId=7',
  )
})

it('parses addresses and warns of what is none', () => {
  expect([parseUrl('https://a.com')?.host, parseUrl('nonsense'), parseUrl(null)]).toEqual([
    'a.com',
    undefined,
    undefined,
  ])
  expect(warn).toHaveBeenCalledOnce()
})

it.each([
  ['http://cafe.example/menu', 'http://cafe.example/menu'],
  [' www.cafe.example ', 'https://www.cafe.example/'],
  ['cafe.example:8080/menu', 'https://cafe.example:8080/menu'],
  ['JavaScript:alert(1)', undefined],
  ['java\nscript:alert(1)', undefined],
  ['', undefined],
])('opens %j as %s', (text, address) => {
  expect(toWebAddress(text)).toBe(address)
})
