/*
 * Models a channel whose videos go on gathering views after their release. Posts become uploads,
 * and an upload becomes a video by taking what it gathered between two days. One path lists the
 * videos published on the asked days with all they have until today; the other lists whichever
 * videos were watched on those days. Timelines, rows, revenue and competitor figures are sums or
 * mappings over one of these two lists.
 */
import { fraction } from '../../../hash.ts'
import { dayNumber, daysBetween, shiftDay, split } from '../../../series.ts'
import { dateTimeInfo } from '../../../time.ts'
import { knownDays } from '../accounts.ts'
import type { Account } from '../accounts.ts'
import { audienceOf } from '../audience.ts'
import { rounded, stock, sumOf, total } from '../measures.ts'
import type { Measure } from '../measures.ts'
import type { Network } from '../network.ts'
import { instantOf, measuresOf, postsOf } from '../posts.ts'
import type { Feed, Post } from '../posts.ts'

/**
 * The type must contain "video", since only then does a post have the `views` that the code below
 * relies on.
 */
const feed: Feed = {
  name: 'youtube/videos',
  captions: 'videos',
  every: 4,
  counts: [1],
  types: ['VIDEO'],
  reach: 3400,
  rates: { likes: 0.048, comments: 0.005, shares: 0.007 },
}

/** For so many days a video finds viewers. */
const LIFE = 90

/**
 * The luck hangs on the id alone, so length, dislikes and earnings of a video stay the same in
 * every range.
 */
const uploadOf = (post: Post) => ({ post, born: dayNumber(post.day), luck: fraction(`youtube/${post.id}`) })

type Upload = ReturnType<typeof uploadOf>

/** The share of all its viewers that a video has found by the end of a day: most of them come at once. */
function foundBy({ born }: Upload, day: number): number {
  // The day of release counts as age 1, any day before it as 0, and nothing grows after day 90.
  const age = Math.min(Math.max(day - born + 1, 0), LIFE)
  // The first day brings 1/7 of the viewers, the sixth completes one half, and day 90 ends at
  // 90/96, so the full number is never reached.
  return age / (age + 6)
}

/** A video with what it gathered from the first day to the last. */
function videoOf(upload: Upload, first: number, last: number) {
  const { post, luck } = upload
  // Taking the state at the end of the day before `first` makes the first day itself count.
  const [before, after] = [foundBy(upload, first - 1), foundBy(upload, last)]
  // Rounds both states before subtracting, so that neighbouring ranges add up exactly. Of 100
  // views the first day brings 14 and the second 25 - 14 = 11, and both days asked together give
  // 25.
  const gathered = (all: number) => Math.round(all * after) - Math.round(all * before)
  // One video in six has music that its owner earns with.
  const earning = luck < 1 / 6 ? 0 : post.views! * (0.7 + 0.6 * luck)
  // A luck of 0.5 means 240 seconds and dislikes of 3% of the likes. `earns` looks at the whole
  // video, so it can be true where the range itself brought no cent.
  return {
    post,
    views: gathered(post.views!),
    likes: gathered(post.likes),
    dislikes: gathered(post.likes * (0.015 + 0.03 * luck)),
    comments: gathered(post.comments),
    shares: gathered(post.shares),
    seconds: Math.round(110 + 260 * luck),
    earns: earning > 0,
    playbacks: gathered(earning * 0.55),
    adCents: gathered(earning * 0.42),
    partnerCents: gathered(earning * 0.04),
  }
}

type Video = ReturnType<typeof videoOf>
type Videos = (account: Account, days: string[]) => Video[]

/** Each with all that it has gathered until today. */
const publishedVideos: Videos = (account, days) =>
  postsOf(account, feed, days)
    .map(uploadOf)
    .map(upload => videoOf(upload, upload.born, dayNumber(account.today)))

/** A timeline asks for one day after the other, so the channel's videos are made once per request. */
const channels = new WeakMap<Account, Upload[]>()

/** Whenever they came out, with what they gathered on these days. */
const viewedVideos: Videos = (account, days) => {
  // Without days there is no first or last one to reckon with.
  if (!days.length) return []
  // The key is the account object, so the cached uploads are found again only while the same
  // object is passed on.
  if (!channels.has(account)) channels.set(account, postsOf(account, feed, knownDays(account)).map(uploadOf))
  // Only the ends are read, so the days must come in ascending order, and days missing between
  // them would be counted too.
  const [first, last] = [dayNumber(days[0]!), dayNumber(days.at(-1)!)]
  // A video born 90 days before `first` had reached its full age the day before, so the filter
  // drops only those that gain nothing or aren't out yet.
  return channels
    .get(account)!
    .filter(({ born }) => born <= last && born > first - LIFE)
    .map(upload => videoOf(upload, first, last))
}

/**
 * Any other value of `postsType`, or none, means the videos published on these days.
 */
const askedVideos: Videos = (account, days) =>
  (account.query?.postsType === 'all' ? viewedVideos : publishedVideos)(account, days)

const sum =
  (videos: Videos, amount: (video: Video) => number): Measure =>
  (account, days) =>
    rounded(sumOf(videos(account, days), amount))

const figuresOf = (videos: Videos) => ({
  likes: sum(videos, video => video.likes),
  dislikes: sum(videos, video => video.dislikes),
  comments: sum(videos, video => video.comments),
})

/**
 * `interactions` adds up all the values in here, which is why the views are added separately.
 */
const asked = { ...figuresOf(askedVideos), shares: sum(askedVideos, video => video.shares) }
const published = measuresOf(feed).count
const subscribers = stock('ytSubscribers', 3700, 1.7)
const totalViews = stock('ytTotalViews', 1_100_000).level

function videoRow(account: Account, video: Video) {
  // The id is a long string of digits that a plain number might round, and two videos could then
  // share an address.
  const videoId = BigInt(video.post.id).toString(36)
  return {
    videoId,
    watchUrl: `https://www.youtube.com/watch?v=${videoId}`,
    publishedAt: instantOf(account, video.post),
    thumbnailUrl: video.post.picture,
    title: video.post.text,
    views: video.views,
    watchMinutes: Math.round((video.views * video.seconds) / 60),
    averageViewDuration: video.seconds,
    likes: video.likes,
    dislikes: video.dislikes,
    comments: video.comments,
    shares: video.shares,
  }
}

/**
 * Laid over the first three rows of a brand with odd records; from the fourth on the index finds
 * nothing and the row stays as it is.
 */
const oddWatchTimes = [{ watchMinutes: 0 }, { watchMinutes: null }, { watchMinutes: 2.5 }]

/**
 * Gives `false` for a video without earnings, and spreading that adds no fields to the row.
 */
const revenueOf = (video: Video) =>
  video.earns && {
    estimatedAdRevenue: video.adCents / 100,
    estimatedRedPartnerRevenue: video.partnerCents / 100,
    adImpressions: Math.round(video.playbacks * 1.4),
    monetizedPlaybacks: video.playbacks,
  }

const competitorVideos = (account: Account, days: string[]) =>
  publishedVideos(account, days).map(video => videoRow(account, video))

const sources = {
  YT_SEARCH: 31.7,
  RELATED_VIDEO: 24,
  SUBSCRIBER: 16,
  SHORTS: 8.6,
  EXT_URL: 7.4,
  YT_CHANNEL: 4,
  NO_LINK_OTHER: 3.5,
  PLAYLIST: 2.5,
  NOTIFICATION: 2,
  END_SCREEN: 0.8,
}

/** The app has no name for the odd one. */
const sourcesOf = ({ brand }: Account): Record<string, number> =>
  brand.oddRecords ? { ...sources, VIDEO_REMIXES: 1.2 } : sources

/**
 * Counts the views of these days whatever `postsType` asks for.
 */
const views = sum(viewedVideos, video => video.views)
// Shares of 10,000 viewers, since YouTube tells gender and age in percent.
const { 'gender/youtube': gender, 'age/youtube': age, ...places } = audienceOf('youtube', () => 10_000)
/**
 * 2345 of the 10,000 become 23.45, so percentages keep two decimals.
 */
const inPercent = (counts: (account: Account) => Record<string, number>) => (account: Account) =>
  Object.fromEntries(Object.entries(counts(account)).map(([part, count]) => [part, count / 100]))

export const youtube: Network = {
  key: 'youtube',
  connections: ['youtube'],
  timelines: {
    yttotalSubscribers: subscribers.level,
    ytsubscribersGained: subscribers.gained,
    ytsubscribersLost: subscribers.lost,
    ytviews: views,
    ytestimatedRevenue: sum(viewedVideos, video => (video.adCents + video.partnerCents) / 100),
    ytVideos: published,
  },
  audience: {
    'gender/youtube': inPercent(gender!),
    'age/youtube': inPercent(age!),
    'country/youtube': account =>
      account.brand.oddRecords ? { MX: 12.5, US: 80, ES_CA: 7.5 } : places['country/youtube']!(account),
    'trafficsource/youtube': account =>
      split(views(account, daysBetween(shiftDay(account.today, -27), account.today))!, sourcesOf(account)),
  },
  newer: {
    timelines: {
      offset: {
        ...asked,
        views: sum(askedVideos, video => video.views),
        interactions: total(...Object.values(asked)),
      },
    },
    // The order of the spreads matters: the odd watch time and the zoned date must come after
    // `videoRow` to replace its values.
    posts: (account, days, timezone) =>
      askedVideos(account, days).map((video, index) => ({
        ...videoRow(account, video),
        ...(account.brand.oddRecords && oddWatchTimes[index]),
        publishedAt: dateTimeInfo(instantOf(account, video.post), timezone),
        hasRevenueData: video.earns,
        ...revenueOf(video),
      })),
  },
  competitors: {
    filters: ['ytcompetitorid'],
    idPrefix: 'UC',
    timelines: { yttotalSubscribers: subscribers.level, yttotalViews: totalViews, ytVideos: published },
    answers: { 'youtube/videos': competitorVideos },
    figures: { followers: subscribers.level, totalViews, posts: published, ...figuresOf(publishedVideos) },
    postsPath: 'posts',
    posts: (account, days) =>
      competitorVideos(account, days).map(row => ({
        ...row,
        ownerDisplayName: account.name,
        ownerPicture: account.picture,
      })),
  },
}
