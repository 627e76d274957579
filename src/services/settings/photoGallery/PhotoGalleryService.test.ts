/*
 * Checks how a picture is saved, with the media plugin, the device checks and fetch replaced by
 * mocks. On a phone the picture has to reach savePhoto together with its album, if one can be had;
 * elsewhere it is fetched for a download.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { diagnosisService } from '@/services/diagnosis/DiagnosisService'
import { photoGalleryService } from '@/services/settings/photoGallery/PhotoGalleryService'

/**
 * Vitest moves vi.mock above the imports, so the mocks used in its factories have to be created in
 * vi.hoisted to exist by then.
 */
const { Media, isAndroid, isPhone } = vi.hoisted(() => ({
  Media: { getAlbums: vi.fn(), getAlbumsPath: vi.fn(), createAlbum: vi.fn(), savePhoto: vi.fn() },
  isAndroid: vi.fn(),
  isPhone: vi.fn(),
}))
vi.mock('@capacitor-community/media', () => ({ Media }))
vi.mock('@/platform/device', async original => ({
  ...(await original<object>()),
  isPhone,
  isAndroid,
}))

const path = 'https://files.test/a.jpg'

beforeEach(() => {
  // Must come first, as it also clears the return values set below. Afterwards isAndroid gives
  // undefined, so a test runs as iOS unless it says otherwise.
  vi.resetAllMocks()
  isPhone.mockReturnValue(true)
  vi.spyOn(diagnosisService, 'sendLogMessage').mockReturnValue()
})

it('names the album by its folder on Android, also when that exists already', async () => {
  isAndroid.mockReturnValue(true)
  Media.getAlbumsPath.mockResolvedValue({ path: '/media' })
  // The refusal must not stop the saving: the identifier is made from the albums' path and the
  // album's name, not from this call's result.
  Media.createAlbum.mockRejectedValue(new Error('Album already exists'))
  await photoGalleryService.savePicture(path)
  expect(Media.savePhoto).toHaveBeenCalledWith({ path, albumIdentifier: '/media/quorvella' })
})

it('makes the album once on iOS, and saves without one when the albums are hidden', async () => {
  Media.createAlbum.mockResolvedValue(undefined)
  const albums = [{ name: 'quorvella', identifier: 'A1' }]
  // The first lookup finds no album, and the one after its creation finds 'A1'. The second picture
  // then finds it at once, so createAlbum runs once in all.
  Media.getAlbums.mockResolvedValueOnce({ albums: [] }).mockResolvedValue({ albums })
  await photoGalleryService.savePicture(path)
  await photoGalleryService.savePicture(path)
  // Without access to the albums the picture is still saved, but with no album identifier and no
  // attempt to create one.
  Media.getAlbums.mockRejectedValue({ code: 'accessDenied' })
  await photoGalleryService.savePicture(path)

  expect(Media.createAlbum).toHaveBeenCalledOnce()
  expect(Media.savePhoto.mock.calls.map(([options]) => options.albumIdentifier)).toEqual([
    'A1',
    'A1',
    undefined,
  ])
})

it('hands the phone no path in place of an address', async () => {
  await expect(photoGalleryService.savePicture('/data/data/app/token.xml')).rejects.toThrow(
    'Not a web address',
  )
  expect(Media.savePhoto).not.toHaveBeenCalled()
})

it('hands over the bytes of a picture that exists only in the web view', async () => {
  isAndroid.mockReturnValue(true)
  Media.getAlbumsPath.mockResolvedValue({ path: '/media' })
  Media.createAlbum.mockResolvedValue(undefined)
  vi.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(new Blob(['abc'], { type: 'image/png' })))
  await photoGalleryService.savePicture('blob:https://localhost/1')
  // The bytes of 'abc' are 'YWJj' in Base64, and the blob's type stands in front of them.
  expect(Media.savePhoto.mock.calls).toMatchObject([[{ path: 'data:image/png;base64,YWJj' }]])
})

it('downloads no web page in place of a picture', async () => {
  isPhone.mockReturnValue(false)
  // A Response made from a blob takes its content type from it, so the service sees text/html
  // behind an address that ends in .jpg.
  const page = new Blob(['<html>'], { type: 'text/html' })
  vi.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(page))
  await expect(photoGalleryService.savePicture(path)).rejects.toThrow('A web page')
})
