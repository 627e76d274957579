/*
 * Gives a brand its Pinterest and bio boards, with names chosen by its topic and ids built from
 * its number. The Pinterest list is also kept for each brand, so that a board added later stays in
 * it.
 */
import type { DemoBrand } from '../../brands.ts'
import { perBrand } from '../../world.ts'
import { topicOf } from '../analytics/captions.ts'

const names = {
  coffee: {
    pinterest: ['Brew guides', 'From our oven', 'Café interiors'],
    bio: ['Café Lumbre links', 'Menu and bookings'],
  },
  other: { pinterest: ['Inspiration', 'Behind the scenes'], bio: ['Our links'] },
}

/**
 * The second Pinterest board of brand 101 gets the id 88411012.
 */
const boards = (brand: DemoBrand, kind: 'pinterest' | 'bio', series: number) =>
  names[topicOf(brand) === 'coffee' ? 'coffee' : 'other'][kind].map((name, index) => ({
    id: `${series}${brand.id}${index + 1}`,
    name,
  }))

export const firstPinterestBoards = (brand: DemoBrand) => boards(brand, 'pinterest', 8841)

export const pinterestBoardsOf = perBrand((_world, brand) => firstPinterestBoards(brand))

/** Only brands with a web site have made any. */
export const bioboardsOf = (brand: DemoBrand) => (brand.accounts.url ? boards(brand, 'bio', 7) : [])
