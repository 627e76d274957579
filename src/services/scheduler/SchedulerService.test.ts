/*
 * Tries the planner's service against a demo backend and the stored choices against the stores
 * themselves. Each service test plans the answer for a path, calls the service, and checks what
 * comes back; two of them then look at the query that was sent. The storage tests write through
 * the setters and read either through a getter or straight from the store, which shows whether a
 * brand's entry has really gone.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import {
  stgBrandsSchedulerSectionBestHoursConfig,
  stgBrandsSchedulerSectionFilterConfig,
} from '@/store/StorageManager'
import { useDemoService } from '@/test/service'
import { schedulerService } from './SchedulerService'
import { schedulerStorageService as storage } from './SchedulerStorageService'

/**
 * In May this zone is four hours behind UTC, so its days begin at 04:00 UTC.
 */
const ZONE = 'America/New_York'

describe('the service', () => {
  const service = useDemoService()
  // Vitest would run a function returned from here as a cleanup, so the sign-in's result is
  // dropped while its promise is still awaited.
  beforeEach(() => service.signIn('marta').then(() => undefined))

  it("gives whole days of the brand's clock, in order, and nothing beyond them", async () => {
    const path = 'api/v2/scheduler/posts'
    // The index becomes the id. On New York's clock, 0 is the last second of 2 May and stays, 3 is
    // midnight of 3 May and 4 the last second of 30 April, so both fall out. 1 and 2 share a time
    // and must keep their order.
    const utcTimes = ['03T03:59:59', '01T13:00:00', '01T13:00:00', '03T04:00:00', '01T03:59:59']
    const data = utcTimes.map((time, id) => ({
      id,
      publicationDate: { dateTime: `2030-05-${time}`, timezone: 'UTC' },
    }))
    await service.planAnswer({ path, status: 200, body: { data: [...data, { id: 9 }] } })

    // The hours must not matter: 10:30 and 8:00 still ask for both days in full. Months count from
    // 0, so 4 is May.
    const range = { start: new Date(2030, 4, 1, 10, 30), end: new Date(2030, 4, 2, 8) }
    const days = await schedulerService.getScheduledPostsByDay(range, ZONE, 102)

    expect([...days].map(([day, posts]) => [day, posts.map(({ id }) => id)])).toEqual([
      ['2030-05-01', [1, 2]],
      ['2030-05-02', [0]],
    ])
    const [request] = await service.requests(path)
    expect(Object.fromEntries(new URLSearchParams(request?.query))).toMatchObject({
      start: '2030-05-01T00:00:00',
      end: '2030-05-02T23:59:59',
      blogId: '102',
    })
  })

  it('leaves out posts and notes that it cannot read, and shows the others', async () => {
    const publicationDate = { dateTime: '2030-05-01T10:00:00', timezone: ZONE }
    // Note 1 has no creation date, so only note 2 may remain.
    const notes = [{ id: 1 }, { id: 2, created: publicationDate }]
    const data = [
      { id: 1, publicationDate: { dateTime: null, timezone: ZONE } },
      null,
      { id: 3, publicationDate, notes },
    ]
    await service.planAnswer({ path: 'api/v2/scheduler/posts', status: 200, body: { data } })
    const day = new Date(2030, 4, 1)
    const days = await schedulerService.getScheduledPostsByDay({ start: day, end: day }, ZONE)
    expect([...days.values()]).toMatchObject([[{ id: 3, notes: [{ id: 2 }] }]])
  })

  it('grades the best hours of the month, of networks that have any', async () => {
    const grades = { twFollowers: [0, 11, 20], facebook: [0, 0, 0], instagram: [4, 4, 4], tiktok: [2, 7, 12] }
    for (const [network, hours] of Object.entries(grades)) {
      await service.planAnswer({
        path: `api/stats/besttimes/${network}`,
        status: 200,
        body: { 1: { ...hours } },
      })
    }
    // LinkedIn isn't among the supported networks and Facebook's grades are all 0, so neither gets
    // an entry.
    const networks = ['twitter', 'linkedin', 'facebook', 'instagram', 'tiktok'] as const
    const best = await schedulerService.getBestHoursByNetworkAndWeekday(
      [...networks],
      new Date(2030, 4, 9),
      ZONE,
      101,
    )

    // Twitter's 11 of 20 gives 56, not 55: 0.55 * 100 comes out a hair above 55 in floating point,
    // and the mapper rounds up. Instagram's equal grades have no spread, hence zeros.
    expect(Object.fromEntries(best)).toEqual({
      twitter: [[0, 56, 100]],
      instagram: [[0, 0, 0]],
      tiktok: [[0, 50, 100]],
    })
    const [request] = await service.requests('api/stats/besttimes/*')
    expect(Object.fromEntries(new URLSearchParams(request?.query))).toMatchObject({
      start: String(Date.parse('2030-05-01T04:00:00Z')),
      end: String(Date.parse('2030-06-01T03:59:59Z')),
    })
  })
})

describe("a brand's choices", () => {
  it('tell best hours that were switched off from none chosen', async () => {
    await storage.setSchedulerSectionBestHoursConfigurationInStorage(5, null)
    expect(await storage.getSchedulerSectionBestHoursConfigurationFromStorage(5)).toBeNull()
    await storage.setSchedulerSectionBestHoursConfigurationInStorage(5)
    expect(await stgBrandsSchedulerSectionBestHoursConfig.get()).toBeUndefined()
  })

  it("keep the list that a filter doesn't name, and no empty one", async () => {
    const set = (config: object) => storage.setSchedulerSectionFilterConfigurationInStorage(5, config)
    await set({ networks: ['twitter'], statuses: ['draft'] })
    await set({ networks: [] })
    // An empty list counts as named: it replaces the stored networks and is then dropped, while
    // the statuses stay.
    expect(await storage.getSchedulerSectionFilterConfigurationFromStorage(5)).toEqual({
      statuses: ['draft'],
    })
    await set({ statuses: [] })
    expect(await stgBrandsSchedulerSectionFilterConfig.get()).toBeUndefined()
  })

  it('lose nothing when several are stored at once', async () => {
    // The undefined shortener must not wipe out the stored false, and here an empty list is kept,
    // unlike in the filter.
    const changes = [{ shortener: false }, { autoPublish: true, shortener: undefined }, { networks: [] }]
    await Promise.all(changes.map(change => storage.setPostEditorConfigurationInStorage(5, change)))
    expect(await storage.getPostEditorConfigurationFromStorage(5)).toEqual({
      shortener: false,
      autoPublish: true,
      networks: [],
    })
  })
})
