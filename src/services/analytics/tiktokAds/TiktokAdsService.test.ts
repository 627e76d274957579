import { beforeEach, expect, it } from 'vitest'
import { cardFigures, columnTotal } from '@/test/figures'
import { useDemoService } from '@/test/service'
import { tiktokAdsService } from './TiktokAdsService'

const service = useDemoService()
beforeEach(async () => {
  await service.reset({ now: '2026-04-14T10:00:00Z' })
  await service.signIn('marta')
})

const ZONE = 'Europe/Madrid'
const march = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31, 23, 59, 59) }

const handlers = {
  impressions: tiktokAdsService.impressionsTimelineHandler,
  clicks: tiktokAdsService.clicksTimelineHandler,
  conversions: tiktokAdsService.conversionsTimelineHandler,
  cost: tiktokAdsService.costTimelineHandler,
  cpm: tiktokAdsService.cpmPerformanceTimelineHandler,
  cpc: tiktokAdsService.cpcPerformanceTimelineHandler,
  ctr: tiktokAdsService.ctrPerformanceTimelineHandler,
}

it("gives a campaign the figures of its row, from a campaign's own paths", async () => {
  const { id, metrics } = (await tiktokAdsService.getCampaigns(march, ZONE))[1]!
  expect(await cardFigures(Object.values(handlers), march, { campaignid: id })).toEqual(
    Object.keys(handlers).map(name => expect.closeTo(Number(metrics[name]), 1)),
  )
  const paths = (await service.requests()).map(({ path }) => path).filter(path => path.includes('timeline'))
  expect(paths.filter(path => !path.includes('tiktokAdsCampaign'))).toEqual([])
})

it.each([undefined, { campaignid: '' }])('gives the whole account under the filter %j', async extra => {
  const campaigns = await tiktokAdsService.getCampaigns(march, ZONE)
  const [cost] = await cardFigures([handlers.cost], march, extra)
  expect(cost).toBeCloseTo(columnTotal(campaigns, 'cost'))
})
