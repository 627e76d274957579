/*
 * Pins down the exact HTTP request that service operations send. Each row of the table holds the
 * expected request as text, a function that sends it and, where it matters, the expected body or
 * headers. The shared body of the test signs in, has the backend answer with an empty list, runs
 * the function and compares the last recorded request with the text. Answers aren't checked, so a
 * row proves how a request is put together and nothing about how its result is mapped.
 */
import { expect, it } from 'vitest'
import { fbPage } from '@/api/v1/evolution/facebook/FacebookPageRepository'
import { instagram } from '@/api/v1/evolution/instagram/InstagramRepository'
import {
  instagramGrowth,
  instagramInteractions,
  instagramPosts,
} from '@/api/v1/evolution/instagram/timelines'
import { linkedinInteractions } from '@/api/v1/evolution/linkedin/timelines'
import { ReportsRepository } from '@/api/v1/evolution/reports/ReportsRepository'
import { twitchStreams } from '@/api/v1/evolution/twitch/timelines'
import { twitch } from '@/api/v1/evolution/twitch/TwitchRepository'
import { twitter } from '@/api/v1/evolution/twitter/TwitterRepository'
import { brandSummaryPostsRepository } from '@/api/v2/analytics/BrandSummaryRepository'
import {
  instagramCompetitorsPostsRepository,
  instagramCompetitorsReelsRepository,
  twitchCompetitorsClipsRepository,
} from '@/api/v2/analytics/CompetitorsPostsRepository'
import { CompetitorsRepository } from '@/api/v2/analytics/CompetitorsRepository'
import { PostsRepository } from '@/api/v2/analytics/PostsRepository'
import { ReelsRepository } from '@/api/v2/analytics/ReelsRepository'
import { timelineService } from '@/services/analytics/common/timeline/TimelineService'
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { useDemoService } from '@/test/service'

const service = useDemoService()

/**
 * Months count from 0, so this is 1 to 31 March. The end is midnight at the start of the 31st,
 * which is why a row with full times expects `to=2026-03-31T00:00:00`.
 */
const march = { start: new Date(2026, 2, 1), end: new Date(2026, 2, 31) }
/**
 * Some methods take this wrapped range and others the plain days made from it below. Both must
 * lead to the same query, the one in `DAYS`.
 */
const wrapped = timelineService.wrapRange(march)
const days = wrapped.toYmd()
/**
 * Not real times on purpose: the letters show that the repositories pass on what they get without
 * parsing or reformatting it.
 */
const times = { from: 'A', to: 'B' }
const reports = new ReportsRepository()
/**
 * The fields of a report order, sent as they are. The expected body also holds `blogId` as a
 * string and a `reportName`, which `download` adds itself.
 */
const order = {
  ...{ userId: '1', language: 'en', offlineMode: 'true', month: 'custom', from: '20260301', to: '20260331' },
  ...{ reportFormat: 'pdf', emailBilling: 'a@b.example' },
}
/**
 * When it is saved, the settings given beside the template travel as a JSON string in `dataJson`.
 * The object `{ igPostsCount: 20 }` becomes a list with one entry that has a `key` and a `value`.
 */
const template = { idTemplate: '12', nameTemplate: 'Mine', isNewTemplate: 'false' }

/**
 * The query that `days` and `wrapped` should produce, with dates written as year, month and day
 * without separators.
 */
const DAYS = 'start=20260301&end=20260331'
const COMPETITORS = 'GET api/v2/analytics/competitors'
/**
 * The order of the parameters counts, because the whole query is compared as text. The caller's
 * extra filter, `type=x`, comes last.
 */
const LIST = 'from=A&to=B&limit=9&timezone=UTC&type=x'
/**
 * The CSV searches share their path with the normal ones, so this header is what tells them apart.
 */
const CSV = { accept: 'text/csv' }

// Operations of the service that no screen uses yet. A brand stands in the query where it isn't the current one.
// prettier-ignore
it.each<[request: string, send: () => Promise<unknown>, rest?: { body?: object; headers?: object }]>([
  ['GET api/v2/analytics/posts/youtube?from=A&to=B&timezone=UTC&type=x', () => new PostsRepository('youtube').searchCsv(times, 'UTC', { type: 'x' }), { headers: CSV }],
  ['GET api/v2/analytics/reels/facebook?from=A&to=B&timezone=UTC&type=x', () => new ReelsRepository('facebook').searchCsv(times, 'UTC', { type: 'x' }), { headers: CSV }],
  ['GET api/v2/analytics/brand-summary/posts?from=A&to=B&timezone=UTC', () => brandSummaryPostsRepository.searchCsv(times, 'UTC'), { headers: CSV }],
  [`${COMPETITORS}/twitter?${LIST}`, () => new CompetitorsRepository('twitter').searchCsv(times, 9, 'UTC', { type: 'x' }), { headers: CSV }],
  [`${COMPETITORS}/twitch/clips?${LIST}`, () => twitchCompetitorsClipsRepository.searchCsv(times, 9, 'UTC', { type: 'x' }), { headers: CSV }],
  [`${COMPETITORS}/instagram/7/reels?${LIST}`, () => instagramCompetitorsReelsRepository.competitorSearchCsv(7, times, 9, 'UTC', { type: 'x' }), { headers: CSV }],
  [`${COMPETITORS}/instagram/posts?from=A&to=B&limit=9`, () => instagramCompetitorsPostsRepository.search(times, 9)],

  ['GET api/profile/report/sections?blogId=102', () => reports.report(102)],
  ['GET api/admin/updatereportemail?blogId=102&state=on&parameters=p&email=a@b.example&text=Hi&saveMonthlySetup=true',
    () => reports.saveReport(102, { state: 'on', parameters: 'p', email: 'a@b.example', text: 'Hi', saveMonthlySetup: true })],
  ['GET api/stats/report/template/default-resources', () => reports.resources()],
  ['POST api/report/create?blogId=102', () => reports.download(102, { fbCheckbox: 'on' }, order), { body: { fbCheckbox: 'on', ...order, blogId: '102', reportName: 'monthly' } }],
  ['GET api/stats/report/reporttemplateName?allTemplates=true', () => reports.allTemplates()],
  ['GET api/stats/report/reporttemplateparam?templateId=12', () => reports.template(12)],
  ['POST api/stats/report/savetemplate?blogId=102', () => reports.saveTemplate(102, template, { igPostsCount: 20 }), { body: { ...template, dataJson: '[{"key":"igPostsCount","value":20}]' } }],
  ['GET api/stats/report/deletetemplate?blogId=102&template=12', () => reports.deleteTemplate(102, 12)],
  ['GET api/stats/report/duplicatetemplate?blogId=102&templateId=12&templateName=Copy', () => reports.duplicateTemplate(102, 12, 'Copy')],
  ['POST api/stats/report/send-test-report?blogId=102', () => reports.sendTestReport(102)],

  [`GET api/stats/instagram/reels?${DAYS}`, () => instagram.reels(days)],
  [`GET api/stats/influencers/instagram?${DAYS}`, () => instagram.competitors(days)],
  [`GET api/stats/instagram/reels/competitor?${DAYS}`, () => instagram.competitorReels(days)],
  [`GET api/stats/timeline/igPosts?${DAYS}`, () => instagramGrowth.posts(wrapped)],
  [`GET api/stats/timeline/igInteractions?${DAYS}`, () => instagramPosts.interactions(wrapped)],
  [`GET api/stats/timeline/postNumber?${DAYS}&igcompetitorid=7`, () => instagramInteractions.userPosts(wrapped, { igcompetitorid: 7 })],
  [`GET api/stats/timeline/reels.postNumber?${DAYS}&igcompetitorid=7`, () => instagramInteractions.userReels(wrapped, { igcompetitorid: 7 })],

  [`GET api/stats/timeline/dailyImpressions?${DAYS}`, () => fbPage.impressions(days)],
  [`GET api/stats/facebook/posts?${DAYS}`, () => fbPage.posts(days)],
  [`GET api/stats/influencers/facebook?${DAYS}`, () => fbPage.competitors(days)],
  [`GET api/stats/facebook/posts/competitor?${DAYS}`, () => fbPage.competitorPosts(days)],
  ['GET api/v2/analytics/timelines?from=2026-03-01T00:00:00&to=2026-03-31T00:00:00&metric=saved&network=facebook', () => facebookPageService.reelsInteractionsSavedTimelineHandler.dataHandler(march)],
  ['GET api/v2/advertising/ads/facebookads-accounts/act_5?blogId=102', () => facebookPageService.getCurrency('act_5', 102)],

  [`GET api/stats/timeline/gmbPhotoViews?${DAYS}`, () => gmbService.photosAndVideosTimelineHandler.dataHandler(march)],
  [`GET api/stats/timeline/gmbPostViews?${DAYS}`, () => gmbService.postsViewsTimelineHandler.dataHandler(march)],

  [`GET api/stats/timeline/inPostsLikes?${DAYS}`, () => linkedinInteractions.likes(wrapped)],
  [`GET api/stats/timeline/inComments?${DAYS}`, () => linkedinInteractions.comments(wrapped)],
  [`GET api/stats/timeline/inCliks?${DAYS}`, () => linkedinInteractions.clicks(wrapped)],
  [`GET api/stats/timeline/inPosts?${DAYS}`, () => linkedinInteractions.posts(wrapped)],
  [`GET api/stats/timeline/inStoriesLikes?${DAYS}`, () => linkedinService.storiesReactionsTimelineHandler.dataHandler(march)],
  [`GET api/stats/timeline/inStoriesComments?${DAYS}`, () => linkedinService.storiesCommentsTimelineHandler.dataHandler(march)],

  [`GET api/stats/timeline/twitchTotalClips?${DAYS}`, () => twitchStreams.clips(wrapped)],
  [`GET api/stats/influencers/twitch?${DAYS}`, () => twitch.competitors(days)],
  [`GET api/stats/influencers/twitter?${DAYS}`, () => twitter.competitors(days)],
])('%s', async (expected, send, rest = {}) => {
  // Each row signs in afresh. The ids are needed below to take the session's own parameters out of
  // the query.
  const { userId, blogId } = await service.signIn('marta')
  // Planned after signing in, so that the sign-in gets its real answer and only the operation
  // under test meets the empty list.
  await service.planAnswer({ path: '*', status: 200, body: [] })
  await send()
  // Signing in can leave requests of its own in the record, so the one to check is the last.
  const request = (await service.requests()).at(-1)!
  // Takes out the parameters that come with the session. The user goes first, because the second
  // pattern expects the brand at the very start. The optional `&` covers a brand that is the whole
  // query. A brand given by the row itself, such as 102, has another id and stays.
  const query = request.query.replace(`userId=${userId}&`, '').replace(new RegExp(`^blogId=${blogId}&?`), '')
  // The query is decoded so that the rows can be written with plain `:` and `@`. The `?` appears
  // only if something is left: with an empty query, `&&` yields the empty string and the text ends
  // with the path.
  expect(`${request.method} ${request.path}${query && `?${decodeURIComponent(query)}`}`).toBe(expected)
  // Compares only what the row lists, so other headers do no harm. A row without this part falls
  // back to `{}`, which matches any request.
  expect(request).toMatchObject(rest)
})
