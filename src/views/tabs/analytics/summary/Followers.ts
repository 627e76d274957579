/*
 * Compares the audience of a brand's accounts across seven networks, where YouTube's subscribers
 * stand in for followers. Each entry pairs a network key with the handler that loads its timeline,
 * and entries whose network the brand lacks are dropped. Facebook counts just for a page and
 * LinkedIn just for a company, so a group or a personal profile adds no series.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { twitchService } from '@/services/analytics/twitch/TwitchService'
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { summaryPage } from './summary-page'

export default summaryPage(
  'Followers',
  'evolution.brandSummary.sections.followers',
  'evolution.brandSummary.sections.account',
  [
    ['facebook', facebookPageService.pageGrowthFollowersTimelineHandler],
    ['instagram', instagramService.growthFollowersTimelineHandler],
    ['twitter', twitterService.growthFollowersTimelineHandler],
    ['linkedin', linkedinService.growthFollowersTimelineHandler],
    ['youtube', youtubeService.growthSubscribersTimelineHandler],
    ['twitch', twitchService.growthFollowersTimelineHandler],
    ['tiktok', tiktokService.followersTimelineHandler],
  ],
)
