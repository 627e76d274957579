import type { DateRange } from '@/services/range/models'
import type { Network } from '@/services/settings/brand/models'

export type ReportStatus = 'IN_PROGRESS' | 'FINISHED' | 'FAILED' | 'UNKNOWN'
export type ReportFormat = 'pdf' | 'pptx'

export interface GeneratedReportSection {
  key: string
  /** The brand summary has none. */
  networkName?: string
  icon: string
  color: string
}

export interface Report {
  /** The period's first and last day, at the device's midnight. An unreadable day is an invalid date. */
  from: Date
  to: Date
  creationDate: Date
  sections: GeneratedReportSection[]
  reportType: string
  /** The file's address, once the report is made. */
  reportFile?: string
  status: ReportStatus
}

export interface ReportsGenerationConfig {
  sendMonthly: boolean
  logo?: string
}

export interface ReportTemplate {
  id: number
  name: string
}

/** The names under which the service knows one section of a report. */
export interface SectionConfiguration {
  /** Its flag in the list of reports. */
  key: string
  /** The form's fields: the switch, the order where the section has one, and the number of rows. */
  sectionKey: string
  orderByKey?: string
  rowsKey: string
  /** The first is the default. */
  orderByOptions: readonly string[]
}

/** One section of a report that is being put together. */
export interface ReportSection {
  name: string
  icon: string
  color: string
  /** The brand summary has none. */
  network?: Network
  active: boolean
  orderBy: string
  /** An order's label is the text "evolution.tables.{this}.{order}". */
  orderByI18nKey: string
  rows: number
  /** Whether it may be switched on. */
  allowed: boolean
  configuration: SectionConfiguration
}

/** What the user has chosen for a new report. */
export interface ReportRequest {
  sections: ReportSection[]
  language?: string
  format: ReportFormat
  dateRange: DateRange
  /** A template brings its own sections. */
  templateId?: number
}

export interface ReportRaw {
  status?: string | null
  /** yyyyMMdd */
  from?: string | null
  to?: string | null
  creationDate?: string | number | null
  reportType: string
  reportFile?: string | null
  /** One flag for each section, under its configuration's key. */
  [section: string]: unknown
}

export interface ReportTemplateRaw {
  id?: number | null
  name?: string | null
}

export interface ReportSettingsRaw {
  reportLogo?: string | null
  reportMonthlyMail?: unknown
  reportMonthlyMailText?: string | null
  /** The fields of the monthly report's form, written as a query. */
  reportMonthlyDownload?: string | null
}
