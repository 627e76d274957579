import { Repository } from '@/api/Repository'
import type { DistributionRaw } from '@/api/v1/evolution/AudienceRepository'
import type {
  CompetitorTweetRaw,
  TweetRaw,
  TwitterCompetitorRaw,
  TwitterEventKind,
  TwitterEventRaw,
} from '@/services/analytics/twitter/models'
import type { DayRange } from '@/services/BaseService'

const PAGE_SIZE = 100

class TwitterRepository extends Repository {
  tweets(params: DayRange) {
    return this.get<TweetRaw[]>('api/stats/twitter/posts', { params })
  }

  competitors(params: DayRange) {
    return this.get<TwitterCompetitorRaw[]>('api/stats/influencers/twitter', { params })
  }

  /** The tweets of the competitor that `idCompetitor` names. */
  competitorTweets(params: DayRange) {
    return this.get<CompetitorTweetRaw[]>('api/stats/twitter/posts/competitor', { params })
  }

  tweetTypes(params: DayRange) {
    return this.get<DistributionRaw>('api/stats/twitter/posts/types', { params })
  }

  /** The first page is 1. */
  events(kind: TwitterEventKind, days: DayRange, page: number) {
    return this.get<TwitterEventRaw[] | null | ''>(`api/stats/twEvents/${kind}`, {
      params: { ...days, page, pagesize: PAGE_SIZE },
    })
  }

  // Both change something, GET or not. `userid` is the account on X, and goes beside the user's own `userId`.
  follow(userid: string, screenname: string, blogId: number) {
    return this.get('api/stats/twitter/follow', { params: { blogId, userid, screenname } })
  }

  unfollow(userid: string, screenname: string, blogId: number) {
    return this.get('api/stats/twitter/unfollow', { params: { blogId, userid, screenname } })
  }
}

export const twitter = new TwitterRepository()
