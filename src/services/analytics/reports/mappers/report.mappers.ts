/*
 * Translates between the service's report data and the app's models. In one direction, history
 * entries and templates become typed objects in which unreadable dates and unknown statuses have a
 * defined value. In the other, a chosen section becomes the form fields named by its
 * configuration.
 */
import { parseISO } from 'date-fns'
import type {
  GeneratedReportSection,
  Report,
  ReportRaw,
  ReportSection,
  ReportStatus,
  ReportTemplate,
  ReportTemplateRaw,
} from '@/services/analytics/reports/models'
import { SECTION_CONFIG_NETWORKS, SECTION_CONFIG_SUMMARY } from '@/services/analytics/reports/sections'
import { ALL_NETWORKS } from '@/services/settings/brand/helpers/network.helpers'
import { readable } from '@/utils/readable'

/**
 * Keyed by `unknown` so that a raw status can be looked up as it is. Null, undefined or a status
 * not listed here ends up as 'UNKNOWN' in the mapper.
 */
const STATUSES = new Map<unknown, ReportStatus>([
  ['PENDING', 'IN_PROGRESS'],
  ['RUNNING', 'IN_PROGRESS'],
  ['FINISHED', 'FINISHED'],
  ['FAILED', 'FAILED'],
])

// The library's `parse` would add all its patterns to the first screen.
const dayOf = (text?: string | null) => parseISO(text && /^\d{8}$/.test(text) ? text : '')

/**
 * The summary comes first and the networks follow in the order of `ALL_NETWORKS`, not that of the
 * raw object. The raw type lets a flag hold anything, so a network counts only when its flag is
 * exactly true, while any truthy value will do for the summary.
 */
function sectionsOf(raw: ReportRaw): GeneratedReportSection[] {
  const summary = { key: SECTION_CONFIG_SUMMARY.key, icon: '/summary.svg', color: 'dark' }
  const networks = ALL_NETWORKS.map(({ key, name, icon, color }) => ({
    key: SECTION_CONFIG_NETWORKS[key].key,
    networkName: name,
    icon,
    color,
  }))
  return [...(raw[summary.key] ? [summary] : []), ...networks.filter(({ key }) => raw[key] === true)]
}

/**
 * A missing list gives an empty one. A missing creation date falls back to NaN and so to an
 * invalid date, because `new Date(null)` would give 1 January 1970.
 */
export const mapReportHistoryArrayToReportArray = (raws?: ReportRaw[] | null): Report[] =>
  (raws || []).flatMap(
    readable(raw => ({
      from: dayOf(raw.from),
      to: dayOf(raw.to),
      creationDate: new Date(raw.creationDate ?? NaN),
      sections: sectionsOf(raw),
      reportType: raw.reportType,
      reportFile: raw.reportFile ?? undefined,
      status: STATUSES.get(raw.status) ?? 'UNKNOWN',
    })),
  )

/** A section's fields in the form that asks for a report. */
export function mapReportSectionToReportPostParam(section: ReportSection): [name: string, value: string][] {
  // An inactive section sends nothing at all, not even a switch that is off.
  if (!section.active) return []
  const { sectionKey, orderByKey, rowsKey } = section.configuration
  const fields: [string, string][] = [[sectionKey, 'on']]
  if (orderByKey) fields.push([orderByKey, section.orderBy])
  fields.push([rowsKey, String(section.rows)])
  return fields
}

/**
 * Entries without an id, or with id 0, are dropped because a template can't be requested without
 * one. A missing name becomes the empty text.
 */
export const mapTemplateReportArrayToTemplateArray = (raws: ReportTemplateRaw[]): ReportTemplate[] =>
  raws.flatMap(({ id, name }) => (id ? [{ id, name: name ?? '' }] : []))

/** The summary's name is the empty text. */
export const mapSectionsToNetworkArray = (sections: ReportSection[]): string[] =>
  sections.filter(({ active }) => active).map(({ network }) => network?.name ?? '')
