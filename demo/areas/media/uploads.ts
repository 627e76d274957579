/*
 * Takes in uploads, either whole as a form or as a join of pieces that were stored before. Both
 * ways check the folder and the transformation, then end in `keep`, which tells the type from the
 * first bytes, stores the file in the caller's world and returns its address. A third route makes
 * the thumbnail of a stored file anew.
 */
import { Blob } from 'node:buffer'
import { createHash } from 'node:crypto'
import { Hono } from 'hono'
import type { Context } from 'hono'
import { onBrand, refuse } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { withAddresses } from '../../addresses.ts'
import { bodyOf } from '../../fields.ts'
import { makeThumbnail, store, storedAt } from './storage.ts'

const LARGEST_REQUEST = 100 * 1024 * 1024

/** How files begin, what they then are, and their extension. */
const signatures: [RegExp, string, string][] = [
  [/^\x89PNG/, 'image/png', 'png'],
  [/^\xff\xd8\xff/, 'image/jpeg', 'jpg'],
  [/^GIF8/, 'image/gif', 'gif'],
  [/^RIFF.{4}WEBP/s, 'image/webp', 'webp'],
  [/^.{4}ftyp(?!hei|avi|mif)/s, 'video/mp4', 'mp4'],
  [/^.E\xdf\xa3/s, 'video/webm', 'webm'],
  [/^%PDF/, 'application/pdf', 'pdf'],
]

/**
 * A file is served as what its bytes say, never as what its sender claims: it lies on the app's own origin. The
 * service has no converter, so a transformed video changes its extension alone, and browsers play it all the same.
 */
async function keep(c: Context<DemoEnv>, bytes: Blob, wanted: { extension?: string; folder?: string }) {
  // Latin-1 turns each byte into one character, so the signatures can match raw bytes. The longest
  // needs 12 of these 16.
  const start = Buffer.from(await bytes.slice(0, 16).arrayBuffer()).toString('latin1')
  // Without a match the type stays undefined and the extension falls back to `bin`. An extension
  // that the caller asks for wins over the one found here, but never changes the type.
  const [, type, own = 'bin'] = signatures.find(([signature]) => signature.test(start)) ?? []
  const path = store(c.var.world, new Blob([bytes], { type }), wanted.extension ?? own, wanted.folder)
  return withAddresses(c, path)
}

/**
 * "Photo.JPG" gives "jpg"; a name without a fitting ending gives undefined, so that `keep` uses
 * its own.
 */
const extensionOf = (name: string) => /\.([a-z\d]{1,9})$/.exec(name.toLowerCase())?.[1]

/**
 * Returns the reason for a refusal, or undefined if all is well. The folder becomes one part of
 * the stored path, so slashes and dots are refused. A transformation is either left out entirely
 * or complete, with `mp4` as target and `lambda` as engine.
 */
function refusalOf(folder: unknown, transformation: unknown[]) {
  const [source, target, engine] = transformation
  if (folder !== undefined && !/^[\w-]+$/.test(String(folder))) return 'folder is no name of a folder'
  if (transformation.some(Boolean) && !(source && target === 'mp4' && engine === 'lambda')) {
    return 'No such transformation'
  }
}

export const uploads = new Hono<DemoEnv>()

uploads.post('/api/utils/upload', onBrand(), async c => {
  // A body that can't be read as a form becomes undefined and is refused below like a missing
  // picture.
  const form = await c.req.formData().catch(() => undefined)
  const file = form?.get('picture')
  if (!form || !file || typeof file === 'string' || !file.size)
    return refuse(c, 400, 'picture is missing or empty')
  if (file.size > LARGEST_REQUEST) return refuse(c, 413, 'The file must be sent in pieces')
  const [folder, source, target, engine] = ['folder', 'srcFormat', 'tgtFormat', 'engine'].map(name =>
    form.get(name)?.toString(),
  )
  const refusal = refusalOf(folder, [source, target, engine])
  if (refusal) return refuse(c, 400, refusal)
  const bytes = new Blob([new Uint8Array(await file.arrayBuffer())])
  return c.text(await keep(c, bytes, { extension: target ?? extensionOf(file.name), folder }))
})

interface Join {
  chunkOptions: { chunkUrls?: unknown; hash?: string }
  transformOptions: { sourceFormat?: string; targetFormat?: string; engine?: string }
  folder: string
}

/** The joined file shares the bytes of its pieces, which stay: a join whose answer was lost can be asked again. */
uploads.put('/api/v2/media', onBrand(), async c => {
  const { chunkOptions, transformOptions, folder } = await bodyOf<Join>(c)
  const { sourceFormat, targetFormat, engine } = transformOptions ?? {}
  const addresses: unknown[] = Array.isArray(chunkOptions?.chunkUrls) ? chunkOptions.chunkUrls : []
  const pieces = addresses.flatMap(address => storedAt(c.var.world, address) ?? [])
  // Addresses without a stored file were dropped above, so a shorter list shows the gap: 3
  // addresses with one lost leave 2 pieces.
  if (!pieces.length || pieces.length < addresses.length) return refuse(c, 400, 'A piece is missing')
  const refusal = refusalOf(folder, [sourceFormat, targetFormat, engine])
  if (refusal) return refuse(c, 400, refusal)

  const hash = createHash('sha256')
  // The pieces are hashed in the order of their addresses, the same order in which they are joined
  // below.
  for (const piece of pieces) hash.update(new Uint8Array(await piece.arrayBuffer()))
  if (hash.digest('hex') !== chunkOptions?.hash) return refuse(c, 400, 'The pieces have another hash')
  const extension = targetFormat ?? extensionOf(String(addresses[0]))
  return c.json({ data: { url: await keep(c, new Blob(pieces), { extension, folder }) } })
})

uploads.post('/api/v2/media/thumbnail', onBrand(), async c => {
  const { url } = await bodyOf<{ url: string }>(c)
  const file = storedAt(c.var.world, url)
  if (!file) return refuse(c, 404, 'No such medium')
  // The address can be parsed here without a check, since `storedAt` finds a file only for one
  // that can.
  makeThumbnail(c.var.world, new URL(url!).pathname, file)
  return c.json({ data: true })
})
