/*
 * Tables of inputs and expected results for telling a file's type and naming it. The cases sit
 * where simple matching would go wrong: MIME parameters, queries, trailing slashes and names that
 * begin with a dot.
 */
import { expect, it } from 'vitest'
import {
  getDownloadName,
  getFileNameWithoutExtension,
  getFileTypeFromMimeType,
  getFileTypeFromUrl,
} from '@/utils/file'

it.each([
  ['image/jpeg', 'image'],
  ['image/gif', 'gif'],
  ['video/webm;codecs=vp9', 'video'],
  ['application/msword', 'doc'],
  ['application/vnd.ms-powerpoint', 'presentation'],
  ['image/svg+xml', undefined],
  ['', undefined],
])('a file of the type "%s" is %s', (mimeType, type) => {
  expect(getFileTypeFromMimeType(mimeType)).toBe(type)
})

// Without a known extension, the word "image" or "video" in the address decides, so
// `imagedelivery` suffices while `xgifpdfx` doesn't.
it.each([
  ['https://a.test/images/clip.MOV?x=a.png', 'video'],
  ['https://a.test/a.docx', 'doc'],
  ['https://imagedelivery.test/7/public', 'image'],
  ['https://a.test/a.pdf/', undefined],
  ['https://a.test/share/xgifpdfx', undefined],
  ['photo.jpg', undefined],
])('%s is %s', (url, type) => {
  expect(getFileTypeFromUrl(url)).toBe(type)
})

it.each([
  ['archive.tar.gz', 'archive.tar'],
  ['.profile', '.profile'],
  ['notes', 'notes'],
])('%s is titled %s', (name, title) => {
  expect(getFileNameWithoutExtension(name)).toBe(title)
})

// Decoding happens once: `%252e` becomes `%2e`, whose percent sign then turns into `_`. `100%.pdf`
// can't be decoded, so its raw name is cleaned instead.
it.each([
  ['Informe%20mayo.pdf?token=1', 'Informe mayo.pdf'],
  ['..%2F..%2Fshared_prefs%5Ca.xml', '_.._shared_prefs_a.xml'],
  ['%252e%252e%252fa.pdf', '_2e_2e_2fa.pdf'],
  ['100%.pdf', '100_.pdf'],
  ['', 'file'],
])('a download of "%s" is named "%s", which is no path', (segment, name) => {
  expect(getDownloadName(`https://a.test/files/${segment}`)).toBe(name)
})
