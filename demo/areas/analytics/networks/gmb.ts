/*
 * Turns an account and a list of days into the demo figures of the `gmb` network. They come from
 * three sources: two feeds of generated posts, the reviews held by the account itself, and daily
 * counts grouped as views, clicks and actions. The `gmb` object at the end binds these to the
 * names under which they are asked for. The search terms are worked out from the same search views
 * that the timelines report, so the two move together.
 */
import { brands } from '../../../brands.ts'
import { dayOf } from '../../../time.ts'
import type { Review } from '../../reviews.ts'
import type { Account } from '../accounts.ts'
import { withoutHashtags } from '../captions.ts'
import { count, divide, sumOf, total } from '../measures.ts'
import type { Network } from '../network.ts'
import { instantOf, measuresOf, postsOf } from '../posts.ts'
import type { Feed } from '../posts.ts'

const gmbPosts: Feed = {
  name: 'gmb/posts',
  captions: 'posts',
  every: 4,
  counts: [1],
  types: ['PHOTO'],
  reach: 240,
  rates: { clicks: 0.04 },
}

const photos: Feed = {
  name: 'gmb/photos',
  captions: 'stories',
  every: 3,
  counts: [1, 1, 2],
  types: ['PHOTO', 'PHOTO', 'PHOTO', 'VIDEO'],
  reach: 610,
  rates: {},
}

/**
 * Takes the feed first, so that posts and photos share one record shape and differ only in where
 * they come from.
 */
const mediaOf = (feed: Feed) => (account: Account, days: string[]) =>
  postsOf(account, feed, days).map(post => ({
    mediaFormat: post.type,
    created: instantOf(account, post),
    photoUrl: post.picture,
    text: withoutHashtags(post.text),
    views: post.impressions,
  }))

/**
 * Stars and reply are taken out and renamed, and the other fields of the review pass through under
 * their own names. An unanswered review gets `replied: 0` and an undefined comment.
 */
export const reviewRecord = ({ stars, reply, ...review }: Review) => ({
  ...review,
  starRating: stars,
  replied: reply ? 1 : 0,
  replyComment: reply?.comment,
})

const DAY = 24 * 60 * 60 * 1000

/**
 * Expects the days in ascending order, as the first and last of them bound the window. An empty
 * list makes both bounds NaN, every comparison fails and no review is returned.
 */
function reviewsOn({ reviews, timezone }: Account, days: string[]) {
  // A timeline asks for each day apart, and finding an instant's day in a zone is slow.
  const [from, to] = [Date.parse(days[0]!) - DAY, Date.parse(days.at(-1)!) + 2 * DAY]
  // The cheap comparisons must stay in front of `dayOf`, which then runs just for reviews near the
  // period. The window has a day to spare on both sides because a local day can begin or end many
  // hours away from the UTC one.
  return reviews.filter(
    ({ created }) => created > from && created < to && days.includes(dayOf(created, timezone)),
  )
}

/**
 * Spread one by one into the timelines, summed into a total and broken down by source. A measure
 * added here shows up in all three.
 */
const views = {
  BUSINESS_IMPRESSIONS_SEARCH: count('gmbSearch', 310),
  BUSINESS_IMPRESSIONS_MAPS: count('gmbMaps', 540),
}
const clicks = {
  WEBSITE_CLICKS: count('gmbWebsite', 21),
  CALL_CLICKS: count('gmbCalls', 6),
  BUSINESS_DIRECTION_REQUESTS: count('gmbDirections', 38),
}
const actions = {
  BUSINESS_CONVERSATIONS: count('gmbMessages', 3),
  BUSINESS_BOOKINGS: count('gmbBookings', 7),
  BUSINESS_FOOD_ORDERS: count('gmbOrders', 11),
}

/** Which share of the views in Google Search each term brought. The rarest of them have no exact count. */
const terms = {
  coffee: {
    'coffee near me': 0.24,
    'café lumbre': 0.17,
    'cafetería la latina': 0.11,
    'specialty coffee madrid': 0.08,
    'brunch la latina': 0.06,
    desayuno: 0.04,
    'café de especialidad': 0.03,
    'cheesecake madrid': 0.016,
    'coffee beans': 0.009,
    'cafe with wifi and sockets near mercado de la cebada': 0.004,
    'cardamom bun': 0.002,
    'dog friendly terrace': 0.0009,
    'vinyl night': 0.0005,
  },
  general: {
    'open now': 0.21,
    'near me': 0.16,
    'opening hours': 0.07,
    'best in town': 0.02,
    parking: 0.004,
    'gift voucher': 0.0007,
  },
}

/**
 * Multiplies the search views of the days by each term's share. With 300 searches 'coffee near me'
 * gets 72, while 'vinyl night' comes to 0.15, rounds to 0 and is dropped.
 */
export function searchTermsOf(account: Account, days: string[]) {
  // Google has yet to report the hotel's.
  if (account.brand.id === brands.hotel.id) return []
  const searches = views.BUSINESS_IMPRESSIONS_SEARCH(account, days) ?? 0
  const found = Object.entries(terms[account.topic === 'coffee' ? 'coffee' : 'general'])
    .map(([keyword, share]) => ({ keyword, value: Math.round(searches * share) }))
    .filter(({ value }) => value)
  // Incomplete records for brands that ask for them: one has no value, one has no keyword and one
  // carries markup in its keyword.
  const odd = [
    { keyword: 'fourteen', value: 14 },
    { keyword: 'fifteen', value: 15 },
    { keyword: '<b>uncounted</b>' },
    { value: 40 },
  ]
  // The real service keeps to no order.
  return [...found.reverse(), ...(account.brand.oddRecords ? odd : [])]
}

export const gmb: Network = {
  key: 'gmb',
  connections: ['gmb'],
  timelines: {
    gmbReviewCount: (account, days) => reviewsOn(account, days).length,
    gmbReviewStarRating(account, days) {
      const reviews = reviewsOn(account, days)
      return divide(
        sumOf(reviews, review => review.stars),
        reviews.length,
      )
    },
    gmbPhotoCount: measuresOf(photos).count,
    gmbPostCount: measuresOf(gmbPosts).count,
  },
  answers: {
    'gmb/media/post': mediaOf(gmbPosts),
    'gmb/media/photo': mediaOf(photos),
    'gmb/review': (account, days) => reviewsOn(account, days).map(reviewRecord),
  },
  newer: {
    timelines: {
      offset: {
        ...views,
        ...clicks,
        ...actions,
        BUSINESS_IMPRESSIONS_TOTAL: total(...Object.values(views)),
        CLICKS_TOTAL: total(...Object.values(clicks)),
        BUSINESS_ACTIONS_TOTAL: total(...Object.values(actions)),
      },
    },
    distributions: {
      // A source without a figure counts as 0, but an empty list of days gives an empty object
      // rather than zeros.
      BUSINESS_IMPRESSIONS_DISTRIBUTION: (account, days) =>
        days.length
          ? Object.fromEntries(
              Object.entries(views).map(([source, measure]) => [source, measure(account, days) ?? 0]),
            )
          : {},
    },
  },
}
