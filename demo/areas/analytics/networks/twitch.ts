/*
 * Makes up the demo figures of the Twitch network: streams from a feed, clips cut from those
 * streams, followers from a stock, and subscribers from a numbering scheme. Nothing is stored;
 * durations, clips, names and subscription types follow from hashes or numbers, so totals and
 * lists computed apart describe the same things. Subscribers take turns to renew over a term of
 * days, and counting them means looking back one full term from the last day asked for.
 */
import { fraction, hash } from '../../../hash.ts'
import { countOn, dayNumber, daysBetween, shiftDay } from '../../../series.ts'
import type { Account } from '../accounts.ts'
import { stock } from '../measures.ts'
import type { Measure } from '../measures.ts'
import type { Network } from '../network.ts'
import { instantOf, measuresOf, postsOf } from '../posts.ts'
import type { Feed, Post } from '../posts.ts'

const twitchStreams: Feed = {
  name: 'twitch/streams',
  captions: 'streams',
  every: 3,
  counts: [1],
  types: ['VIDEO'],
  reach: 620,
  rates: {},
}

const SITE = 'https://www.twitch.tv'

/** From 45 minutes to three hours. */
const secondsOf = ({ id }: Post) => 60 * (45 + (hash(`duration/${id}`) % 136))

/**
 * Also feeds the competitors' posts, which rename one of these fields, so a new field appears
 * there as well.
 */
const streamRows = (account: Account, days: string[]) =>
  postsOf(account, twitchStreams, days).map(post => ({
    videoId: post.id,
    channelId: account.id,
    createdTimestamp: instantOf(account, post),
    thumbnailUrl: post.picture,
    title: post.text,
    videoUrl: `${SITE}/videos/${post.id}`,
    views: post.views,
    duration: secondsOf(post),
  }))

// prettier-ignore
const moments = [
  'That went better than expected', 'Chat was right all along', 'The face says it all', 'One take, no spill',
  'A dog walks in', 'Best tip of the stream', 'Nobody saw that', 'The raid arrives', 'Wait for it…',
  'He forgot the mic was on', 'Perfect timing', 'Ten out of ten', 'The neighbour says hello',
]
/**
 * One entry is repeated to make it as likely as the other two together.
 */
const games = ['Food & Drink', 'Food & Drink', 'Just Chatting', 'Makers & Crafting']

/**
 * One to three clips, decided by the stream's id alone. The competitors' clip figure sums this
 * function, so it matches the number of rows from `clipRows`.
 */
const clipCount = ({ id }: Post) => 1 + (hash(`clips/${id}`) % 3)

/**
 * Clips of a stream are 12 minutes apart and share its game. Titles move on by 5 in a list of 13,
 * so up to three clips of one stream get different ones. A clip has between 5 and 35 percent of
 * the stream's views: 20 to 140 for 400. The index at the end of the address keeps clips of one
 * stream apart.
 */
const clipRows = (account: Account, days: string[]) =>
  postsOf(account, twitchStreams, days).flatMap(post =>
    Array.from({ length: clipCount(post) }, (_, index) => ({
      videoId: post.id,
      channelId: account.id,
      createdTimestamp: instantOf(account, { ...post, minute: post.minute + 12 * index }),
      thumbnailUrl: post.picture,
      title: moments[(dayNumber(post.day) + 5 * index) % moments.length],
      clipUrl: `${SITE}/${account.handle}/clip/${BigInt(post.id).toString(36)}-${index}`,
      views: Math.round(post.views! * (0.05 + 0.3 * fraction(`clip/${post.id}/${index}`))),
      game: games[hash(`game/${post.id}`) % games.length],
    })),
  )

/** A subscription lasts so many days, and then its owner renews it. */
const TERM = 30

// prettier-ignore
const firstNames = [
  'lucia', 'pablo', 'marina', 'dani', 'sofia', 'hugo', 'irene', 'tom', 'carla', 'nico', 'emma', 'javi', 'alba',
  'leo', 'noa', 'sam', 'vera', 'marcos', 'julia', 'oscar', 'ines', 'ben', 'clara', 'raul', 'mia', 'teo', 'eva',
  'adri', 'lola', 'max', 'sara',
]
/**
 * Seven endings for 31 first names make 217 different subscriber names.
 */
const nicknames = ['_brews', 'plays', '_92', 'decaf', '_tv', 'cortado', '_live']
/**
 * Of these 20 entries 13 are '1000', three are '2000', one is '3000' and three are 'gift'. The
 * repetition sets the odds.
 */
const types = [...Array<string>(13).fill('1000'), '2000', '2000', '2000', '3000', 'gift', 'gift', 'gift']

/** Takes the names in long strides, so that neighbours in the list aren't namesakes. */
function subscriberName(number: number) {
  // The stride of 89 shares no factor with 217, so the first 217 numbers get different names; a
  // change to either list has to keep it so. Number 1 lands on place 89 and becomes `albacortado`,
  // number 2 on 178 and becomes `teodecaf`.
  const place = (number * 89) % (firstNames.length * nicknames.length)
  return firstNames[Math.floor(place / nicknames.length)]! + nicknames[place % nicknames.length]!
}

/** Those who subscribed or renewed on a day. The subscribers are numbered, and take their turns through the term. */
function subscriptionsOn({ seed }: Account, day: string) {
  // The day's turn is its place in the term, and it picks the subscriber numbers that leave this
  // remainder and lie below the count. With 80 subscribers and turn 5 these are 5, 35 and 65; with
  // turn 25 they are 25 and 55. A count at or below the turn gives nobody.
  const all = countOn(seed, { name: 'twitchSubscribers', typical: 80 }, day)
  const turn = dayNumber(day) % TERM
  return Array.from({ length: Math.ceil((all - turn) / TERM) }, (_, index) => {
    const number = turn + index * TERM
    // The type depends on the number and the account's seed but not on the day, so a subscriber
    // renews with the same type.
    return { day, number, type: types[(number * 7 + seed) % types.length]! }
  })
}

/**
 * Counts those whose subscription is still running on the last day, whatever the length of the
 * period before it. The window reaches back 29 days from there, so each number has one turn in it
 * and nobody is counted twice. Leaving out the type counts them all, and no days give undefined.
 */
const subscribed =
  (type?: string): Measure =>
  (account, days) =>
    days.length
      ? daysBetween(shiftDay(days.at(-1)!, 1 - TERM), days.at(-1)!)
          .flatMap(day => subscriptionsOn(account, day))
          .filter(each => !type || each.type === type).length
      : undefined

/**
 * Lists the subscriptions and renewals of the days themselves, without looking back a term. Over a
 * period longer than 30 days the same subscriber can therefore appear more than once.
 */
const subscriberRows = (account: Account, days: string[]) =>
  days
    .flatMap(day => subscriptionsOn(account, day))
    .map(({ day, number, type }) => {
      // The id, the picture, the profile address and the time of day all hang on the name, so a
      // subscriber looks the same at each renewal.
      const name = subscriberName(number)
      // Today ends at the account's current minute, so that no subscription lies in the future;
      // other days end at 18:00. The time falls in the later half of that span, which on a past
      // day means from 09:00 on.
      const latest = day === account.today ? account.minute : 18 * 60
      return {
        subscriberId: String(hash(name)),
        broadcasterId: account.id,
        profileUrl: `${SITE}/${name}`,
        date: instantOf(account, { day, minute: Math.floor(latest * (0.5 + fraction(name) / 2)) }),
        picture: `/demo/pictures/person/${name}.svg`,
        subscriberName: name,
        type,
        isGift: type === 'gift',
      }
    })

const streams = measuresOf(twitchStreams)
const followers = stock('twitchFollowers', 900, 2)
/**
 * Shared by the account's own section and the competitors', as is `recordings` below.
 */
const channel = { twitchTotalFollowers: followers.level, twitchTotalVideos: streams.count }
const recordings = { 'twitch/videos': streamRows, 'twitch/clips': clipRows }

/**
 * The doughnut calls the same counters as the timelines, so its four parts match their figures for
 * the same days. Clips of one video are found by comparing ids strictly, and a request without a
 * video id matches none.
 */
export const twitch: Network = {
  key: 'twitch',
  connections: ['twitch'],
  timelines: {
    ...channel,
    twitchDeltaFollowers: followers.balance,
    twitchTotalSubscribers: subscribed(),
    twitchTotalTier1: subscribed('1000'),
    twitchTotalTier2: subscribed('2000'),
    twitchTotalTier3: subscribed('3000'),
    twitchTotalGifts: subscribed('gift'),
    twitchTotalViews: streams.views,
    twitchTotalDuration: streams.sum(secondsOf),
  },
  answers: {
    ...recordings,
    'twitch/video/clips': (account, days) =>
      clipRows(account, days).filter(({ videoId }) => videoId === account.query?.videoid),
    'twitch/subscriptions': subscriberRows,
    'twitch/subscriptions/doughnut': (account, days) => ({
      totalTier1Subscriptions: subscribed('1000')(account, days),
      totalTier2Subscriptions: subscribed('2000')(account, days),
      totalTier3Subscriptions: subscribed('3000')(account, days),
      totalGiftSubscriptions: subscribed('gift')(account, days),
    }),
  },
  competitors: {
    filters: ['twitchcompetitorid'],
    filtersByAccount: true,
    timelines: channel,
    answers: recordings,
    figures: {
      followers: followers.level,
      posts: streams.count,
      clips: streams.sum(clipCount),
      totalViews: streams.views,
    },
    postsPath: 'posts',
    // Takes the timestamp out of the row before the rest is spread, so that it appears under its
    // new name and not under both.
    posts: (account, days) =>
      streamRows(account, days).map(({ createdTimestamp, ...row }) => ({
        ...row,
        createdAtTimestamp: createdTimestamp,
        ownerDisplayName: account.name,
        ownerPicture: account.picture,
      })),
  },
}
