/*
 * Runs the report service, its mappers and `ReportOrder` against the demo service, from the form
 * that is sent to the list that comes back. Each test starts from the same clock and a signed-in
 * user whose account is loaded, because the form carries the account's id. Failures are planned
 * per path, so a test can lose an answer after the work was done or before it. The later tests
 * feed odd or text-only data to the readers.
 */
import { endOfDay, parseISO } from 'date-fns'
import { beforeEach, describe, expect, it } from 'vitest'
import { ReportsRepository } from '@/api/v1/evolution/reports/ReportsRepository'
import { mapSectionsToNetworkArray } from '@/services/analytics/reports/mappers/report.mappers'
import type { ReportRequest, ReportSection } from '@/services/analytics/reports/models'
import { ReportOrder } from '@/services/analytics/reports/ReportOrder'
import { reportService } from '@/services/analytics/reports/ReportService'
import {
  DEFAULT_ROWS,
  SECTION_CONFIG_NETWORKS,
  SECTION_CONFIG_SUMMARY,
} from '@/services/analytics/reports/sections'
import { accountService } from '@/services/settings/account/AccountService'
import {
  ALL_NETWORKS,
  FACEBOOK,
  GOOGLE_ADS,
  PINTEREST,
} from '@/services/settings/brand/helpers/network.helpers'
import type { Network } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { useDemoService } from '@/test/service'

const service = useDemoService()

/**
 * Builds a section as the form would hold it, with the first order as default. A section without
 * orders, such as Pinterest's, gets an empty `orderBy`, which must not reach the sent form.
 */
function sectionOf(network?: Network, active = true): ReportSection {
  const configuration = network ? SECTION_CONFIG_NETWORKS[network.key] : SECTION_CONFIG_SUMMARY
  const look = { name: '', icon: '', color: '', orderByI18nKey: '', allowed: true }
  const orderBy = configuration.orderByOptions[0] ?? ''
  return { ...look, network, active, configuration, orderBy, rows: DEFAULT_ROWS }
}

/**
 * The end is the last moment of its day, so the range covers the whole of both days.
 */
const days = (start: string, end: string) => ({ start: parseISO(start), end: endOfDay(parseISO(end)) })
const OCTOBER = days('2025-10-01', '2025-10-31')
/**
 * Takes the latest create request, so it must be awaited after `generate` has finished.
 */
const sentForm = async () => (await service.requests('api/report/create')).at(-1)?.body as object

beforeEach(async () => {
  await service.reset({ now: '2026-03-10T10:00:00Z' })
  await service.signIn('marta')
  await accountService.loadAccount()
})

describe('a new report', () => {
  const sections = [sectionOf(), sectionOf(FACEBOOK, false), sectionOf(PINTEREST), sectionOf(GOOGLE_ADS)]
  const request: ReportRequest = { sections, language: 'ca', format: 'pdf', dateRange: OCTOBER }
  const generate = (choices?: Partial<ReportRequest>) =>
    reportService.generateReport({ ...request, ...choices }, 101)

  it('names its active sections in order, and no order where the service has none', async () => {
    await generate()
    // The comparison is of the whole query in order, so a missing, extra or moved field fails.
    // Facebook is inactive and leaves no field at all, and Pinterest has a switch and a row count
    // but no ranking field. October is a whole month, so `month` repeats the start day.
    expect(String(new URLSearchParams({ ...(await sentForm()) })).split('&')).toEqual([
      `userId=${statusManager.getCurrentAccount().value.id}`,
      ...['blogId=101', 'language=ca', 'reportName=monthly', 'offlineMode=true'],
      ...['from=20251001', 'to=20251031', 'month=20251001', 'reportFormat=pdf'],
      ...['brandsummaryCheckbox=on', 'brandsummaryRankingField=impressions', 'brandsummaryPostsCount=20'],
      ...['pinterestCheckbox=on', 'pinterestPostsCount=20'],
      ...['adwordsCheckbox=on', 'adwordsRankingField=impressions', 'adwordsPostsCount=20'],
    ])
    expect(mapSectionsToNetworkArray(sections)).toEqual(['', 'Pinterest', 'Google Ads'])
  })

  it('leaves the sections to a template', async () => {
    // With a template id, the last two fields are the format and the template, which shows that no
    // section field follows although the request still holds sections.
    await generate({ format: 'pptx', templateId: 12 })
    expect(Object.entries(await sentForm()).slice(-2)).toEqual([
      ['reportFormat', 'pptx'],
      ['templateid', '12'],
    ])
  })

  // Each range misses one condition: a late start, an early end, two different months, and the
  // same month of two different years.
  it.each([
    ['2025-10-02', '2025-10-31'],
    ['2025-10-01', '2025-10-30'],
    ['2025-10-01', '2025-11-30'],
    ['2024-10-01', '2025-10-31'],
  ])('from %s to %s is no month', async (start, end) => {
    await generate({ dateRange: days(start, end) })
    expect(await sentForm()).toMatchObject({ month: 'custom' })
  })

  it('is listed as in progress, and later with its file and every section', async () => {
    const all = [undefined, ...ALL_NETWORKS].map(network => sectionOf(network))
    await generate({ sections: all })
    expect((await reportService.getListReports())[0]).toMatchObject({
      status: 'IN_PROGRESS',
      reportFile: undefined,
    })

    // The demo service finishes a report as its clock moves on, so a minute later the same entry
    // carries a file.
    await service.moveClock({ by: 60_000 })
    const [report] = await reportService.getListReports()
    expect(report).toMatchObject({
      status: 'FINISHED',
      from: new Date(2025, 9, 1),
      to: new Date(2025, 9, 31),
      creationDate: new Date('2026-03-10T10:00:00Z'),
      reportFile: expect.stringMatching(/\.pdf$/),
    })
    // The sections come back in the order they were sent because both sides start with the summary
    // and then follow `ALL_NETWORKS`.
    expect(report?.sections.map(({ key }) => key)).toEqual(all.map(section => section.configuration.key))
  })

  it('tells a refusal by its kind', async () => {
    await service.planAnswer({ path: 'api/report/create', status: 400 })
    await expect(generate()).rejects.toMatchObject({
      kind: 'bad-parameters',
    })
  })

  describe('is made once', () => {
    const lost = { path: 'api/report/create', status: 504 }
    // Month 9 is October, as months count from zero.
    const countOfOctober = async () =>
      (await reportService.getListReports()).filter(({ from }) => from.getMonth() === 9).length

    it('when only its answer is lost', async () => {
      // The report is made but the answer is a 504. `place` then reads the list, finds one more
      // report than before and resolves without an error.
      await service.planAnswer({ ...lost, carriedOut: true })
      await new ReportOrder(101).place(request)
      expect(await countOfOctober()).toBe(1)
    })

    // The count includes the report made by `generate` beforehand. In the first case the repeat
    // finds two where there was one and sends nothing. In the second the list hasn't grown, so the
    // repeat is sent. In the third the other language makes another key, so the remembered attempt
    // doesn't apply and a third report is made.
    it.each([
      ['that arrived is repeated', true, {}, 2],
      ['that never arrived is repeated, beside an earlier one just like it', false, {}, 2],
      ['that arrived is followed by another in German', true, { language: 'de' }, 3],
    ])('when a request %s', async (_case, carriedOut, change, count) => {
      await generate()
      await service.planAnswer({ ...lost, carriedOut })
      // The first reading of the list, before sending, goes through and the second, after the 504,
      // fails. That leaves `place` unable to tell whether the report exists, so it must reject and
      // remember the attempt.
      await service.planAnswer({ path: 'api/report/list', skip: 1, status: 503 })
      const order = new ReportOrder(101)
      await expect(order.place(request)).rejects.toMatchObject({ kind: 'unknown' })
      // The same `ReportOrder` has to be used again, since the unanswered attempts are kept in the
      // instance.
      await order.place({ ...request, ...change })
      expect(await countOfOctober()).toBe(count)
    })
  })
})

it('reads what it can of an odd report', async () => {
  // An unlisted status reads as UNKNOWN and a `from` without eight digits as an invalid date. The
  // summary counts with any truthy flag, here 1, but a network needs a real `true`, so Facebook's
  // text 'true' is left out while rss stays.
  const odd = { status: 'QUEUED', from: '2025-10', brandSummary: 1, facebook: 'true', rss: true }
  await service.planAnswer({ path: 'api/report/list', status: 200, body: [odd] })
  const [report] = await reportService.getListReports()
  expect(report).toMatchObject({ status: 'UNKNOWN', sections: [{ key: 'brandSummary' }, { key: 'rss' }] })
  expect(report?.from.getTime()).toBeNaN()
})

it('offers the templates that have an id, the newest first', async () => {
  // The entry without an id is dropped, and 31 comes before 12 although the answer has them the
  // other way round.
  const body = [{ id: 12, name: 'Old' }, { name: 'Lost' }, { id: 31, name: 'New' }]
  await service.planAnswer({ path: 'api/stats/report/reporttemplateName', status: 200, body })
  expect((await reportService.getTemplates()).map(({ name }) => name)).toEqual(['New', 'Old'])
})

it("reads the monthly report's form, and each setting of a template as what it is", async () => {
  const reports = new ReportsRepository()
  // The query text is spread into single fields beside the logo, and the setting `other` doesn't
  // come through.
  const settings = { reportMonthlyDownload: 'fbCheckbox=on&fbPostsCount=20', reportLogo: 'a.png', other: 1 }
  await service.planAnswer({ path: 'api/profile/report/sections', status: 200, body: settings })
  expect((await reports.report(101)).data).toEqual({
    fbCheckbox: 'on',
    fbPostsCount: '20',
    reportLogo: 'a.png',
  })

  // Template settings arrive as text. The text 'null' becomes false and '0' the number 0, while a
  // title that merely begins with digits stays text.
  const texts = { cover: 'true', index: 'false', logo: 'null', rows: '20', margin: '0', title: '2026 so far' }
  await service.planAnswer({ path: 'api/stats/report/reporttemplateparam', status: 200, body: texts })
  expect((await reports.template(12)).data).toEqual({
    ...{ cover: true, index: false, logo: false },
    ...{ rows: 20, margin: 0, title: '2026 so far' },
  })
})

it('replaces the logo and takes it back', async () => {
  const logo = async () => (await reportService.getReportsGenerationConfig()).logo
  // Removing first makes the starting point the standard logo, whatever the brand had before.
  await reportService.removeLogo(101)
  const standard = await logo()
  await reportService.uploadLogoReport(new File(['picture'], 'logo.png', { type: 'image/png' }), 101)
  expect(await logo()).not.toBe(standard)
  await reportService.removeLogo(101)
  expect(await logo()).toBe(standard)
})
