/*
 * Checks the summary against the networks' own pages and against the lists of posts and campaigns,
 * all on demo data for one month. A page's setup runs in a bare component, the providers meant for
 * its section are loaded, and the visible cards are read once their values have arrived. Figures
 * are compared with each other and not with fixed numbers, so the demo data may change as long as
 * both sides agree.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createApp, type VNode } from 'vue'
import analyticsRoutes from '@/router/routes/analytics'
import type { LazyPage } from '@/router/routes/analytics/network-routes'
import type { TableData } from '@/services/analytics/common/table/models'
import type { TimelineDatasetProvider } from '@/services/analytics/common/timeline/models'
import { facebookAdsService } from '@/services/analytics/facebookAds/FacebookAdsService'
import { googleAdsService } from '@/services/analytics/googleAds/GoogleAdsService'
import { brandSummaryService } from '@/services/analytics/summary/BrandSummaryService'
import { tiktokAdsService } from '@/services/analytics/tiktokAds/TiktokAdsService'
import { ALL_NETWORKS } from '@/services/settings/brand/helpers/network.helpers'
import type { NetworkConnection } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { columnTotal } from '@/test/figures'
import { useDemoService } from '@/test/service'
import { loadSeries } from '@/views/tabs/analytics/common/timeline/timeline-series'

// The pages of all networks take a while to come, which must not count as the first test's time.
await Promise.all(analyticsRoutes.map(({ meta }) => meta?.preload?.()))

const service = useDemoService()
/**
 * Months count from 0, so 2 is March. The end is the last second of the 31st, which keeps that day
 * in the range.
 */
const march = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31, 23, 59, 59) }

// Every network is connected, so no series drops out. Facebook has to be a page and LinkedIn a
// company, the kinds that the summary accepts.
beforeEach(async () => {
  await service.reset({ now: '2026-04-14T10:00:00Z' })
  await service.signIn('marta')
  const connections = ALL_NETWORKS.map((network): NetworkConnection => ({
    network,
    identifier: '1',
    kind: network.key === 'facebook' ? 'page' : 'company',
  }))
  // Has to be set before a page is opened, as setup builds its providers from the current brand at
  // once.
  statusManager.setCurrentBrand(aBrand({ connections }))
})

/** The cards that the page at a path hands to its section, each with its figure. Nothing is drawn. */
async function cardsAt(path: string) {
  const record = analyticsRoutes.find(each => each.path === `analytics/${path}`)!
  const page = (await (record.component as LazyPage)()) as { setup: (props: object) => () => VNode }
  let providers: TimelineDatasetProvider[] = []
  // Setup needs a component instance to own its watchers, and unmounting stops them. The render
  // function is called by hand just to read the props off its node.
  const app = createApp({
    setup() {
      providers = page.setup({})().props?.timelineDatasetProviders
      return () => null
    },
  })
  app.mount(document.createElement('div'))
  app.unmount()
  // Hidden series are loaded along with the rest, since ratios need them, and leave the list only
  // afterwards.
  const cards = loadSeries(providers, march, undefined, false).series.filter(card => card.visible)
  // Values arrive later, so this polls until none is loading. A page without cards passes at once,
  // because every holds for an empty list.
  await vi.waitUntil(() => cards.every(card => !card.loadingValue), { timeout: 20_000, interval: 5 })
  return cards
}

const figuresAt = async (path: string) => (await cardsAt(`summary/${path}`)).map(card => card.value)

/**
 * Splits a place at its spaces: 'youtube/growth Video views' gives the path youtube/growth and the
 * card 'Video views'. The figure must be above zero, or two empty pages would agree; a card that
 * isn't found fails here too.
 */
async function ownFigure(place: string) {
  const [path, ...words] = place.split(' ')
  const figure = (await cardsAt(path!)).find(card => card.name === words.join(' '))?.value
  expect(figure, place).toBeGreaterThan(0)
  return figure
}

const rowsOf = (rows: TableData[], key: string) => rows.filter(row => row.network?.key === key)

// Each card of the summary, in its order, with the page and the card on which its network shows the same.
// prettier-ignore
it.each([
  ['followers', ['facebook/growth Followers', 'instagram/growth Followers', 'twitter/growth Followers', 'linkedin/growth Followers', 'youtube/growth Subscribers', 'twitch/growth Followers', 'tiktok/growth Followers']],
  ['impressions', ['facebook/growth Impressions', 'instagram/profile Impressions', 'twitter/summary Impressions', 'linkedin/growth Impressions', 'pinterest/impressions Impressions', 'tiktok/views Views', 'gmb/reach Total', 'youtube/growth Video views', 'twitch/streams Views']],
  ['posts', ['facebook/growth Posts + Reels', 'instagram/growth Posts + Reels', 'twitter/growth Posts', 'linkedin/growth Posts', 'pinterest/impressions Pins', 'tiktok/growth Videos', 'gmb/posts Total', 'youtube/growth Videos', 'twitch/growth Videos']],
  ['ads-impressions', ['facebookAds/reach Impressions', 'googleAds/reach Impressions', 'tiktokAds/reach Impressions']],
  ['ads-clics', ['facebookAds/results Clicks', 'googleAds/results Clicks', 'tiktokAds/results Clicks']],
  ['ads-performance-cpm', ['facebookAds/performance CPM', 'googleAds/performance CPM', 'tiktokAds/performance CPM']],
  ['ads-performance-cpc', ['facebookAds/performance CPC', 'googleAds/performance CPC', 'tiktokAds/performance CPC']],
  ['ads-spent', ['facebookAds/reach Spent', 'googleAds/reach Spent', 'tiktokAds/reach Cost']],
])("shows under %s the figures of the networks' own pages", async (path, places) => {
  // Promise.all keeps the order of the places, so the order of the cards is checked as well as
  // their figures.
  expect(await figuresAt(path)).toEqual(await Promise.all(places.map(ownFigure)))
})

it('lists the posts that it counts, with the interactions that it sums', async () => {
  const rows = await brandSummaryService.getPosts(march, 'UTC')
  const counted = [
    'facebook',
    'instagram',
    'twitter',
    'linkedin',
    'pinterest',
    'tiktok',
    'gmb',
    'youtube',
    'twitch',
  ]
  expect(await figuresAt('posts')).toEqual(counted.map(key => rowsOf(rows, key).length))

  // Follows the order of the interactions page, where YouTube comes before Pinterest, unlike in
  // the list above.
  const summed = ['facebook', 'instagram', 'twitter', 'linkedin', 'youtube', 'pinterest', 'tiktok']
  // A business profile has its clicks in place of interactions with posts.
  expect(await figuresAt('interactions')).toEqual([
    ...summed.map(key => columnTotal(rowsOf(rows, key), 'INTERACTIONS')),
    await ownFigure('gmb/clicks Total'),
  ])
})

it("lists the campaigns of the networks' own lists, under the ids that their details ask by", async () => {
  const rows = await brandSummaryService.getCampaigns(march, 'UTC')
  // Narrows a row to what both lists must share. Facebook's spent and the others' cost fall into
  // one slot, and a spent of 0 is kept, as ?? passes over just null and undefined.
  const essentials = ({ id, title, date, metrics }: TableData) => [
    id,
    title,
    date,
    metrics.impressions,
    metrics.clicks,
    metrics.cpm,
    metrics.cpc,
    metrics.spent ?? metrics.cost,
  ]
  const services = {
    facebookAds: facebookAdsService,
    googleAds: googleAdsService,
    tiktokAds: tiktokAdsService,
  }
  for (const [key, own] of Object.entries(services)) {
    // Without this, two empty lists would count as equal.
    expect(rowsOf(rows, key), key).not.toEqual([])
    expect(rowsOf(rows, key).map(essentials)).toEqual((await own.getCampaigns(march, 'UTC')).map(essentials))
  }
})
