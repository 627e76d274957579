/*
 * Builds the Pinterest records: the navigation page, then four pages in one group, which
 * impressions opens.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { PINTEREST } from '@/services/settings/brand/helpers/network.helpers'

const page = pagesOf(() => import('@/views/tabs/analytics/pinterest/pages'))

/**
 * Each row carries the `company` kind itself, since `listedRoutes` copies only a row's own meta
 * into its record. The message key for personal accounts goes to the navigation page as a prop.
 */
export default networkRoutes(
  PINTEREST,
  [
    [
      'impressions',
      page('Impressions'),
      'evolution.pinterest.impressions.title',
      { sectionKey: 'evolution.pinterest.sections.community', connectionKind: 'company' },
    ],
    ['engagement', page('Engagement'), 'evolution.pinterest.engagement.title', { connectionKind: 'company' }],
    [
      'interactions',
      page('Interactions'),
      'evolution.pinterest.interactions.title',
      { connectionKind: 'company' },
    ],
    ['pins', page('Pins'), 'evolution.pinterest.pins.list.title', { connectionKind: 'company' }],
  ],
  { emptyNavMessageKey: 'evolution.pinterest.personalAccount.description' },
)
