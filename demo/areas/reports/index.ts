/*
 * Serves the reports of a brand: their list, the making of new ones, the templates, the logo and
 * the files themselves. Each world keeps a shelf for each brand, which `shelfOf` fills with
 * invented past reports on first use. No work runs in the background: a report stores when it was
 * created and how it will end, and `statusOf` works out the status from the world's clock whenever
 * the list is read. The PDF too is only drawn when its address is opened.
 */
import { format, isValid, lastDayOfMonth, parse, startOfMonth, subMonths } from 'date-fns'
import { Hono } from 'hono'
import type { PublicBlogRaw } from '../../../src/services/settings/brand/models.ts'
import { onBrand, refuse } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { withAddresses } from '../../addresses.ts'
import { brands } from '../../brands.ts'
import type { DemoBrand } from '../../brands.ts'
import { perWorld } from '../../world.ts'
import type { World } from '../../world.ts'
import { defaultLogo, pdf, presentation } from './files.ts'

/** By a section's flag in the list: its title, the form field that asks for it, and the connection it needs. */
const sections: Record<string, [title: string, field: string, ...connections: (keyof PublicBlogRaw)[]]> = {
  brandSummary: ['Summary', 'brandsummaryCheckbox'],
  rss: ['Website', 'audienceCheckbox', 'url'],
  facebook: ['Facebook', 'fbCheckbox', 'facebookPageId', 'facebookGroupId'],
  instagram: ['Instagram', 'igCheckbox', 'fbBusinessId'],
  twitter: ['X', 'twCheckbox', 'twitter'],
  linkedin: ['LinkedIn', 'inCheckbox', 'linkedinCompany'],
  pinterest: ['Pinterest', 'pinterestCheckbox', 'pinterest'],
  tiktok: ['TikTok', 'tiktokCheckbox', 'tiktok'],
  gmb: ['Google Business Profile', 'gmbCheckbox', 'gmb'],
  youtube: ['YouTube', 'ytCheckbox', 'youtube'],
  twitch: ['Twitch', 'twitchCheckbox', 'twitch'],
  facebookAds: ['Facebook Ads', 'fbAdsCheckbox', 'facebookAds'],
  adwords: ['Google Ads', 'adwordsCheckbox', 'adwords'],
  tiktokAds: ['TikTok Ads', 'tiktokAdsCheckbox', 'tiktokads'],
}

interface Report {
  /** Part of the file's address, which is all that protects it. */
  secret: string
  /**
   * Both days are written as `yyyyMMdd`, so comparing the strings compares the dates.
   */
  from: string
  to: string
  created: number
  type: string
  /**
   * Keys of `sections`, not titles.
   */
  sections: string[]
  /** The status once it has had its time. */
  outcome: string
}

interface Shelf {
  /** Newest first. */
  reports: Report[]
  /**
   * The file stays in memory, and each upload gets a new secret.
   */
  logo?: { secret: string; file: File }
}

/** A report waits for so long, and then runs for as long again. */
const STEP = 6000

/**
 * The draft has no id: it shows up in the list by name but cannot be used to create a report.
 */
const templates = [
  { id: 12, name: 'Monthly review', outcome: 'FINISHED' },
  { id: 31, name: 'For the partners', outcome: 'FINISHED' },
  { name: 'Unsaved draft', outcome: 'FINISHED' },
]
const oddTemplates = [
  { id: 41, name: 'Always fails', outcome: 'FAILED' },
  { id: 42, name: 'Never ends', outcome: 'RUNNING' },
]

const templatesOf = (brand: DemoBrand) =>
  brand.id === brands.concertHall.id ? [] : [...templates, ...(brand.oddRecords ? oddTemplates : [])]

const sectionsOf = ({ accounts }: DemoBrand) =>
  Object.keys(sections).filter(flag => {
    const [, , ...connections] = sections[flag]!
    // A section without connections, such as the summary, is always there. Otherwise one of them
    // is enough: Facebook counts with a page or with a group.
    return !connections.length || connections.some(field => accounts[field])
  })

/** One for each of the last months, in which a new brand or one without connections had nothing to report. */
function pastReports(world: World, brand: DemoBrand): Report[] {
  // Looks at the brand as it is declared, not as it is in this world, so accounts connected or
  // removed since then do not rewrite the past.
  const before = Object.values(brands).find(({ id }) => id === brand.id)
  const all = before ? sectionsOf(before) : []
  // The summary is always in, so fewer than two sections means that nothing is connected.
  if (all.length < 2) return []
  const past = [
    { type: 'pdf', sections: all, outcome: 'FINISHED' },
    { type: 'pptx', sections: all.slice(0, 4), outcome: 'FINISHED' },
    { type: 'pdf', sections: all.slice(1, 2), outcome: 'FINISHED' },
    { type: 'pdf', sections: all.slice(0, 7), outcome: 'FAILED' },
    ...(brand.oddRecords ? [{ type: 'pdf', sections: all, outcome: 'ARCHIVED' }] : []),
  ]
  return past.map((report, index) => {
    // Report 0 is made at the start of this month about the month before. With the clock in May
    // 2030 it covers 20300401 to 20300430, and report 3 covers January and was made in February.
    const madeIn = startOfMonth(subMonths(world.now(), index))
    const month = subMonths(madeIn, 1)
    return {
      ...report,
      secret: world.secret(`report/${brand.id}/${index}`),
      from: format(month, 'yyyyMMdd'),
      to: format(lastDayOfMonth(month), 'yyyyMMdd'),
      created: Math.min(madeIn.setHours(9, 12 + 7 * index), world.now().getTime() - 2 * STEP),
    }
  })
}

const shelves = perWorld(() => new Map<DemoBrand, Shelf>())

/**
 * Go through this rather than through `shelves`, or a brand that is touched for the first time
 * lacks its past reports. They are made once and stay as they are when the clock moves on.
 */
function shelfOf(world: World, brand: DemoBrand): Shelf {
  if (!shelves(world).has(brand)) shelves(world).set(brand, { reports: pastReports(world, brand) })
  return shelves(world).get(brand)!
}

/**
 * Whole steps since creation pick the status: after 5 seconds 0, pending; after 7 seconds 1,
 * running; from 12 seconds on there is no entry left and the outcome counts.
 */
const statusOf = (world: World, { created, outcome }: Report) =>
  ['PENDING', 'RUNNING'][Math.floor((world.now().getTime() - created) / STEP)] ?? outcome

/**
 * Anything but a string of eight characters ends up as an invalid date, which the caller tests
 * with `isValid`.
 */
const dateOf = (day: unknown) => parse(typeof day === 'string' && day.length === 8 ? day : '', 'yyyyMMdd', 0)

const reader = onBrand('viewAnalytics', 'fullAccessReports')
const writer = onBrand('fullAccessReports')

export const reports = new Hono<DemoEnv>()

reports.get('/api/report/list', reader, c => {
  const { world, brand } = c.var
  const list = shelfOf(world, brand)
    .reports.slice(0, 10)
    .map(report => {
      const { secret, from, to, type } = report
      const status = statusOf(world, report)
      return {
        status,
        from,
        to,
        creationDate: format(report.created, "yyyy-MM-dd'T'HH:mm:ssxxx"),
        reportType: type,
        reportFile:
          status === 'FINISHED' ? `/demo/reports/${secret}/report-${from}-${to}.${type}` : undefined,
        ...Object.fromEntries(Object.keys(sections).map(flag => [flag, report.sections.includes(flag)])),
      }
    })
  return c.json(withAddresses(c, list))
})

reports.post('/api/report/create', writer, async c => {
  const { world, brand } = c.var
  const form = (await c.req.parseBody()) as Record<string, string | undefined>
  const { from = '', to = '', reportFormat: type = '', templateid } = form
  // The plan that counts is that of the brand's owner, not of the member who asks.
  if (!world.people.find(({ id }) => id === brand.ownerId)?.subscription?.plan?.reportDownload) {
    return refuse(c, 403, 'The plan has no reports')
  }
  if (form.blogId !== String(brand.id)) return refuse(c, 400, 'The form names another brand')
  // A period of a single day is fine, as only an end before the start is refused.
  if (!isValid(dateOf(from)) || !isValid(dateOf(to)) || to < from)
    return refuse(c, 400, 'from and to are no period')
  if (!['pdf', 'pptx'].includes(type)) return refuse(c, 400, 'Unknown reportFormat')
  // The test for `id` keeps the draft out, whose missing id would otherwise match the text
  // "undefined".
  const template = templatesOf(brand).find(({ id }) => id && String(id) === templateid)
  if (templateid && !template) return refuse(c, 400, 'No such template')
  // `===` binds more tightly than `??`: with a template every section that the brand has is taken,
  // and without one those whose box was ticked. Boxes for accounts that are not connected are
  // ignored.
  const asked = sectionsOf(brand).filter(flag => template ?? form[sections[flag]![1]] === 'on')
  if (!asked.length) return refuse(c, 400, 'The report has no section')

  // Added at the front, since the list shows only the first ten and counts on the newest being
  // there.
  shelfOf(world, brand).reports.unshift({
    secret: world.secret(`report/${world.nextId()}`),
    from,
    to,
    type,
    created: world.now().getTime(),
    sections: asked,
    outcome: template?.outcome ?? 'FINISHED',
  })
  return c.json(true)
})

reports.get('/api/stats/report/reporttemplateName', reader, c =>
  c.json(templatesOf(c.var.brand).map(({ id, name }) => ({ id, name }))),
)

reports.get('/api/profile/report/sections', reader, c => {
  const { logo } = shelfOf(c.var.world, c.var.brand)
  const reportLogo = logo ? `/demo/report-logos/${logo.secret}` : '/demo/report-logo-quorvella.png'
  return c.json(withAddresses(c, { reportLogo, reportMonthlyMail: false }))
})

reports.post('/api/stats/report/updatereportlogo', writer, async c => {
  const { world, brand } = c.var
  const { picture } = await c.req.parseBody()
  // It is served back on the app's own origin, where an SVG could run scripts.
  if (typeof picture !== 'object' || !/^image\/(png|jpeg|gif|webp)$/.test(picture.type)) {
    return refuse(c, 400, 'picture is no image')
  }
  // The new secret gives a new address, so no browser goes on showing the old picture from its
  // cache.
  shelfOf(world, brand).logo = { secret: world.secret(`logo/${world.nextId()}`), file: picture }
  return c.json(true)
})

reports.get('/api/stats/report/deletepicture', writer, c => {
  delete shelfOf(c.var.world, c.var.brand).logo
  return c.json(true)
})

reports.get('/demo/report-logo-quorvella.png', c =>
  c.body(defaultLogo(), 200, { 'Content-Type': 'image/png' }),
)

reports.get('/demo/report-logos/:secret', async c => {
  // The address names no brand, so all shelves of this world are searched for the secret.
  const logos = [...shelves(c.var.world).values()].map(({ logo }) => logo)
  const file = logos.find(logo => logo?.secret === c.req.param('secret'))?.file
  return file
    ? c.body(await file.arrayBuffer(), 200, { 'Content-Type': file.type })
    : refuse(c, 404, 'No such logo')
})

reports.get('/demo/reports/:secret/:name', c => {
  // Set before the search, so that it is in place whichever answer follows.
  c.header('Access-Control-Allow-Origin', '*')
  for (const [brand, shelf] of shelves(c.var.world)) {
    const report = shelf.reports.find(({ secret }) => secret === c.req.param('secret'))
    if (!report) continue
    // A presentation is the same ready-made file whatever the report's period and sections.
    if (report.type === 'pptx') {
      const type = 'application/vnd.openxmlformats-officedocument.presentationml.presentation'
      return c.body(presentation(), 200, { 'Content-Type': type })
    }
    // `20300401` and `20300430` become "1 April 2030 to 30 April 2030".
    const period = [report.from, report.to].map(day => format(dateOf(day), 'd MMMM yyyy')).join(' to ')
    // The empty string leaves a blank line between the period and the titles of the sections.
    const lines = [period, '', ...report.sections.map(flag => sections[flag]![0])]
    return c.body(pdf(brand.label ?? 'Report', lines), 200, { 'Content-Type': 'application/pdf' })
  }
  return refuse(c, 404, 'No such report')
})
