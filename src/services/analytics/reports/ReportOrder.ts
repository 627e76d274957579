import { isSameDay } from 'date-fns'
import type { ReportRequest } from '@/services/analytics/reports/models'
import { reportService } from '@/services/analytics/reports/ReportService'
import { mayHaveHappened } from '@/services/errors/ServiceError'
import { Visit } from '@/services/Visit'

/** The list holds only the latest reports: a new one may have pushed out an old one. */
const hasGrown = (before: number[], now: number[]) =>
  now.length > before.length || now.some(time => !before.includes(time))

/**
 * Asks for one report, however many attempts it takes. The service knows no key against repeats, so once an attempt
 * may have gone through, the list of reports decides whether another is sent.
 */
export class ReportOrder {
  private readonly visit = new Visit()
  /** For each request that got no answer: its likes from before it was sent. */
  private readonly unanswered = new Map<string, number[]>()

  constructor(private readonly brandId: number) {}

  async place(request: ReportRequest): Promise<void> {
    const key = JSON.stringify(request)
    const likes = await this.likesOf(request)
    const before = this.unanswered.get(key)
    if (before && hasGrown(before, likes)) return
    this.visit.check()

    try {
      await reportService.generateReport(request, this.brandId)
    } catch (failure) {
      if (!mayHaveHappened(failure)) throw failure
      this.unanswered.set(key, likes)
      if (!hasGrown(likes, await this.likesOf(request).catch(() => likes))) throw failure
    }
  }

  /** When the reports of the same period and format were asked for: a report has no id. */
  private async likesOf({ dateRange: { start, end }, format }: ReportRequest) {
    const reports = await reportService.getListReports(this.brandId).catch(reportService.throwServiceError)
    return reports
      .filter(
        ({ from, to, reportType }) =>
          isSameDay(from, start) && isSameDay(to, end) && reportType.toLowerCase() === format,
      )
      .map(({ creationDate }) => creationDate.getTime())
  }
}
