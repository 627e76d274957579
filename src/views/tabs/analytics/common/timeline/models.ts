import type { ExtraParams, TimelineDatasetProvider } from '@/services/analytics/common/timeline/models'
import type { ConnectionKind, Network } from '@/services/settings/brand/models'

export interface TimelineSettings {
  network?: Network
  /** Where the brand may have two accounts on the network. */
  connectionKind?: ConnectionKind
  /** Another list starts a new load. */
  timelineDatasetProviders?: TimelineDatasetProvider[]
  extraParams?: ExtraParams
  /** False leaves out the previous period and the change against it. */
  computeTrends?: boolean
  footerNote?: string
  /** Adds a card with the total of the series and their shares. */
  showDistribution?: boolean
  /** Draws each series as it comes, so that one slow network doesn't hold back the others. */
  drawOnArrival?: boolean
  summaryOrder?: 'default' | 'metric-value-desc'
}
