/*
 * Checks the streaming request of the base class through a small subclass, as `getStream` is
 * protected. Each test signs in or out, sends a download and compares what the demo service
 * received.
 */
import { expect, it } from 'vitest'
import { Repository } from '@/api/Repository'
import { BRAND_NULL } from '@/services/settings/brand/helpers/brand.helpers'
import { statusManager } from '@/services/StatusManager'
import { stgAuthData } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'

const demo = useDemoService()

class Downloads extends Repository {
  csv = (params?: Record<string, unknown>) =>
    this.getStream('api/csv', { params, headers: { Accept: 'text/csv' } })
}

it('streams with the stored credentials and leaves the status to the caller', async () => {
  const { userId, userToken, blogId } = await demo.signIn('marta')
  await demo.planAnswer({ path: 'api/csv', status: 500, times: 2 })
  // A 500 resolves here, since `fetch` doesn't reject on a status. `none` is undefined and gets no
  // place in the query.
  expect((await new Downloads().csv({ name: 'a b', none: undefined })).status).toBe(500)
  await new Downloads().csv({ blogId: 9 })

  const [first, second] = await demo.requests('api/csv')
  expect(first).toMatchObject({
    query: `userId=${userId}&blogId=${blogId}&name=a+b`,
    headers: { 'x-qv-auth': userToken, accept: 'text/csv' },
  })
  // The caller's 9 replaces the stored brand but keeps its second place, because a spread doesn't
  // move a key that already exists.
  expect(second?.query).toBe(`userId=${userId}&blogId=9`)
})

it('streams for the new brand right after a switch', async () => {
  await demo.signIn('marta')
  await demo.planAnswer({ path: 'api/csv', status: 500 })
  statusManager.setCurrentBrand({ ...BRAND_NULL, id: 102 })
  await new Downloads().csv()
  expect((await demo.requests('api/csv'))[0]?.query).toContain('blogId=102')
})

it('sends nothing while nobody is signed in', async () => {
  await stgAuthData.clear()
  await expect(new Downloads().csv()).rejects.toThrow()
  // The error is thrown before `fetch` is reached.
  expect(await demo.requests()).toEqual([])
})
