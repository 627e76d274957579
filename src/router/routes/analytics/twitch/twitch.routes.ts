/*
 * Builds the Twitch records: the navigation page and ten pages, whose components are loaded from
 * one shared file on demand.
 */
import { networkRoutes, pagesOf } from '@/router/routes/analytics/network-routes'
import { TWITCH } from '@/services/settings/brand/helpers/network.helpers'

const page = pagesOf(() => import('@/views/tabs/analytics/twitch/pages'))

/**
 * Groups follow from the order of the rows. Streams, for example, opens a group that also holds
 * videos and clips, and it ends where competitors brings the next `sectionKey`. The last row
 * reuses the title of the videos list, so its place under competitors is what sets it apart.
 */
export default networkRoutes(TWITCH, [
  [
    'growth',
    page('Growth'),
    'evolution.twitch.growth.title',
    { sectionKey: 'evolution.twitch.sections.community' },
  ],
  ['followers-balance', page('FollowersBalance'), 'evolution.twitch.balance.title'],
  [
    'subscribers',
    page('Subscribers'),
    'evolution.twitch.subscribers.title',
    { sectionKey: 'evolution.twitch.sections.subscriptions' },
  ],
  ['distribution', page('Distribution'), 'evolution.twitch.stats.distribution.title'],
  ['subscribers-list', page('SubscribersList'), 'evolution.twitch.stats.subscribers.list.title'],
  [
    'streams',
    page('Streams'),
    'evolution.twitch.streams.title',
    { sectionKey: 'evolution.twitch.sections.streams' },
  ],
  ['videos', page('Videos'), 'evolution.twitch.videos.list.title'],
  ['clips', page('Clips'), 'evolution.twitch.clips.list.title'],
  [
    'competitors',
    page('Competitors'),
    'evolution.twitch.competitors.title',
    { sectionKey: 'evolution.twitch.sections.competitors' },
  ],
  ['all-competitors', page('AllCompetitors'), 'evolution.twitch.videos.list.title'],
])
