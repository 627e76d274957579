import { formOf, LegacyRepository } from '@/api/LegacyRepository'
import type { ReportRaw, ReportSettingsRaw, ReportTemplateRaw } from '@/services/analytics/reports/models'

export class ReportsRepository extends LegacyRepository {
  /** The latest ten. */
  list(blogId: number) {
    return this.get<ReportRaw[] | null>('api/report/list', { params: { blogId } })
  }

  create(blogId: number, fields: Record<string, string | undefined>) {
    return this.postForm<unknown>('api/report/create', formOf(fields), { params: { blogId } })
  }

  settings(blogId: number) {
    return this.get<ReportSettingsRaw>('api/profile/report/sections', { params: { blogId } })
  }

  updateLogo(blogId: number, image: Blob) {
    const form = new FormData()
    form.append('picture', image)
    return this.postForm<unknown>('api/stats/report/updatereportlogo', form, { params: { blogId } })
  }

  deleteLogo(blogId: number) {
    return this.get<unknown>('api/stats/report/deletepicture', { params: { blogId } })
  }

  /** Those that were not deleted. */
  templates() {
    return this.get<ReportTemplateRaw[]>('api/stats/report/reporttemplateName', {
      params: { allTemplates: false },
    })
  }
}
