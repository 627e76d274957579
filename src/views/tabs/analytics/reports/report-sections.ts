import { t } from '@/plugins/i18n'
import type { ReportSection, SectionConfiguration } from '@/services/analytics/reports/models'
import {
  DEFAULT_ROWS,
  SECTION_CONFIG_NETWORKS,
  SECTION_CONFIG_SUMMARY,
} from '@/services/analytics/reports/sections'
import type { NetworkConnection } from '@/services/settings/brand/models'

/** What the user leaves a section's page with. With neither switch on, each of all sections stays as it is. */
export interface SectionChoice {
  active: boolean
  inactive?: boolean
  orderBy?: string
  rows?: number
}

export interface OrderOption {
  key: string
  label: string
  /** Whether it serves the sections that are on now. The others are offered only along with switching all on. */
  inUse: boolean
}

const startOf = (configuration: SectionConfiguration, allowed: boolean) => ({
  configuration,
  allowed,
  active: allowed,
  orderBy: configuration.orderByOptions[0] ?? '',
  rows: DEFAULT_ROWS,
})

/**
 * The summary, then one section for each network: the service takes one set of choices for a Facebook page and a group.
 * A personal profile has no statistics to report.
 */
export const getAvailableSections = (connections: NetworkConnection[]): ReportSection[] => [
  {
    name: t('brands.connections.brandSummary'),
    icon: '/summary.svg',
    color: 'dark',
    orderByI18nKey: 'brandsummary',
    ...startOf(SECTION_CONFIG_SUMMARY, true),
  },
  ...[...new Set(connections.map(({ network }) => network))].map(network => ({
    name: network.name,
    icon: network.icon,
    color: network.color,
    network,
    orderByI18nKey: network.key,
    ...startOf(
      SECTION_CONFIG_NETWORKS[network.key],
      connections.some(connection => connection.network === network && connection.kind !== 'personal'),
    ),
  })),
]

export const getSectionOrderByLabel = ({ orderByI18nKey }: ReportSection, orderBy: string) =>
  orderBy && t(`evolution.tables.${orderByI18nKey}.${orderBy}`)

const offers = ({ configuration }: ReportSection, orderBy: string) =>
  configuration.orderByOptions.includes(orderBy)

export const getOrderOptions = (section: ReportSection): OrderOption[] =>
  section.configuration.orderByOptions.map(key => ({
    key,
    label: getSectionOrderByLabel(section, key),
    inUse: true,
  }))

/** The orders that several sections know, each under all the names that it has in them. */
export function getSharedOrderOptions(sections: ReportSection[]): OrderOption[] {
  const keys = new Set(sections.flatMap(({ configuration }) => configuration.orderByOptions))
  return [...keys].flatMap(key => {
    const sharing = sections.filter(section => offers(section, key))
    if (sharing.length < 2) return []
    const labels = new Set(sharing.map(section => getSectionOrderByLabel(section, key)))
    return { key, label: [...labels].join(', '), inUse: sharing.filter(({ active }) => active).length > 1 }
  })
}

/** Sections that end up off keep their order and rows. */
export function applyToAllSections(
  sections: ReportSection[],
  { active, inactive, orderBy, rows }: SectionChoice,
) {
  for (const section of sections) {
    if (active) section.active = section.allowed
    else if (inactive) section.active = false
    if (!section.active) continue
    if (rows) section.rows = rows
    if (orderBy && offers(section, orderBy)) section.orderBy = orderBy
  }
}
