/*
 * Turns the posts of one feed into tweets and offers them as lists, timelines and competitor
 * figures. Each post is cut into an organic, a promoted and a total slice, and the rows, the sums
 * and the engagement are read from these slices. Lists and timelines therefore rest on the same
 * posts and the same arithmetic, so a change to a slice reaches both.
 */
import { hash } from '../../../hash.ts'
import type { Account } from '../accounts.ts'
import { count, divide, ratio, stock, total } from '../measures.ts'
import type { Network } from '../network.ts'
import { instantOf, measuresOf, postsOf, typesOf } from '../posts.ts'
import type { Feed, Post } from '../posts.ts'

const twitterPosts: Feed = {
  name: 'twitter/posts',
  captions: 'posts',
  every: 1,
  counts: [1, 1, 1, 1, 1, 0],
  types: ['ORIGINAL', 'ORIGINAL', 'ORIGINAL', 'ORIGINAL', 'ORIGINAL', 'REPLIES', 'REPLIES', 'RETWEETS'],
  reach: 1500,
  rates: { likes: 0.028, comments: 0.004, shares: 0.007, saved: 0.0015, clicks: 0.012 },
  promoted: true,
}

/**
 * The search for a full stop starts at index 279, so a shortened text has at most 280 characters
 * with its full stop.
 */
const LONGEST_TWEET = 280

/** A long caption ends with the last sentence that fits. */
const textOf = ({ text }: Post) =>
  text.length > LONGEST_TWEET ? text.slice(0, text.lastIndexOf('. ', LONGEST_TWEET - 1) + 1) : text

/** What a tweet got by itself and what was paid for, under the names of `metricsV2`. */
function slicesOf({ paid, ...post }: Post) {
  // These names become the ends of the `metricsV2` keys, so renaming one changes the rows. The
  // hash of the id decides on video views: five remainders of six give 0, and the same tweet gets
  // the same answer each time.
  const organic = {
    impressions: post.impressions,
    likes: post.likes,
    retweets: post.shares,
    replies: post.comments,
    quotes: post.saved,
    linkclicks: post.clicks,
    profileclicks: Math.round(post.clicks * 0.6),
    videoviews: hash(post.id) % 6 ? 0 : Math.round(post.impressions * 0.4),
  }
  // Without a promotion all three are undefined and count as 0 below. The paid interactions all go
  // to the likes: 10 spent at a luck of 1 buys 1630 impressions, 44 likes and 23 link clicks.
  const bought: Partial<typeof organic> = {
    impressions: paid?.impressions,
    likes: paid?.interactions,
    linkclicks: paid?.clicks,
  }
  // Walks over the names of `organic`, so that the three slices have the same keys even where
  // nothing was bought.
  const each = (figure: (name: keyof typeof organic) => number) =>
    Object.fromEntries(
      (Object.keys(organic) as (keyof typeof organic)[]).map(name => [name, figure(name)]),
    ) as typeof organic
  return {
    organic,
    promoted: each(name => bought[name] ?? 0),
    total: each(name => organic[name] + (bought[name] ?? 0)),
  }
}

type Figures = ReturnType<typeof slicesOf>['total']

/**
 * Impressions and video views stay out. The summary puts `total_` before these names to read its
 * rows, so each must be a key of the slices.
 */
export const TWEET_INTERACTIONS = [
  'likes',
  'retweets',
  'replies',
  'quotes',
  'linkclicks',
  'profileclicks',
] as const

const interactionsOf = (figures: Figures) => TWEET_INTERACTIONS.reduce((sum, name) => sum + figures[name], 0)
/**
 * 30 interactions on 1500 impressions make 20.
 */
const engagementOf = (figures: Figures) => divide(interactionsOf(figures), figures.impressions, 1000)

const tweets = measuresOf(twitterPosts)
const sum = (name: keyof Figures) => tweets.sum(post => slicesOf(post).total[name])
const interactions = total(...TWEET_INTERACTIONS.map(sum))
/**
 * Built from the same total slice as the engagement of a row, paid impressions included.
 */
const engagement = ratio(interactions, sum('impressions'), 1000)
const following = stock('twFollowing', 610, 0.3).level

export const twitterFollowers = stock('twFollowers', 6600, 1.9)

const publicPart = (account: Account, post: Post) => ({
  idStr: post.id,
  blogId: account.brand.id,
  createdAt: instantOf(account, post),
  text: textOf(post),
  promoted: Boolean(post.paid),
})

/**
 * Flattens three slices of eight figures and an engagement into 27 keys, such as `organic_likes`
 * and `total_engagement`.
 */
const tweetRows = (account: Account, days: string[]) =>
  postsOf(account, twitterPosts, days).map(post => ({
    ...publicPart(account, post),
    metricsV2: Object.fromEntries(
      Object.entries(slicesOf(post)).flatMap(([slice, figures]) =>
        Object.entries({ ...figures, engagement: engagementOf(figures) }).map(([name, value]) => [
          `${slice}_${name}`,
          value,
        ]),
      ),
    ),
  }))

/**
 * Shows totals only, without the split into organic and paid.
 */
const competitorRows = (account: Account, days: string[]) =>
  postsOf(account, twitterPosts, days).map(post => {
    const figures = slicesOf(post).total
    return {
      ...publicPart(account, post),
      favoriteCount: figures.likes,
      retweetCount: figures.retweets,
      engagement: engagementOf(figures),
    }
  })

export const twitter: Network = {
  key: 'twitter',
  connections: ['twitter'],
  timelines: {
    twitterFollowers: twitterFollowers.level,
    twFriends: following,
    '2ndLevelFollowers': stock('twSecondLevel', 1_600_000, 1.6).level,
    follows: twitterFollowers.gained,
    unfollows: twitterFollowers.lost,
    twTweets: tweets.count,
    twMentions: count('twMentions', 9),
    twImpressions: sum('impressions'),
    twInteractions: interactions,
    twEngagement: engagement,
    twFavorites: sum('likes'),
    twRetweets: sum('retweets'),
    twReplies: sum('replies'),
    twQuotes: sum('quotes'),
    twProfileClicks: sum('profileclicks'),
    twLinkClicks: sum('linkclicks'),
  },
  answers: { 'twitter/posts': tweetRows, 'twitter/posts/types': typesOf(twitterPosts) },
  competitors: {
    filters: ['twcompetitorid', 'idCompetitor'],
    timelines: {
      TwitterFollowers: twitterFollowers.level,
      TwitterFollowins: following,
      TwitterPosts: tweets.count,
      TwitterFavorites: sum('likes'),
      TwitterRetweets: sum('retweets'),
    },
    answers: { 'twitter/posts/competitor': competitorRows },
    figures: {
      followers: twitterFollowers.level,
      following,
      posts: tweets.count,
      likes: sum('likes'),
      retweets: sum('retweets'),
      engagement,
    },
    postsPath: 'posts',
    // Renames the fields of the row; `blogId` and `promoted` are dropped here.
    posts: (account, days) =>
      competitorRows(account, days).map(({ idStr, text, engagement, ...row }) => ({
        idStr,
        text,
        engagement,
        screenName: account.handle,
        ownerPicture: account.picture,
        created: row.createdAt,
        favorites: row.favoriteCount,
        retweets: row.retweetCount,
      })),
  },
}
