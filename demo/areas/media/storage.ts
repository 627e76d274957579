/** The older storage: what was uploaded, what the seeded posts show, and a thumbnail beside each. */
import { Blob } from 'node:buffer'
import { perWorld } from '../../world.ts'
import type { World } from '../../world.ts'
import { animation, blankStill, clip, picture, sample } from './drawn.ts'
import { LEGACY, subjectOf } from './names.ts'

const MOST_BYTES_KEPT = 1.5 * 1024 ** 3
const THUMBNAIL_SIDE = 240

/** By path. They end with their world; one that goes on forgets the oldest when it's full. */
const writtenIn = perWorld(() => new Map<string, Blob>())

/** Media are fetched without cookies, so the address of an upload names its world. */
export function worldOfUpload(path: string): string | undefined {
  const hex = new RegExp(`^${LEGACY}/uploads/w([0-9a-f]*)/`).exec(path)?.[1]
  return hex === undefined ? undefined : Buffer.from(hex, 'hex').toString()
}

const thumbnailPath = (path: string) =>
  path.replace(/\.(\w*)$/, (_, extension) => `-thumbnail.${extension === 'png' ? 'png' : 'jpg'}`)

/** A picture is its own thumbnail. Where none can be made, a marker tells the app not to ask again. */
export function makeThumbnail(world: World, path: string, file: Blob) {
  const written = writtenIn(world)
  if (file.type.startsWith('image/')) written.set(thumbnailPath(path), file)
  else if (file.type.startsWith('video/')) written.set(thumbnailPath(path), blankStill())
  else written.set(`${path}.err`, new Blob(['No thumbnail can be made of this file']))
}

/** Keeps a file under a new path, which ends in the given extension. */
export function store(world: World, file: Blob, extension: string, folder = 'planner'): string {
  const shelf = `w${Buffer.from(world.name).toString('hex')}`
  const path = `${LEGACY}/uploads/${shelf}/${folder}/${world.nextId()}.${extension}`
  const written = writtenIn(world).set(path, file)
  makeThumbnail(world, path, file)

  let size = [...written.values()].reduce((sum, each) => sum + each.size, 0)
  for (const [oldPath, old] of written) {
    if (size <= MOST_BYTES_KEPT) break
    written.delete(oldPath)
    size -= old.size
  }
  return path
}

/** In the folder `unprepared` thumbnails have yet to be made, and in `failed` the attempt went wrong. */
function seeded(path: string): Blob | undefined {
  const [, folder = '', name = '', thumbnail, extension, marker] =
    /^\/([\w-]+)\/(\w+)(-thumbnail)?\.(\w+)(\.err)?$/.exec(path.replace(LEGACY, '')) ?? []
  if (marker) return folder === 'failed' ? new Blob(['The picture could not be read']) : undefined
  if (folder === 'samples') {
    const original = sample(`${name}.${extension}`)
    return thumbnail ? (original ?? blankStill()) : original
  }
  const subject = subjectOf(name)
  if (!subject || (thumbnail && ['unprepared', 'failed'].includes(folder))) return undefined
  if (thumbnail) return picture(subject, THUMBNAIL_SIDE)
  if (extension === 'mp4') return clip(subject)
  return extension === 'gif' ? animation(subject) : picture(subject)
}

export const stored = (world: World, path: string) => writtenIn(world).get(path) ?? seeded(path)

export const storedAt = (world: World, address: unknown) =>
  typeof address === 'string' && URL.canParse(address) ? stored(world, new URL(address).pathname) : undefined
