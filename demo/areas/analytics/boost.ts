/*
 * Answers two requests about boosting posts: one describes the ads account, the other checks a
 * boost and books its budget. The booking is the last step, so a refused request leaves the
 * account's boosts untouched. The checks rely on reject not returning, since the code after them
 * uses the values as valid.
 */
import { Hono } from 'hono'
import { onBrand } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { knownDays } from './accounts.ts'
import { facebookAds } from './networks/facebook-ads.ts'
import { facebookPage, pagePosts } from './networks/facebook-page.ts'
import { instagram, instagramPosts, instagramReels } from './networks/instagram.ts'
import { postsOf } from './posts.ts'
import { accountOn, entryOf, reject } from './requests.ts'

const boostable = {
  FACEBOOK: { network: facebookPage, feeds: [pagePosts] },
  INSTAGRAM: { network: instagram, feeds: [instagramPosts, instagramReels] },
}

/** A boost runs for two days, and each must have at least 1 to spend. */
const BUDGET = { least: 2, most: 5000 }

export const boost = new Hono<DemoEnv>()

boost.get('/api/v2/advertising/ads/facebookads-accounts/:id', onBrand(), c => {
  const { id, name, timezone } = accountOn(c, facebookAds)
  if (c.req.param('id') !== id) reject(c, 404, 'No such ads account')
  const currency = timezone.startsWith('America/') ? 'USD' : 'EUR'
  return c.json({ data: { currency, defaultDsaPayer: `${name} S.L.`, defaultDsaBeneficiary: name } })
})

/** Every request spends again, as the real one does. */
boost.get('/api/stats/facebook/boost/:postId', onBrand('fullAccessAds'), c => {
  accountOn(c, facebookAds)
  const { budget = '', postId, network = '', boostPayer, boostBeneficiary } = c.req.query()
  const target = entryOf(boostable, network) ?? reject(c, 400, 'Posts of this network cannot be boosted')
  if (postId !== c.req.param('postId')) reject(c, 400, 'postId differs from the path')
  // Only a missing parameter is refused here; an empty one passes.
  if (boostPayer === undefined || boostBeneficiary === undefined)
    reject(c, 400, 'Payer or beneficiary is missing')
  // The pattern admits plain amounts with at most two decimals, so 2.50 passes while 1e3, -5 and
  // an empty text fail before the range is compared.
  if (!/^\d+(\.\d\d?)?$/.test(budget) || +budget < BUDGET.least || +budget > BUDGET.most) {
    reject(c, 400, `The budget must be an amount from ${BUDGET.least} to ${BUDGET.most}`)
  }

  const account = accountOn(c, target.network)
  // On Facebook the page's id stands before the post's.
  const id = postId?.split('_').at(-1)
  // For Instagram this searches posts and reels together, as the request doesn't say which feed
  // the id belongs to.
  const posts = target.feeds.flatMap(feed => postsOf(account, feed, knownDays(account)))
  const post = posts.find(each => each.id === id) ?? reject(c, 404, 'No such post')
  // Budgets add up per post: 50 and then 20 leave 70.
  account.boosts.set(post.id, (account.boosts.get(post.id) ?? 0) + Number(budget))
  return c.json(true)
})
