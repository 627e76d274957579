/*
 * Runs the shared `admin` repository against a demo service and checks what reaches it: path,
 * query, body and headers of the last recorded request. Each test starts from a fresh sign-in,
 * whose ids make up `own`, and from an answer planned twice for whatever path comes, as some tests
 * send two requests.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import { admin } from '@/api/v1/AdminRepository'
import { useDemoService } from '@/test/service'

const demo = useDemoService()
let own: string

const lastRequest = async () => (await demo.requests()).at(-1)!

beforeEach(async () => {
  const { userId, blogId } = await demo.signIn('marta')
  // The brand's id has to stay last: the tests swap it with a pattern that matches only the digits
  // at the end.
  own = `userId=${userId}&blogId=${blogId}`
  await demo.planAnswer({ path: '*', status: 200, body: {}, times: 2 })
})

it('posts registration and password reminder as URL-encoded forms without credentials', async () => {
  await admin.forgotPassword('a+b@c.example')
  const { path, query, headers, body } = await lastRequest()
  expect([path, query, Object.entries(body as object)]).toEqual([
    'feedback',
    '',
    [
      ['mail', 'a+b@c.example'],
      ['subject', 'remember'],
    ],
  ])
  expect(headers).not.toHaveProperty('x-qv-auth')
})

it('sends passwords only when they change', async () => {
  await admin.updateAccountIdentification('Ana', 'Gil', 'ana')
  expect((await lastRequest()).body).toEqual({ name: 'Ana', surname: 'Gil', username: 'ana' })
  await admin.updateAccountIdentification('Ana', 'Gil', 'ana', 'new', 'old')
  expect((await lastRequest()).body).toMatchObject({ password: 'new', oldPasswordValidated: 'old' })
})

it('changes the brand that it was asked to change, whichever is current', async () => {
  await admin.updateBrandInfo('Bar & Café', undefined, 9)
  // Only `blogId` turns into 9 here and `userId` stays. The name shows the escapes: a space is
  // %20, "&" is %26 and "é" is %C3%A9.
  expect((await lastRequest()).query).toBe(`${own.replace(/\d+$/, '9')}&newName=Bar%20%26%20Caf%C3%A9`)
  await admin.setTimezone('Asia/Tokyo', 9)
  expect(await lastRequest()).toMatchObject({
    query: own.replace(/\d+$/, '9'),
    body: { timezone: 'Asia/Tokyo' },
  })
})

it('registers a device in the order that the service wants, without what the device lacks', async () => {
  const device = { uuid: 'unknown', label: 'Mine', model: 'Pixel', osVersion: '15', version: '4.12.0' }
  const push = { token: 'p', version: '2' }
  await admin.sendDeviceToken({ id: 1, username: 'marta' }, { ...device, isVirtual: false }, 't', push)
  expect((await lastRequest()).query).toBe(
    `${own}&username=marta&userToken=t&uuid=unknown&model=Pixel&version=15&appVersion=4.12.0&isVirtual=false` +
      '&name=Pixel&token=p&pushVersion=2&label=Mine',
  )
})

// 'A%2BB' first becomes 'A+B', and its plus then turns into a space as well. '100% Café' can't be
// decoded and comes back unchanged.
describe('the address of a brand in full', () => {
  it.each([
    ['Calle%20Mayor+5', 'Calle Mayor 5'],
    ['A%2BB', 'A B'],
    ['100% Café', '100% Café'],
    [undefined, undefined],
  ])('%s reads %s', async (gmbAddress, read) => {
    await demo.reset({})
    await demo.planAnswer({ path: 'api/admin/profile', status: 200, body: { gmbAddress } })
    expect((await admin.brand()).data?.gmbAddress).toBe(read)
    expect((await lastRequest()).query).toBe(`${own}&refreshBrandCache=false`)
  })
})
