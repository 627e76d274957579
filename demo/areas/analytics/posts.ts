import { TZDate } from '@date-fns/tz'
import { fraction, hash } from '../../hash.ts'
import { photoOf } from '../../photos.ts'
import { buzzOn, dayNumber, stockOn, storyOn } from '../../series.ts'
import type { Account } from './accounts.ts'
import { captions } from './captions.ts'
import type { CaptionKind } from './captions.ts'
import { daily, divide, ratio, rounded, sumOf, tally } from './measures.ts'

/** How an account publishes one kind of content. */
export interface Feed {
  name: string
  captions: CaptionKind
  /** There is one occasion to publish in so many days; 1, 2, 3, 4 or 6, so that every hit falls on one. */
  every: number
  /** How many posts an occasion brings: one of these. */
  counts: number[]
  /** One of these; a type that is named twice comes twice as often. */
  types: string[]
  /** How many people a usual post reaches. */
  reach: number
  /** Which share of them does what. */
  rates: Partial<Record<'likes' | 'comments' | 'saved' | 'shares' | 'clicks', number>>
  /** Its posts can be boosted, and now and then one was. */
  promoted?: boolean
  /** Its timelines and its engagement leave out the impressions that were paid for. */
  organic?: boolean
  /** The brand's `recentPosts` is about this feed. */
  counted?: boolean
}

export type Post = ReturnType<typeof postOf>

const pick = <T>(choices: T[], key: string) => choices[hash(key) % choices.length]!

/** A caption may offer a choice of words: "Warm and {sticky|sweet}". */
const worded = (caption: string, key: string) =>
  caption.replace(/\{(.+?)\}/g, (_all, words: string) => pick(words.split('|'), `${words}/${key}`))

/** What a budget has bought. */
function promotion(spend: number, isVideo: boolean, luck: number) {
  const impressions = Math.round(spend * 163 * luck)
  const share = (rate: number) => Math.round(impressions * rate)
  return {
    spend: rounded(spend),
    impressions,
    reach: share(0.71),
    clicks: share(0.014),
    interactions: share(0.027),
    views: isVideo ? share(0.42) : undefined,
  }
}

function postOf(account: Account, feed: Feed, day: string, index: number, count: number) {
  const { seed, scale, topic, boosts } = account
  const key = `${seed}/${feed.name}/${day}/${index}`
  const luck = (what: string, spread: number) => 1 + spread * (2 * fraction(`${what}/${key}`) - 1)
  const id = `1${hash(`${seed}/${feed.name}`) % 1e9}${dayNumber(day)}${String(index).padStart(2, '0')}`

  // Captions come in turn, so none is seen twice before all were.
  const pool = captions[topic][feed.captions]
  const turn = Math.floor(storyOn(seed, day).number / feed.every) * Math.max(...feed.counts) + index
  const [motif, caption] = pool[(turn + hash(`${seed}/${feed.name}`)) % pool.length]!

  const type = pick(feed.types, `type/${key}`)
  const isVideo = /video/i.test(type)
  const usual = stockOn(seed, { name: feed.name, typical: feed.reach * scale }, day)
  const reach = Math.round(usual * buzzOn(seed, day) * luck('reach', 0.3))
  const impressions = Math.round(reach * 1.3 * luck('impressions', 0.1))
  const did = (what: keyof Feed['rates']) => Math.round(reach * (feed.rates[what] ?? 0) * luck(what, 0.3))
  const [likes, comments, saved, shares] = [did('likes'), did('comments'), did('saved'), did('shares')]

  const paidBefore = feed.promoted && topic !== 'rivals' && turn % 9 === 0
  const spend = (paidBefore ? pick([10, 12, 15, 20], `spend/${key}`) : 0) + (boosts.get(id) ?? 0)
  const paid = spend ? promotion(spend, isVideo, luck('promotion', 0.15)) : undefined
  const interactions = likes + comments + saved + shares
  const allImpressions = impressions + (paid?.impressions ?? 0)
  const countedImpressions = feed.organic ? impressions : allImpressions

  return {
    id,
    day,
    /** From eight to six o'clock, which is the same day in Madrid and in New York. */
    minute: 8 * 60 + Math.floor((600 * (index + fraction(`time/${key}`))) / count),
    type,
    text: worded(caption, key),
    picture: photoOf(motif, key),
    reach,
    impressions,
    views: isVideo ? Math.round(impressions * 0.82 * luck('views', 0.1)) : undefined,
    likes,
    comments,
    saved,
    shares,
    clicks: did('clicks'),
    interactions,
    paid,
    allImpressions,
    countedImpressions,
    engagement: divide(interactions, countedImpressions, 1000),
  }
}

/** They keep a day away from both ends of the last 30, where the device's calendar may differ from the brand's. */
function recentCount(all: number, age: number): number {
  const upTo = (days: number) => Math.floor((all * Math.min(Math.max(days - 1, 0), 28)) / 28)
  return upTo(age) - upTo(age - 1)
}

function countOf({ seed, today, diligence, recentPosts }: Account, feed: Feed, day: string): number {
  const age = dayNumber(today) - dayNumber(day)
  if (feed.counted && recentPosts !== undefined && age <= 31) return recentCount(recentPosts, age)
  const { number, since } = storyOn(seed, day)
  if (since < feed.every) return since === 0 ? Math.max(...feed.counts) : 0
  const occasion = `${seed}/${feed.name}/${Math.floor(number / feed.every)}`
  if (fraction(`taken/${occasion}`) >= diligence) return 0
  return hash(`day/${occasion}`) % feed.every === number % feed.every ? pick(feed.counts, occasion) : 0
}

function postsOn(account: Account, feed: Feed, day: string): Post[] {
  const count = countOf(account, feed, day)
  const posts = Array.from({ length: count }, (_, index) => postOf(account, feed, day, index, count))
  return day === account.today ? posts.filter(({ minute }) => minute <= account.minute) : posts
}

/** Newest first. */
export const postsOf = (account: Account, feed: Feed, days: string[]) =>
  days.flatMap(day => postsOn(account, feed, day)).reverse()

export function instantOf({ timezone }: Account, { day, minute }: Pick<Post, 'day' | 'minute'>): number {
  const [year, month, date] = day.split('-').map(Number)
  return new TZDate(year!, month! - 1, date!, 0, minute, timezone).getTime()
}

/** The figures of some feeds, counted on the day on which a post came out: the very sums of their lists. */
export function measuresOf(...feeds: Feed[]) {
  const sum = (amount: (post: Post) => number) =>
    daily((account, day) => sumOf(feeds, feed => sumOf(postsOn(account, feed, day), amount)))
  const count = sum(() => 1)
  const impressions = sum(post => post.countedImpressions)
  const interactions = sum(post => post.interactions)
  const perPost = (amount: (post: Post) => number) => ratio(sum(amount), count)
  return {
    sum,
    perPost,
    count,
    impressions,
    interactions,
    likes: sum(post => post.likes),
    comments: sum(post => post.comments),
    saved: sum(post => post.saved),
    shares: sum(post => post.shares),
    views: sum(post => post.views ?? 0),
    reachPerPost: perPost(post => post.reach),
    engagement: ratio(interactions, impressions, 1000),
  }
}

export const typesOf = (feed: Feed) => (account: Account, days: string[]) =>
  tally(postsOf(account, feed, days).map(({ type }) => type.toUpperCase()))
