/** The paths of Google Business Profile that no other network has. */
import { Hono } from 'hono'
import { onBrand } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { withAddresses } from '../../addresses.ts'
import { findReview, replyTo } from '../reviews.ts'
import { knownDays } from './accounts.ts'
import { gmb, reviewRecord, searchTermsOf } from './networks/gmb.ts'
import { accountOn, rangeOf, reject, viewer } from './requests.ts'
import type { Asked } from './requests.ts'

const LONGEST_REPLY = 4096

export const google = new Hono<DemoEnv>()

google.get('/api/v2/analytics/keywords/gbp', viewer, c => {
  const account = accountOn(c, gmb)
  return c.json({ data: searchTermsOf(account, knownDays(account, rangeOf(c, 'local'))) })
})

/**
 * Gives nothing for an unknown name and leaves the answer to the caller: reading sends an empty
 * body, replying and removing a reply send 404.
 */
function askedReview(c: Asked) {
  return findReview(c.var.world, accountOn(c, gmb).brand, c.req.query('reviewname'))
}

/**
 * Both routes that change a reply pass through here before they write. The date in the query must
 * match the review's as text, so a name paired with another date changes nothing.
 */
function reviewToAnswer(c: Asked) {
  const review = askedReview(c) ?? reject(c, 404, 'No such review')
  if (c.req.query('created') !== String(review.created)) reject(c, 400, "created is not the review's date")
  return review
}

google.get('/api/stats/gmb/reviewbyid', viewer, c => {
  const review = askedReview(c)
  return review ? c.json(withAddresses(c, reviewRecord(review))) : c.body('')
})

google.get('/api/stats/gmb/review/reply', onBrand('fullAccessInbox'), c => {
  const review = reviewToAnswer(c)
  const text = c.req.query('text') ?? ''
  // Blankness is judged on the trimmed text but length on the text as sent, so spaces at the ends
  // count towards the 4096.
  if (!text.trim() || text.length > LONGEST_REPLY)
    reject(c, 400, `A reply has 1 to ${LONGEST_REPLY} characters`)
  replyTo(c.var.world, review, text)
  return c.json(true)
})

google.get('/api/stats/gmb/review/reply/remove', onBrand('fullAccessInbox'), c => {
  // Clears the field on the stored review, which itself stays. Without a reply this changes
  // nothing and still answers true.
  reviewToAnswer(c).reply = undefined
  return c.json(true)
})
