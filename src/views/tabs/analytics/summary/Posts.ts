/*
 * Compares how many posts a brand published on nine networks, whatever each one calls them:
 * tweets, pins, videos, or posts and reels together. The bar type given at the end goes to every
 * series, as summaryPage spreads it over each provider in place of its default line.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { pinterestService } from '@/services/analytics/pinterest/PinterestService'
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { summaryPage } from './summary-page'

/**
 * Each count has to match the number of that network's rows in the list of posts: 12 rows for
 * Pinterest mean 12 on its card. That is why Facebook's handler includes reels.
 */
export default summaryPage(
  'Posts',
  'evolution.brandSummary.sections.postsTitle',
  'evolution.brandSummary.sections.postsNumber',
  [
    ['facebook', facebookPageService.pageGrowthPostsAndReelsTimelineHandler],
    ['instagram', instagramService.growthPostsTimelineHandler],
    ['twitter', twitterService.growthTweetsTimelineHandler],
    ['linkedin', linkedinService.growthPostsTimelineHandler],
    ['pinterest', pinterestService.impressionsPinsTimelineHandler],
    ['tiktok', tiktokService.videosTimelineHandler],
    ['gmb', gmbService.totalPostsTimelineHandler],
    ['youtube', youtubeService.growthVideosTimelineHandler],
    ['twitch', twitchService.growthVideosTimelineHandler],
  ],
  // A network has one or two a day: as lines, all would run over each other.
  { type: 'bar' },
)
