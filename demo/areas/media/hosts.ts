/*
 * Answers for the addresses that media are fetched from. Most routes read a subject out of the
 * name in the address, have a picture, clip or animation made of it, and hand that to `serve`.
 * Legacy paths are looked up in the storage of the caller's world instead.
 */
import { Hono } from 'hono'
import { onBrand, refuse } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { animation, clip, picture } from './drawn.ts'
import { CLIP_SECONDS, clipShapes, DELIVERY, LEGACY, STOCK, STREAM, subjectOf } from './names.ts'
import type { Subject } from './names.ts'
import { serve } from './serve.ts'
import { stored } from './storage.ts'

/** What can be made of the subject of this name, if it is one. */
function made<T>(name: string, make: (subject: Subject) => T) {
  const subject = subjectOf(name)
  // An unknown name passes on as undefined, which `serve` turns into a 404.
  return subject && make(subject)
}

/** A video that is being prepared has a length, a size and stills, and can't be played yet. */
const prepared = (id: string) => id.replace(/^preparing_/, '')

export const hosts = new Hono<DemoEnv>()

hosts.get(`${LEGACY}/*`, c => {
  const { path } = c.req
  // Passing undefined selects the default caching of `serve`, one day.
  return serve(c, stored(c.var.world, path), path.startsWith(`${LEGACY}/planner/`) ? undefined : 'no-store')
})

hosts.get(`${DELIVERY}/:id/:variant`, c => {
  const { id, variant } = c.req.param()
  // The `\1` demands equal sides: `thumbnail200x200` gives 200, while `thumbnail200x100` is
  // unknown. For `public` the side is missing, so the picture comes in full size.
  const [isKnown, side] = /^(?:public|original|thumbnail(400|200|100|40|20)x\1)$/.exec(variant) ?? []
  return serve(c, isKnown ? made(id, subject => picture(subject, Number(side) || undefined)) : undefined)
})

hosts.get(`${STREAM}/:id/downloads/default.mp4`, c => serve(c, made(c.req.param('id'), clip)))

hosts.get(`${STREAM}/:id/thumbnails/thumbnail.jpg`, c => {
  // A missing, zero or unreadable width becomes 400, and 1000 is cut to 400.
  const side = Math.min(400, Math.max(20, Number(c.req.query('width')) || 400))
  const still = made(prepared(c.req.param('id')), subject => picture(subject, side))
  return serve(c, still)
})

hosts.get('/api/v2/media/videos/:id', onBrand(), c => {
  const subject = subjectOf(prepared(c.req.param('id')))
  // Must come before the lookup below, as `clipShapes` has no portrait.
  if (!subject || subject.shape === 'portrait') return refuse(c, 404, 'No such video')
  const [width, height] = clipShapes[subject.shape]
  return c.json({ data: { durationSeconds: CLIP_SECONDS, width, height } })
})

/** Stock media and GIFs lie with their providers. */
hosts.get(`${STOCK}/:size/:file`, c => {
  const [name = '', extension] = c.req.param('file').split('.')
  const isPreview = c.req.param('size') === 'preview'
  const file = made(name, subject => {
    if (extension === 'mp4') return clip(subject)
    if (extension === 'gif') return isPreview ? animation(subject, 128, 3) : animation(subject)
    return picture(subject, isPreview ? 170 : undefined)
  })
  return serve(c, file)
})
