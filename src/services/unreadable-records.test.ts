/*
 * Feeds one damaged record and one good one to many different loaders and expects a single entry
 * from each, so that one bad record neither fails the whole list nor shows up in it. Each row of
 * the table names the path to plan, the body to answer with and the loader to run. The bodies
 * differ in shape as the endpoints do: bare arrays, lists under `data`, and an object keyed by
 * number. A new row needs exactly one readable record, and a loader whose result has a length.
 */
import { beforeEach, expect, it } from 'vitest'
import { AnalyticsDistributionsRepository } from '@/api/v2/analytics/AnalyticsDistributionsRepository'
import { AnalyticsTimelinesRepository } from '@/api/v2/analytics/AnalyticsTimelinesRepository'
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { reportService } from '@/services/analytics/reports/ReportService'
import { ConnectionAttempt } from '@/services/connections/ConnectionAttempt'
import { connectionsService } from '@/services/connections/ConnectionsService'
import { aiService } from '@/services/editor/AiService'
import { tagProductsService } from '@/services/planner/TagProductsService'
import { schedulerService } from '@/services/scheduler/SchedulerService'
import { searchService } from '@/services/search/SearchService'
import { accountService } from '@/services/settings/account/AccountService'
import { statusManager } from '@/services/StatusManager'
import { useDemoService } from '@/test/service'

const service = useDemoService()
beforeEach(async () => {
  // The demo service is signed in anew for each row, before the row plans its own answer.
  await service.signIn('marta')
})

/**
 * Without an offset these are read as local time by `Date`, so the range is one day in whatever
 * zone the tests run. The first also serves as the readable point of the chart.
 */
const times = { from: '2030-05-01T00:00:00', to: '2030-05-02T00:00:00' }
/**
 * The same range as `Date` objects, for the loader that takes those instead of texts.
 */
const days = { start: new Date(times.from), end: new Date(times.to) }
/** Each answer holds a record that can't be read and one that can. */
it.each<[name: string, path: string, body: unknown, load: () => Promise<unknown>]>([
  [
    'points of a chart',
    'api/v2/analytics/timelines',
    {
      data: [
        {
          values: [
            { dateTime: null, value: 1 },
            { dateTime: times.from, value: 2 },
          ],
        },
      ],
    },
    async () => (await new AnalyticsTimelinesRepository('facebook').search(times, 'likes')).data,
  ],
  [
    'parts of a distribution',
    'api/v2/analytics/distribution',
    {
      data: [
        { key: null, value: 1 },
        { key: 'Maps', value: 2 },
      ],
    },
    async () => Object.keys((await new AnalyticsDistributionsRepository('gmb').search(times, 'reach')).data),
  ],
  ['reports', 'api/report/list', [null, { status: 'FINISHED' }], () => reportService.getListReports()],
  [
    'products',
    'api/v2/scheduler/catalogs/products/instagram',
    { data: [{ productName: null }, { productName: 'Mug' }] },
    () => tagProductsService.searchProducts(101, '1'),
  ],
  [
    'texts of the assistant',
    'api/v2/integrations/ai/text-completion',
    { data: [null, 'Good morning'] },
    () => aiService.getCopies({ prompt: 'Coffee', blogId: 101 } as never),
  ],
  [
    'brands',
    'api/admin/simpleProfiles',
    [null, { id: 101, label: 'Café Lumbre' }],
    async () => {
      // The brands are looked up in the status manager after the load, so this row also covers the
      // way from the answer into the shared state.
      await accountService.loadAccount()
      return statusManager.getCurrentAccountBrands()
    },
  ],
  [
    'reports with an odd date',
    'api/report/list',
    [{ from: 20300501 }, { from: '20300501' }],
    () => reportService.getListReports(),
  ],
  [
    'rows of a table',
    'api/stats/instagram/posts',
    [null, { postId: '1' }],
    () => instagramService.getPosts(days, 'Europe/Madrid'),
  ],
  [
    'accounts to mention',
    'api/actions/twitter/suggestions',
    [null, { screenName: 'mirlo' }],
    () => searchService.searchMentionables('mirlo', ['twitter']),
  ],
  [
    'places',
    'api/actions/facebook/search-location',
    [null, { id: '1', name: 'Retiro' }],
    () => searchService.searchLocation('Retiro'),
  ],
  [
    'Instagram profiles',
    'api/admin/instagram-business-accounts',
    [null, { id: '1' }],
    async () => {
      const result = await connectionsService.getInstagramProfiles(new ConnectionAttempt())
      // The result can come without `profiles`. The expression is then `false`, which has no
      // length, so the row fails instead of passing by accident.
      return 'profiles' in result && result.profiles
    },
  ],
  [
    'pages of LinkedIn',
    'api/admin/linkedin-user-companies',
    { 1: null, 2: { id: '2' } },
    () => connectionsService.getLinkedinPages(new ConnectionAttempt()),
  ],
  [
    'boards of Pinterest',
    'api/v2/scheduler/boards/pinterest',
    { data: [null, { id: '1', name: 'Cakes' }] },
    () => schedulerService.getPinterestBoards(101),
  ],
])('%s are shown but for one that cannot be read', async (_name, path, body, load) => {
  // The plan has to stand before `load` runs, since the loader sends its request at once.
  await service.planAnswer({ path, status: 200, body })
  // Only the number is checked: none would mean that the bad record took the good one with it, two
  // that it was let through, and a rejection fails the row as well.
  expect(await load()).toHaveLength(1)
})
