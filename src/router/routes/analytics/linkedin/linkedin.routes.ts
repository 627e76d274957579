/*
 * Builds the LinkedIn records, with a navigation page in front of eight lazily loaded pages.
 * Unlike most of the network tables, it also hands the navigation page a message key, which
 * `networkRoutes` adds to the root's props beside the title and the network.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { LINKED_IN } from '@/services/settings/brand/helpers/network.helpers'

const page = pagesOf(() => import('@/views/tabs/analytics/linkedin/pages'))

/**
 * Each row names the connection kind `company`, including those that open no group, because meta
 * isn't inherited from the row above. A new row has to repeat it to be bound in the same way. The
 * message about personal accounts goes with this, as no row is meant for them.
 */
export default networkRoutes(
  LINKED_IN,
  [
    [
      'growth',
      page('Growth'),
      'evolution.linkedin.growth.title',
      { sectionKey: 'evolution.linkedin.sections.community', connectionKind: 'company' },
    ],
    [
      'followersBalance',
      page('FollowersBalance'),
      'evolution.linkedin.followers.title',
      { connectionKind: 'company' },
    ],
    [
      'summary',
      page('Summary'),
      'evolution.linkedin.posts.title',
      { sectionKey: 'evolution.linkedin.sections.postsPublished', connectionKind: 'company' },
    ],
    [
      'interactions',
      page('Interactions'),
      'evolution.linkedin.interactions.title',
      { connectionKind: 'company' },
    ],
    ['posts', page('Posts'), 'evolution.linkedin.posts.list.title', { connectionKind: 'company' }],
    [
      'storiesSummary',
      page('StoriesSummary'),
      'evolution.linkedin.stories.title',
      { sectionKey: 'evolution.linkedin.sections.stories', connectionKind: 'company' },
    ],
    [
      'storiesInteractions',
      page('StoriesInteractions'),
      'evolution.linkedin.interactions.title',
      { connectionKind: 'company' },
    ],
    ['stories', page('Stories'), 'evolution.linkedin.stories.list.title', { connectionKind: 'company' }],
  ],
  { emptyNavMessageKey: 'evolution.linkedin.personalAccount.description' },
)
