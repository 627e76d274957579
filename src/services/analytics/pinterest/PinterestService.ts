/*
 * Supplies the Pinterest timelines and the table of pins. Each timeline pairs a loader for its
 * points with a rule for the card's single figure, which is a plain sum except for engagement.
 * Most loaders call the v1 timeline endpoints through `older`, while the pin count goes through
 * the v2 repository by metric name. The pin rows come from the posts repository and pass through
 * the mapper one raw pin at a time.
 */
import {
  pinterestEngagement,
  pinterestImpressions,
  pinterestInteractions,
} from '@/api/v1/evolution/pinterest/timelines'
import { AnalyticsTimelinesRepository } from '@/api/v2/analytics/AnalyticsTimelinesRepository'
import { PostsRepository } from '@/api/v2/analytics/PostsRepository'
import { newerRows } from '@/services/analytics/common/table/rows'
import { apiCall, sum } from '@/services/analytics/common/timeline/aggregations'
import { newer, older, series } from '@/services/analytics/common/timeline/series'
import { BaseService } from '@/services/BaseService'
import { mapPinterestPinRawToTableData } from './mappers/pinterest-post.mappers'
import type { PinterestPinRaw } from './models'

const pinterestTimelinesRepository = new AnalyticsTimelinesRepository('pinterest')
const pinterestPostsRepository = new PostsRepository<PinterestPinRaw>('pinterest')

class PinterestService extends BaseService {
  readonly logName = 'PinterestService'

  readonly impressionsImpressionsTimelineHandler = series(
    'impressionsImpressions',
    older((range, extra) => pinterestImpressions.impressions(range, extra)),
    sum,
  )
  /**
   * The sum of this series is expected to equal the number of rows `getPins` returns for the same
   * range, so both must count the same pins.
   */
  readonly impressionsPinsTimelineHandler = series(
    'impressionsPins',
    newer(pinterestTimelinesRepository, 'PINS'),
    sum,
  )

  readonly engagementInteractionsTimelineHandler = series(
    'engagementInteractions',
    older((range, extra) => pinterestEngagement.interactions(range, extra)),
    sum,
  )
  /**
   * The points and the card's figure come from two separate requests. Adding up the engagement of
   * single days would not give the engagement of the period, so `sum` can't replace `apiCall`
   * here.
   */
  readonly engagementEngagementTimelineHandler = series(
    'engagementEngagement',
    older((range, extra) => pinterestEngagement.engagement(range, extra)),
    apiCall(range => pinterestEngagement.engagementAggregation(range)),
  )

  readonly interactionsClicksTimelineHandler = series(
    'interactionsClicks',
    older((range, extra) => pinterestInteractions.pinClicks(range, extra)),
    sum,
  )
  readonly interactionsOutboundClicksTimelineHandler = series(
    'interactionsOutboundClicks',
    older((range, extra) => pinterestInteractions.outboundClicks(range, extra)),
    sum,
  )
  readonly interactionsSavesTimelineHandler = series(
    'interactionsSaves',
    older((range, extra) => pinterestInteractions.saves(range, extra)),
    sum,
  )

  readonly getPins = newerRows(
    (times, timezone, extra) => pinterestPostsRepository.search(times, timezone, extra),
    mapPinterestPinRawToTableData,
  )
}

export const pinterestService = new PinterestService()
