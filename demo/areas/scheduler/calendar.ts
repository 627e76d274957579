/** The calendar of a brand in daily use: a weekly rhythm of posts, with the exceptions that real weeks have. */
import type { DemoBrand } from '../../brands.ts'
import { hash } from '../../hash.ts'
import { variantOf } from '../../photos.ts'
import type { Motif } from '../../photos.ts'
import { dayNumber } from '../../series.ts'
import { captions, topicOf, withoutHashtags } from '../analytics/captions.ts'
import { clipOf, LEGACY, storedAnimation, storedPicture, streamedVideo } from '../media/names.ts'
import type { Shape } from '../media/names.ts'
import { bioboardsOf, firstPinterestBoards } from './boards.ts'
import type { Entry, Slot } from './entry.ts'
import { articles, guides, news, threadEnds, tweets } from './texts.ts'

/** Makes a brand's post of one kind; `turn` counts the posts of that kind. */
type Format = (turn: number, brand: DemoBrand) => Entry

/**
 * Goes round the list, so a turn may be as high as it likes: turn 7 of a list of three gives the
 * item at index 1. The list must not be empty, since the index would then be no number.
 */
const inTurn = <T>(list: T[], turn: number) => list[turn % list.length]!

/**
 * The variant hangs on motif and turn together, so a motif that comes round again in a later turn
 * asks for its variant under another key.
 */
const picture = (motif: Motif, turn: number, shape: Shape) =>
  storedPicture({ motif, shape, variant: variantOf(`${motif}/${turn}`) })

const cafePlace = { id: String(hash('Café Lumbre')), name: 'Café Lumbre' }

/**
 * Every third turn of a coffee brand names the café as its place; for other topics the location
 * stays undefined.
 */
const photo: Format = (turn, brand) => {
  const [motif, text] = inTurn(captions[topicOf(brand)].posts, turn)
  // Each fourth turn is a post of three pictures. Turn 8 shows its own motif, the shop and, as 8 %
  // 3 is 2, the bun. Adding the index to the turn below gives each of the three its own key for a
  // variant.
  const shown: Motif[] = turn % 4 ? [motif] : [motif, 'shop', inTurn<Motif>(['cup', 'plant', 'bun'], turn)]
  return {
    on: ['facebook', 'instagram'],
    text,
    media: shown.map((each, index) => picture(each, turn + index, turn % 2 ? 'portrait' : 'square')),
    location: topicOf(brand) === 'coffee' && turn % 3 === 0 ? cafePlace : undefined,
  }
}

/**
 * Odd turns go to two networks and even ones to four, but the data for Facebook and YouTube is
 * there in both cases. `seedPosts` then drops the networks that the brand hasn't connected.
 */
const reel: Format = (turn, brand) => {
  const [motif, text] = inTurn(captions[topicOf(brand)].reels, turn)
  const title = withoutHashtags(text)
  return {
    on: turn % 2 ? ['instagram', 'tiktok'] : ['facebook', 'instagram', 'tiktok', 'youtube'],
    text,
    media: [streamedVideo(clipOf(motif, 'upright'))],
    instagramData: { type: 'REEL', showReelOnFeed: true },
    facebookData: { type: 'REEL', title },
    youtubeData: { type: 'short', title, privacy: 'public', madeForKids: false, category: 'HOWTO_STYLE' },
  }
}

/** Stories get their stickers on the phone, so they're published by hand. */
const story: Format = (turn, brand) => {
  const [motif, text] = inTurn(captions[topicOf(brand)].stories, turn)
  const media = [picture(motif, turn, 'upright')]
  // `seedPosts` spreads an entry's own fields last, so this `autoPublish` wins over the one it
  // works out. Once due, such a post counts as published on Instagram without an id or a public
  // address.
  return { on: ['instagram'], text, media, autoPublish: false, instagramData: { type: 'STORY' } }
}

/**
 * Three turns make a round: turn 0 has a picture, turn 1 no media and turn 2 an animation. The
 * animation's variant follows from the text, so a tweet that comes round again keeps the same one.
 */
const tweet: Format = turn => {
  const [motif, text] = inTurn(tweets, turn)
  const animation = storedAnimation({ motif, shape: 'square', variant: variantOf(text) })
  return { on: ['twitter'], text, media: inTurn([[picture(motif, turn, 'wide')], [], [animation]], turn) }
}

/**
 * This, `pin` and `film` all draw on `guides`. They start 3, 0 and 5 places in, so that the same
 * turn doesn't begin all three at the same guide.
 */
const queued: Format = turn => ({
  on: ['twitter', 'facebook'],
  text: inTurn(guides, turn + 3)[2],
  rotaqueueData: { id: 1, name: 'Evergreen recipes' },
})

const article: Format = turn => {
  const [motif, , text] = inTurn(articles, turn)
  return { on: ['linkedin'], text, media: [picture(motif, turn, 'wide')] }
}

const update: Format = turn => {
  const [motif, text] = inTurn(news, turn)
  return { on: ['gmb'], text, media: [picture(motif, turn, 'wide')], gmbData: { type: 'publication' } }
}

/** The app's check of links doesn't know the ending `.example`, so the café's links end in `.example.com`. */
const pin: Format = (turn, brand) => {
  const [motif, pinTitle, text] = inTurn(guides, turn)
  // Baked things go on the second board and all else on the first, so both lists of Pinterest
  // names need at least two entries. The boards are worked out anew here, without a world; their
  // ids match the kept ones because both come from the same function.
  const boardId = firstPinterestBoards(brand)[['bun', 'cake', 'toast'].includes(motif) ? 1 : 0]!.id
  const pinterestData = { boardId, pinTitle, pinLink: `https://cafelumbre.example.com/recipes/${motif}` }
  return { on: ['pinterest'], text, media: [picture(motif, turn, 'portrait')], pinterestData }
}

const film: Format = turn => {
  const [motif, title, text] = inTurn(guides, turn + 5)
  const youtubeData = { title, madeForKids: false, category: 'HOWTO_STYLE', tags: ['coffee', 'recipe'] }
  return { on: ['youtube'], text, media: [streamedVideo(clipOf(motif, 'wide'))], youtubeData }
}

/** From Sunday on. */
// prettier-ignore
const cafeWeek: [string, Format][][] = [
  [['10:00', photo], ['12:30', queued], ['18:00', film]],
  [['08:00', story], ['09:30', article], ['13:00', photo]],
  [['08:30', tweet], ['11:00', update], ['19:00', reel]],
  [['09:00', photo], ['17:30', pin]],
  [['08:15', story], ['12:00', tweet], ['18:30', photo]],
  [['10:30', tweet], ['19:30', reel]],
  [['09:00', story], ['11:30', photo], ['20:00', pin]],
]

// prettier-ignore
const brooklynWeek: [string, Format][][] = [
  [['11:00', photo]],
  [['08:00', story]],
  [['09:30', photo]],
  [['17:00', reel]],
  [['12:00', pin]],
  [['09:30', photo]],
  [['08:00', story], ['13:00', reel]],
]

/**
 * Days without posts still need their empty list, because `livedIn` looks up a weekday by its
 * position and loops over what it finds.
 */
const quietWeek: [string, Format][][] = [
  [],
  [],
  [['10:00', photo]],
  [],
  [['18:00', reel]],
  [],
  [['11:00', photo]],
]

/** What happened, or is meant to, besides the routine. */
// prettier-ignore
const cafeExceptions = (brand: DemoBrand): [Slot, Entry][] => [
  [[-9, '16:00'], { on: ['twitter'], text: 'People ask why our coffee tastes different. A short thread ☕', thread: threadEnds }],
  [[-4, '15:00'], { on: ['instagram'], draft: true, text: 'Idea: a portrait of each regular with their usual order. Ask Don Andrés first.', media: [picture('cup', 2, 'square')] }],
  [[-1, '16:30'], {
    on: ['twitter', 'facebook', 'instagram'], media: [picture('bag', 5, 'square')],
    text: 'Gift boxes are ready: three coffees, a cup from the potter next door and a card in Marta’s best handwriting. #shoplocal',
    states: { instagram: { status: 'ERROR', detailedStatus: 'Instagram could not fetch the picture in time. Please try again.' } },
  }],
  [-2, { on: ['twitter', 'facebook'], text: 'Fresh out of the roaster this very minute: Huila, batch 2,041. Come and smell it.', media: [picture('beans', 1, 'wide')], states: { facebook: { status: 'PUBLISHING' } } }],
  [[1, '16:00'], {
    on: ['twitter', 'facebook', 'instagram', 'linkedin'], media: [picture('beans', 4, 'square')], mediaAltText: ['Freshly roasted coffee beans'],
    text: 'Our roastery opens its doors: see the oak fire, taste three coffees and take a warm bag home. Twenty places, free of charge. #woodroasted',
    firstCommentText: 'Book your place at https://cafelumbre.example.com/open-roastery',
    bioboardData: { ids: bioboardsOf(brand).slice(0, 1).map(({ id }) => id), targetUrl: 'https://cafelumbre.example.com/open-roastery' },
    notes: [['marta', 'Iván, is twenty too many for the back room?'], ['ivan', 'Fine if we move the sacks. I will do it the night before.']],
    hasNotReadNotes: true,
  }],
  [[2, '15:30'], { on: ['facebook', 'instagram'], draft: true, text: 'Something with pistachio is coming. We can say no more, mostly because the recipe is not finished.', media: [picture('croissant', 8, 'square')], notes: [['marta', 'Wait for the new photos before this goes out.']] }],
  [[3, '14:00'], { on: ['linkedin'], text: 'Planning a team breakfast? Here is our catering menu for the coming season, delivered by bicycle anywhere in central Madrid.', media: [`${LEGACY}/samples/menu.pdf`], linkedinData: { documentTitle: 'Café Lumbre catering menu' } }],
  [[4, '16:00'], { on: ['facebook', 'instagram'], approval: 'pending', text: 'Giveaway! A month of coffee for you and the friend who always pays. Tell us who that is. #cafelumbre', media: [picture('latte', 6, 'square')] }],
  [[9, '14:30'], { on: ['twitter', 'linkedin'], draft: true, text: 'Five years of Café Lumbre. Numbers to check: cups served, sacks roasted, cups broken.' }],
]

const DAYS_BACK = 70
/**
 * This is also the divisor that thins out the plan in `livedIn`, so another value changes which
 * posts appear, not just how far the calendar reaches.
 */
const DAYS_AHEAD = 35

/**
 * Lists the exceptions first and then the routine, day by day. `seedPosts` numbers posts by their
 * place in this list, so an entry put in or taken out shifts the ids of all that follow it.
 */
export function livedIn(brand: DemoBrand, today: string): [Slot, Entry][] {
  const topic = topicOf(brand)
  const entries = topic === 'coffee' ? cafeExceptions(brand) : []
  // Each topic that `topicOf` can return needs its week here, as the loop below indexes the result
  // without a check.
  const week = { coffee: cafeWeek, brooklyn: brooklynWeek, general: quietWeek, rivals: quietWeek }[topic]
  // Counts the posts of each format, with the function itself as the key. Counting starts at the
  // brand's id, so that brands which share captions don't all begin with the same one.
  const turns = new Map<Format, number>()
  for (let days = -DAYS_BACK; days <= DAYS_AHEAD; days++) {
    // The first day that dates count from was a Thursday.
    const routine = week[(dayNumber(today) + days + 4) % 7]!
    // From day 15 on a time is left out if its hash modulo 35 is below the day less 7. That is 8
    // of 35 values on day 15 and 28 of 35 on day 35, so even the last day can keep some posts. The
    // brand isn't part of the hash, so the same day and time fares alike for all brands.
    for (const [time, format] of routine) {
      // Further ahead less is planned yet.
      if (days > 14 && hash(`planned/${days}/${time}`) % DAYS_AHEAD < days - 7) continue
      // Taken after the check above, so a time that is left out uses up no turn and the captions
      // go on without a gap.
      const turn = turns.get(format) ?? brand.id
      turns.set(format, turn + 1)
      entries.push([[days, time], format(turn, brand)])
    }
  }
  return entries
}

/**
 * Formats are repeated as often as the café's week has them, so a crowded calendar gets the same
 * mix, with photos more frequent than films.
 */
const formats = cafeWeek.flat().map(([, format]) => format)

/** So many posts, evenly over the 30 days around today, from seven in the morning to ten at night. */
export const crowded = (brand: DemoBrand, count: number) =>
  Array.from({ length: count }, (_, index): [Slot, Entry] => {
    // The hour runs from 7 to 21 and the minutes go up in steps of five, so the latest time is
    // 21:55. Both parts are padded, as the time must read like 07:05.
    const time = [7 + (hash(`hour/${index}`) % 15), (index % 12) * 5].map(part => `${part}`.padStart(2, '0'))
    // Days run from -14 to 15. Post 30 falls on day -14 again, like post 0, so the days fill
    // evenly. The index serves as the turn as well.
    return [[(index % 30) - 14, time.join(':')], inTurn(formats, index)(index, brand)]
  })
