import type { Blob } from 'node:buffer'
import type { Context } from 'hono'

/** A player asks for all from a byte on, and gets so much at a time. */
const LONGEST_OPEN_RANGE = 4 * 1024 * 1024

/** The first byte asked for and the one after the last; nothing where the header names no single range. */
function rangeOf(header: string, size: number): [number, number] | undefined {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(header) ?? []
  if (!from) return to ? [Math.max(0, size - Number(to)), size] : undefined
  return [Number(from), Math.min(size, to ? Number(to) + 1 : Number(from) + LONGEST_OPEN_RANGE)]
}

/** Answers as a media host does: to any origin, since pictures are read back from a canvas, and in ranges. */
export async function serve(c: Context, file: Blob | undefined, caching = 'max-age=86400') {
  c.header('Access-Control-Allow-Origin', '*')
  if (!file) return c.body(null, 404)
  const range = rangeOf(c.req.header('Range') ?? '', file.size)
  const [start, end] = range ?? [0, file.size]
  if (range && start >= end) return c.body(null, 416, { 'Content-Range': `bytes */${file.size}` })
  return c.body(await file.slice(start, end).arrayBuffer(), range ? 206 : 200, {
    'Content-Type': file.type || 'application/octet-stream',
    'Content-Length': String(end - start),
    'Accept-Ranges': 'bytes',
    'Cache-Control': caching,
    ...(range && { 'Content-Range': `bytes ${start}-${end - 1}/${file.size}` }),
  })
}
