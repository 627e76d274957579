/*
 * Builds the website records: a navigation page and eleven pages, from long-term figures to those
 * of the current day. All rows go through `networkRoutes`, so the website is treated as a network
 * like the others.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { WEB } from '@/services/settings/brand/helpers/network.helpers'

const page = pagesOf(() => import('@/views/tabs/analytics/web/pages'))

/**
 * The three activity rows have the same title, and only their sections (now, last 30 minutes,
 * today) tell them apart, so each needs its own `sectionKey`. The last three rows repeat the
 * titles of earlier ones and count as today's figures because they follow activity-today.
 */
export default networkRoutes(WEB, [
  [
    'web-analytics',
    page('WebAnalytics'),
    'evolution.web.title',
    { sectionKey: 'evolution.web.sections.website' },
  ],
  ['posts', page('Posts'), 'evolution.web.posts.title'],
  [
    'visitor-countries',
    page('VisitorCountries'),
    'evolution.web.countries.title',
    { sectionKey: 'evolution.web.sections.location' },
  ],
  [
    'page-views',
    page('PageViews'),
    'evolution.web.pageViews.title',
    { sectionKey: 'evolution.web.sections.traffic' },
  ],
  ['traffic-source', page('TrafficSource'), 'evolution.web.trafficSource.title'],
  [
    'activity-now',
    page('ActivityNow'),
    'evolution.web.activity.title',
    { sectionKey: 'evolution.web.sections.realTimeNow' },
  ],
  [
    'activity-last-30-minutes',
    page('ActivityLast30Minutes'),
    'evolution.web.activity.title',
    { sectionKey: 'evolution.web.sections.realTimeLast30Minutes' },
  ],
  [
    'activity-today',
    page('ActivityToday'),
    'evolution.web.activity.title',
    { sectionKey: 'evolution.web.sections.realTimeToday' },
  ],
  ['visitor-countries-today', page('VisitorCountriesToday'), 'evolution.web.countries.title'],
  ['page-views-today', page('PageViewsToday'), 'evolution.web.pageViews.title'],
  ['traffic-source-today', page('TrafficSourceToday'), 'evolution.web.trafficSource.title'],
])
