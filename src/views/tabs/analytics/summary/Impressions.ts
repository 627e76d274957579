/*
 * Compares how often a brand's content was seen on nine networks, each by the nearest figure that
 * it offers. TikTok and YouTube give video views, Twitch gives the views of its streams, and a
 * business profile gives its total reach.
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
 * Each handler also feeds a card on the network's own page, and pages.test.ts expects both to show
 * the same figure. It compares the cards in this order, so moving an entry means moving its place
 * there too.
 */
export default summaryPage(
  'Impressions',
  'evolution.brandSummary.sections.impressions',
  'evolution.brandSummary.sections.postsTitle',
  [
    ['facebook', facebookPageService.pageGrowthImpressionsTimelineHandler],
    ['instagram', instagramService.impressionsTimelineHandler],
    ['twitter', twitterService.summaryImpressionsTimelineHandler],
    ['linkedin', linkedinService.growthImpressionsTimelineHandler],
    ['pinterest', pinterestService.impressionsImpressionsTimelineHandler],
    ['tiktok', tiktokService.viewsTimelineHandler],
    ['gmb', gmbService.totalReachTimelineHandler],
    ['youtube', youtubeService.viewsTimelineHandler],
    ['twitch', twitchService.streamsViewsTimelineHandler],
  ],
)
