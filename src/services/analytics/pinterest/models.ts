/*
 * Describes a pin as the posts endpoint delivers it, with descriptive fields apart from the
 * figures.
 */
import type { StatsRaw } from '@/api/raw'

export type PinterestPinRaw = StatsRaw<
  {
    id: string
    accountId: string
    createdAt: number | string
    imageUrl: string
    title: string
    description: string
  },
  'impressions' | 'saves' | 'pinClicks' | 'outboundClicks' | 'videoMrcViews' | 'videoAvgWatchTime'
>
