/*
 * Makes up a link preview from the address alone: the last part of its path gives the title and,
 * through the keywords of the stock search, a fitting picture.
 */
import { Hono } from 'hono'
import { onBrand, refuse } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { withAddresses } from '../../addresses.ts'
import { hash } from '../../hash.ts'
import { photoOf } from '../../photos.ts'
import { isWebAddress } from '../scheduler/refusals.ts'
import { motifsFor } from './stock.ts'

export const linkPreviews = new Hono<DemoEnv>()

/** Nothing is fetched: a page is told from the words of its address. Only the made-up sites have any. */
linkPreviews.get('/api/stats/rt/urlextractor/facebook', onBrand(), c => {
  const address = c.req.query('urlInfo') ?? ''
  if (!isWebAddress(address) || !URL.canParse(address)) return refuse(c, 400, 'urlInfo is no web address')
  const { hostname, pathname } = new URL(address)
  if (!/\.example(\.com)?$/.test(hostname)) return c.body(null, 200)

  // Empty parts are skipped, so `/blog/iced-coffee/` gives "iced coffee"; a bare host stands for
  // itself.
  const words = pathname.split('/').findLast(Boolean)?.replace(/[-_]/g, ' ') ?? hostname
  const fitting = motifsFor(words)
  // With no fitting motif the index is NaN, which finds nothing, and the picture becomes null.
  const motif = fitting[hash(address) % fitting.length]
  const title = words.charAt(0).toUpperCase() + words.slice(1)
  const picture = motif ? photoOf(motif, address) : null
  return c.json(withAddresses(c, { title, description: `Read more on ${hostname}`, picture }))
})
