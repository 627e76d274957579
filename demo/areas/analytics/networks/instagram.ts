/*
 * Produces the demo figures, rows and audience of the Instagram network. Three feeds describe
 * posts, reels and stories; from them come both the measures for the timelines and the records
 * that list single items, so a chart and a list rest on the same generated posts. Figures that
 * belong to the account and not to a post, such as profile views or contact clicks, are separate
 * counts. The competitor section reuses the same measures and row builders with the competitor
 * passed in as the account.
 */
import { dateTimeInfo } from '../../../time.ts'
import type { Account } from '../accounts.ts'
import { audienceOf } from '../audience.ts'
import { count, stock, sumOf, total } from '../measures.ts'
import type { Network } from '../network.ts'
import { instantOf, measuresOf, postsOf, typesOf } from '../posts.ts'
import type { Feed, Post } from '../posts.ts'

/**
 * The timelines, the post rows, the hashtags and the competitor figures all read this feed, so a
 * change to its reach or rates moves them together.
 */
export const instagramPosts: Feed = {
  name: 'instagram/posts',
  captions: 'posts',
  every: 1,
  counts: [1, 1, 1, 1, 1, 1, 0],
  types: [
    'FEED_IMAGE',
    'FEED_IMAGE',
    'FEED_IMAGE',
    'FEED_CAROUSEL_ALBUM',
    'FEED_CAROUSEL_ALBUM',
    'FEED_VIDEO',
  ],
  reach: 2600,
  rates: { likes: 0.075, comments: 0.006, saved: 0.011, clicks: 0.008 },
  promoted: true,
  organic: true,
  counted: true,
}

export const instagramReels: Feed = {
  name: 'instagram/reels',
  captions: 'reels',
  every: 2,
  counts: [1, 1, 1, 1, 0],
  types: ['REELS_VIDEO'],
  reach: 4800,
  rates: { likes: 0.06, comments: 0.004, saved: 0.009, shares: 0.013 },
  promoted: true,
  organic: true,
}

/**
 * Comments are the one rate given here, and `storyRows` hands them out as replies.
 */
const instagramStories: Feed = {
  name: 'instagram/stories',
  captions: 'stories',
  every: 1,
  counts: [1, 1, 2],
  types: ['IMAGE', 'IMAGE', 'VIDEO'],
  reach: 900,
  rates: { comments: 0.007 },
}

const posts = measuresOf(instagramPosts)
const reels = measuresOf(instagramReels)
const stories = measuresOf(instagramStories)
/**
 * Measures both feeds as one, for the account figures that don't tell posts from reels.
 */
const postsAndReels = measuresOf(instagramPosts, instagramReels)
/**
 * The level, the daily balance, the audience and the competitor figures share this one stock, so
 * that they can't drift apart.
 */
const followers = stock('igFollowers', 9400)

/**
 * Listed one by one in the timelines and added up in `clicks_total`, so a new kind of contact
 * enters the total by itself.
 */
const contacts = {
  get_directions_clicks: count('igDirections', 21),
  phone_call_clicks: count('igCalls', 8),
  email_contacts: count('igEmails', 3),
  text_message_clicks: count('igMessages', 5),
}

/**
 * Writes the numeric id in base 36, so 1295 becomes `zz`. BigInt keeps the digits that a Number
 * would lose beyond 2^53, and it throws on an id that isn't a whole number.
 */
const addressOf = (kind: string, { id }: Post) =>
  `https://www.instagram.com/${kind}/${BigInt(id).toString(36)}/`

/** The plain figures are the organic ones, and only a promoted post has totals. */
const figuresOf = ({ paid, ...post }: Post) => ({
  imageUrl: post.picture,
  content: post.text,
  reach: post.reach,
  impressions: post.impressions,
  videoViews: post.views ?? null,
  likes: post.likes,
  comments: post.comments,
  saved: post.saved,
  interactions: post.interactions,
  engagement: post.engagement,
  ...(paid && {
    spend: paid.spend,
    reachPaid: paid.reach,
    impressionsPaid: paid.impressions,
    impressionsTotal: post.allImpressions,
    videoViewsPaid: paid.views,
    videoViewsTotal: paid.views && paid.views + (post.views ?? 0),
    postClicksPaid: paid.clicks,
    postInteractionsPaid: paid.interactions,
  }),
})

/**
 * Clicks are added here and not in `figuresOf`, because the reels share that function and don't
 * report them. For a promoted post with 1200 organic and 500 paid views, the row shows 1200 as
 * `videoViews` and 1700 as `videoViewsTotal`. Without promotion the paid and total fields are
 * absent altogether.
 */
const postRows = (account: Account, days: string[]) =>
  postsOf(account, instagramPosts, days).map(post => ({
    postId: post.id,
    blogId: account.brand.id,
    url: addressOf('p', post),
    type: post.type,
    timestamp: instantOf(account, post),
    clicks: post.clicks,
    ...figuresOf(post),
  }))

/**
 * Unlike the other rows, these need a time zone, since a reel's moment is given through
 * `dateTimeInfo` and not as a bare instant. They also carry the account's id where posts and
 * stories carry the brand's.
 */
const reelRows = (account: Account, days: string[], timezone: string) =>
  postsOf(account, instagramReels, days).map(post => ({
    reelId: post.id,
    userId: account.id,
    url: addressOf('reel', post),
    publishedAt: dateTimeInfo(instantOf(account, post), timezone),
    shares: post.shares,
    ...figuresOf(post),
  }))

/**
 * The taps and exits are fixed shares of the post's own figures. A reach of 900 and 1000
 * impressions give 45 taps back, 580 forward and 30 exits. Exits are drawn from the impressions
 * beyond the reach, so the reach must not exceed the impressions or they turn negative.
 */
const storyRows = (account: Account, days: string[]) =>
  postsOf(account, instagramStories, days).map(post => ({
    postId: post.id,
    blogId: account.brand.id,
    permalink: addressOf(`stories/${account.handle}`, post),
    type: post.type,
    timestamp: instantOf(account, post),
    thumbnailUrl: post.picture,
    content: post.text,
    impressions: post.impressions,
    reach: post.reach,
    replies: post.comments,
    tapsBack: Math.round(post.reach * 0.05),
    tapsForward: Math.round(post.impressions * 0.58),
    exits: Math.round((post.impressions - post.reach) * 0.3),
  }))

/**
 * Groups the posts by hashtag, in the order in which the tags first appear. A post with three tags
 * adds its full likes to all three, so the rows can't be summed to get the account's total. Tags
 * that differ in case are kept apart.
 */
export function hashtagRows(account: Account, days: string[]) {
  const uses = new Map<string, Post[]>()
  for (const post of postsOf(account, instagramPosts, days)) {
    // `\p{L}` needs the `u` flag and lets accented letters through, so `#café` is matched whole.
    // An underscore or hyphen ends the tag. A text without tags makes `match` return null, hence
    // the empty list.
    for (const hashtag of post.text.match(/#[\p{L}\d]+/gu) ?? []) {
      // Counts uses and not posts: a tag written twice in one text enters the same post twice.
      uses.set(hashtag, [...(uses.get(hashtag) ?? []), post])
    }
  }
  // Impressions here include the paid ones of promoted posts, while the plain `impressions` of a
  // post row leaves them out.
  return [...uses].map(([hashtag, tagged]) => ({
    blogId: account.brand.id,
    hashtag,
    count: tagged.length,
    likes: sumOf(tagged, post => post.likes),
    commentsCount: sumOf(tagged, post => post.comments),
    impressions: sumOf(tagged, post => post.allImpressions),
    posts: tagged.map(post => ({ imageUrl: post.picture })),
  }))
}

/**
 * Several measures appear under more than one name, because a timeline, an aggregation and a
 * competitor's figure each have their own vocabulary. They point to the same function, so changing
 * a measure changes it wherever it is listed.
 */
export const instagram: Network = {
  key: 'instagram',
  connections: ['fbBusinessId'],
  timelines: {
    igFollowers: followers.level,
    igFollowing: stock('igFollowing', 380).level,
    igDeltaFollowers: followers.balance,
    igReels: reels.count,
    igimpressions: count('igImpressions', 8200),
    igreach: count('igReach', 4700),
    igprofile_views: count('igProfileViews', 340),
    igwebsite_clicks: count('igWebsiteClicks', 42),
    igEngagement: posts.engagement,
    igPostsReach: posts.reachPerPost,
    igPostsImpressions: posts.impressions,
    igLikes: posts.likes,
    igComments: posts.comments,
    igSaved: posts.saved,
    igStoriesImpressions: stories.impressions,
    igStoriesReach: stories.reachPerPost,
    igStoriesCount: stories.count,
  },
  aggregations: {
    igEngagement: posts.engagement,
    igPostsReach: posts.reachPerPost,
    igStoriesReach: stories.reachPerPost,
  },
  answers: {
    'instagram/posts': postRows,
    'instagram/posts/types': typesOf(instagramPosts),
    'instagram/stories': storyRows,
    'instagram/hashtags': hashtagRows,
  },
  audience: audienceOf('instagram', followers.level),
  newer: {
    timelines: {
      offset: {
        'account/postsCount': postsAndReels.count,
        'account/postsInteractions': postsAndReels.interactions,
        ...contacts,
        clicks_total: total(...Object.values(contacts)),
        'reels/engagement': reels.engagement,
        'reels/interactions': reels.interactions,
        'reels/reach': reels.reachPerPost,
        'reels/videoviews': reels.views,
        'reels/likes': reels.likes,
        'reels/comments': reels.comments,
        'reels/saved': reels.saved,
        'reels/shares': reels.shares,
      },
    },
    aggregations: { 'reels/engagement': reels.engagement, 'reels/reach': reels.reachPerPost },
    reels: reelRows,
  },
  competitors: {
    filters: ['igcompetitorid', 'idCompetitor'],
    timelines: {
      followers: followers.level,
      postNumber: posts.count,
      'reels.postNumber': reels.count,
      igEngagement: posts.engagement,
      instaLikes: posts.likes,
      Comments: posts.comments,
    },
    aggregations: { igEngagement: posts.engagement },
    answers: { 'instagram/posts/competitor': postRows, 'instagram/hashtags': hashtagRows },
    figures: {
      followers: followers.level,
      posts: posts.count,
      reels: reels.count,
      likes: posts.likes,
      comments: posts.comments,
      engagement: posts.engagement,
    },
    postsPath: 'publications',
    // Adds the owner to the ordinary rows, since a list of competitors' posts has to tell whose
    // each one is.
    posts: (account, days) =>
      postRows(account, days).map(row => ({
        ...row,
        ownerDisplayName: account.name,
        ownerPicture: account.picture,
      })),
  },
}
