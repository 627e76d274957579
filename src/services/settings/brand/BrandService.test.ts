/*
 * Runs the brand service against a demo service whose answers can be made to fail, get lost or
 * come late. Each test signs a user in, loads the account, and then compares the shared status
 * state with what the service holds. The main concern is that a change hits the right brand, and
 * that a removal is sent once even if its outcome was unclear at first.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import { admin } from '@/api/v1/AdminRepository'
import { accountService } from '@/services/settings/account/AccountService'
import { brandService } from '@/services/settings/brand/BrandService'
import type { Brand } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { stgBlogId } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'

const service = useDemoService()
const account = statusManager.getCurrentAccount()
const current = statusManager.getCurrentBrand()

const ids = () => account.value.brands?.map(({ id }) => id)
const brandOf = (id: number) => account.value.brands?.find(brand => brand.id === id) as Brand

async function restore(username: string) {
  await service.signIn(username)
  await accountService.loadAccount()
}

// The status state is shared by the whole module, so one test's user and brands would leak into
// the next.
beforeEach(() => statusManager.cleanStatusData())

it('changes the brand that it was asked to change, though another one is current by then', async () => {
  await restore('marta')
  const { id } = current.value
  // Not awaited on purpose: the brand id is fixed when the call starts, so the switch to 103 falls
  // into the middle of the change.
  const saving = brandService.updateBrandInfo('Café Brasa', '')
  statusManager.setCurrentBrand(brandOf(103))
  await saving

  expect(brandOf(id).name).toBe('Café Brasa')
  expect(current.value.name).toBe('Obrador Nube')
  // Asks the service itself, since the local records alone wouldn't show which brand was renamed
  // there.
  const { data } = await admin.simpleBrands()
  expect(data!.map(({ label }) => label).slice(0, 3)).toEqual([
    'Café Brasa',
    'Lumbre Brooklyn',
    'Obrador Nube',
  ])
})

it('keeps a name and a picture that have changed in another window since', async () => {
  await restore('marta')
  const [first, second] = current.value.connections.map(({ avatarUrl }) => avatarUrl)
  // Goes past the brand service, as another window would, so the local record still has the old
  // name and only a fresh fetch can bring in the new one.
  await admin.updateBrandInfo('Café Brasa', undefined, 101)
  await brandService.updateBrandInfo(undefined, first)
  expect(current.value).toMatchObject({ name: 'Café Brasa', logoUrl: first })

  await admin.updateBrandInfo('Café Brasa', second, 101)
  await brandService.updateBrandInfo('Café Lumbre', undefined)
  // The reload shows that the service kept the second picture too, not just the local record.
  await accountService.loadAccount()
  expect(current.value).toMatchObject({ name: 'Café Lumbre', logoUrl: second })
})

it('leaves a brand as it was when the change is refused', async () => {
  await restore('marta')
  await expect(brandService.updateBrandTimezone('Mars/Olympus')).rejects.toMatchObject({
    kind: 'bad-parameters',
  })
  expect(current.value.timezone).toBe('Europe/Madrid')
})

it('takes over a change of which only the answer is lost', async () => {
  await restore('marta')
  // The request takes effect but its answer never arrives.
  const lost = { carriedOut: true, cut: true }
  await service.planAnswer({ path: 'api/profile/timezone', ...lost })
  await service.planAnswer({ path: 'api/admin/update-label-blog', ...lost })
  await brandService.updateBrandTimezone('Asia/Tokyo')
  await brandService.updateBrandInfo('Café Brasa', current.value.logoUrl ?? '')
  expect(current.value).toMatchObject({ timezone: 'Asia/Tokyo', name: 'Café Brasa' })
})

it("knows the plan of a shared brand's owner", async () => {
  await restore('iris')
  expect(await brandService.getBrandSubscription(201)).toMatchObject({ plan: { maxBrands: 10 } })
})

describe('removing the current brand', () => {
  // Each row gives the user, the method, the brand to remove and the one expected to follow it.
  it.each([
    ['an own one', 'marta', 'deleteBrand', 101, 102],
    ['a shared one', 'iris', 'deleteSharedBrand', 201, 301],
  ] as const)('%s makes the next one current', async (_case, username, remove, id, next) => {
    await restore(username)
    await brandService[remove](account.value, current.value)
    expect(ids()).not.toContain(id)
    expect(current.value.id).toBe(next)
    expect(await stgBlogId.get()).toBe(next)
  })

  it('leaves the null brand when none is left', async () => {
    await restore('finn')
    await brandService.deleteBrand(account.value, current.value)
    expect(statusManager.isBrandDefined()).toBe(false)
    expect(await stgBlogId.get()).toBeUndefined()
    // An account without brands must still load, or its user could not get back in.
    await expect(accountService.loadAccount()).resolves.toBe(true)
  })

  it('changes nothing when it fails, and a repeat removes it', async () => {
    await restore('marta')
    await service.planAnswer({ path: 'api/admin/delete-profile', status: 500 })
    // Taken before the attempt: the local list is only touched once the removal has succeeded.
    const brands = ids()
    await expect(brandService.deleteBrand(account.value, current.value)).rejects.toMatchObject({
      kind: 'unknown',
    })
    expect([ids(), current.value.id]).toEqual([brands, 101])
    await brandService.deleteBrand(account.value, current.value)
    expect(current.value.id).toBe(102)
  })

  it('goes on with the next one when the list fails to load, and a repeat removes no second brand', async () => {
    await restore('marta')
    // Held on to because current.value is brand 102 after the first try, and a repeat with that
    // would remove a second brand.
    const removed = current.value
    await service.planAnswer({ path: 'api/admin/simpleProfiles', status: 500 })
    await expect(brandService.deleteBrand(account.value, removed)).rejects.toBeDefined()
    expect([ids()?.includes(101), current.value.id]).toEqual([false, 102])

    await brandService.deleteBrand(account.value, removed)
    // Brand 101 has already left the local records, so the repeat skips the request and only loads
    // the list.
    expect(await service.requests('api/admin/delete-profile')).toHaveLength(1)
    expect(current.value.id).toBe(102)
  })

  it.each([
    ['no answer', { cut: true }],
    ['a gateway time-out', { status: 504 }],
  ])('finds out by itself that a removal with %s took place', async (_case, failure) => {
    await restore('marta')
    await service.planAnswer({ path: 'api/admin/delete-profile', carriedOut: true, ...failure })
    await brandService.deleteBrand(account.value, current.value)
    expect([ids()?.includes(101), current.value.id]).toEqual([false, 102])
  })

  it('looks again before a repeat when the first look failed, too', async () => {
    await restore('marta')
    const removed = current.value
    await service.planAnswer({ path: 'api/admin/delete-profile', carriedOut: true, status: 504 })
    // The look at the list fails as well, so the first try ends without knowing whether the brand
    // is gone.
    await service.planAnswer({ path: 'api/admin/simpleProfiles', status: 504 })
    await expect(brandService.deleteBrand(account.value, removed)).rejects.toBeDefined()

    await brandService.deleteBrand(account.value, removed)
    // Here the brand may still be in the local records, so it is the look at the service's list
    // before the repeat that prevents a second request.
    expect(await service.requests('api/admin/delete-profile')).toHaveLength(1)
    expect(current.value.id).toBe(102)
  })
})
