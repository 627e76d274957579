/*
 * Compares how much people reacted to a brand's content on eight networks. A business profile
 * counts its clicks instead, and Twitch has no entry, so a brand with Twitch alone gets no series
 * here.
 */
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { gmbService } from '@/services/analytics/gmb/GmbService'
import { instagramService } from '@/services/analytics/instagram/InstagramService'
import { linkedinService } from '@/services/analytics/linkedin/LinkedinService'
import { pinterestService } from '@/services/analytics/pinterest/PinterestService'
import { tiktokService } from '@/services/analytics/tiktok/TiktokService'
import { twitterService } from '@/services/analytics/twitter/TwitterService'
import { youtubeService } from '@/services/analytics/youtube/YouTubeService'
import { summaryPage } from './summary-page'

/**
 * Except for the business profile, each figure has to equal the sum of the INTERACTIONS column
 * over that network's rows in the list of posts. A handler that counts other posts than the list
 * does would break this.
 */
export default summaryPage(
  'Interactions',
  'evolution.brandSummary.sections.interactions',
  'evolution.brandSummary.sections.postsTitle',
  [
    ['facebook', facebookPageService.postsAndReelsInteractionsTimelineHandler],
    ['instagram', instagramService.summaryInteractionsTimelineHandler],
    ['twitter', twitterService.summaryInteractionsTimelineHandler],
    ['linkedin', linkedinService.summaryInteractionsTimelineHandler],
    ['youtube', youtubeService.interactionsTimelineHandler],
    ['pinterest', pinterestService.engagementInteractionsTimelineHandler],
    ['tiktok', tiktokService.interactionsTimelineHandler],
    ['gmb', gmbService.totalClicksTimelineHandler],
  ],
)
