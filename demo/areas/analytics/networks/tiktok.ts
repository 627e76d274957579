/*
 * Generates the demo figures of the TikTok network from a feed of videos and a stock of followers.
 * What the feed doesn't hold, such as duration, watch time and the origin of views, is derived
 * from the video's id, so rows and distributions that work it out separately still agree. Business
 * accounts see more: each part of the network checks for them, either through `onlyIf` or on its
 * own.
 */
import { fraction } from '../../../hash.ts'
import { split } from '../../../series.ts'
import type { Account } from '../accounts.ts'
import { audienceOf } from '../audience.ts'
import { count, divide, onlyIf, ratio, rounded, stock, sumOf } from '../measures.ts'
import type { Network } from '../network.ts'
import { instantOf, measuresOf, postsOf } from '../posts.ts'
import type { Feed, Post } from '../posts.ts'

const tiktokVideos: Feed = {
  name: 'tiktok/videos',
  captions: 'sketches',
  every: 2,
  counts: [1, 1, 1, 1, 1, 0],
  types: ['video'],
  reach: 7400,
  rates: { likes: 0.082, comments: 0.005, shares: 0.011 },
}

const isBusiness = ({ brand }: Account) => brand.accounts.tiktokAccountType === 'BUSINESS'

const videos = measuresOf(tiktokVideos)
/**
 * Measured per thousand views, and `rowOf` does the same for a single video.
 */
const engagement = ratio(videos.interactions, videos.views, 1000)
const followers = stock('tiktokFollowers', 8000, 3.2)
const audience = audienceOf('tiktokbusiness', followers.level)

/**
 * Typical weights, which add up to 100. The keys are also the public names, and the distribution
 * below puts an underscore before the first capital alone, so a name may hold one capital at most:
 * personalProfile becomes PERSONAL_PROFILE.
 */
const sources = { forYou: 68, follow: 11, personalProfile: 9, search: 7, hashtag: 3, sound: 2 }

/** How a video was watched, and how many of its views came from where. */
function watchingOf({ id, views = 0 }: Post) {
  // Mixing the word into the key gives one video independent luck for each trait, and the same
  // luck whenever it is asked again.
  const luck = (what: string) => fraction(`${what}/${id}`)
  const duration = Math.round(12 + 40 * luck('duration'))
  // The part of the video that an average viewer sees, from 0.3 to 0.65. At 0.5 a video of 40
  // seconds is watched for 20, and the rate of full views is 22.5.
  const watched = 0.3 + 0.35 * luck('watched')
  // Luck scales a weight by 0.6 to 1.4. Even at its lowest forYou keeps 40.8, well above the 15.4
  // that follow can reach, so it stays the main source.
  const weights = Object.entries(sources).map(([name, weight]) => [name, weight * (0.6 + 0.8 * luck(name))])
  return {
    duration,
    averageTimeWatched: rounded(duration * watched),
    totalTimeWatched: Math.round(views * duration * watched),
    fullVideoWatchedRate: rounded(watched ** 2 * 90),
    viewsFrom: split(views, Object.fromEntries(weights) as typeof sources),
  }
}

/** Where the views of some videos came from, in percent. */
function sourcesOf(posts: Post[]) {
  // Adds the views before dividing, so a video weighs as much as it was watched. With 600 of 900
  // views from forYou in one video and 90 of 100 in another, the share is 69 percent and not the
  // mean of the two shares. Where no share can be worked out it is 0.
  const views = sumOf(posts, post => post.views ?? 0)
  const counts = posts.map(post => watchingOf(post).viewsFrom)
  return (Object.keys(sources) as (keyof typeof sources)[]).map((name): [string, number] => {
    const own = sumOf(counts, each => each[name])
    return [name, divide(own, views, 100) ?? 0]
  })
}

/**
 * The empty `impressionSources` must stand before the business fields, whose own value then
 * replaces it. For other accounts the spread of `false` adds nothing, and the empty object
 * remains.
 */
function rowOf(account: Account, post: Post) {
  const { duration, averageTimeWatched, totalTimeWatched, fullVideoWatchedRate } = watchingOf(post)
  return {
    videoId: post.id,
    shareUrl: `https://www.tiktok.com/@${account.id}/video/${post.id}`,
    createTime: instantOf(account, post),
    coverImageUrl: post.picture,
    videoDescription: post.text,
    duration,
    viewCount: post.views,
    likeCount: post.likes,
    commentCount: post.comments,
    shareCount: post.shares,
    impressionSources: {},
    ...(isBusiness(account) && {
      reach: post.reach,
      engagement: divide(post.interactions, post.views ?? 0, 1000),
      averageTimeWatched,
      totalTimeWatched,
      fullVideoWatchedRate,
      impressionSources: Object.fromEntries(sourcesOf([post])),
    }),
  }
}

/** A breakdown of the videos of some days, which only a business account gets. */
const distribution = (of: (posts: Post[]) => [string, number][]) => (account: Account, days: string[]) => {
  // Without videos `of` isn't called at all, which spares the breakdowns from dividing by a length
  // of zero.
  const posts = isBusiness(account) ? postsOf(account, tiktokVideos, days) : []
  return Object.fromEntries(posts.length ? of(posts) : [])
}

/** The app keeps this network's order, so the largest part comes first. */
const followersBy = (path: keyof typeof audience) => (account: Account) =>
  isBusiness(account)
    ? Object.fromEntries(Object.entries(audience[path]!(account)).sort(([, a], [, b]) => b - a))
    : {}

/**
 * The audience goes through `followersBy` because its parts need sorting and an empty object for
 * accounts that aren't business ones. Views, likes and the other public counts are open to both
 * kinds of account.
 */
export const tiktok: Network = {
  key: 'tiktok',
  connections: ['tiktok'],
  timelines: {
    tiktokAccountFollowers: followers.level,
    tiktokAccountDeltaFollowers: followers.balance,
    ...onlyIf(isBusiness, { tiktokAccountProfileViews: count('tiktokProfileViews', 410) }),
  },
  aggregations: onlyIf(isBusiness, {
    tiktokBusinessEngagement: engagement,
    tiktokBusinessReach: videos.reachPerPost,
  }),
  audience: {
    'gender/tiktokbusiness': followersBy('gender/tiktokbusiness'),
    'country/tiktokbusiness': followersBy('country/tiktokbusiness'),
  },
  newer: {
    timelines: {
      offset: {
        views: videos.views,
        videos: videos.count,
        interactions: videos.interactions,
        likes: videos.likes,
        comments: videos.comments,
        shares: videos.shares,
        ...onlyIf(isBusiness, { engagement, reach: videos.reachPerPost }),
      },
    },
    distributions: {
      // Here the service writes FOR_YOU, and in a video's record forYou.
      impressionSources: distribution(posts =>
        sourcesOf(posts).map(([name, share]) => [name.replace(/[A-Z]/, '_$&').toUpperCase(), share]),
      ),
      averageVideoViews: distribution(posts => {
        // A plain mean over the videos, in which a little watched one counts as much as a popular
        // one.
        const mean = (figure: 'averageTimeWatched' | 'duration') =>
          rounded(sumOf(posts, post => watchingOf(post)[figure]) / posts.length)
        return [
          ['averageTimeWatched', mean('averageTimeWatched')],
          ['averageVideoDuration', mean('duration')],
        ]
      }),
    },
    // Gives videos for personal accounts too; `rowOf` decides which fields they carry.
    posts: (account, days) => postsOf(account, tiktokVideos, days).map(post => rowOf(account, post)),
  },
}
