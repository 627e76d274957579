/*
 * Builds the Twitter records, some of which depend on the brand's or user's plan. One permission
 * decides between two summary pages and also applies to interactions, while the other rows ask for
 * no permission.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { hasPlanPermissions } from '@/services/permissions/current-permissions'
import { PlanPermission } from '@/services/permissions/models'
import { TWITTER } from '@/services/settings/brand/helpers/network.helpers'

const page = pagesOf(() => import('@/views/tabs/analytics/twitter/pages'))

/**
 * The name matches the meta field, so the rows below can use the shorthand. The guard of the basic
 * summary reads the same constant, which keeps the two summaries opposites when the permission is
 * changed here.
 */
const planPermission = PlanPermission.ViewAdvancedAnalytics

export default networkRoutes(TWITTER, [
  [
    'growth',
    page('Growth'),
    'evolution.twitter.growth.title',
    { sectionKey: 'evolution.twitter.sections.community' },
  ],
  ['followers-balance', page('FollowersBalance'), 'evolution.twitter.followers.title'],
  ['acquisition', page('Acquisition'), 'evolution.twitter.followers.list.title'],
  ['mentions', page('Mentions'), 'evolution.twitter.mentions.title'],
  // Every plan has exactly one of the two summaries, so both open the group.
  [
    'basic-summary',
    page('BasicSummary'),
    'evolution.twitter.summary.title',
    {
      sectionKey: 'evolution.twitter.sections.tweetsPublished',
      // This has to stay a function: it asks for the permission at each check, while a plain value
      // would be fixed when the module loads. With the permission it returns false and `summary`
      // takes over; without it, it returns true.
      guard: () => !hasPlanPermissions(planPermission),
    },
  ],
  [
    'summary',
    page('Summary'),
    'evolution.twitter.summary.title',
    { sectionKey: 'evolution.twitter.sections.tweetsPublished', planPermission },
  ],
  ['interactions', page('Interactions'), 'evolution.twitter.interactions.title', { planPermission }],
  ['types', page('Types'), 'evolution.twitter.tweets.types.title'],
  ['impressions', page('Impressions'), 'evolution.twitter.tweets.impressions.title'],
  ['tweets', page('Tweets'), 'evolution.twitter.tweets.list.title'],
  [
    'competitors',
    page('Competitors'),
    'evolution.twitter.competitors.title',
    { sectionKey: 'evolution.twitter.sections.competitors' },
  ],
  ['all-competitors', page('AllCompetitors'), 'evolution.twitter.tweets.list.title'],
])
