/*
 * Handles a brand's reports: it lists and creates them, keeps the monthly setup and logo, and
 * edits the templates. Most calls pass straight to the service, but two reshape what they read:
 * `report` unpacks a query string into fields, and `template` turns texts back into numbers and
 * booleans. `saveTemplate` packs settings the other way, as JSON inside a form. `report`,
 * `download` and `allTemplates` rest on other methods of the class, so a change to `settings`,
 * `create` or `templates` reaches them too.
 */
import { formOf, LegacyRepository } from '@/api/LegacyRepository'
import type { ReportRaw, ReportSettingsRaw, ReportTemplateRaw } from '@/services/analytics/reports/models'

type MonthlyReport = Record<'state' | 'parameters' | 'email' | 'text', string> & { saveMonthlySetup: boolean }

/**
 * Each key has to be given, though its value may be undefined.
 */
type ReportDownload = Record<
  'userId' | 'language' | 'offlineMode' | 'month' | 'from' | 'to' | 'reportFormat' | 'emailBilling',
  string | undefined
>

/**
 * Any field may be left out, unlike in `ReportDownload`.
 */
type ReportTemplateForm = Partial<
  Record<
    'idTemplate' | 'nameTemplate' | 'isNewTemplate' | 'backNewBackground' | 'frontNewBackground' | 'logo',
    string | File
  >
>

type TemplateSetting = string | number | boolean

/**
 * A stored `null` reads as false, so a template never gives back null. With a plain object instead
 * of a Map, a text such as `constructor` would find an inherited member.
 */
const SETTING_WORDS = new Map<unknown, boolean>([
  ['true', true],
  ['false', false],
  ['null', false],
])

/** The service keeps every setting of a template as a text. One that only begins with a number stays as it is. */
function settingOf(text: string): TemplateSetting {
  const number = Number(text)
  // `??` keeps the false that the map gives, where `||` would go on to the number. Only a whole
  // number that prints exactly as it was written is converted: `12` becomes 12, while `12px`,
  // `007` and `1.5` stay texts.
  return SETTING_WORDS.get(text) ?? (Number.isInteger(number) && String(number) === text ? number : text)
}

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

  /** The monthly report: the fields of its form, its logo and its mail. */
  async report(blogId: number) {
    const response = await this.settings(blogId)
    const { reportMonthlyDownload, reportLogo, reportMonthlyMail, reportMonthlyMailText } = response.data
    // The form is stored as a query string: `month=5&offlineMode=true` gives `month` as `5` and
    // `offlineMode` as `true`, both still texts. Without a stored form there are no fields, and of
    // a repeated name the last one counts.
    const fields = Object.fromEntries(new URLSearchParams(reportMonthlyDownload ?? ''))
    // The logo and mail come after the fields, so a form field of the same name can't replace
    // them.
    return { ...response, data: { ...fields, reportLogo, reportMonthlyMail, reportMonthlyMailText } }
  }

  /** Writes, although it's a GET. */
  saveReport(blogId: number, report: MonthlyReport) {
    return this.get<unknown>('api/admin/updatereportemail', { params: { blogId, ...report } })
  }

  /** Like `create`, from the fields of the monthly report's form. */
  download(blogId: number, fields: Record<string, string | undefined>, order: ReportDownload) {
    // Later entries win: the order overrides the form's fields, even with undefined, and the brand
    // and report name override both. The brand goes out twice, as a text in the form and as a
    // parameter by way of `create`.
    return this.create(blogId, { ...fields, ...order, blogId: String(blogId), reportName: 'monthly' })
  }

  sendTestReport(blogId: number) {
    return this.post<unknown>('api/stats/report/send-test-report', undefined, { params: { blogId } })
  }

  updateLogo(blogId: number, image: Blob) {
    const form = new FormData()
    form.append('picture', image)
    return this.postForm<unknown>('api/stats/report/updatereportlogo', form, { params: { blogId } })
  }

  /**
   * A GET that changes something, like `saveReport`; so are `deleteTemplate` and
   * `duplicateTemplate`.
   */
  deleteLogo(blogId: number) {
    return this.get<unknown>('api/stats/report/deletepicture', { params: { blogId } })
  }

  /** Those that were not deleted. */
  templates(allTemplates = false) {
    return this.get<ReportTemplateRaw[]>('api/stats/report/reporttemplateName', { params: { allTemplates } })
  }

  allTemplates() {
    return this.templates(true)
  }

  resources() {
    return this.get<unknown>('api/stats/report/template/default-resources')
  }

  async template(templateId: number) {
    const response = await this.get<Record<string, string>>('api/stats/report/reporttemplateparam', {
      params: { templateId },
    })
    // Only the values are converted; the keys stay as the service names them.
    const settings = Object.entries(response.data).map(([key, text]) => [key, settingOf(text)] as const)
    return { ...response, data: Object.fromEntries(settings) }
  }

  saveTemplate(blogId: number, template: ReportTemplateForm, settings: Record<string, TemplateSetting>) {
    // The settings go as a list of pairs: `{ columns: 2 }` becomes
    // `[{"key":"columns","value":2}]`. Numbers and booleans keep their type in the JSON, and
    // `settingOf` restores them from text on the way back.
    const dataJson = JSON.stringify(Object.entries(settings).map(([key, value]) => ({ key, value })))
    const form = formOf({ ...template, dataJson })
    return this.postForm<unknown>('api/stats/report/savetemplate', form, { params: { blogId } })
  }

  deleteTemplate(blogId: number, template: number) {
    return this.get<unknown>('api/stats/report/deletetemplate', { params: { blogId, template } })
  }

  duplicateTemplate(blogId: number, templateId: number, templateName: string) {
    return this.get<unknown>('api/stats/report/duplicatetemplate', {
      params: { blogId, templateId, templateName },
    })
  }
}
