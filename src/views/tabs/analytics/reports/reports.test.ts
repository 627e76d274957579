/*
 * Checks the rules behind the report form without mounting it: which sections a brand gets, which
 * orders they offer, what a choice for all sections changes, and how the usage event names a
 * period. The sections come from the real configuration, so a change to the order options or the
 * default rows can break these expectations.
 */
import { describe, expect, it } from 'vitest'
import type { ReportSection } from '@/services/analytics/reports/models'
import {
  ALL_NETWORKS,
  FACEBOOK,
  FACEBOOK_ADS,
  GOOGLE_ADS,
  GOOGLE_MY_BUSINESS,
  LINKED_IN,
  TIKTOK,
  TIKTOK_ADS,
} from '@/services/settings/brand/helpers/network.helpers'
import type { Network, NetworkConnection } from '@/services/settings/brand/models'
import { eventPropertiesOf } from './report-request'
import {
  applyToAllSections,
  getAvailableSections,
  getOrderOptions,
  getSharedOrderOptions,
  type SectionChoice,
} from './report-sections'

/** LinkedIn is a personal profile. */
const sectionsOf = (...networks: Network[]) =>
  getAvailableSections(
    networks.map(
      network => ({ network, kind: network === LINKED_IN ? 'personal' : undefined }) as NetworkConnection,
    ),
  )

it('has a name for every order of every section', () => {
  const labels = sectionsOf(...ALL_NETWORKS)
    .flatMap(getOrderOptions)
    .map(({ label }) => label)
  // A label fails if it is empty, still shows its text key, or holds a character of the message
  // syntax.
  expect(labels.filter(label => !label || /evolution\.|[|@{]/.test(label))).toEqual([])
})

it('has one section for two accounts on a network, on if either has statistics', () => {
  const connections = [
    { network: FACEBOOK, kind: 'page' },
    { network: FACEBOOK, kind: 'group' },
    { network: TIKTOK, kind: 'personal' },
    { network: TIKTOK, kind: 'company' },
  ] as NetworkConnection[]
  // The summary comes first without any connection. TikTok is on because one of its two accounts
  // is not personal.
  expect(getAvailableSections(connections).map(({ name, active }) => [name, active])).toEqual([
    ['Summary', true],
    ['Facebook', true],
    ['TikTok', true],
  ])
})

describe('all sections at once', () => {
  it('are offered the orders that several know, and those in use only while several are on', () => {
    // The summary and this network have no order in common, and an order needs at least two
    // sections to be offered.
    expect(getSharedOrderOptions(sectionsOf(GOOGLE_MY_BUSINESS))).toEqual([])

    const sections = sectionsOf(FACEBOOK_ADS, GOOGLE_ADS, TIKTOK_ADS)
    // The summary is at index 0, so this switches off Facebook Ads.
    sections[1]!.active = false
    const options = getSharedOrderOptions(sections)
    expect(options).toContainEqual({ key: 'spent', label: 'Spent, Cost', inUse: true })
    // Still offered, as several sections know it, but fewer than two of those are now on.
    expect(options).toContainEqual({ key: 'purchaseROAS', label: 'ROAS', inUse: false })
  })

  const stateOf = ({ active, orderBy, rows }: ReportSection) => `${active ? 'on' : 'off'} ${orderBy} ${rows}`

  // The states are those of the summary, LinkedIn, Facebook Ads and Google Ads. The summary does
  // not know 'clicks', so it keeps 'impressions' but takes the 5 rows. LinkedIn, as a personal
  // profile, stays off even when all are shown.
  it.each<[string, SectionChoice, string[]]>([
    ['are shown', { active: true }, ['on impressions 5', 'off likes 20', 'on clicks 5', 'on clicks 5']],
    ['stay', { active: false }, ['on impressions 5', 'off likes 20', 'off impressions 20', 'on clicks 5']],
    [
      'are hidden',
      { active: false, inactive: true },
      ['off impressions 20', 'off likes 20', 'off impressions 20', 'off impressions 20'],
    ],
  ])('%s, and those that are on take the rows and an order that they know', (_case, switches, states) => {
    const sections = sectionsOf(LINKED_IN, FACEBOOK_ADS, GOOGLE_ADS)
    sections[2]!.active = false
    applyToAllSections(sections, { ...switches, orderBy: 'clicks', rows: 5 })
    expect(sections.map(stateOf)).toEqual(states)
  })
})

// Months count from 0. From 15 December to 14 January is one calendar month apart, so monthly;
// from 30 November to 1 January is two, so custom.
it.each([
  [new Date(2025, 11, 15), new Date(2026, 0, 14), 'monthly'],
  [new Date(2025, 10, 30), new Date(2026, 0, 1), 'custom'],
])('the usage event calls %s to %s %s', (start, end, period) => {
  expect(eventPropertiesOf({ sections: [], format: 'pdf', dateRange: { start, end } }).period).toBe(period)
})
