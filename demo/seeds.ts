import { brand, brands } from './brands.ts'
import { people } from './people.ts'
import type { World } from './world.ts'

const districts = ['Centro', 'Norte', 'Sur', 'Playa', 'Puerto', 'Estación', 'Mercado', 'Universidad']

const cafeOf = (world: World) => world.brands.find(({ id }) => id === brands.cafe.id)!

/** What a world can hold beyond the usual people and brands, by the name that a reset asks for. */
export const seeds = {
  'many-posts': (world: World) => {
    cafeOf(world).recentPosts = 1000
  },
  'twenty-posts': (world: World) => {
    cafeOf(world).recentPosts = 20
  },
  'full-planner': (world: World) => {
    cafeOf(world).plannedPosts = 1000
  },
  'light-planner': (world: World) => {
    cafeOf(world).plannedPosts = 30
  },
  'empty-planner': (world: World) => {
    for (const each of world.brands) each.plannedPosts = 0
  },
  'full-inbox': (world: World) => {
    cafeOf(world).conversations = 2000
  },
  'odd-records': (world: World) => {
    for (const each of world.brands) each.oddRecords = true
  },
  /** Marta opens a kiosk everywhere: a brand list that must be searched. */
  'many-brands': (world: World) => {
    for (let number = 0; number < 80; number++) {
      const district = districts[number % districts.length]
      world.brands.push(
        brand({
          id: world.nextId(),
          ownerId: people.marta.id,
          label: `Kiosco Lumbre ${district} ${Math.floor(number / districts.length) + 1}`,
          handle: `kiosco${number}`,
          connections: number % 3 ? ['instagram', 'facebookPage'] : [],
        }),
      )
    }
  },
}

export type Seed = keyof typeof seeds
