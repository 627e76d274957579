// @vitest-environment node
import { beforeEach, describe, expect, it } from 'vitest'
import type { Seed } from '../../seeds.ts'
import { createDemoService } from '../../service.ts'
import { sumOf } from './measures.ts'

type Row = Record<string, number> & { postId: string; providerCampaignId: string }

/**
 * Thirty days, both ends included: 16 in February and 14 in March. They end on the day before the
 * one that `begin` sets the clock to, so no figure is of a day still running.
 */
const DAYS = 'start=20260213&end=20260314'
const LOCAL = 'from=2026-02-13T00:00:00&to=2026-03-14T23:59:59&timezone=Europe/Madrid'
/**
 * The plus sign is written `%2B` because a bare one in a query is read as a space. Madrid is at
 * +01:00 throughout these days, so all three ranges name the same time.
 */
const OFFSET = 'from=2026-02-13T00:00:00%2B01:00&to=2026-03-14T23:59:59%2B01:00'
const COMPETITORS = 'v2/analytics/competitors/instagram'

/**
 * Both are set by `begin` and belong to its service, so a test that calls `begin` again talks to
 * the new one from then on.
 */
let send: (path: string, init?: RequestInit) => Promise<Response>
let moveClock: (by: number) => unknown

async function begin(username: string, brandId: number, seeds: Seed[] = []) {
  const service = createDemoService()
  const control = (path: string, body: object) =>
    service.request(`/demo/${path}`, { method: 'POST', body: JSON.stringify(body) })
  await control('reset', { now: '2026-03-15T10:00:00Z', seeds })
  const signedIn = await service.request(
    `/api/v2/settings/users/tokens?type=PRIVATE&code_challenge=${'0'.repeat(64)}`,
    { headers: { Authorization: `Basic ${btoa(`${username}:demo`)}` } },
  )
  const headers = { 'X-QV-Auth': ((await signedIn.json()) as { data: { token: string } }).data.token }
  moveClock = by => control('clock', { by })
  // `&blogId` is appended as it is, so a path must bring its own `?`, even with nothing after it,
  // as `report/list?` does. A full address goes out unchanged, still with the token. `headers`
  // comes after `init` and would replace those that a caller passes.
  send = async (path, init) =>
    service.request(path.startsWith('http') ? path : `/api/${path}&blogId=${brandId}`, { ...init, headers })
}

/**
 * Fails unless the status is 200, with the path in the message. Version 2 answers hold their rows
 * in `data`; the older ones are the rows themselves.
 */
async function get<T = Row[]>(path: string): Promise<T> {
  const answer = await send(path)
  expect(answer.status, path).toBe(200)
  const body = (await answer.json()) as T & { data: T }
  return path.startsWith('v2/') ? body.data : body
}

/** Oldest first. */
const timeline = async (metric: string, query = DAYS) =>
  (await get<string[][]>(`stats/timeline/${metric}?${query}`))
    .sort(([a], [b]) => Number(a) - Number(b))
    .map(([, value]) => Number(value))

const sum = (values: number[]) => sumOf(values, value => value)
const column = (rows: Row[], name: string) => sumOf(rows, row => row[name] ?? 0)

beforeEach(() => begin('marta', 101))

describe('figures', () => {
  it.each([
    ['igPostsImpressions', `stats/instagram/posts?${DAYS}`, 'impressions'],
    ['igStoriesImpressions', `stats/instagram/stories?${DAYS}`, 'impressions'],
    ['dailyImpressions', `v2/analytics/posts/facebook?${LOCAL}`, 'impressions'],
    ['fbGroupsComments', `stats/fbgroup/posts?${DAYS}`, 'comments'],
    ['spend', `stats/facebookads/campaigns?${DAYS}`, 'spent'],
  ])('%s is the sum of its list', async (metric, list, name) => {
    const rows = await get(list)
    // Two empty lists would agree at 0, so the rows are counted first.
    expect(rows.length).toBeGreaterThan(5)
    expect(sum(await timeline(metric))).toBeCloseTo(column(rows, name))
  })

  it('explains followers by their daily balance, which is negative on a few days', async () => {
    // Starts a day earlier than the balances, because the balance of the first day is measured
    // from the day before. With 100, 103 and 101 followers the balances are 3 and -2, and their
    // sum is 101 - 100.
    const followers = await timeline('igFollowers', 'start=20260212&end=20260314')
    const balance = await timeline('igDeltaFollowers')
    expect(sum(balance)).toBe(followers.at(-1)! - followers[0]!)
    expect(sum(balance)).toBeGreaterThan(0)
    expect(Math.min(...balance)).toBeLessThan(0)
  })

  it('gives the ratio of the sums for a range, and one campaign its own', async () => {
    const { providerCampaignId, spent, clicks } = (await get(`stats/facebookads/campaigns?${DAYS}`))[3]!
    const own = `${DAYS}&campaignid=${providerCampaignId}`
    expect(sum(await timeline('clicks', own))).toBe(clicks)
    expect((await get<Row>(`stats/aggregations/fbAdsPerformance?${own}`)).cpc).toBeCloseTo(
      spent! / clicks!,
      1,
    )
  })

  it("agrees on a competitor's row, timeline and posts", async () => {
    const { id, likes, posts } = (await get(`${COMPETITORS}?${LOCAL}`))[0]!
    expect(sum(await timeline('instaLikes', `${DAYS}&igcompetitorid=${id}`))).toBe(likes)
    expect(await get(`stats/instagram/posts/competitor?${DAYS}&idCompetitor=${id}`)).toHaveLength(posts!)
    // Shows that the figures are not the brand's own, which could agree with each other just as
    // well.
    expect(likes).not.toBe(sum(await timeline('igLikes')))
  })

  // The service keeps 26 months, back to 15 January 2024 at this clock, and nothing after today.
  // The three kinds of answer show it differently: one row with '0' on the first day, an empty
  // body, or an empty list.
  it.each(['2020', '2027'])('has no data in %s', async year => {
    const days = `start=${year}0213&end=${year}0314`
    expect(await get(`stats/timeline/igFollowers?${days}`)).toEqual([[`${year}0213`, '0']])
    expect(await (await send(`stats/aggregation/igEngagement?${days}`)).text()).toBe('')
    const offset = OFFSET.replaceAll('2026', year)
    expect(await get(`v2/analytics/timelines?${offset}&network=instagram&metric=clicks_total`)).toEqual([])
  })

  it.each([
    ['many-posts', 1000],
    ['twenty-posts', 20],
  ] as const)('%s has that many different posts in the last 30 days', async (seed, count) => {
    // Replaces the service that `beforeEach` made. The ids go into a set, so a post listed twice
    // would make the count fall short.
    await begin('marta', 101, [seed])
    expect(new Set((await get(`stats/instagram/posts?${DAYS}`)).map(row => row.postId)).size).toBe(count)
  })
})

it.each([
  ['a metric in the wrong case', 101, `stats/timeline/pageviews?${DAYS}`, 400],
  ["a competitor's metric without one", 101, `stats/timeline/instaLikes?${DAYS}`, 400],
  ['a competitor that is not followed', 101, `stats/timeline/instaLikes?${DAYS}&igcompetitorid=1`, 404],
  [
    'a metric without its subject',
    101,
    `v2/analytics/timelines?${OFFSET}&network=instagram&metric=likes`,
    400,
  ],
  ['a wrong range form', 101, `v2/analytics/timelines?${OFFSET}&network=facebook&metric=engagement`, 400],
  ['a missing connection', 105, `stats/timeline/igFollowers?${DAYS}`, 403],
  ['a missing right', 301, `stats/timeline/igFollowers?${DAYS}`, 403],
])('refuses %s', async (_case, brandId, path, status) => {
  await begin('marta', brandId)
  expect((await send(path)).status).toBe(status)
})

describe('competitors', () => {
  const add = (name: string) => send(`${COMPETITORS}?id=${name}`, { method: 'POST' })
  const list = () => get(`${COMPETITORS}?${LOCAL}`)

  it('are added once, starred and removed', async () => {
    expect((await add('nobody')).status).toBe(404)
    expect(await (await add('casacanela')).json()).toEqual({ data: true })
    // The at sign and the capitals make no other account of it, and adding it again is answered
    // with `false`, not with an error.
    expect(await (await add('@CasaCanela')).json()).toEqual({ data: false })
    // The brand starts with five, and a new one comes last; the star does not move it.
    const { id } = (await list())[5]!
    const body = JSON.stringify({ id, favorite: true })
    await send(`${COMPETITORS}/${id}?fields=favorite`, { method: 'PATCH', body })
    expect((await list())[5]).toMatchObject({ displayName: 'Casa Canela', favorite: true })
    await send(`${COMPETITORS}?competitorId=${id}`, { method: 'DELETE' })
    expect(await list()).toHaveLength(5)
  })

  it("end at the plan's limit", async () => {
    await begin('finn', 601)
    expect((await add('casacanela')).status).toBe(403)
  })
})

it('shows a boost in the post, and spends nothing on a bad budget', async () => {
  const posts = () => get(`v2/analytics/posts/facebook?${LOCAL}`)
  const { postId, impressions } = (await posts()).find(row => !row.spend)!
  const boost = (budget: string) =>
    send(
      `stats/facebook/boost/${postId}?budget=${budget}&postId=${postId}&network=FACEBOOK&boostPayer=&boostBeneficiary=`,
    )
  // Tried before the good one on the same post: had a refused budget been counted, `spend` below
  // would not be 12.5.
  for (const budget of ['', '0', '-5', 'ten', '1e9']) expect((await boost(budget)).status).toBe(400)
  expect((await boost('12.5')).status).toBe(200)
  const boosted = (await posts()).find(row => row.postId === postId)!
  expect(boosted).toMatchObject({ spend: 12.5, impressionsOrganic: impressions })
  expect(boosted.impressions).toBeGreaterThan(impressions!)
})

it('makes a report in twelve seconds, and serves its file', async () => {
  const form = { blogId: '101', from: '20260201', to: '20260228', reportFormat: 'pdf', igCheckbox: 'on' }
  await send('report/create?', { method: 'POST', body: new URLSearchParams(form) })
  const newest = async () => (await get<{ status: string; reportFile: string }[]>('report/list?'))[0]!
  // The checks fall at 0 and 6 seconds on the service's clock, which stands at 12 when the loop
  // ends and the file is fetched.
  for (const status of ['PENDING', 'RUNNING']) {
    expect(await newest()).toMatchObject({ status, instagram: true, facebook: false })
    await moveClock(6000)
  }
  // `[^]` matches line breaks too, which a dot would not.
  expect(await (await send((await newest()).reportFile)).text()).toMatch(/^%PDF[^]*Instagram/)
})
