/*
 * Describes the raw LinkedIn records; a post is a story with more metrics, so the story's mapper
 * accepts it too.
 */
import type { StatsRaw } from '@/api/raw'

export type LinkedinStoryRaw = StatsRaw<
  {
    postId: string
    blogId: number | string
    url: string
    created: number | string
    picture: string
    /** The text. */
    comment: string
  },
  'impressions' | 'clicks' | 'engagement' | 'timeWatched'
>

export type LinkedinPostRaw = LinkedinStoryRaw &
  StatsRaw<unknown, 'likes' | 'comments' | 'videoViews' | 'viewers' | 'timeWatchedForVideoViews'>
