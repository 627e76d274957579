/** What the café's customers write while somebody tries the app. It ends, so that a demo left running doesn't fill up. */
import { brands } from '../../brands.ts'
import type { DemoBrand } from '../../brands.ts'
import type { Motif } from '../../photos.ts'
import type { World } from '../../world.ts'
import type { Provider } from './thread.ts'

const SECOND = 1000

/** A comment names what its post shows, a review its stars. */
type Prepared = [provider: Provider, text: string, about?: Motif | number]

// prettier-ignore
const prepared: Prepared[] = [
  ['INSTAGRAM', 'Are there any cardamom buns left? I can be there in ten minutes.'],
  ['TIKTOKBUSINESS', 'the pour at the end 😮', 'latte'],
  ['TWITTER', 'Until when is the kitchen open today?'],
  ['INSTAGRAM', 'That colour! Is it on the menu all year?', 'iced'],
  ['YOUTUBE', 'Could you do one about grinding next?', 'filter'],
  ['FACEBOOK', 'Can I change the address of my subscription? We are moving next week.'],
  ['LINKEDIN', 'A fine example of open pricing. I have shared it with our buyers.', 'hills'],
  ['GMB', 'Just had the filter of the week at the counter. Worth crossing town for.', 5],
  ['FACEBOOK', 'Is there a place left for Saturday?', 'beans'],
  ['INSTAGRAM', 'What was the song that was playing a minute ago? I am at the table by the plant.'],
  ['TWITTER', 'Do you have oat milk without added sugar?'],
  ['INSTAGRAM', 'Dreaming of this since Sunday.', 'toast'],
]

const firstNames = ['Adriana', 'Bruno', 'Celia', 'Darío', 'Eva', 'Félix', 'Gema', 'Héctor', 'Isabel', 'Joel']
const lastNames = ['Molina', 'Navarro', 'Pascual', 'Robles', 'Santos', 'Varela', 'Yagüe']

/** Up to 70 that differ. */
export const nameNumber = (number: number) =>
  `${firstNames[number % firstNames.length]} ${lastNames[number % lastNames.length]}`

const script: [seconds: number, name: string, ...Prepared][] = [
  [80, 'Nerea Aguirre', 'FACEBOOK', 'Is the terrace heated in the evening?', 'shop'],
  [140, 'Martin Keller', 'GMB', 'Good coffee, but we waited 25 minutes for it and nobody said a word.', 2],
  ...Array.from({ length: 30 }, (_, minute): (typeof script)[number] => [
    200 + 60 * minute,
    nameNumber(minute),
    ...prepared[minute % prepared.length]!,
  ]),
]

export const ANA_ASKS = { after: 20 * SECOND, text: 'Hi again! Is the jacket back in size M?' }

export const THANKS = { after: 10 * SECOND, text: 'Thanks!' }

/** Where the clock stands, a test wants to know what the inbox holds. */
export const isLively = (world: World, brand: DemoBrand) => brand.id === brands.cafe.id && !world.isStanding

/** The conversations that are yet to begin. */
export const arrivalsOf = (world: World, brand: DemoBrand) =>
  (isLively(world, brand) ? script : []).map(([seconds, name, provider, text, about]) => ({
    at: +world.began + seconds * SECOND,
    name,
    provider,
    text,
    about,
  }))
