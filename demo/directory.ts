import { hash } from './hash.ts'

/** Somebody else's account, which a brand can find, mention and follow as a competitor. */
export interface KnownAccount {
  id: string
  name: string
  handle: string
  picture: string
}

const handleOf = (name: string) =>
  name
    .normalize('NFD')
    .toLowerCase()
    .replace(/[^\p{L}\d._]/gu, '')

function account(name: string): KnownAccount {
  const handle = handleOf(name)
  return { id: String(1e11 + hash(handle)), name, handle, picture: `/demo/pictures/brand/${handle}.svg` }
}

export const cafes = [
  'Tostadero Norte',
  'La Taza Azul',
  'Café Mirlo',
  'Grano y Miga',
  'Molino Verde',
  'Café del Olmo',
  'Casa Canela',
  'Slow Drip Coffee',
  'Churrería La Paloma',
].map(account)

export const neighbours = [
  'Studio Alba',
  'Northwind Goods',
  'The Corner Workshop',
  'Maison Tilleul',
  'Harbour & Hill',
  'Mercado de la Cebada',
  'Librería El Faro',
  'Madrid Food Guide',
].map(account)

export const directory = [...cafes, ...neighbours]

/** By identifier or handle. A name that the directory lacks is taken for an account of that name. */
export const accountNamed = (name: string) =>
  directory.find(({ id, handle }) => id === name || handle === handleOf(name)) ?? account(name)

/** Whether a search finds the text, whatever its accents, blanks and capitals. */
export const isFoundBy = (query: string, text: string) => handleOf(text).includes(handleOf(query))
