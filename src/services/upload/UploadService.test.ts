/*
 * Drives the upload service down to `http`, where `post` and `put` are replaced: `post` takes
 * whole files and pieces, `put` has the pieces joined. The limits are shrunk to a few bytes, so a
 * tiny file already goes up in pieces. `failing` sets how many tries of a name go wrong, `sent`
 * records the tries, and both are reset before each test. Together they show what is retried, kept
 * for a later attempt or sent anew.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { http, type RequestOptions } from '@/api/http'
import { mediaService } from '@/services/resource/MediaService'
import { statusManager } from '@/services/StatusManager'
import { uploadService } from '@/services/upload/UploadService'
import { appSettings } from '@/settings/app'

// The simulated browser has no workers: a journey has the service check the real hash.
vi.mock('@/utils/hash', () => ({ getHash: async (file: Blob) => `of ${file.size} bytes` }))

// In bytes: a file of 95 still goes whole, while the default video of 96 is split into 50 and 46.
Object.assign(appSettings.common.upload, { request: 95, piece: 50 })
const video = (size = 96) => new File([new Uint8Array(size)], 'a.mov', { type: 'video/quicktime' })
const failure = (status: number) => ({ message: 'failed', response: { status } })

/** How often the upload of each name is still to fail. */
let failing: Record<string, number>
/**
 * Every try is entered, also one that then fails, so the entries count requests and not successes.
 */
let sent: { name: string; size: number; folder: unknown; blogId: unknown }[]
/**
 * Stands in for `http.put`, the request that has the pieces joined.
 */
const join = vi.fn<(path: string, body?: unknown, options?: RequestOptions) => Promise<never>>()

beforeEach(() => {
  failing = {}
  sent = []
  vi.spyOn(http, 'post').mockImplementation(async (_path, form, options) => {
    const { picture, folder } = Object.fromEntries(form as FormData)
    const { name, size } = picture as File
    sent.push({ name, size, folder, ...(options?.params as { blogId: number }) })
    // The count is lowered after it is read: with 2, the first and second tries fail and the third
    // passes. A name that isn't listed never fails.
    if (failing[name] && failing[name]--) throw failure(503)
    // Reached only by a try that succeeds, so failed ones report no progress.
    options?.onUploadProgress?.({ loaded: size, total: size })
    return { status: 200, data: `https://files.test/${name}` }
  })
  // The reset also drops answers queued with `mockRejectedValueOnce`, which would otherwise leak
  // into the next test.
  join
    .mockReset()
    .mockResolvedValue({ status: 200, data: { data: { url: 'https://files.test/a.mp4' } } } as never)
  vi.spyOn(http, 'put').mockImplementation(join)
})
afterEach(() => vi.restoreAllMocks())

it('sends a file whole up to the limit, and once for each brand', async () => {
  const file = video(95)
  // The second call for 101 sends nothing, as that brand has the file already; 102 needs an upload
  // of its own.
  for (const brandId of [101, 101, 102]) await uploadService.uploadFile(file, undefined, brandId)
  expect(sent).toMatchObject([101, 102].map(blogId => ({ name: 'a.mov', blogId })))
})

it('stores a file in the folder that is asked for', async () => {
  expect(await mediaService.uploadFileOrUrl(video(), 'logos')).toBe('https://files.test/a.mp4')
  expect(join.mock.calls[0]?.[1]).toMatchObject({ folder: 'logos' })
})

it('sends a larger file in pieces, tries each three times, and has them joined in order', async () => {
  failing = { 'chunkedfile-0-a.mov': 2 }
  const progress: number[] = []
  const url = await uploadService.uploadFileAndTransform(video(), ({ loaded }) => progress.push(loaded), 101)

  expect(url?.href).toBe('https://files.test/a.mp4')
  // Piece 0 goes out three times and piece 1 once. The 46 comes second, so the pieces don't wait
  // for each other's retries.
  expect(sent.map(({ size }) => size)).toEqual([50, 46, 50, 50])
  expect(sent.every(({ folder, blogId }) => folder === 'temp' && blogId === 101)).toBe(true)
  // `loaded` is a fraction here. Piece 1 is done first, and 46 of 96 bytes make 48 percent.
  expect(progress.map(fraction => Math.round(fraction * 100))).toEqual([0, 48, 100])
  // The addresses stand in the order of the pieces, although piece 1 arrived before piece 0.
  expect(join.mock.calls[0]?.slice(1)).toEqual([
    {
      chunkOptions: {
        chunkUrls: [0, 1].map(n => `https://files.test/chunkedfile-${n}-a.mov`),
        hash: 'of 96 bytes',
      },
      transformOptions: { sourceFormat: 'quicktime', targetFormat: 'mp4', engine: 'lambda' },
    },
    { params: { blogId: 101 }, timeout: 600_000 },
  ])
})

it('resumes with what is missing, and starts over only when the service refuses the pieces', async () => {
  const file = video()
  const attempt = async () => {
    sent = []
    const url = await uploadService.uploadFile(file, undefined, 101).catch(() => undefined)
    // `chunkedfile-1-a.mov` gives `1`, so `0111` reads as piece 0 once and piece 1 three times.
    return { pieces: sent.map(({ name }) => name.split('-')[1]).join(''), done: !!url }
  }
  failing = { 'chunkedfile-1-a.mov': 3 }
  join.mockRejectedValueOnce(failure(502)).mockRejectedValueOnce(failure(400))

  // Piece 1 uses up its three tries, so there is nothing to join yet.
  expect(await attempt()).toEqual({ pieces: '0111', done: false })
  expect(join).not.toHaveBeenCalled()
  // Piece 0 was kept, so only piece 1 goes out. The joining then fails with 502, which leaves the
  // pieces valid.
  expect(await attempt()).toEqual({ pieces: '1', done: false })
  // No piece is sent, only the joining is tried again. Its 400 makes the kept pieces worthless, so
  // the last attempt sends both anew.
  expect(await attempt()).toEqual({ pieces: '', done: false })
  expect(await attempt()).toEqual({ pieces: '01', done: true })
})

it('sends nothing more once the user is signed out', async () => {
  failing = { 'chunkedfile-0-a.mov': 1 }
  const upload = uploadService.uploadFile(video(), undefined, 101)
  statusManager.cleanStatusData()
  await expect(upload).rejects.toMatchObject({ kind: 'unknown' })
  // These are the first tries of the two pieces. The failed piece 0 would normally be sent again,
  // which would make three.
  expect(sent).toHaveLength(2)
  expect(join).not.toHaveBeenCalled()
})
