/*
 * Lists, configures and orders reports for a brand. Reading methods fetch through `call` and hand
 * raw answers to the mappers, while logo changes go through `callOnce` with a check that reads the
 * settings again. Creating a report flattens the chosen sections, or a template id, into one form.
 * Nothing is returned from that, so callers read the list to follow its progress.
 */
import { isFirstDayOfMonth, isLastDayOfMonth, isSameMonth } from 'date-fns'
import type { HttpResponse } from '@/api/http'
import { ReportsRepository } from '@/api/v1/evolution/reports/ReportsRepository'
import {
  mapReportHistoryArrayToReportArray,
  mapReportSectionToReportPostParam,
  mapTemplateReportArrayToTemplateArray,
} from '@/services/analytics/reports/mappers/report.mappers'
import type {
  Report,
  ReportRequest,
  ReportsGenerationConfig,
  ReportTemplate,
} from '@/services/analytics/reports/models'
import { BaseService } from '@/services/BaseService'
import type { DateRange } from '@/services/range/models'
import { currentBrandId, statusManager } from '@/services/StatusManager'

const reports = new ReportsRepository()

/** Quorvella's own, which a brand's reports have until it brings another. */
export const isDefaultLogo = (url?: string) => !!url?.endsWith('report-logo-quorvella.png')

/**
 * `isSameMonth` also compares the year, so October 2024 to October 2025 isn't one month even
 * though it begins on a first day and ends on a last one.
 */
const isWholeMonth = ({ start, end }: DateRange) =>
  isFirstDayOfMonth(start) && isLastDayOfMonth(end) && isSameMonth(start, end)

export class ReportService extends BaseService {
  readonly logName = 'ReportService'

  async getListReports(brandId = currentBrandId()): Promise<Report[]> {
    return mapReportHistoryArrayToReportArray(await this.call(() => reports.list(brandId)))
  }

  async getReportsGenerationConfig(brandId = currentBrandId()): Promise<ReportsGenerationConfig> {
    const { reportMonthlyMail, reportLogo } = await this.call(() => reports.settings(brandId))
    return { sendMonthly: Boolean(reportMonthlyMail), logo: reportLogo ?? undefined }
  }

  /** The newest first. */
  async getTemplates(): Promise<ReportTemplate[]> {
    const templates = mapTemplateReportArrayToTemplateArray(await this.call(() => reports.templates()))
    // Sorts in place, which touches only the array the mapper has just built. A higher id is taken
    // as newer.
    return templates.sort((a, b) => b.id - a.id)
  }

  /** In place of the `former` one. */
  uploadLogoReport(image: Blob, brandId: number, former?: string) {
    // The upload counts as made once the settings show a logo other than `former`. Without
    // `former` the check is false whatever the settings show.
    return this.changeLogo(
      brandId,
      () => reports.updateLogo(brandId, image),
      logo => !!former && logo !== former,
    )
  }

  removeLogo(brandId: number) {
    return this.changeLogo(brandId, () => reports.deleteLogo(brandId), isDefaultLogo)
  }

  private changeLogo(
    brandId: number,
    request: () => Promise<HttpResponse>,
    isMade: (logo?: string) => boolean,
  ) {
    // The settings are read for the same brand that was changed, not for the current one, which
    // may differ.
    return this.callOnce(request, async () => isMade((await this.getReportsGenerationConfig(brandId)).logo))
  }

  /** Only asks for it: the list tells when it's made. */
  async generateReport(
    { sections, language, format, dateRange, templateId }: ReportRequest,
    blogId: number,
  ): Promise<void> {
    const { start, end } = this.getApiRangeDateFormat(dateRange)
    // The section fields are spread last and in section order. A template id replaces them
    // altogether, so the two never appear together. A range of 1 to 31 October 2025 sends 20251001
    // as `month`, and 2 to 31 October sends 'custom'.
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
        : Object.fromEntries(sections.flatMap(mapReportSectionToReportPostParam))),
    }
    // The failure is rethrown as a service error, whose kind callers such as `ReportOrder` use to
    // decide whether the request may have gone through.
    await this.call(() => reports.create(blogId, fields)).catch(this.throwServiceError)
  }
}

export const reportService = new ReportService()
