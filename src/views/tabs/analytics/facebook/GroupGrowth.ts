/*
 * Describes the timeline page for the growth of a Facebook group, with members and requests as
 * lines and posts as bars. The handlers come from the group service, and connectionKind is 'group'
 * to match.
 */
import { facebookGroupService } from '@/services/analytics/facebook/FacebookGroupService'
import { FACEBOOK } from '@/services/settings/brand/helpers/network.helpers'
import { timelinePage } from '@/views/tabs/analytics/common/timeline/pages'

/**
 * Requests have active false but keep the default visible true, and it is visible that decides in
 * loadSeries whether points are kept.
 */
export default timelinePage(
  'GroupGrowth',
  'evolution.facebook.group.growth.title',
  'evolution.facebook.group.sections.groupOverview',
  () => ({
    network: FACEBOOK,
    connectionKind: 'group',
    timelineDatasetProviders: [
      {
        textKey: 'evolution.facebook.group.growth.boxes.members',
        color: 'blue',
        handler: facebookGroupService.groupGrowthMembersTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.group.growth.boxes.requests',
        color: 'teal',
        active: false,
        handler: facebookGroupService.groupGrowthRequestsTimelineHandler,
      },
      {
        textKey: 'evolution.facebook.group.growth.boxes.posts',
        color: 'yellow',
        type: 'bar',
        handler: facebookGroupService.groupGrowthPostsTimelineHandler,
      },
    ],
  }),
)
