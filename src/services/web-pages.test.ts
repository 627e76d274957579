/*
 * Checks that an answer which isn't the expected data, such as a web page, an empty body or JSON
 * cut short, counts as a failure and never as success or as an empty result. Changes are tried in
 * two ways: the page comes and the user repeats the change, or the page comes although the change
 * was carried out. Starts and reads have to reject, and a failed start must leave the session as
 * it was. Every test begins signed in, with the account loaded.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { postsRepository } from '@/api/v2/scheduler/PostsRepository'
import { competitorOperations } from '@/services/analytics/common/competitors/operations'
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { ConnectionAttempt } from '@/services/connections/ConnectionAttempt'
import { connectionsService } from '@/services/connections/ConnectionsService'
import { PostWriter } from '@/services/scheduler/PostWriter'
import { schedulerService } from '@/services/scheduler/SchedulerService'
import { accountService } from '@/services/settings/account/AccountService'
import { accountUpdatesService } from '@/services/settings/account/AccountUpdatesService'
import { brandService } from '@/services/settings/brand/BrandService'
import { statusManager } from '@/services/StatusManager'
import { stgAuthData, stgBlogId } from '@/store/StorageManager'
import { aPost } from '@/test/builders'
import { useDemoService } from '@/test/service'
import { DATE, POSTS, ZONE } from '@/test/stored-posts'

vi.mock('@/utils/overlays/dialogs')

const service = useDemoService()
/** What a public network answers to whoever hasn't signed in there, or a gateway in front of the service. */
const page = '<!DOCTYPE html><title>Welcome to the hotel</title>'

beforeEach(async () => {
  await service.signIn('marta')
  await stgBlogId.set(104)
  await accountService.loadAccount()
})

/**
 * One try at a change. A test may call it twice, so whatever both tries have to share is made
 * beforehand, in `begin`.
 */
type Change = () => Promise<unknown>

/** What a change asks for, how the user starts it, and what each try does. */
const CHANGES: [name: string, method: string, path: string, begin: () => Change | Promise<Change>][] = [
  [
    'a new password',
    'POST',
    'api/admin/update-settings',
    () => () =>
      accountUpdatesService.updateAccountFullIdentification('M', 'S', 'marta', 'marta', 'demo', 'new'),
  ],
  [
    'the removal of a brand',
    'GET',
    'api/admin/delete-profile',
    () => {
      // Account and brand are taken once, so a repeat names the same brand even if the current one
      // has changed in between.
      const account = statusManager.getCurrentAccount().value
      const brand = statusManager.getCurrentBrand().value
      return () => brandService.deleteBrand(account, brand)
    },
  ],
  [
    'a new post',
    'POST',
    POSTS,
    () => {
      // Both tries use the same writer and the same post, as when the user presses save again; a
      // new writer would know nothing of the first try.
      const writer = new PostWriter(101, ZONE)
      const post = aPost({ date: DATE })
      return () => writer.save(post)
    },
  ],
  [
    'the connection of an account',
    'GET',
    'api/admin/gmb-location-connection',
    async () => {
      const attempt = new ConnectionAttempt()
      // The accounts are loaded with the same attempt that later connects, and before the test
      // plans its page, so this step isn't hit by it.
      const [account] = (await connectionsService.getGmbAccounts(attempt))!
      return async () => {
        // A refusal comes back as a falsy value here, not as an error. Throwing makes it look like
        // the other changes' failures to the tests.
        if (!(await connectionsService.connectGmb(attempt, account!.locationId))) throw new Error('Not bound')
      }
    },
  ],
]

describe.each(CHANGES)('a web page in answer to %s', (_name, method, path, begin) => {
  // Counts by method too, so that other kinds of request to the same path don't count as tries.
  const sent = async () => (await service.requests(path)).filter(one => one.method === method).length

  it('is a failure, after which a repeat makes the change', async () => {
    const change = await begin()
    // Planned after `begin`, whose own requests should get their normal answers.
    await service.planAnswer({ method, path, page })
    await expect(change()).rejects.toBeDefined()
    await change()
    // The failed try and the repeat: the second must really go out, not be taken for done.
    expect(await sent()).toBe(2)
  })

  it('is no reason to make the change twice', async () => {
    const change = await begin()
    await service.planAnswer({ method, path, page, carriedOut: true })
    // Must resolve, although the answer was a page as before; only `carriedOut` differs.
    await change()
    expect(await sent()).toBe(1)
  })
})

it.each([
  ['an empty user status', 'api/admin/userstatus', { body: '' }],
  ['half a user status', 'api/admin/userstatus', { page: '{"userId":1,"username":"mar' }],
  ['empty settings', 'api/user/settings', {}],
])('%s fails the start, and the user stays signed in', async (_case, path, answer) => {
  // Account and stored sign-in are noted before the bad answer is planned, to compare with
  // afterwards.
  const account = statusManager.getCurrentAccount().value
  const stored = await stgAuthData.get()
  await service.planAnswer({ path, status: 200, ...answer })
  await expect(accountService.loginWithStorageAuthData()).rejects.toMatchObject({ kind: 'unknown' })
  // `toBe` asks for the very same object, so even an equal copy put in its place would fail.
  expect(statusManager.getCurrentAccount().value).toBe(account)
  expect(await stgAuthData.get()).toEqual(stored)
})

it.each([
  ['a post', () => postsRepository.find(1, 101)],
  ['the reminders', () => schedulerService.getNotificationsConfig(101)],
])('an empty answer about %s is a failure, not that there is none', async (_name, load) => {
  // Status 200 without a body: the status alone would pass for success.
  await service.planAnswer({ path: 'api/v2/scheduler/*', status: 200 })
  await expect(load()).rejects.toBeDefined()
})

const days = { start: DATE, end: DATE }
/**
 * No metrics are needed, since the load is expected to fail before there are rows to show.
 */
const { getCompetitors } = competitorOperations('instagram', () => ({ metrics: {} }))

it.each([
  ['The planner', () => schedulerService.getScheduledPostsByDay(days, ZONE)],
  ['A table', () => getCompetitors(days, ZONE)],
  ['A chart', () => instagramService.getTypesStats(days)],
])('%s says that a web page is a failure, not that there is nothing', async (_name, load) => {
  // The pattern covers every path, so it doesn't matter which endpoints a loader asks.
  await service.planAnswer({ path: '*', page })
  await expect(load()).rejects.toBeDefined()
})
