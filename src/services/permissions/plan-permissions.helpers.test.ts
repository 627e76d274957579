/*
 * Checks what a plan allows at a given usage. Each row overrides a few fields of a mapped plan and
 * states the answer, with the rows in pairs around a limit where there is one.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { mapSubscriptionPlanRawToPlan } from '@/services/settings/common/mappers/plan.mapper'
import type { Plan } from '@/services/settings/common/models'
import { PlanPermission, type PlanUsage } from './models'
import { hasPlanPermissions } from './plan-permissions.helpers'

// Fixes the clock at 10 April 2024, 9:00 local time, as months count from zero. The history rows
// depend on it.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 3, 10, 9) })
})
afterEach(() => {
  vi.useRealTimers()
})

const aPlan = (fields: Partial<Plan> = {}): Plan => ({
  ...mapSubscriptionPlanRawToPlan({ id: 'PRO' }),
  ...fields,
})
/**
 * The rows show -1 as no limit, with 99 still allowed, and 0 as none at all. A network that isn't
 * listed is refused too.
 */
const competitors = { competitorsRestrictions: { instagram: 3, youtube: -1, twitch: 0 } }
/**
 * Gives the start of a period in milliseconds, in local time like the clock above.
 */
const startingOn = (...date: [number, number, number, number?]) => ({
  currentUsage: new Date(...date).getTime(),
})

const { AddBioboard, AddBrand, AddCompetitor, UseAI, UseHistoryDataDays, UseLinkedin } = PlanPermission

// A history limit of 0 days lets even 2014 through, unlike the 0 for AI copies, which refuses.
it.each<[boolean, PlanPermission, Partial<Plan>, PlanUsage | undefined]>([
  [true, AddBrand, { maxBrands: 1 }, undefined],
  [false, AddBrand, { maxBrands: 1 }, { currentUsage: 1 }],
  [true, AddCompetitor, competitors, { network: 'instagram', currentUsage: 2 }],
  [false, AddCompetitor, competitors, { network: 'instagram', currentUsage: 3 }],
  [true, AddCompetitor, competitors, { network: 'youtube', currentUsage: 99 }],
  [false, AddCompetitor, competitors, { network: 'twitch' }],
  [false, AddCompetitor, competitors, { network: 'facebook' }],
  [false, AddCompetitor, competitors, undefined],
  [true, AddBioboard, {}, { currentUsage: 0 }],
  [false, AddBioboard, {}, { currentUsage: 1 }],
  [false, UseAI, { maxAICopiesByBrandPerMonth: 0 }, undefined],
  [true, UseLinkedin, {}, undefined],
  [false, UseLinkedin, { isFree: true }, undefined],
  // Thirty days before yesterday, the 9th of April, is the 10th of March; the clocks change in between.
  [true, UseHistoryDataDays, { historyMaxDays: 30 }, startingOn(2024, 2, 10)],
  [false, UseHistoryDataDays, { historyMaxDays: 30 }, startingOn(2024, 2, 9, 23)],
  [true, UseHistoryDataDays, { historyMaxDays: 30 }, startingOn(2024, 3, 10)],
  [true, UseHistoryDataDays, { historyMaxDays: 0 }, startingOn(2014, 0, 1)],
  [false, UseHistoryDataDays, {}, undefined],
])('answers %s to %s with %o and %o', (granted, permission, plan, usage) => {
  expect(hasPlanPermissions(aPlan(plan), permission, usage)).toBe(granted)
})

it('refuses everything without a plan', () => {
  // Collecting the granted permissions makes a failure name them.
  const granted = Object.values(PlanPermission).filter(permission =>
    hasPlanPermissions(undefined, permission),
  )
  expect(granted).toEqual([])
})
