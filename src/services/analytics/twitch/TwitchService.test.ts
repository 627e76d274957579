import { beforeEach, expect, it } from 'vitest'
import type { ExtraParams, TimelineHandler } from '@/services/analytics/common/timeline/models'
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { getDateRangeFromRangeConfig } from '@/services/range/RangeResolver'
import { useDemoService } from '@/test/service'

const service = useDemoService()
const answer = (path: string, body: unknown) => service.planAnswer({ path, status: 200, body })

const ZONE = 'Europe/Madrid'
const COMPETITORS = 'api/v2/analytics/competitors/twitch'
const range = getDateRangeFromRangeConfig({ rangeShortcutKey: 'last30Days' })

const figureOf = async (series: TimelineHandler, extra?: ExtraParams) =>
  (await series.firstOrderAggregationHandler?.('key', series.dataHandler(range, extra), range))?.value

beforeEach(() => service.signIn('marta'))

it('makes rows of bare records without inventing a name, a link or a tier', async () => {
  await answer('api/stats/twitch/subscriptions', [{ type: '2000', subscriberName: 'ana' }, { type: 'prime' }])
  await answer(COMPETITORS, { data: [{ id: 7, followers: null }] })
  await answer(`${COMPETITORS}/posts`, { data: [{ views: null }] })

  expect(await twitchService.getSubscribers(range, ZONE)).toEqual([
    { text: '@ana', metrics: { subscription: 'evolution.twitch.stats.subscribers.type.2000', gift: false } },
    { metrics: { gift: false } },
  ])
  expect(await twitchService.getCompetitors(range, ZONE)).toEqual([{ id: 7, favorite: false, metrics: {} }])
  expect((await twitchService.getCompetitorsVideos(range, ZONE))[0]?.metrics).toEqual({
    views: 0,
    duration: 0,
  })
})

it('sorts figures that come as text by their value, and leaves texts and identifiers as they are', async () => {
  const clip = { videoId: '7', title: '2024', game: '1942' }
  await answer('api/stats/twitch/clips', [
    { ...clip, views: '9' },
    { ...clip, views: '10' },
  ])
  const row = { id: '7', text: '2024', metrics: { game: '1942' } }
  expect(await twitchService.getClips(range, ZONE, { properties: ['views'] })).toMatchObject([
    { ...row, metrics: { ...row.metrics, views: 9 } },
    { ...row, metrics: { ...row.metrics, views: 10 } },
  ])
})

it("distributes the subscribers as the tiers' cards count them", async () => {
  expect(Object.entries(await twitchService.getDistributionStats(range))).toEqual([
    ['tier1', await figureOf(twitchService.subscribersTier1TimelineHandler)],
    ['tier2', await figureOf(twitchService.subscribersTier2TimelineHandler)],
    ['tier3', await figureOf(twitchService.subscribersTier3TimelineHandler)],
    ['gifts', await figureOf(twitchService.subscribersGiftsTimelineHandler)],
  ])
})

it("adds up the videos' seconds to hours, and finds the clips of one video", async () => {
  const videos = await twitchService.getVideos(range, ZONE)
  const seconds = videos.reduce((total, { metrics }) => total + Number(metrics.duration), 0)
  expect(await figureOf(twitchService.streamsDurationTimelineHandler)).toBeCloseTo(seconds / 3600)

  const videoId = videos[0]!.id
  const clips = await twitchService.getVideoClips(range, ZONE, undefined, { videoId })
  expect([...new Set(clips.map(clip => clip.id))]).toEqual([videoId])
})

it("narrows series and lists to a competitor's channel", async () => {
  const { parentId, metrics } = (await twitchService.getCompetitors(range, ZONE))[0]!
  const filter = { twitchcompetitorid: parentId }
  const rows = [
    ...(await twitchService.getCompetitorVideos(range, ZONE, undefined, filter)),
    ...(await twitchService.getCompetitorClips(range, ZONE, undefined, filter)),
  ]
  expect([...new Set(rows.map(row => row.parentId))]).toEqual([parentId])
  expect(metrics).toMatchObject({
    followers: await figureOf(twitchService.competitorGrowthFollowersTimelineHandler, filter),
    videos: await figureOf(twitchService.competitorGrowthVideosTimelineHandler, filter),
  })
})

it('finds a channel that was added by its name when the answer is lost', async () => {
  await service.planAnswer({ path: COMPETITORS, method: 'POST', carriedOut: true, cut: true })
  expect(await twitchService.addCompetitor({ id: 'CasaCanela', text: 'CasaCanela' }, 101)).toBe(true)
})
