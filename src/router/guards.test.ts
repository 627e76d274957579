/*
 * Runs `globalGuard` against the shared `statusManager`, so each test sets the state that it needs
 * before it asks. The table gives a path, the way out that the guard must name, and, where the
 * defaults don't do, a brand and the page's meta; `undefined` means that the navigation may
 * proceed. The two tests after it cover a brand that isn't fully loaded and the welcome slides.
 */
import { expect, it } from 'vitest'
import { globalGuard } from '@/router/guards'
import type { RouteMeta } from '@/router/records'
import { ACCOUNT_NULL } from '@/services/settings/account/helpers/account.helpers'
import {
  mapPublicBlogLiteRawToBrand,
  mapPublicBlogRawToBrand,
} from '@/services/settings/brand/mappers/brand.mappers'
import type { PublicBlogRaw } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'

const USER = 7

/**
 * The signed-in user, 7, owns this brand. It has a Facebook group and Twitch but no Facebook page,
 * and the rows on connection kinds depend on that.
 */
const aBrand = (given: Partial<PublicBlogRaw> = {}): PublicBlogRaw => ({
  id: 42,
  isShared: false,
  ownerUserId: USER,
  role: '',
  facebookGroupId: 'set',
  twitch: 'set',
  ...given,
})
/**
 * Owner 8 is not user 7, so the actions listed here decide what the user may open.
 */
const withRole = (...actions: string[]) =>
  aBrand({
    ownerUserId: 8,
    brandRole: { type: 'USER', name: '', actions: Object.fromEntries(actions.map(action => [action, true])) },
  })

const ANALYTICS = '/tabs/analytics'
const PLANNER = '/tabs/scheduler'
const SETTINGS = '/tabs/settings'
const forPages = { connectionKind: 'page' } as const

it.each<[string, string, string | undefined, PublicBlogRaw?, RouteMeta?]>([
  ['no sign-in while signed in', '/login', ANALYTICS],
  ['a network of the brand', `${ANALYTICS}/twitch/growth?from=tabs`, undefined],
  ['another network', `${ANALYTICS}/gmb`, ANALYTICS],
  ['pages of all networks', `${ANALYTICS}/summary/followers`, undefined],
  [
    'no page without any connection',
    `${ANALYTICS}/list-reports`,
    ANALYTICS,
    aBrand({ facebookGroupId: null, twitch: null }),
  ],
  ['the tab itself always', ANALYTICS, undefined, aBrand({ facebookGroupId: null, twitch: null })],
  ['another kind of connection', `${ANALYTICS}/facebook/growth`, ANALYTICS, aBrand(), forPages],
  ['the right kind', `${ANALYTICS}/facebook/growth`, undefined, aBrand({ facebook: 'set' }), forPages],
  ['a brand that can publish', `${PLANNER}/day`, undefined],
  ['a brand that cannot', `${PLANNER}/day`, PLANNER, aBrand({ facebookGroupId: null })],
  ['a tab that the role allows', '/tabs/inbox/5', undefined, withRole('viewInbox')],
  ['a tab that it does not', PLANNER, SETTINGS, withRole('viewInbox')],
  ["a page's own rule", `${SETTINGS}/developer?x=1`, SETTINGS, aBrand(), { guard: () => false }],
  ['a menu entry without a page', `${SETTINGS}/device`, SETTINGS, aBrand(), { click: () => {} }],
])('%s: %s', async (_case, fullPath, fallback, raw = aBrand(), meta = {}) => {
  const target = { fullPath, meta, name: undefined }
  statusManager.cleanStatusData()
  // Without an account even a refused path passes, so every row also shows that the checks start
  // with the sign-in.
  expect(globalGuard(target)).toBeUndefined()

  await statusManager.setCurrentAccount({ ...ACCOUNT_NULL, id: USER })
  statusManager.setCurrentBrand(mapPublicBlogRawToBrand(raw))
  expect(globalGuard(target)).toBe(fallback)
})

// The table refuses this same path for the same brand once it is mapped in full, because its only
// Facebook connection is a group.
it('leaves the kind open until the brand is there in full', async () => {
  await statusManager.setCurrentAccount({ ...ACCOUNT_NULL, id: USER })
  statusManager.setCurrentBrand(mapPublicBlogLiteRawToBrand(aBrand()))
  expect(
    globalGuard({ fullPath: `${ANALYTICS}/facebook/growth`, meta: forPages, name: undefined }),
  ).toBeUndefined()
})

// The path has no "tabs" in it, so the route's name alone lets it through.
it('lets the welcome slides show at any time', async () => {
  await statusManager.setCurrentAccount({ ...ACCOUNT_NULL, id: USER })
  expect(globalGuard({ fullPath: '/welcome-slider', meta: {}, name: 'WelcomeSlider' })).toBeUndefined()
})
