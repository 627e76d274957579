/** The brand's posts and campaigns over all networks: the rows of the networks' own lists, in one common form. */
import { Hono } from 'hono'
import type { DemoEnv } from '../../access.ts'
import { dateTimeInfo } from '../../time.ts'
import { knownDays } from './accounts.ts'
import type { Account } from './accounts.ts'
import { divide, sumOf } from './measures.ts'
import { accountIdOf } from './network.ts'
import type { Answer, Network, Row } from './network.ts'
import { facebookAds } from './networks/facebook-ads.ts'
import { facebookPage, facebookReels } from './networks/facebook-page.ts'
import { gmb } from './networks/gmb.ts'
import { googleAds } from './networks/google-ads.ts'
import { instagram } from './networks/instagram.ts'
import { linkedin } from './networks/linkedin.ts'
import { pinterest } from './networks/pinterest.ts'
import { tiktokAds } from './networks/tiktok-ads.ts'
import { tiktok } from './networks/tiktok.ts'
import { twitch } from './networks/twitch.ts'
import { TWEET_INTERACTIONS, twitter } from './networks/twitter.ts'
import { youtube } from './networks/youtube.ts'
import { accountOn, listed, rangeOf, viewer } from './requests.ts'
import type { Asked } from './requests.ts'

/** A network, one of its lists, and what the summary takes from a row of it. */
type Source = [network: Network, list: Answer | undefined, read: (row: Row) => Row]

/**
 * A field that is missing or null counts as 0, and digits in a string are read as a number.
 */
const added = (row: Row, ...names: string[]) => sumOf(names, name => Number(row[name] ?? 0))

/** Where a row tells no engagement, it's the interactions for a thousand impressions. */
const figures = (IMPRESSIONS: unknown, INTERACTIONS?: number, engagement?: unknown) => ({
  IMPRESSIONS,
  INTERACTIONS: INTERACTIONS ?? null,
  ENGAGEMENT:
    engagement ?? (INTERACTIONS === undefined ? null : divide(INTERACTIONS, Number(IMPRESSIONS), 1000)),
})

/**
 * Serves both Instagram lists, whose rows name impressions and date differently; the first name
 * that has a value wins.
 */
const instagramPost = (row: Row) => ({
  link: row.url,
  text: row.content,
  picture: row.imageUrl,
  publicationDate: row.timestamp ?? row.publishedAt,
  metrics: figures(row.impressionsTotal ?? row.impressions, added(row, 'interactions'), row.engagement),
})

/**
 * The order here is the order in the answer: network after network, not sorted by date. The reels
 * go under `facebookPage`, so they need its connection and carry its key. LinkedIn's interactions
 * are won back from the engagement: 20 at 1500 impressions makes 30. Google's posts and Twitch
 * tell no interactions, so these and the engagement become null.
 */
const posts: Source[] = [
  [instagram, instagram.answers?.['instagram/posts'], instagramPost],
  [instagram, instagram.newer?.reels, instagramPost],
  [
    facebookPage,
    facebookPage.newer?.posts,
    row => ({
      link: `https://www.facebook.com/${row.postId}`,
      text: row.text,
      picture: row.picture,
      publicationDate: row.created,
      metrics: figures(row.impressions, added(row, 'reactions', 'comments', 'shares'), row.engagement),
    }),
  ],
  [
    facebookPage,
    facebookReels.newer?.reels,
    row => ({
      link: `https://www.facebook.com/reel/${row.reelId}`,
      text: row.description,
      picture: row.thumbnailUrl,
      publicationDate: row.created,
      metrics: figures(
        row.blueReelsPlayCount,
        added(row, 'postVideoReactions', 'postVideoSocialActions'),
        row.engagement,
      ),
    }),
  ],
  [
    twitter,
    twitter.answers?.['twitter/posts'],
    row => ({
      link: `https://x.com/a/status/${row.idStr}`,
      text: row.text,
      picture: null,
      publicationDate: row.createdAt,
      metrics: figures(
        (row.metricsV2 as Row).total_impressions,
        added(row.metricsV2 as Row, ...TWEET_INTERACTIONS.map(name => `total_${name}`)),
      ),
    }),
  ],
  [
    linkedin,
    linkedin.answers?.['linkedin/posts'],
    row => ({
      link: row.url,
      text: row.comment,
      picture: row.picture,
      publicationDate: row.created,
      // Its rows leave out the shares, which their engagement counts.
      metrics: figures(
        row.impressions,
        Math.round((Number(row.engagement) * Number(row.impressions)) / 1000),
        row.engagement,
      ),
    }),
  ],
  [
    pinterest,
    pinterest.newer?.posts,
    row => ({
      link: `https://www.pinterest.com/pin/${row.id}`,
      text: row.title,
      picture: row.imageUrl,
      publicationDate: row.createdAt,
      metrics: figures(row.impressions, added(row, 'saves', 'pinClicks', 'outboundClicks')),
    }),
  ],
  [
    tiktok,
    tiktok.newer?.posts,
    row => ({
      link: row.shareUrl,
      text: row.videoDescription,
      picture: row.coverImageUrl,
      publicationDate: row.createTime,
      metrics: figures(row.viewCount, added(row, 'likeCount', 'commentCount', 'shareCount')),
    }),
  ],
  [
    gmb,
    gmb.answers?.['gmb/media/post'],
    row => ({
      text: row.text,
      picture: row.photoUrl,
      publicationDate: row.created,
      metrics: figures(row.views),
    }),
  ],
  [
    youtube,
    youtube.newer?.posts,
    row => ({
      link: row.watchUrl,
      text: row.title,
      picture: row.thumbnailUrl,
      publicationDate: row.publishedAt,
      metrics: figures(row.views, added(row, 'likes', 'dislikes', 'comments', 'shares')),
    }),
  ],
  [
    twitch,
    twitch.answers?.['twitch/videos'],
    row => ({
      link: row.videoUrl,
      text: row.title,
      picture: row.thumbnailUrl,
      publicationDate: row.createdTimestamp,
      metrics: figures(row.views),
    }),
  ],
]

/**
 * One reader is enough because the three lists share these field names; whatever else a row holds
 * is left out.
 */
const campaign = ({ providerCampaignId, name, objective, updated, ...row }: Row) => ({
  providerCampaignId,
  name,
  objective,
  updated,
  metrics: { CLICKS: row.clicks, CPC: row.cpc, CPM: row.cpm, IMPRESSIONS: row.impressions, SPENT: row.spent },
})

/**
 * A list added here must keep its date under `updated`, the field that the route below names.
 */
const campaigns: Source[] = [
  [facebookAds, facebookAds.answers?.['facebookads/campaigns'], campaign],
  [googleAds, googleAds.answers?.['adwords/campaigns'], campaign],
  [tiktokAds, tiktokAds.answers?.['tiktokads/campaigns'], campaign],
]

/** The older lists tell a date in milliseconds, the newer ones with its zone, as the summary does. */
const zoned = (date: unknown, { timezone }: Account) =>
  typeof date === 'number' ? dateTimeInfo(date, timezone) : date

/**
 * `dateField` must be the name under which the readers return the date, as it is both read and
 * replaced here.
 */
function gather(c: Asked, sources: Source[], dateField: string) {
  // Read before any network, so a bad range is refused even for a brand without connections.
  const range = rangeOf(c, 'offset')
  // A network without a connection has to be skipped before `accountOn`, which would end the whole
  // request with a 403. The rest is done network by network, because each date is put into the
  // timezone of its own account. The network's key and the zoned date come after the spread, so
  // they win over what the reader returned.
  const rows = sources.flatMap(([network, list, read]) => {
    if (!accountIdOf(c.var.brand, network)) return []
    const account = accountOn(c, network)
    return (list!(account, knownDays(account, range), account.timezone) as Row[]).map(read).map(row => ({
      ...row,
      network: network.key,
      [dateField]: zoned(row[dateField], account),
    }))
  })
  // The lists are joined before `listed` sees them, so the odd rows of a brand that has them are
  // the first five of the whole answer and not of each network. Only the top level of a row is
  // altered there, and the figures within `metrics` pass unchanged.
  return c.json({ data: listed(c, rows) })
}

export const summary = new Hono<DemoEnv>().basePath('/api/v2/analytics/brand-summary')

// `viewer` stands before the handler, so the check for the brand comes before any list is made.
summary.get('/posts', viewer, c => gather(c, posts, 'publicationDate'))
summary.get('/ads-campaigns', viewer, c => gather(c, campaigns, 'updated'))
