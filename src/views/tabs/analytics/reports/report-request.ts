import { differenceInCalendarMonths } from 'date-fns'
import { mapSectionsToNetworkArray } from '@/services/analytics/reports/mappers/report.mappers'
import type { ReportFormat, ReportRequest } from '@/services/analytics/reports/models'

export const REPORT_FORMATS: { key: ReportFormat; label: string }[] = [
  { key: 'pdf', label: 'PDF' },
  { key: 'pptx', label: 'PPT' },
]

/** The service writes reports in more languages than the app speaks. Each is named in its own. */
export const REPORT_LANGUAGES_OPTIONS = [
  { value: 'en', text: 'English' },
  { value: 'ca', text: 'Català' },
  { value: 'de', text: 'Deutsch' },
  { value: 'es', text: 'Español' },
  { value: 'fr', text: 'Français' },
  { value: 'gl', text: 'Galego' },
  { value: 'it', text: 'Italiano' },
  { value: 'nl', text: 'Nederlands' },
  { value: 'pt', text: 'Português' },
  { value: 'ja', text: '日本語' },
]

/** For the usage event, where a period across two adjacent months still counts as monthly. */
export const eventPropertiesOf = ({ sections, language, format, dateRange, templateId }: ReportRequest) => ({
  format,
  period: differenceInCalendarMonths(dateRange.end, dateRange.start) > 1 ? 'custom' : 'monthly',
  customTemplate: templateId !== undefined,
  networks: mapSectionsToNetworkArray(sections),
  language,
})
