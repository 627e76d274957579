/*
 * Provides the demo figures of the Pinterest network, all drawn from a single feed of pins.
 * Outbound clicks are not part of the feed but derived from a pin's clicks, and both the measures
 * and the rows go through the same function for them. Accounts that aren't business ones get
 * neither figures nor pins.
 */
import type { Account } from '../accounts.ts'
import { onlyIf, ratio } from '../measures.ts'
import type { Network } from '../network.ts'
import { instantOf, measuresOf, postsOf } from '../posts.ts'
import type { Feed, Post } from '../posts.ts'

/** A pin every day: figures count on a pin's own day, and the account's impressions never fall to nothing. */
const pinterestPins: Feed = {
  name: 'pinterest/pins',
  captions: 'pins',
  every: 1,
  counts: [1],
  types: ['image', 'image', 'image', 'video'],
  reach: 1900,
  rates: { saved: 0.018, clicks: 0.042 },
}

/**
 * The double negation turns a missing flag into false.
 */
const isBusiness = ({ brand }: Account) => !!brand.accounts.pinterestBusiness

/** Some of those who open a pin go on to the site behind it. */
const outboundOf = ({ clicks, minute }: Post) => Math.round(clicks * (0.2 + (minute % 15) / 100))

const pins = measuresOf(pinterestPins)
/**
 * Has its own sum because outbound clicks count on top of the pin clicks they stem from. A pin
 * with 100 clicks, 10 saves and minute 20 has 25 outbound clicks and thus 135 interactions.
 */
const interactions = pins.sum(post => post.saved + post.clicks + outboundOf(post))
const pinterestEngagement = ratio(interactions, pins.impressions, 1000)

/**
 * The first sentence becomes the title and the rest the description. The lookbehind keeps the
 * punctuation with its sentence, and then the title loses a final full stop but not a `!` or `?`.
 * "New beans. Try them! Soon." gives "New beans" and "Try them! Soon."
 */
function rowOf(account: Account, post: Post) {
  const [title, ...description] = post.text.split(/(?<=[.!?]) /)
  return {
    id: post.id,
    accountId: account.id,
    createdAt: instantOf(account, post),
    imageUrl: post.picture,
    title: title!.replace(/\.$/, ''),
    description: description.join(' '),
    impressions: post.impressions,
    saves: post.saved,
    pinClicks: post.clicks,
    outboundClicks: outboundOf(post),
    videoMrcViews: post.views ?? null,
    videoAvgWatchTime: post.views ? 5 + (post.minute % 9) : null,
  }
}

export const pinterest: Network = {
  key: 'pinterest',
  connections: ['pinterest'],
  timelines: onlyIf(isBusiness, {
    pinterestImpressions: pins.impressions,
    pinterestInteractions: interactions,
    pinterestEngagement,
    pinterestPinClicks: pins.sum(post => post.clicks),
    pinterestSaves: pins.saved,
    pinterestOutboundClicks: pins.sum(outboundOf),
  }),
  aggregations: onlyIf(isBusiness, { pinterestEngagement }),
  newer: {
    timelines: { offset: onlyIf(isBusiness, { PINS: pins.count }) },
    // Not a measure, so it tests the account itself where the entries above rely on `onlyIf`.
    posts: (account, days) =>
      isBusiness(account) ? postsOf(account, pinterestPins, days).map(post => rowOf(account, post)) : [],
  },
}
