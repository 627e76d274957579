/*
 * Supplies the demo figures and rows of the LinkedIn network from a feed of posts and a feed of
 * stories. Clicks count as interactions here, so the shared measures are extended once in
 * `figuresOf` and both the timelines and the single rows use that wider sum. Company accounts
 * alone get figures: `onlyIf` guards the timelines and `publishedIn` the lists.
 */
import type { Account } from '../accounts.ts'
import { count, divide, onlyIf, ratio, stock } from '../measures.ts'
import type { Network } from '../network.ts'
import { instantOf, measuresOf, postsOf } from '../posts.ts'
import type { Feed, Post } from '../posts.ts'

const linkedinPosts: Feed = {
  name: 'linkedin/posts',
  captions: 'news',
  every: 2,
  counts: [1, 1, 1, 0],
  types: ['image', 'image', 'video'],
  reach: 1100,
  rates: { likes: 0.034, comments: 0.005, shares: 0.004, clicks: 0.026 },
}

const linkedinStories: Feed = {
  name: 'linkedin/stories',
  captions: 'stories',
  every: 3,
  counts: [1],
  types: ['image', 'video'],
  reach: 340,
  rates: { likes: 0.02, clicks: 0.035 },
}

/**
 * Tells a company by what its id is not: anything without the person prefix counts as one.
 */
const isCompany = ({ id }: Account) => !id.startsWith('urn:li:person')

/** LinkedIn counts a click as an interaction. */
const interactionsOf = (post: Post) => post.interactions + post.clicks

/**
 * The spread has to come first, so that the interactions and engagement with clicks replace the
 * ones from `measuresOf`. Engagement is per thousand impressions: 40 interactions on 1000
 * impressions give 40.
 */
function figuresOf(feed: Feed) {
  const measures = measuresOf(feed)
  const interactions = measures.sum(interactionsOf)
  const engagement = ratio(interactions, measures.impressions, 1000)
  return { ...measures, interactions, engagement, clicks: measures.sum(post => post.clicks) }
}

const posts = figuresOf(linkedinPosts)
const stories = figuresOf(linkedinStories)
const followers = stock('inFollowers', 2300, 1.4)

/**
 * A personal account gets an empty list, so the rows below need no check of their own.
 */
const publishedIn = (feed: Feed, account: Account, days: string[]) =>
  isCompany(account) ? postsOf(account, feed, days) : []

/**
 * Engagement follows the same formula as the timelines, clicks included. Anyone changing one has
 * to change the other, or a post's row will contradict its day.
 */
const rowOf = (account: Account, post: Post) => ({
  postId: `urn:li:share:${post.id}`,
  blogId: account.brand.id,
  url: `https://www.linkedin.com/feed/update/urn:li:share:${post.id}`,
  created: instantOf(account, post),
  picture: post.picture,
  comment: post.text,
  impressions: post.impressions,
  clicks: post.clicks,
  engagement: divide(interactionsOf(post), post.impressions, 1000),
})

/**
 * A post without views returns an empty object, so spreading it adds no video fields at all. The
 * seconds run from 9 to 22 and depend on the minute of publishing, which keeps them stable between
 * calls. At minute 30 they are 11, so 200 views make 2200 seconds watched; with a reach of 150 the
 * viewers are 120.
 */
function watchingOf({ views, reach, minute }: Post) {
  if (!views) return {}
  const seconds = 9 + (minute % 14)
  return {
    videoViews: views,
    viewers: Math.round(Math.min(views, reach) * 0.8),
    timeWatched: views * seconds,
    timeWatchedForVideoViews: seconds,
  }
}

/**
 * Paid followers are a third of those gained, rounded down, so a gain of 10 shows 3. Time watched
 * on a story is 7 per impression if it has views and 3 if it hasn't.
 */
export const linkedin: Network = {
  key: 'linkedin',
  connections: ['linkedinCompany'],
  timelines: onlyIf(isCompany, {
    inStories: stories.count,
    inStoriesCliks: stories.clicks,
    inStoriesInteractions: stories.interactions,
    inStoriesImpressions: stories.impressions,
    inStoriesEngagement: stories.engagement,
  }),
  answers: {
    'linkedin/posts': (account, days) =>
      publishedIn(linkedinPosts, account, days).map(post => ({
        ...rowOf(account, post),
        likes: post.likes,
        comments: post.comments,
        ...watchingOf(post),
      })),
    'linkedin/stories': (account, days) =>
      publishedIn(linkedinStories, account, days).map(post => ({
        ...rowOf(account, post),
        timeWatched: post.impressions * (post.views ? 7 : 3),
      })),
  },
  newer: {
    timelines: {
      offset: onlyIf(isCompany, {
        'account/Followers': followers.level,
        'account/PaidFollowers': (account, days) => Math.floor(followers.gained(account, days)! / 3),
        'account/CompanyImpressions': count('inCompanyImpressions', 780),
        'account/DeltaFollowers': followers.balance,
        'posts/posts': posts.count,
        'posts/interactions': posts.interactions,
        'posts/impressions': posts.impressions,
        'posts/engagement': posts.engagement,
        'posts/likes': posts.likes,
        'posts/comments': posts.comments,
        'posts/clicks': posts.clicks,
        'posts/shares': posts.shares,
      }),
    },
  },
}
