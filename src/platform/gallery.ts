import { Media } from '@capacitor-community/media'
import { Camera, MediaTypeSelection } from '@capacitor/camera'
import { isAndroid, isPhone } from './device'
import { toWebViewAddress } from './files'

export type GalleryKind = 'image' | 'video'

export interface GalleryItem {
  /** Where the web view reads it. */
  src?: string
  /** The plug-in's own address for it; some versions of Android show only this one. */
  webPath?: string
  /** Where a phone's plug-ins read it. */
  path?: string
  /** An extension. */
  format?: string
  size?: number
}

const CANCELED = 'OS-PLUG-CAMR-0020'
const ACCESS_DENIED = 'OS-PLUG-CAMR-0005'
const CANCEL_TEXTS = /no (image|media) picked|no image selected|user cancell?ed|process was canceled/i

const detailsOf = (error: unknown) => (error ?? {}) as { code?: string; message?: string }

/** iOS asks the user the first time. A limited access lets them pick, too. */
export async function pickFromGallery(
  kind: GalleryKind,
  multiple: boolean,
): Promise<GalleryItem[] | 'canceled' | 'denied'> {
  // Without the list iOS would ask for the camera as well.
  if (isPhone() && (await Camera.requestPermissions({ permissions: ['photos'] })).photos === 'denied') {
    return 'denied'
  }
  try {
    const { results = [] } = await Camera.chooseFromGallery({
      mediaType: kind === 'video' ? MediaTypeSelection.Video : MediaTypeSelection.Photo,
      allowMultipleSelection: multiple,
      quality: 90,
      editable: 'no',
      includeMetadata: true,
    })
    return results.map(({ uri, webPath, metadata }) => ({
      src: isPhone() ? uri && toWebViewAddress(uri) : webPath,
      webPath,
      path: uri,
      format: metadata?.format,
      size: metadata?.size,
    }))
  } catch (error) {
    const { code, message = '' } = detailsOf(error)
    if (code === ACCESS_DENIED) return 'denied'
    if (code === CANCELED || CANCEL_TEXTS.test(message)) return 'canceled'
    throw error
  }
}

/** The identifier of the album, which is made when it's missing. */
export async function getAlbum(name: string): Promise<string | undefined> {
  if (isAndroid()) {
    // There an album is a folder, known by its full path.
    await Media.createAlbum({ name }).catch(error => {
      if (detailsOf(error).message !== 'Album already exists') throw error
    })
    return `${(await Media.getAlbumsPath()).path}/${name}`
  }
  const search = async () => (await Media.getAlbums()).albums.find(album => album.name === name)?.identifier
  try {
    return (await search()) ?? (await Media.createAlbum({ name }).then(search))
  } catch (error) {
    // With access to chosen photos only, iOS hides the albums but still takes new photos.
    if (detailsOf(error).code !== 'accessDenied') throw error
  }
}

/** The phone reads the file itself, from a web address, a data address or a path. Only Android tells the copy's path. */
export const saveToAlbum = (
  kind: GalleryKind,
  url: string,
  albumIdentifier?: string,
): Promise<{ filePath?: string }> =>
  kind === 'video'
    ? Media.saveVideo({ path: url, albumIdentifier })
    : Media.savePhoto({ path: url, albumIdentifier })
