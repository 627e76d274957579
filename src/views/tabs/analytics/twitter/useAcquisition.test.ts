import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { useDemoService } from '@/test/service'
import { handleGenericServiceError } from '@/utils/ui/errors'
import { useAcquisition } from './useAcquisition'

vi.mock('@/utils/ui/errors')

const FOLLOWS = 'api/stats/twEvents/follows'
const FOLLOW = 'api/stats/twitter/follow'

const service = useDemoService()
let page: ReturnType<typeof useAcquisition>

async function loaded() {
  await nextTick()
  await vi.waitUntil(() => !page.loading.value, { timeout: 4000 })
}
/** The first page is there at the start, though not all of its rows are shown. */
async function showFirstPage() {
  while (page.users.value.length < 100) await page.loadMore()
}
const stranger = () => page.users.value.find(user => !user.isFollowedByMe)!

beforeEach(async () => {
  vi.clearAllMocks()
  await service.signIn('marta')
  statusManager.setCurrentBrand(aBrand())
  const app = createApp({
    setup() {
      page = useAcquisition()
      return () => null
    },
  })
  app.mount(document.createElement('div'))
  onTestFinished(() => app.unmount())
  await loaded()
})

it('shows some rows at a time, and asks again for a page that failed', async () => {
  expect(page.users.value).toHaveLength(20)
  await showFirstPage()
  await service.planAnswer({ path: FOLLOWS, status: 500 })
  await expect(page.loadMore()).rejects.toBeDefined()
  await page.loadMore()
  const pages = (await service.requests(FOLLOWS)).map(({ query }) => new URLSearchParams(query).get('page'))
  expect(pages).toEqual(['1', '2', '2'])
  expect(page.users.value).toHaveLength(120)
})

it('keeps a late page, and the rows before a failure, out of the other list', async () => {
  await showFirstPage()
  await service.planAnswer({ path: FOLLOWS, hold: 'late' })
  await service.planAnswer({ path: 'api/stats/twEvents/unfollows', status: 500 })
  const late = page.loadMore()
  page.kind.value = 'unfollows'
  await loaded()
  await service.release('late')
  await late
  expect([page.failed.value, page.users.value]).toEqual([true, []])
})

it('follows once, for the brand of the tap, and shows it in a list that loads meanwhile', async () => {
  const user = stranger()
  await service.planAnswer({ path: FOLLOW, hold: 'slow' })
  const first = page.toggleFollow(user)
  expect(page.isFollowed(user)).toBe(true)
  await page.toggleFollow(user)
  await page.reload()
  const again = page.users.value.find(({ twitterId }) => twitterId === user.twitterId)!
  await service.release('slow')
  await first
  expect(page.isFollowed(again)).toBe(true)

  const undone = page.toggleFollow(again)
  statusManager.setCurrentBrand(aBrand({ id: 402 }))
  await undone
  const sent = await service.requests('api/stats/twitter/*follow')
  const query = { userId: '1', blogId: '101', userid: user.twitterId, screenname: user.screenName }
  expect(sent.map(({ path }) => path.split('/').at(-1))).toEqual(['follow', 'unfollow'])
  expect(sent.map(each => Object.fromEntries(new URLSearchParams(each.query)))).toEqual([query, query])
})

it.each([{ status: 403 }, { cut: true }])('takes a follow back and says so after %j', async failure => {
  const user = stranger()
  await service.planAnswer({ path: FOLLOW, ...failure })
  await page.toggleFollow(user)
  expect(page.isFollowed(user)).toBe(false)
  expect(handleGenericServiceError).toHaveBeenCalledOnce()

  await page.toggleFollow(user)
  await page.reload()
  expect(page.users.value.find(({ twitterId }) => twitterId === user.twitterId)?.isFollowedByMe).toBe(true)
})

it('leaves a follow as it is when only its answer was lost', async () => {
  await showFirstPage()
  await page.loadMore()
  const user = page.users.value.findLast(({ isFollowedByMe }) => !isFollowedByMe)!
  await service.planAnswer({ path: FOLLOW, carriedOut: true, cut: true })
  await page.toggleFollow(user)
  expect(page.isFollowed(user)).toBe(true)
  expect(handleGenericServiceError).not.toHaveBeenCalled()
})
