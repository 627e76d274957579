import type { StatsRaw } from '@/api/raw'

/** A post, a photo or a video. */
export type GmbPostRaw = StatsRaw<
  { mediaFormat: string; created: number | string; photoUrl: string; text: string },
  'views'
>

export type GmbReviewRaw = StatsRaw<
  {
    /** Its identifier. */
    name: string
    created: number | string
    reviewerName: string
    reviewerPhoto: string
    text: string
    /** 1 with an answer, 0 without. */
    replied: number
    replyComment: string
  },
  'starRating'
>

export interface GmbReview {
  /** None if the service doesn't know the review. */
  id?: string
  created?: Date
  replied: boolean
  replyText?: string
  reviewerName?: string
  reviewerPhoto?: string
  starRating?: number
  text?: string
}

/** A search term that led to the profile, and how often. */
export interface GmbKeyword {
  keyword?: string | null
  value?: number | null
}
