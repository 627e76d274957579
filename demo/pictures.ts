/*
 * Answers requests for demo pictures with SVG text made on the spot. The route takes a kind and a
 * file name from the address and hands the name to one of three drawers: `photo`, `portrait` or
 * `emblem`. Portraits and logos take their colours and shapes from fixed tables or from a hash of
 * the name, so a name keeps its look without anything being stored. `letter` draws in the same
 * frame for callers elsewhere, and has no part in the route.
 */
import { Hono } from 'hono'
import type { DemoEnv } from './access.ts'
import { hash } from './hash.ts'
import { photo } from './photos.ts'

/** Line drawings on a field of 64 by 64. */
const emblems = {
  cup: 'M18 27h24v11a10 10 0 0 1-10 10h-4a10 10 0 0 1-10-10zM42 30h4a5 5 0 0 1 0 10h-4M26 21c-2-3 2-4 0-7M34 21c-2-3 2-4 0-7',
  leaf: 'M19 45C15 27 27 16 47 17c1 19-9 31-28 28zM19 45l17-17',
  bicycle:
    'M13 41a7 7 0 1 0 14 0a7 7 0 1 0-14 0M37 41a7 7 0 1 0 14 0a7 7 0 1 0-14 0M20 41l7-15h13l4 15M27 26l6 15 7-15M24 26h6M40 26l-2-6h5',
  wave: 'M11 29c6-8 9-8 15 0s9 8 15 0 9-7 12-3M11 43c6-8 9-8 15 0s9 8 15 0 9-7 12-3',
  vase: 'M26 14h12M28 14c0 9-10 13-10 23s6 13 14 13 14-3 14-13-10-14-10-23M19 33h26',
  note: 'M26 44V20l18-4v24M26 44a5 5 0 1 1-10 0a5 5 0 1 1 10 0M44 40a5 5 0 1 1-10 0a5 5 0 1 1 10 0',
  sun: 'M23 32a9 9 0 1 0 18 0a9 9 0 1 0-18 0M32 12v5M32 47v5M12 32h5M47 32h5M18 18l3 3M43 43l3 3M46 18l-3 3M21 43l-3 3',
  diamond: 'M32 11l19 21-19 21-19-21zM32 22l9 10-9 10-9-10z',
}

/**
 * A name that's absent here still gets an emblem, picked by its hash.
 */
const emblemOf: Record<string, keyof typeof emblems> = {
  cafelumbre: 'cup',
  obradornube: 'sun',
  lumbrebrooklyn: 'cup',
  salacorcho: 'note',
  huertocebada: 'leaf',
  hotelmiramar: 'sun',
  brandttoechter: 'bicycle',
  vogtkeramik: 'vase',
  tonwerk: 'vase',
  zielonyzakatek: 'leaf',
  atlaskilim: 'diamond',
  surfnotes: 'wave',
  morinosabo: 'cup',
  radioazotea: 'note',
  tostaderonorte: 'diamond',
  latazaazul: 'cup',
  cafemirlo: 'note',
  granoymiga: 'sun',
  molinoverde: 'leaf',
}

const networkColors: Record<string, string> = {
  'facebook-page': '#1877f2',
  'facebook-group': '#0d5cb6',
  instagram: '#c13584',
  x: '#222222',
  linkedin: '#0a66c2',
  pinterest: '#bd081c',
  tiktok: '#1f2a44',
  youtube: '#c4302b',
  twitch: '#7a3ee0',
}

/**
 * Only the hue depends on the name. The fixed, rather dark lightness keeps white lines and letters
 * readable on it.
 */
const ownColor = (name: string) => `hsl(${hash(name) % 360} 55% 38%)`

const drawing = (color: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64" width="256" height="256"><rect width="64" height="64" fill="${color}"/>${content}</svg>`

/**
 * The kind decides the background and the name the lines, so one brand shows the same emblem on
 * each network.
 */
function emblem(kind: string, name: string): string {
  const all = Object.values(emblems)
  const known = emblemOf[name]
  // The number of emblems is the divisor: adding one can change the picture of names that
  // `emblemOf` doesn't list.
  const lines = known ? emblems[known] : all[hash(name) % all.length]
  return drawing(
    networkColors[kind] ?? ownColor(name),
    `<path d="${lines}" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`,
  )
}

/**
 * The face is painted over the hair. Both circles end at y 42, but the hair begins at 14 and the
 * face at 20, which leaves the hair showing on top.
 */
function portrait(name: string): string {
  // Each trait hashes the name with its own prefix. With one common hash, skin and hair would go
  // in fixed pairs, as both take it modulo 4.
  const skin = ['#f2c9a5', '#d9a06f', '#a86b42', '#6f432a'][hash(`skin/${name}`) % 4]
  const hair = ['#2b1d16', '#5b3a22', '#b98a44', '#8c8c8c'][hash(`hair/${name}`) % 4]
  const shirt = `hsl(${hash(`shirt/${name}`) % 360} 60% 60%)`
  return drawing(
    ownColor(name),
    `<path d="M8 64a24 20 0 0 1 48 0z" fill="${shirt}"/><circle cx="32" cy="28" r="14" fill="${hair}"/><circle cx="32" cy="31" r="11" fill="${skin}"/>`,
  )
}

/** The picture of a web site: its first letter. */
export function letter(domain: string): string {
  // Takes the first plain letter or digit, so `élan.fr` gives L, and W stands in when there is
  // none. Such a character needs no escaping in the markup.
  const first = (/[a-z0-9]/i.exec(domain)?.[0] ?? 'w').toUpperCase()
  return drawing(
    ownColor(domain),
    `<text x="32" y="46" font-family="sans-serif" font-size="40" font-weight="bold" text-anchor="middle" fill="#fff">${first}</text>`,
  )
}

/** `/demo/pictures/person/ana.svg` is a portrait, a `photo` belongs to a post, and any other kind is a logo. */
export const pictures = new Hono<DemoEnv>()

pictures.get('/demo/pictures/:kind/:file{[^/]+\\.svg}', c => {
  const { kind, file } = c.req.param()
  const name = file.replace('.svg', '')
  // Only `photo` can come back empty, for an unknown motif or a malformed name, so the 404 below
  // concerns photos alone. Any other kind or name gets a picture.
  const picture = kind === 'photo' ? photo(name) : kind === 'person' ? portrait(name) : emblem(kind, name)
  if (!picture) return c.notFound()
  return c.body(picture, 200, {
    'Content-Type': 'image/svg+xml',
    'Cache-Control': 'max-age=86400',
  })
})
