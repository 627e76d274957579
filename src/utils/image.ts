import { getLogger } from '@/plugins/logger'
import { getBlobFromSrc, getExtension, getFileNameWithoutExtension, type Size } from '@/utils/file'

const logger = getLogger('image')

const DEFAULT_BOX = 1280
/** A save waits for pictures under a cover that the user can't lift, so a silent host must not hold it for ever. */
const LOAD_TIMEOUT = 60_000

/** With `anonymous`, a picture of another origin that allows it can be drawn and read back. */
export function urlToImage(src: string, anonymous = false): Promise<HTMLImageElement> {
  const image = new Image()
  if (anonymous) image.crossOrigin = 'anonymous'
  return new Promise((resolve, reject) => {
    const timer = setTimeout(fail, LOAD_TIMEOUT)
    function fail() {
      clearTimeout(timer)
      reject(new Error(`urlToImage: error trying to load image ${src}`))
    }
    image.onerror = fail
    image.onload = () => {
      clearTimeout(timer)
      resolve(image)
    }
    image.src = src
  })
}

/** Fails for a file that is no picture. */
export async function fileToImage(file: Blob): Promise<HTMLImageElement> {
  const src = URL.createObjectURL(file)
  try {
    return await urlToImage(src)
  } finally {
    URL.revokeObjectURL(src)
  }
}

/** For these names of JPEG a canvas would write PNG, several times as large. */
const toEncoding = (type: string) => (/^image\/(jpg|jpe|jfif)$/.test(type) ? 'image/jpeg' : type)

async function redraw(image: HTMLImageElement, scale: number, name: string, type: string) {
  const canvas = document.createElement('canvas')
  const context = canvas.getContext('2d')
  if (!context) return void logger.warn('Could not create 2d context')
  // The product may miss a whole number by a rounding error, which must not cost a row of pixels.
  const scaled = (side: number) => Math.max(1, Math.floor(side * scale + 1e-6))
  canvas.width = scaled(image.width)
  canvas.height = scaled(image.height)
  const encoding = toEncoding(type)
  if (encoding === 'image/jpeg') {
    // JPEG would turn what is transparent black.
    context.fillStyle = 'white'
    context.fillRect(0, 0, canvas.width, canvas.height)
  }
  context.imageSmoothingQuality = 'high'
  context.drawImage(image, 0, 0, canvas.width, canvas.height)
  const blob = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, encoding, 1))
  // WebKit keeps a canvas's memory long after its last use, and draws no more once its share is spent.
  canvas.width = canvas.height = 0
  if (!blob) return void logger.warn(`Could not resolve Blob to redraw ${name}`)
  if (blob.type === encoding) return new File([blob], name, { type })
  // A canvas writes PNG in place of what it can't: no browser writes BMP or TIFF, and Safari no WebP either.
  return new File([blob], `${getFileNameWithoutExtension(name)}.png`, { type: blob.type })
}

async function getResizedFileFromImage(
  image: HTMLImageElement,
  box: Size,
  { name, type }: { name: string; type: string },
  force: boolean,
) {
  const scale = Math.min(1, box.width / image.width, box.height / image.height)
  return scale < 1 || force ? redraw(image, scale, name, type) : undefined
}

/** Nothing for a picture that fits the box and the byte limit. Fails for a file that is no picture. */
export async function resizeToFitFromFile(
  file: File,
  width = DEFAULT_BOX,
  height = DEFAULT_BOX,
  maxSizeInBytes = Infinity,
): Promise<File | undefined> {
  return getResizedFileFromImage(await fileToImage(file), { width, height }, file, file.size > maxSizeInBytes)
}

/** Nothing for a picture that fits, and for one that can't be had. */
export async function resizeToFitFromUrl(
  url: string,
  width = DEFAULT_BOX,
  height = DEFAULT_BOX,
  maxSizeInBytes?: number,
): Promise<File | undefined> {
  try {
    const image = await urlToImage(url, true)
    const force =
      maxSizeInBytes !== undefined &&
      (await getBlobFromSrc(url, AbortSignal.timeout(LOAD_TIMEOUT))).size > maxSizeInBytes
    // The upload wants an extension.
    const extension = getExtension(url) ?? 'jpg'
    const file = { name: `dummy.${extension}`, type: `image/${extension}` }
    return await getResizedFileFromImage(image, { width, height }, file, force)
  } catch (error) {
    logger.error(error)
  }
}

export async function convertImageToPng(file: File): Promise<File | undefined> {
  return redraw(await fileToImage(file), 1, `${getFileNameWithoutExtension(file.name)}.png`, 'image/png')
}

/** WebKit draws on no canvas that is larger. */
const LARGEST_CANVAS = { width: 4096, height: 4096 }

export async function convertImageToJpeg(file: File): Promise<File | undefined> {
  const jpeg = { name: `${getFileNameWithoutExtension(file.name)}.jpg`, type: 'image/jpeg' }
  return getResizedFileFromImage(await fileToImage(file), LARGEST_CANVAS, jpeg, true)
}

export async function getImageDimensions(file: File): Promise<Size> {
  const { width, height } = await fileToImage(file)
  return { width, height }
}

const imageSizeCache = new Map<string, Size>()

/** 0 by 0 for a picture that can't be loaded, which the next call tries again. */
export async function getImageSizeInPixels(src: string): Promise<Size> {
  const known = imageSizeCache.get(src)
  if (known) return known
  const { width, height } = await urlToImage(src).catch(() => {
    logger.error(`Could not get image size in pixels: ${src}`)
    return { width: 0, height: 0 }
  })
  if (width && height) imageSizeCache.set(src, { width, height })
  return { width, height }
}
