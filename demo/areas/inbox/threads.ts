/*
 * Builds the inbox threads of a brand from outlines picked by its topic, dating them back from the
 * time the world began. A brand with a set number of conversations gets the outlines repeated, and
 * one with odd records gets further threads behind them. Only a lively brand then gets the
 * scripted arrivals, and `write` adds a single entry to an existing thread.
 */
import type { DemoBrand } from '../../brands.ts'
import { perBrand } from '../../world.ts'
import type { World } from '../../world.ts'
import { topicOf } from '../analytics/captions.ts'
import { reviewsOf } from '../reviews.ts'
import { threadOf } from './outline.ts'
import type { Outline } from './outline.ts'
import { ANA, oddOutlines, outlinesOf } from './outlines.ts'
import { ANA_ASKS, arrivalsOf, isLively, nameNumber } from './script.ts'
import { customer } from './thread.ts'
import type { Entry, Thread } from './thread.ts'

/** The same again and again, by other customers and ever longer ago. */
function repeated(outlines: Outline[], count: number): Outline[] {
  return Array.from({ length: count }, (_, number) => {
    // The outlines are taken in turn and their own age is dropped: with 3 of them, number 4 reuses
    // the second and gets the age 5 + 4 * 37 = 153. A line without an author keeps none.
    const [place, status, , ...lines] = outlines[number % outlines.length]!
    const others = lines.map(([author, ...said]): Outline[3] => [author && nameNumber(number), ...said])
    return [place, status, 5 + number * 37, ...others]
  })
}

export function write(world: World, thread: Thread, entry: Omit<Entry, 'id' | 'at'>, at = +world.now()) {
  // The identifier counts the entries already there, so it stays unique only while entries are
  // appended and none is removed.
  thread.entries.push({ id: `${thread.id}_${thread.entries.length}`, at, ...entry })
}

/** Of all networks, connected or not. */
export const threadsOf = perBrand((world, brand: DemoBrand): Thread[] => {
  const topic = topicOf(brand)
  const began = +world.began
  const usual = outlinesOf(topic)
  const outlines = brand.conversations
    ? repeated(usual, brand.conversations - reviewsOf(world, brand).length)
    : usual
  const threads = [
    ...outlines.map((outline, index) => threadOf(outline, `t${brand.id}_${index}`, began, topic)),
    ...Object.entries(brand.oddRecords ? oddOutlines : {}).map(([id, odd]) =>
      threadOf(odd, id, began, topic),
    ),
  ]
  if (!isLively(world, brand)) return threads

  const withAna = threads.find(({ entries }) => entries[0]?.from?.name === ANA)
  if (withAna) write(world, withAna, { from: customer(ANA), text: ANA_ASKS.text }, began + ANA_ASKS.after)
  for (const { at, name, provider, text, about } of arrivalsOf(world, brand)) {
    if (typeof about === 'number') continue
    const outline: Outline = [about ? [provider, about] : provider, 'PENDING', 0, [name, text]]
    // The count includes the odd threads, so the new identifier lies past every index used above.
    threads.push(threadOf(outline, `t${brand.id}_${threads.length}`, at, topic))
  }
  return threads
})
