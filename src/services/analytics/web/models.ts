/*
 * Describes web analytics on both sides of the mappers: the rows and figures that the pages show,
 * and the raw answers they are made from. Most raw fields may be missing or null, while the shown
 * types leave a missing value undefined.
 */
import type { Count } from '@/services/analytics/common/distribution/models'
import type { TimelinePoint } from '@/services/analytics/common/timeline/models'

export interface PageView extends Count {
  url: string
}

export interface Country extends Count {
  /**
   * Neither empty nor "null", as the mapper leaves such rows out.
   */
  code: string
}

export interface City extends Count {
  name: string
}

export interface CurrentPageViewValues {
  pageViews?: number
  /** Today's visits. */
  sessionsAccount?: number
  visitors?: number
  /** The visits of the last 30 minutes. */
  activeVisits?: number
  /** The people on the site at this moment. */
  reading?: number
}

export interface VisitorSession {
  pagesCount: number
  lastDate?: Date
  /** The earliest first. */
  events: { date: number; url: string }[]
  /**
   * Empty when the visit names no country, whereas a missing region is undefined.
   */
  country: string
  region?: string
  /** Empty for direct traffic. */
  fromUrl?: string
  lastUrl?: string
}

export interface ActivityTimelineAndSessions {
  timelinePoints: TimelinePoint[]
  sessions: VisitorSession[]
}

export interface WebPostRaw {
  postUrl?: string | null
  date?: number | string | null
  title?: string | null
  excerpt?: string | null
  commentsCount?: number | null
  pageViews?: number | null
  totalPageViews?: number | null
}

/**
 * Three of the names begin with a capital and are changed by the mapper; the last two pass through
 * under their own.
 */
export interface CurrentValuesRaw {
  PageViews?: number
  SessionsCount?: number
  Visitors?: number
  activeVisits?: number
  reading?: number
}

export interface VisitRaw {
  pagesCount: number
  lastDate?: number | string | null
  events?: VisitorSession['events'] | null
  country?: string | null
  region?: string | null
  fromUrl?: string | null
  lastUrl?: string | null
}

export interface ActivityRaw {
  /** Page views by the minute, written in milliseconds. */
  timeline?: Record<string, number> | null
  /**
   * Missing or null becomes an empty list in ActivityTimelineAndSessions.
   */
  sessions?: VisitRaw[] | null
}
