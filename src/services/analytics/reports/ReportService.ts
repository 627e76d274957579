import { isFirstDayOfMonth, isLastDayOfMonth, isSameMonth } from 'date-fns'
import { ReportsRepository } from '@/api/v1/evolution/reports/ReportsRepository'
import {
  mapReportHistoryArrayToReportArray,
  mapReportSectionToReportPostParam,
  mapTemplateReportArrayToTemplateArray,
} from '@/services/analytics/reports/mappers/report.mappers'
import type {
  Report,
  ReportFormat,
  ReportSection,
  ReportsGenerationConfig,
  ReportTemplate,
} from '@/services/analytics/reports/models'
import { BaseService } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'
import { currentBrandId, statusManager } from '@/services/StatusManager'

const reports = new ReportsRepository()

const isWholeMonth = ({ start, end }: DateRange) =>
  isFirstDayOfMonth(start) && isLastDayOfMonth(end) && isSameMonth(start, end)

export class ReportService extends BaseService {
  readonly logName = 'ReportService'

  async getListReports(): Promise<Report[]> {
    return mapReportHistoryArrayToReportArray(await this.call(() => reports.list()))
  }

  async getReportsGenerationConfig(): Promise<ReportsGenerationConfig> {
    const { reportMonthlyMail, reportLogo } = await this.call(() => reports.settings())
    return { sendMonthly: Boolean(reportMonthlyMail), logo: reportLogo ?? undefined }
  }

  /** The newest first. */
  async getTemplates(): Promise<ReportTemplate[]> {
    const templates = mapTemplateReportArrayToTemplateArray(await this.call(() => reports.templates()))
    return templates.sort((a, b) => b.id - a.id)
  }

  uploadLogoReport(image: Blob) {
    return this.call(() => reports.updateLogo(currentBrandId(), image))
  }

  removeLogo() {
    return this.call(() => reports.deleteLogo(currentBrandId()))
  }

  /** Only asks for it: the list tells when it's made. A template brings its own sections. */
  async generateReport(
    reportSections: ReportSection[],
    language: string | undefined,
    format: ReportFormat,
    dateRange: DateRange,
    templateId?: number,
  ): Promise<void> {
    const blogId = currentBrandId()
    const { start, end } = this.getApiRangeDateFormat(dateRange)
    const fields = {
      userId: String(statusManager.getCurrentAccount().value.id),
      blogId: String(blogId),
      language,
      reportName: 'monthly',
      offlineMode: 'true',
      from: start,
      to: end,
      month: isWholeMonth(dateRange) ? start : 'custom',
      reportFormat: format,
      ...(templateId
        ? { templateid: String(templateId) }
        : Object.fromEntries(reportSections.flatMap(mapReportSectionToReportPostParam))),
    }
    await this.call(() => reports.create(blogId, fields)).catch(this.throwServiceError)
  }
}

export const reportService = new ReportService()
