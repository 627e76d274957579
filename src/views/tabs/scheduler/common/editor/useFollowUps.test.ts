/*
 * Runs the watchers of useFollowUps against the demo service and reads the form they leave behind.
 * A case opens an editor base, its lists and the follow-ups in one effect scope, changes the form,
 * the current brand or a list, waits for a tick or for an answer, and compares the fields. Each
 * case gets a scope of its own that is stopped afterwards, so the watchers of one can't write into
 * the next. The brand that is open is 101, under which the defaults are stored.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { effectScope, type EffectScope, nextTick } from 'vue'
import { PUBLISHED } from '@/services/scheduler/models'
import { schedulerStorageService as storage } from '@/services/scheduler/SchedulerStorageService'
import { accountService } from '@/services/settings/account/AccountService'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import type { ConnectionKind } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { aBrand, aPost } from '@/test/builders'
import { useDemoService } from '@/test/service'
import { createEditorBase } from './editor-base'
import { createMedium, type EditorInputs } from './form'
import { useFollowUps } from './useFollowUps'
import { useLists } from './useLists'

const service = useDemoService()
const defaults = () => storage.getPostEditorConfigurationFromStorage(101)
let scope: EffectScope

beforeEach(async () => {
  await service.signIn('marta')
  await accountService.loadAccount()
  scope = effectScope()
})
afterEach(() => scope.stop())

/**
 * The lists come first because the follow-ups watch them. Spreading the configuration copies
 * references, so a test that writes to `global` or `linkedin` changes the form itself and sets off
 * the watchers.
 */
const open = (post?: EditorInputs['post']) =>
  scope.run(() => {
    const base = createEditorBase({ timezone: 'Europe/Madrid', post }, async () => undefined)
    const lists = useLists(base)
    useFollowUps(base, lists)
    return { ...base, ...base.form.configuration, lists }
  })!

/** Without a kind, as the short record of a brand has it. */
const withTiktok = (kind?: ConnectionKind) =>
  statusManager.setCurrentBrand(
    aBrand({ connections: [{ network: TIKTOK, kind }], authorizations: kind && [] }),
  )

describe("the brand's defaults", () => {
  it('start a new post, as far as the networks are connected', async () => {
    await storage.setPostEditorConfigurationInStorage(101, {
      networks: ['twitter', 'tiktok'],
      shortener: false,
      autoPublish: true,
    })
    // Of the two stored networks only TikTok is connected, so twitter is filtered out. The stored
    // autoPublish can't last either, as this account is known to be personal.
    withTiktok('personal')
    const { form, global } = open()
    await vi.waitFor(() => expect(global.shortener).toBe(false))
    expect([form.networks, global.autoPublish]).toEqual([['tiktok'], false])
  })

  it('are written for the brand of the opening, both at once', async () => {
    const { global, brand } = open(aPost({ shortener: true }))
    // The brand changes before the switches do. The defaults still go to 101, since the brand's id
    // was taken once at the opening.
    statusManager.setCurrentBrand(aBrand({ id: 102 }))
    // Both switches change within one tick, so their common watcher runs once and stores them in a
    // single write.
    Object.assign(global, { shortener: false, autoPublish: false })
    await vi.waitFor(async () => expect(await defaults()).toEqual({ shortener: false, autoPublish: false }))
    expect(brand.value.id).toBe(101)
  })
})

it.each([
  ['personal', undefined, false],
  ['company', undefined, true],
  ['personal', PUBLISHED, true],
] as const)(
  'a TikTok account counts as %s only once that is known (%j)',
  async (kind, status, autoPublish) => {
    // Without authorizations the account isn't yet judged personal, so autoPublish outlives the
    // first tick. The fuller record below turns it off for 'personal' alone; a published post has
    // no follow-ups at all.
    withTiktok()
    const { global } = open(aPost({ networks: ['tiktok'], autoPublish: true, status }))
    await nextTick()
    expect(global.autoPublish).toBe(true)
    withTiktok(kind)
    await nextTick()
    expect(global.autoPublish).toBe(autoPublish)
  },
)

it("LinkedIn's carousel needs two pictures, and brings a title only until the user has written one", async () => {
  const { form, linkedin } = open(aPost({ networks: ['linkedin'] }))
  const after = async (change: () => unknown) => {
    change()
    await nextTick()
    return [linkedin.publishImagesAsPDF, linkedin.documentTitle]
  }
  // New media go to the front, so a document added last becomes the first medium, whose title
  // LinkedIn takes over.
  const add = (type: 'image' | 'pdf', title: string) => form.media.unshift(createMedium({ type, title }))
  const turnOn = () => (linkedin.publishImagesAsPDF = true)

  await after(() => [add('image', 'IMG_1'), add('image', 'IMG_2')])
  expect(await after(turnOn)).toEqual([true, 'Image carousel'])
  expect(await after(() => (linkedin.publishImagesAsPDF = false))).toEqual([false, ''])
  await after(turnOn)
  linkedin.documentTitle = 'Spring'
  // Removes the oldest picture. One is left, which is too few for a carousel, but 'Spring' isn't
  // the standard title and so isn't cleared.
  expect(await after(() => form.media.pop())).toEqual([false, 'Spring'])
  await after(() => add('image', 'IMG_3'))
  expect(await after(turnOn)).toEqual([true, 'Spring'])
  expect(await after(() => add('pdf', 'Menu'))).toEqual([false, 'Menu'])
})

it("the ads account's late answer fills only what is still empty", async () => {
  const { facebook, lists } = open()
  facebook.boost = true
  await nextTick()
  // Typed while the request is under way, which the tick above has started.
  facebook.boostPayer = 'Typed meanwhile'
  // The beneficiary is filled after the payer in the same step, so once it is there the payer has
  // been decided too.
  await vi.waitFor(() => expect(facebook.boostBeneficiary).toBeTruthy())
  expect([facebook.boostPayer, lists.facebookAdsCurrency.value]).toEqual(['Typed meanwhile', 'EUR'])
})

it('the link to Bioboards goes with the last of them, since its field does', async () => {
  // Has to be planned before the opening, which asks for the Bioboards at once.
  await service.planAnswer({ path: 'api/v2/bio-boards/links', status: 200, body: { data: [] } })
  const { global, lists } = open(aPost({ bioboardsConfig: { ids: [2], targetUrl: 'https://a.test' } }))
  await lists.bioboards.load()
  await nextTick()
  expect(global.bioboardsConfig).toEqual({ ids: [], targetUrl: undefined })
})

it.each([
  ['are dropped when they no longer exist', 200, undefined, [undefined, [2]]],
  ['stay when the lists fail', 500, undefined, [{ id: 'gone' }, ['gone', 2]]],
  ['stay in a post that is only viewed', 200, PUBLISHED, [{ id: 'gone' }, ['gone', 2]]],
])('a stored board and Bioboards %s', async (_case, answer, status, expected) => {
  for (const path of ['api/v2/bio-boards/links', 'api/v2/scheduler/boards/pinterest']) {
    // The answer names its id as the text '2' while the post holds the number 2. Both are compared
    // as text, so 2 stays and 'gone' goes.
    await service.planAnswer({ path, status: answer, body: { data: [{ id: '2', name: 'Two' }] } })
  }
  const { pinterest, global, lists } = open(
    aPost({
      networks: ['pinterest'],
      status,
      pinterestData: { boardId: 'gone' },
      bioboardsConfig: { ids: ['gone', 2] },
    }),
  )
  await Promise.all([lists.bioboards.load(), lists.pinterestBoards.load()])
  await nextTick()
  expect([pinterest.board, global.bioboardsConfig.ids]).toEqual(expected)
})
