import { Blob } from 'node:buffer'
import { existsSync, readFileSync } from 'node:fs'
import { samplePath } from '../../files/index.ts'
import type { Sample } from '../../files/index.ts'
import { box, circle } from '../../motifs.ts'
import { scene } from '../../photos.ts'
import { gif, png } from '../../raster/encode.ts'
import { paint } from '../../raster/paint.ts'
import { nameOf, shapes } from './names.ts'
import type { Subject } from './names.ts'

const MOST_KEPT = 1500

/** A name gives the same file in every world, so all share what was painted. */
const painted = new Map<string, Blob>()

function once(name: string, type: string, make: () => Buffer): Blob {
  if (!painted.has(name)) painted.set(name, new Blob([new Uint8Array(make())], { type }))
  if (painted.size > MOST_KEPT) painted.delete(painted.keys().next().value!)
  return painted.get(name)!
}

function frame({ motif, variant, shape }: Subject, side?: number, swing?: number) {
  const [width, height] = shapes[shape]
  const shorter = Math.min(width, height)
  const scaled = (length: number) => Math.round((length * (side ?? shorter)) / shorter)
  const drawing = scene(motif, variant, (width * 100) / shorter, (height * 100) / shorter, swing)
  return paint(drawing, scaled(width), scaled(height))
}

/** With a shorter side of so many pixels, or in its shape's full size. */
export const picture = (subject: Subject, side?: number) =>
  once(`${nameOf(subject)}/${side}.png`, 'image/png', () => png(frame(subject, side)))

export const animation = (subject: Subject, side = 360, poses = 6) =>
  once(`${nameOf(subject)}/${side}.gif`, 'image/gif', () => {
    const swings = Array.from({ length: poses }, (_, index) => Math.cos((index * Math.PI) / (poses - 1)))
    const frames = swings.map(swing => frame(subject, side, swing))
    return gif(frames, Math.round(50 / (poses - 1)))
  })

/** The service can't look into a video that it was sent, so all of them get this still. */
export const blankStill = () =>
  once('still', 'image/png', () =>
    png(paint(box(0, 0, 100, 100, '#2d4a63') + circle(50, 50, 38, '#385b78'), 160, 160)),
  )

const types: Record<string, string> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  gif: 'image/gif',
  mp4: 'video/mp4',
  webm: 'video/webm',
  pdf: 'application/pdf',
}

/** One of the files that lie beside the service, if there is one of this name. */
export function sample(name: string): Blob | undefined {
  const type = types[/^(?:clips\/)?\w+\.(\w+)$/.exec(name)?.[1] ?? '']
  const path = samplePath(name as Sample)
  return type && existsSync(path) ? new Blob([new Uint8Array(readFileSync(path))], { type }) : undefined
}

export const clip = (subject: Subject) => sample(`clips/${nameOf(subject)}.mp4`)
