/*
 * Checks the defaults a plan gets when the service leaves fields out, how a free plan is
 * recognised, and that missing settings give no plan.
 */
import { expect, it } from 'vitest'
import { mapSubscriptionPlanRawToPlan, mapUserSettingsRawToPlan } from './plan.mapper'

it('gives a plan that says nothing the smallest limits', () => {
  // toEqual ignores keys that are undefined, so historyMaxDays may be missing from the expected
  // plan.
  expect(mapSubscriptionPlanRawToPlan({ id: 'PRO', historyMaxDays: null })).toEqual({
    planId: 'PRO',
    whiteLabel: false,
    maxBrands: 1,
    downloadReport: false,
    useReportTemplates: false,
    competitors: false,
    competitorsRestrictions: { facebook: 0, instagram: 0, twitch: 0, twitter: 0, youtube: 0 },
    shareBrands: false,
    maxPosts: 0,
    isFree: false,
    maxAICopiesByBrandPerMonth: 0,
    api: false,
    multipleBioboards: false,
    lookerStudio: false,
  })
})

it('keeps a limit of zero', () => {
  // Guards the use of ?? for the default: with || the 0 would turn into 1.
  expect(mapSubscriptionPlanRawToPlan({ id: 'PRO', profiles: 0 }).maxBrands).toBe(0)
})

// The search for 'FREE' minds the case, so 'freelancer' does not count, and it has to cope with
// numbers and missing identifiers.
it.each([
  ['2024_FREE_V2', true],
  ['freelancer', false],
  [12, false],
  [undefined, false],
])('the plan %s is free: %s', (id, isFree) => {
  expect(mapSubscriptionPlanRawToPlan({ id }).isFree).toBe(isFree)
})

it.each([undefined, {}, { subscription: null }, { subscription: { plan: null } }])(
  'finds no plan in %o',
  settings => expect(mapUserSettingsRawToPlan(settings)).toBeUndefined(),
)
