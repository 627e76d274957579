/*
 * Turns raw Twitter answers into what the pages show: accounts from follow events, and table rows
 * from tweets and competitors. In the rows, descriptive fields turn from null to undefined, while
 * `present` gathers the figures under `metrics`; an object passed to it names a figure whose raw
 * key differs. The functions keep no state, and the influencer row is built on the competitor row.
 */
import type { StatsRaw } from '@/api/raw'
import { competitorFields } from '@/services/analytics/common/competitors/fields'
import { toFigure } from '@/services/analytics/common/figure'
import type { TableData } from '@/services/analytics/common/table/models'
import { present, rowDate } from '@/services/analytics/common/table/rows'
import type {
  CompetitorTweetRaw,
  TweetFields,
  TweetRaw,
  TwitterCompetitorRaw,
  TwitterCompetitorTweetRaw,
  TwitterEventRaw,
  TwitterUser,
} from '@/services/analytics/twitter/models'
import { resolveTwitterLink } from '@/services/settings/brand/helpers/network.helpers'
import { networkSites } from '@/settings/build'

/** An event without a handle names nobody. */
export const mapTwitterEventRawArrayToTwitterUserArray = (raws: TwitterEventRaw[]): TwitterUser[] =>
  raws.flatMap(raw =>
    raw.screenName
      ? {
          twitterId: raw.twitterId ?? undefined,
          screenName: raw.screenName,
          fullName: raw.fullName ?? undefined,
          picture: raw.picture ?? undefined,
          followers: toFigure(raw.followers),
          isFollowedByMe: raw.isFollowedByMe ?? false,
          isFollowingMe: raw.isFollowingMe ?? false,
        }
      : [],
  )

const TWEET_METRICS = [
  'engagement',
  'impressions',
  'likes',
  'linkClicks',
  'profileClicks',
  'quotes',
  'replies',
  'retweets',
  'videoViews',
]

/**
 * Makes one argument for each figure, such as { linkClicks: 'organic_linkclicks' }, so the row
 * gets the camel-case name while the lookup uses the raw key in small letters. A name added to
 * TWEET_METRICS reaches all three slices, and must equal its raw key once lowercased.
 */
const sliceOf = ({ metricsV2 }: TweetRaw, slice: 'total' | 'organic' | 'promoted') =>
  present(metricsV2, ...TWEET_METRICS.map(name => ({ [name]: `${slice}_${name.toLowerCase()}` })))

/**
 * Asks for no figures in its type, so both kinds of raw tweet fit; the callers add their own
 * metrics.
 */
const tweetFields = (raw: StatsRaw<TweetFields, never>) => ({
  id: raw.idStr ?? undefined,
  parentId: raw.blogId ?? undefined,
  link: resolveTwitterLink(raw.idStr),
  date: rowDate(raw.createdAt),
  text: raw.text ?? undefined,
  promoted: raw.promoted ?? false,
})

export const mapTweetRawToTableData = (raw: TweetRaw): TableData => ({
  ...tweetFields(raw),
  metrics: sliceOf(raw, 'total'),
  organicMetrics: sliceOf(raw, 'organic'),
  promotedMetrics: sliceOf(raw, 'promoted'),
})

/**
 * These tweets have no slices, and their raw names are changed so that likes and retweets land
 * under the same keys as in mapTweetRawToTableData.
 */
export const mapCompetitorTweetRawToTableData = (raw: CompetitorTweetRaw): TableData => ({
  ...tweetFields(raw),
  metrics: present(raw, 'engagement', { likes: 'favoriteCount', retweets: 'retweetCount' }),
})

/**
 * Can't build on tweetFields: the date comes as `created`, and the title and its image are those
 * of the account.
 */
export const mapTwitterCompetitorTweetRawToTableData = (raw: TwitterCompetitorTweetRaw): TableData => ({
  id: raw.idStr ?? undefined,
  link: resolveTwitterLink(raw.idStr),
  title: raw.screenName ?? undefined,
  titleImageSrc: raw.ownerPicture ?? undefined,
  date: rowDate(raw.created),
  text: raw.text ?? undefined,
  metrics: present(raw, 'retweets', 'engagement', { likes: 'favorites' }),
})

export const mapTwitterCompetitorRawToTableData = (raw: TwitterCompetitorRaw): TableData => ({
  ...competitorFields(raw, networkSites.twitter),
  metrics: present(raw, 'followers', 'following', 'likes', 'retweets', 'engagement', { tweets: 'posts' }),
})

/** A competitor's row without its star. */
export const mapTwitterInfluencerRawToTableData = (raw: TwitterCompetitorRaw): TableData => ({
  ...mapTwitterCompetitorRawToTableData(raw),
  favorite: undefined,
})
