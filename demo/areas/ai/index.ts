/** The assistant that writes posts. It has no model: it sets the user's words among ready phrases. */
import { Hono } from 'hono'
import { onBrand, refuse } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { aiUsesOf } from '../scheduler/counters.ts'
import { asWriter } from '../scheduler/rights.ts'
import { phrases, tones } from './phrases.ts'

/** By how many details a text goes into. */
const sizes = new Map([
  ['short', 0],
  ['medium', 1],
  ['long', 4],
])

const LONGEST_PROMPT = 10_000
/** In characters. The last word, which may be an address, goes beyond. */
const LONG_SUBJECT = /^.{0,200}[!-~\p{sc=Latin}]*/u

/**
 * Counts each language's hints in the prompt, which needs the `g` flag of `hint`: without it
 * `match` would list one hit and its groups. Only a higher count replaces the best so far, so ties
 * go to the earlier entry, and a prompt without hints gets `en`.
 */
function languageOf(prompt: string) {
  const hints = ({ hint }: { hint: RegExp }) => prompt.match(hint)?.length ?? 0
  return Object.values(phrases).reduce((best, each) => (hints(each) > hints(best) ? each : best))
}

/**
 * Spaces are joined first because `request` expects single ones. "Write a post about our new
 * terrace." scores four for English, loses its first four words and the full stop, and leaves "our
 * new terrace".
 */
function subjectOf(prompt: string) {
  const wanted = prompt.trim().replace(/\s+/g, ' ').replace(languageOf(prompt).request, '')
  return wanted.match(LONG_SUBJECT)![0].replace(/[.,;:!。\s]+$/, '')
}

/**
 * Longest first, and in order of appearance among equals, since the sort is stable. A subject
 * without Latin words of five letters gives an empty string, and the final `trim` removes the
 * blank lines before it.
 */
function hashtagsOf(subject: string) {
  const words = new Set(subject.toLowerCase().match(/\p{sc=Latin}{5,20}/gu))
  const longest = [...words].sort((a, b) => b.length - a.length).slice(0, 3)
  return longest.map(word => `#${word}`).join(' ')
}

const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

export const ai = new Hono<DemoEnv>().basePath('/api/v2/integrations/ai')

ai.get('/languages', onBrand(), c =>
  c.json({ data: Object.entries(phrases).map(([locale, { name }]) => ({ locale, language: name })) }),
)

ai.get('/text-completion', asWriter, c => {
  const { world, brand } = c.var
  const { prompt = '', tone = '', size = '', numPosts, language } = c.req.query()
  const [count, detailCount] = [Number(numPosts), sizes.get(size)]
  if (!prompt || prompt.length > LONGEST_PROMPT) return refuse(c, 400, 'prompt is missing or too long')
  if (!tones.includes(tone) || detailCount === undefined) return refuse(c, 400, 'No such tone or size')
  // Written as a negation so that a missing `numPosts`, which becomes NaN, is refused as well.
  if (!(count >= 1 && count <= 5)) return refuse(c, 400, 'numPosts must be 1 to 5')
  if (language && !Object.hasOwn(phrases, language)) return refuse(c, 400, 'No such language')

  const uses = aiUsesOf(world, brand)
  const plan = world.people.find(({ id }) => id === brand.ownerId)?.subscription?.plan
  // Without a plan the allowance is 0, so even the first request is refused. One request counts
  // once, whether it asks for one text or five.
  if (uses.used >= (plan?.maxAICopiesByBrandPerMonth ?? 0))
    return refuse(c, 403, 'No texts are left this month')
  uses.used++

  const { moods, subjects, details, endings } = language ? phrases[language]! : languageOf(prompt)
  const subject = subjectOf(prompt)
  const mood = moods[tones.indexOf(tone)]
  const data = Array.from({ length: count }, (_, index) => {
    // Each use combines the phrases anew, so that asking again brings other texts.
    const pick = (list: string[], offset: number) => list[(index + offset) % list.length]!
    const news = pick(subjects, 0).replace(/[%@]/g, (mark, at: number, whole: string) => {
      if (mark === '@') return brand.label ?? 'Quorvella'
      return at === 0 || whole[at - 2] === '?' ? capitalised(subject) : subject
    })
    const body = Array.from({ length: detailCount }, (_, number) => pick(details, uses.used + number))
    const ending = pick(endings, uses.used * 2)
    // Neighbouring texts differ in their opening: the mood comes first at 0, 2 and 4, the news at
    // 1 and 3.
    const opening = index % 2 ? [news, mood] : [mood, news]
    const paragraphs = detailCount ? [opening, [...body, ending], [hashtagsOf(subject)]] : [opening]
    return paragraphs
      .map(sentences => sentences.join(' '))
      .join('\n\n')
      .trim()
  })
  return c.json({ data })
})
