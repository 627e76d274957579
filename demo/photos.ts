/** The pictures of posts: each motif in many colours, settings and shapes. */
import { hash } from './hash.ts'
import { box, circle, line, lying, moved, shape, standing, times } from './motifs.ts'
import type { Drawing, Motif, Palette } from './motifs.ts'

export type { Motif }

const palettes: Palette[] = [
  ['#f6d9b8', '#f0c596', '#c9754a', '#2f6f73'],
  ['#bfdcd3', '#a6cec2', '#3f7d72', '#e2694a'],
  ['#f5c9c0', '#efb2a7', '#a8504a', '#27496d'],
  ['#2d4a63', '#385b78', '#d9a066', '#f2b134'],
  ['#f7e3a1', '#f2d479', '#5d8a66', '#c8553d'],
  ['#d9d0ec', '#c7bbe2', '#66569b', '#ef9b4f'],
  ['#2f5d50', '#3b7061', '#e3c29b', '#e98a7a'],
  ['#cfe4f2', '#b5d5ea', '#e0a458', '#1f5f8b'],
  ['#d9714e', '#e28663', '#6b3a2e', '#2c7a7b'],
  ['#efe6d8', '#e3d5bf', '#8a9a6b', '#b5485d'],
  ['#7b3f55', '#8e4d66', '#eab9a0', '#58a4a0'],
]

const walls: ((shade: string) => string)[] = [
  shade => circle(50, 46, 38, shade),
  shade => times(5, i => box(i * 22, 0, 12, 100, shade)),
  shade => shape('M0 0h45l55 70v30h-25l-75-80z', shade),
  shade => times(5, i => line(`M${10 + i * 20} 0v100M0 ${10 + i * 20}h100`, shade, 1.5)),
]

export const VARIANTS = palettes.length * walls.length

export const variantOf = (key: string) => hash(`photo/${key}`) % VARIANTS

export const wallOf = (variant: number) => palettes[variant % palettes.length]![0]

/** The address of one of a motif's variants. */
export const photoOf = (motif: Motif, key: string) => `/demo/pictures/photo/${motif}-${variantOf(key)}.svg`

const drawings: Record<Motif, Drawing> = { ...standing, ...lying }

export const motifs = Object.keys(drawings) as Motif[]

export const isMotif = (name: string): name is Motif => Object.hasOwn(drawings, name)

/** These reach to the edges of the picture, whatever its shape. */
const filling: Motif[] = ['beans', 'hills']

/** How a motif stands in an animation that swings from -1 to 1. */
function motion(motif: Motif, swing: number) {
  if (filling.includes(motif)) return `translate(${swing * 4 - 5} -5) scale(1.1)`
  return motif in standing ? `rotate(${swing * 6} 50 80)` : `rotate(${swing * 18} 50 50)`
}

/** The shapes of a picture whose shorter side is 100 long. With a `swing` it's one frame of an animation. */
export function scene(motif: Motif, variant: number, width = 100, height = 100, swing?: number): string {
  const palette = palettes[variant % palettes.length]!
  const [wall, shade, table] = palette
  const longer = Math.max(width, height)
  const centred = (size: number) =>
    `translate(${(width - size) / 2} ${(height - size) / 2}) scale(${size / 100})`
  const placing = [
    centred(filling.includes(motif) ? longer : 100),
    variant % 3 ? '' : 'translate(100) scale(-1 1)',
    swing === undefined ? '' : motion(motif, swing),
  ]
  return [
    box(0, 0, width, height, wall),
    moved(centred(variant % walls.length ? longer : 100), walls[variant % walls.length]!(shade)),
    motif in standing ? box(0, height / 2 + 22, width, height, table) : '',
    moved(placing.join(' '), ...drawings[motif](palette, variant % 12)),
  ].join('')
}

/** Draws what `photoOf` has named, such as `latte-7`. */
export function photo(name: string): string | undefined {
  const [, motif = '', variant] = /^(\w+)-(\d+)$/.exec(name) ?? []
  if (!isMotif(motif)) return undefined
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100" width="720" height="720">${scene(motif, Number(variant))}</svg>`
}
