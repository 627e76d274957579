/*
 * Follows a download on a phone from the answer to the written file. The fetch is stubbed and
 * writeFile is a mock, so neither network nor storage is touched. Each test starts from a PDF
 * answer and a writeFile that rejects, and overrides what it needs.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { writeFile } from '@/platform/files'
import { fileSystemService } from '@/services/filesystem/FileSystemService'

// Off the phone, saveUrlToFile returns an object address before it gets to writeFile.
vi.mock('@/platform/device', async original => ({ ...(await original<object>()), isPhone: () => true }))
vi.mock('@/platform/files', async original => ({ ...(await original<object>()), writeFile: vi.fn() }))

const REPORT = 'https://files.test/May%20report.pdf?token=1'
const answerWith = (status: number, body = '%PDF-') =>
  vi.stubGlobal(
    'fetch',
    async () => new Response(body, { status, headers: { 'Content-Type': 'application/pdf' } }),
  )

beforeEach(() => {
  // The reset also drops the calls of earlier tests, without which the check for no call at all
  // would fail.
  vi.mocked(writeFile).mockReset().mockRejectedValue(new Error('No permission'))
  answerWith(200)
})
afterEach(() => vi.unstubAllGlobals())

it('keeps a download among the app’s data when the documents refuse it', async () => {
  vi.mocked(writeFile)
    .mockRejectedValueOnce(new Error('No permission'))
    .mockResolvedValueOnce('file:///data/a')
  expect(await fileSystemService.saveUrlToFile(REPORT)).toEqual({
    uri: 'file:///data/a',
    fileName: 'May report.pdf',
  })
  // The second attempt repeats the name and data of the first; only the directory changes.
  expect(vi.mocked(writeFile).mock.calls).toEqual(
    ['DOCUMENTS', 'DATA'].map(directory => [
      'May report.pdf',
      'data:application/pdf;base64,JVBERi0=',
      directory,
    ]),
  )
})

it('gives a picked document the extension that its address lacks', async () => {
  vi.mocked(writeFile).mockResolvedValue('file:///documents/a')
  // The name 5f3a has no dot, so the extension follows from the content type of the answer.
  const { fileName } = await fileSystemService.saveUrlToFile('blob:https://localhost/5f3a')
  expect(fileName).toBe('5f3a.pdf')
})

it('fails when no directory takes the file', async () => {
  await expect(fileSystemService.saveUrlToFile(REPORT)).rejects.toMatchObject({ kind: 'cannot-write' })
})

// The first is refused for its status although its body is a PDF. The others succeed with HTML,
// which has neither the %PDF- of a PDF nor the leading PK of a PPTX.
it.each([
  [403, '%PDF-', REPORT],
  [200, '<!doctype html>', REPORT],
  [200, '<!doctype html>', 'https://files.test/May.pptx'],
])('never keeps an error page as the document: %i %s for %s', async (status, body, url) => {
  answerWith(status, body)
  await expect(fileSystemService.saveUrlToFile(url)).rejects.toMatchObject({ kind: 'cannot-download' })
  expect(writeFile).not.toHaveBeenCalled()
})
