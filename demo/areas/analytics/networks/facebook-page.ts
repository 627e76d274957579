/*
 * Describes a Facebook page: its followers, its posts, its reels and what is known of its
 * competitors. Two feeds feed everything about content, one of posts and one of reels, and both
 * the measures and the rows are drawn from them, so that charts and lists agree. The measures take
 * the account as an argument, which lets the same ones serve the brand and its competitors. Two
 * tables come out of it under one key, one for the page and one for the reels.
 */
import { dateTimeInfo } from '../../../time.ts'
import type { Account } from '../accounts.ts'
import { audienceOf } from '../audience.ts'
import { withoutHashtags } from '../captions.ts'
import { count, stock, total } from '../measures.ts'
import type { Network } from '../network.ts'
import { instantOf, measuresOf, postsOf, typesOf } from '../posts.ts'
import type { Feed, Post } from '../posts.ts'

export const pagePosts: Feed = {
  name: 'facebook/posts',
  captions: 'posts',
  every: 1,
  counts: [1, 1, 1, 1, 0],
  types: ['photo', 'photo', 'photo', 'album', 'video', 'link'],
  reach: 1700,
  rates: { likes: 0.045, comments: 0.007, shares: 0.006, clicks: 0.035 },
  promoted: true,
}

const pageReels: Feed = {
  name: 'facebook/reels',
  captions: 'reels',
  every: 3,
  counts: [1],
  types: ['video'],
  reach: 2900,
  rates: { likes: 0.04, comments: 0.004, shares: 0.008 },
}

const posts = measuresOf(pagePosts)
const reels = measuresOf(pageReels)
/**
 * Used by the newer timelines of the page alone. The older ones, such as `fbPosts`, leave the
 * reels out.
 */
const postsAndReels = measuresOf(pagePosts, pageReels)
/**
 * Likes, new likes and lost likes come from this one stock, and the followers build on its level,
 * so a change here moves them all.
 */
const likes = stock('fbLikes', 5200)
/** Whoever likes the page follows it, and some only follow. */
const followers = total(likes.level, stock('fbOnlyFollowers', 640).level)

/**
 * Adds the two audiences without looking for people in both: 1700 and 300 paid make 2000. A post
 * without promotion keeps its own reach.
 */
const allReach = (post: Post) => post.reach + (post.paid?.reach ?? 0)
/**
 * From 6 to 14.9 seconds, derived from the likes so that a post gives the same time wherever it is
 * shown. With 125 likes, the remainder 35 makes 9.5 seconds.
 */
const secondsPerView = (post: Post) => 6 + (post.likes % 90) / 10
/**
 * A post without views passes that on instead of becoming NaN. At 9.5 seconds, 200 views make
 * 1900.
 */
const secondsWatched = (post: Post) => post.views && Math.round(post.views * secondsPerView(post))

/** What anybody can see of a post. */
const publicPart = (account: Account, post: Post) => ({
  postId: `${account.id}_${post.id}`,
  pageId: account.id,
  picture: post.picture,
  text: withoutHashtags(post.text),
  reactions: post.likes,
  comments: post.comments,
  shares: post.shares,
  engagement: post.engagement,
})

/**
 * Adds what the owner alone is shown to the public part. Of 40 clicks, a post of type `link`
 * counts 28 as link clicks and any other 4. Without promotion the paid numbers are 0, but `spend`
 * stays undefined and so drops out of the JSON.
 */
const postRows = (account: Account, days: string[], timezone: string) =>
  postsOf(account, pagePosts, days).map(post => ({
    ...publicPart(account, post),
    type: post.type,
    created: dateTimeInfo(instantOf(account, post), timezone),
    clicks: post.clicks,
    linkclicks: Math.round(post.clicks * (post.type === 'link' ? 0.7 : 0.1)),
    impressions: post.allImpressions,
    impressionsOrganic: post.impressions,
    impressionsPaid: post.paid?.impressions ?? 0,
    impressionsUnique: allReach(post),
    impressionsUniqueOrganic: post.reach,
    impressionsUniquePaid: post.paid?.reach ?? 0,
    videoViews: (post.views ?? 0) + (post.paid?.views ?? 0),
    videoViewsOrganic: post.views ?? 0,
    videoViewsPaid: post.paid?.views ?? 0,
    videoTimeWatched: secondsWatched(post) ?? 0,
    spend: post.paid?.spend,
  }))

/**
 * Has no paid part, as the feed of reels isn't marked as promoted. Average and total time come
 * from the same seconds per view, so they fit the play count up to rounding.
 */
const reelRows = (account: Account, days: string[], timezone: string) =>
  postsOf(account, pageReels, days).map(post => ({
    reelId: post.id,
    pageId: account.id,
    created: dateTimeInfo(instantOf(account, post), timezone),
    description: withoutHashtags(post.text),
    thumbnailUrl: post.picture,
    engagement: post.engagement,
    blueReelsPlayCount: post.views,
    postImpressionsUnique: post.reach,
    postVideoAvgTimeWatchedSeconds: secondsPerView(post),
    postVideoViewTimeSeconds: secondsWatched(post),
    postVideoReactions: post.likes,
    postVideoSocialActions: post.comments + post.shares,
  }))

/**
 * A metric that is asked for both by day and as one figure stands under `timelines` and
 * `aggregations` with the same calculation. The competitors don't set `filtersByAccount`, so
 * `fbcompetitorid` holds the id of the record, as the list of competitors gives it.
 */
export const facebookPage: Network = {
  key: 'facebook',
  connections: ['facebookPageId'],
  timelines: {
    facebookLikes: likes.level,
    fbFollowers: followers,
    fbFollows: likes.gained,
    fbUnfollows: likes.lost,
    pageImpressions: count('fbImpressions', 4300),
    pageViews: count('fbPageViews', 150),
    ctaClicks: count('fbCallToAction', 14),
    page_website_clicks_logged_in_unique: count('fbWebsiteClicks', 26),
    fbPosts: posts.count,
    fbDailyInteractions: posts.interactions,
    fbDailyEngagement: posts.engagement,
    dailyImpressions: posts.impressions,
    dailyImpressionsUnique: posts.perPost(allReach),
    dailyReactions: posts.likes,
    fbComments: posts.comments,
    dailyShares: posts.shares,
    dailyClicks: posts.sum(post => post.clicks),
  },
  aggregations: { dailyImpressionsUnique: posts.perPost(allReach), fbDailyEngagement: posts.engagement },
  answers: { 'facebook/posts/types': typesOf(pagePosts) },
  audience: audienceOf('facebook', followers),
  newer: {
    timelines: {
      offset: { 'account/postsCount': postsAndReels.count },
      local: { postsInteractions: postsAndReels.interactions },
    },
    posts: postRows,
  },
  competitors: {
    filters: ['fbcompetitorid'],
    timelines: {
      facebookfollowers: followers,
      facebookPost: posts.count,
      facebookReactions: posts.likes,
      facebookComments: posts.comments,
      facebookShares: posts.shares,
    },
    figures: {
      followers,
      posts: posts.count,
      reactions: posts.likes,
      comments: posts.comments,
      shares: posts.shares,
      engagement: posts.engagement,
    },
    postsPath: 'posts',
    // Reads the same feed as the brand's own posts but shows the public part alone. Each row names
    // its owner, because one answer can hold the posts of several competitors.
    posts: (account, days, timezone) =>
      postsOf(account, pagePosts, days).map(post => ({
        ...publicPart(account, post),
        ownerDisplayName: account.name,
        ownerPicture: account.picture,
        creationDate: dateTimeInfo(instantOf(account, post), timezone),
      })),
  },
}

/** A table of its own, because the app offers the reels to a brand with only a group, too. */
export const facebookReels: Network = {
  key: 'facebook',
  connections: ['facebookPageId', 'facebookGroupId'],
  aggregations: { fbReelsEngagement: reels.engagement, fbReelsReach: reels.reachPerPost },
  newer: {
    timelines: {
      offset: { count: reels.count },
      local: {
        engagement: reels.engagement,
        interactions: reels.interactions,
        post_impressions_unique: reels.reachPerPost,
        blue_reels_play_count: reels.views,
        post_video_likes_by_reaction_type: reels.likes,
        post_video_social_actions: total(reels.comments, reels.shares),
        saved: reels.saved,
      },
    },
    reels: reelRows,
  },
}
