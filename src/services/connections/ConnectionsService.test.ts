/*
 * Runs the connections service against the demo service and checks what the current brand shows
 * after answers are lost, delayed or refused. Each test starts signed in on brand 104, with a
 * fresh attempt on that brand and the id of a location that can be bound. Failures are planned for
 * a path just before the call under test. Changes by somebody else go to the demo service with a
 * plain `fetch`, past the app's own state, so the app learns of them when it next reads the brand.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { ConnectionChange } from '../../../demo/areas/connections/index.ts'
import { accountService } from '@/services/settings/account/AccountService'
import { FACEBOOK, GOOGLE_MY_BUSINESS, TWITCH } from '@/services/settings/brand/helpers/network.helpers'
import { statusManager } from '@/services/StatusManager'
import { stgAuthData, stgBlogId } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'
import { openAlert } from '@/utils/overlays/dialogs'
import { ConnectionAttempt } from './ConnectionAttempt'
import { connectionsService } from './ConnectionsService'

vi.mock('@/utils/overlays/dialogs')
// `ended` is resolved from the start, so the reload that follows a closed page runs without
// anybody closing a window.
vi.mock('@/platform/browser', () => ({ openAuthWindow: async () => ({ ended: Promise.resolve('closed') }) }))

const service = useDemoService()

/** Has Instagram, and Google's authorisation without a location. */
const HALF_WAY = 104
const BINDING = 'api/admin/gmb-location-connection'

const location = () => statusManager.getCurrentBrandNetworkConnection(GOOGLE_MY_BUSINESS)?.accountName
const elsewhere = (change: ConnectionChange) =>
  fetch('http://localhost/demo/connections', { method: 'POST', body: JSON.stringify(change) })
/**
 * Leaves `attempt` as it is: it keeps the brand on which it was made.
 */
const switchTo = (id: number) => accountService.loadAccountBrands(statusManager.getCurrentAccount().value, id)

let attempt: ConnectionAttempt
let locationId: string

beforeEach(async () => {
  // The mock is shared by all tests here, and some of them count its calls.
  vi.mocked(openAlert).mockClear()
  await service.signIn('marta')
  // Has to be stored before the account is loaded, and the attempt made after that, since an
  // attempt takes whichever brand is current at its creation.
  await stgBlogId.set(HALF_WAY)
  await accountService.loadAccount()
  attempt = new ConnectionAttempt()
  locationId = (await connectionsService.getGmbAccounts(attempt))![0]!.locationId
})

it('takes back an unused authorisation, and none on which a connection rests', async () => {
  // The removal is made but its answer is cut, so the withdrawal has to learn from a new read of
  // the brand that the authorisation is gone.
  await service.planAnswer({ path: 'api/connections/gmb', carriedOut: true, cut: true })
  await connectionsService.withdrawAuthorization(attempt, GOOGLE_MY_BUSINESS)
  // The brand has no Facebook account, but its Instagram connection counts as resting on Facebook,
  // so this one ends in a mere reload.
  await connectionsService.withdrawAuthorization(attempt, FACEBOOK)
  expect(statusManager.getCurrentBrand().value.authorizations).toEqual([
    'facebook',
    'instagram',
    'facebookAds',
  ])
})

it.each([
  ['a pick', () => connectionsService.connectGmb(attempt, locationId)],
  ['Cancel', () => connectionsService.withdrawAuthorization(attempt, GOOGLE_MY_BUSINESS)],
])('shows an account that was bound elsewhere meanwhile, and %s leaves it alone', async (_case, act) => {
  // The attempt was made while the brand had no location, so this one is unknown to it. A pick
  // then counts as overtaken, and a withdrawal finds a connection resting on the authorisation.
  await elsewhere({ brandId: HALF_WAY, connect: 'gmb' })
  await act()
  expect(location()).toBe('New Venture Elsewhere')
})

it('lets a withdrawal wait for the binding before it', async () => {
  await service.planAnswer({ path: BINDING, delay: 20 })
  // Not awaited, so that the withdrawal is queued while the binding is still on its way. Out of
  // turn it would read a brand without a location and remove the authorisation.
  void connectionsService.connectGmb(attempt, locationId)
  await connectionsService.withdrawAuthorization(attempt, GOOGLE_MY_BUSINESS)
  expect(location()).toBe('New Venture')
  expect(await service.requests('api/connections/gmb')).toEqual([])
})

it('binds and removes on the brand of the tap, also when an answer is lost', async () => {
  // The attempt still belongs to 104. Its requests must go there, while 101, now on the screen,
  // keeps its own location.
  await switchTo(101)
  expect(await connectionsService.connectGmb(attempt, locationId)).toBe(true)
  await service.planAnswer({ path: 'api/connections/instagram', carriedOut: true, status: 504 })
  await connectionsService.disconnectProvider(attempt, 'instagram')
  await switchTo(101)
  expect(location()).toBe('Café Lumbre')
  await switchTo(HALF_WAY)
  expect(statusManager.getCurrentBrand().value.connections).toMatchObject([{ accountName: 'New Venture' }])
})

it.each([
  ['its own answer', { path: '*gmb*', carriedOut: true, status: 504 }],
  ['the reload after it', { path: 'api/admin/profile', status: 503 }],
])('shows a binding and a removal as made when only %s is lost', async (_case, lost) => {
  // A binding reads the brand once beforehand.
  await service.planAnswer({ ...lost, skip: lost.path.endsWith('profile') ? 1 : 0 })
  // In the second case the skip spares the read before the binding, and the reload after it fails.
  // A further read then shows a location that the attempt didn't know, which counts as bound.
  expect(await connectionsService.connectGmb(attempt, locationId)).toBe(true)
  expect(location()).toBe('New Venture')

  // Needs no skip, as `disconnectProvider` sends its request without reading the brand first.
  await service.planAnswer(lost)
  await connectionsService.disconnectProvider(new ConnectionAttempt(), 'gmb')
  expect(location()).toBeUndefined()
  expect(openAlert).not.toHaveBeenCalled()
})

it("shows what was connected on the service's page, though requests after the return are lost", async () => {
  await elsewhere({ brandId: HALF_WAY, connect: 'twitch' })
  await service.planAnswer({ path: 'api/admin/profile', cut: true, times: 3 })
  await connectionsService.connectNetworkThroughBrowser(attempt, TWITCH)
  // Two in a row are told of. The third, which follows the tap on Retry, isn't.
  await vi.waitFor(() => expect(openAlert).toHaveBeenCalledOnce())
  const [, retry] = vi.mocked(openAlert).mock.lastCall![3]!
  void retry!.handler!(undefined)
  await vi.waitFor(() => expect(statusManager.getCurrentBrandNetworkConnection(TWITCH)).toBeDefined())
  expect(openAlert).toHaveBeenCalledOnce()
})

it("keeps the brand's accounts when a refresh fails half-way", async () => {
  await service.planAnswer({ path: 'api/admin/profile', status: 500 })
  await expect(accountService.loadAccount()).rejects.toThrow()
  // `toBe` compares identity: the failed load must leave the very same record in place, not an
  // equal copy.
  expect(statusManager.getCurrentBrand().value).toBe(attempt.brand)
})

it('takes a refused binding in silence', async () => {
  expect(await connectionsService.connectGmb(attempt, 'unknown')).toBe(false)
  expect(openAlert).not.toHaveBeenCalled()
})

it('takes an answer that is no listing for a failure, not for an empty one', async () => {
  // An empty listing would give an empty array and no alert.
  await service.planAnswer({ path: 'api/admin/gmb-user-accounts', status: 200 })
  expect(await connectionsService.getGmbAccounts(attempt)).toBeUndefined()
  expect(openAlert).toHaveBeenCalledOnce()
})

it.each([
  ['a sound link', {}, 302],
  ['a wrong token', { userToken: 'guessed' }, 403],
  ['a role that may not edit', { blogId: '201' }, 403],
  ['a way back to another site', { returnPage: 'https://evil.example/' }, 400],
])("the demo service's page answers %s", async (_case, changed, status) => {
  const { userToken } = (await stgAuthData.get())!
  const sound = { from: 'gmb', blogId: '103', userId: '1', userToken, returnPage: 'http://localhost/' }
  // The later spread wins, so each refused link differs from the sound one in a single parameter,
  // which must be the cause of its status.
  const query = new URLSearchParams({ ...sound, ...changed })
  expect((await fetch(`http://localhost/socialConnection?${query}`)).status).toBe(status)
})
