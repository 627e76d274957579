/*
 * Derives the demo figures of the `adwords` network from a fixed list of campaign plans. The
 * shared campaign helpers turn the plans into measures for the timelines and into one row per
 * campaign, and the value of conversions is added here because it needs the worth written in these
 * plans. Keywords have no figures of their own: a campaign's row is split among its words, and
 * words that read the same are then added up again.
 */
import { fraction } from '../../../hash.ts'
import { split } from '../../../series.ts'
import type { Account } from '../accounts.ts'
import { campaignsOf, measuresOfCampaigns } from '../campaigns.ts'
import type { CampaignPlan } from '../campaigns.ts'
import { divide, ratio, rounded, sumOf } from '../measures.ts'
import type { Measure } from '../measures.ts'
import type { Network } from '../network.ts'

interface Plan extends CampaignPlan {
  /** What a conversion is worth. */
  worth: number
  /** The most searched first. `{name}` is the brand's name, `{goods}` what it sells. */
  keywords: string[]
}

// prettier-ignore
const plans: Plan[] = [
  { name: 'Our name', objective: 'SEARCH', days: [1, 31], budget: 3, cpm: 21, ctr: 11, conversionRate: 9, worth: 11, keywords: ['{name}', '{name} opening hours', '{name} shop', '{name} reviews'] },
  { name: 'Order online', objective: 'SHOPPING', days: [1, 31], budget: 12, cpm: 8.2, ctr: 2.1, conversionRate: 6.5, worth: 27, keywords: ['buy {goods} online', 'best {goods}', '{goods} delivery', '{goods} subscription', '{goods} free shipping'] },
  { name: 'Nearby', objective: 'PERFORMANCE_MAX', days: [1, 31], budget: 7, cpm: 5.4, ctr: 1.7, conversionRate: 8, worth: 9, keywords: ['{goods} near me', '{goods} open now', 'local {goods}', '{goods} shop'] },
  { name: 'Workshops', objective: 'SEARCH', days: [5, 18], budget: 8, cpm: 28, ctr: 6.2, conversionRate: 5, worth: 35, keywords: ['{goods} workshop', '{goods} course for beginners', 'things to do this weekend'] },
  { name: 'How we make it', objective: 'VIDEO', days: [10, 22], budget: 6, cpm: 3.6, ctr: 0.9, conversionRate: 4, worth: 14, keywords: ['how to choose {goods}', '{goods} tips', '{goods} behind the scenes'] },
  { name: 'Gift ideas', objective: 'DISPLAY', days: [19, 30], budget: 5, cpm: 2.4, ctr: 0.7, conversionRate: 5, worth: 30, keywords: ['gift ideas', '{goods} gift card', '{goods} gift set'] },
]

const ads = measuresOfCampaigns(plans)

/**
 * Multiplies conversions by the worth of their own campaign before adding: 4 at 11 and 2 at 27
 * make 98. When no campaign ran the result is undefined and not 0, which keeps "nothing to
 * measure" apart from "nothing sold".
 */
const value: Measure = (account, days) => {
  const campaigns = campaignsOf(account, plans, days)
  return campaigns.length ? sumOf(campaigns, ({ plan, row }) => row.conversions * plan.worth) : undefined
}
const roas = ratio(value, ads.spend)

/** Each campaign's figures, shared out among its keywords. */
function keywordSharesOf(account: Account, days: string[]) {
  // Any topic other than coffee reads as bikes.
  const goods = account.topic === 'coffee' ? 'coffee' : 'bikes'
  return campaignsOf(account, plans, days).flatMap(({ plan, row }) => {
    // The weight falls with the rank, and luck adds up to 0.6 to its numerator. For a fraction
    // from 0 to 1 the first word weighs 1 to 1.6 and the second 0.5 to 0.8, so the order of
    // `keywords` decides who leads. The luck depends on the figure and the word alone, which keeps
    // the weights equal from one call to the next.
    const share = (whole: number, luck: string) =>
      split(
        whole,
        Object.fromEntries(
          plan.keywords.map((word, rank) => [word, (1 + 0.6 * fraction(`${luck}/${word}`)) / (rank + 1)]),
        ),
      )
    const impressions = share(row.impressions, 'impressions')
    const clicks = share(row.clicks, 'clicks')
    // Uses the luck of the clicks on purpose of agreement: the weights are then identical, and a
    // word's conversions follow its clicks.
    const conversions = share(row.conversions, 'clicks')
    // Cost is split in whole cents and turned back below, so 12.34 goes in as 1234.
    const cents = share(Math.round(row.spent * 100), 'cost')
    // The name is put in through a function because a plain replacement string would give a `$` in
    // it a special meaning. Each `replace` fills one occurrence, so a keyword may hold a
    // placeholder once at most.
    return plan.keywords.map(word => ({
      name: word.replace('{name}', () => account.name.toLowerCase()).replace('{goods}', goods),
      impressions: impressions[word]!,
      clicks: clicks[word]!,
      conversions: conversions[word]!,
      cost: cents[word]! / 100,
    }))
  })
}

/**
 * Merges by the finished name, after the placeholders are filled in: for an account called Coffee,
 * '{name} shop' and '{goods} shop' become one keyword. The set keeps the order in which names
 * first turn up.
 */
function keywordsOf(account: Account, days: string[]) {
  const shares = keywordSharesOf(account, days)
  return [...new Set(shares.map(({ name }) => name))].map(name => {
    const own = shares.filter(share => share.name === name)
    const sum = (figure: 'impressions' | 'clicks' | 'conversions' | 'cost') =>
      rounded(sumOf(own, share => share[figure]))
    // The averages below are taken from these sums and not from the averages of the single
    // campaigns, which would give small campaigns too much weight. A cost of 3 over 1200
    // impressions makes a CPM of 2.5.
    const [impressions, clicks, cost] = [sum('impressions'), sum('clicks'), sum('cost')]
    return {
      name,
      impressions,
      clicks,
      cost,
      conversions: sum('conversions'),
      averageCPM: divide(cost, impressions, 1000),
      averageCPC: divide(cost, clicks),
      CTR: divide(clicks, impressions, 100),
    }
  })
}

/**
 * The answers write an empty string where a measure is undefined. The keywords answer copies the
 * account with the queried campaign as its `campaignId`, and without a query that field becomes
 * undefined. Brands with odd records get a blank CTR and a blank update time on their third
 * campaign.
 */
export const googleAds: Network = {
  key: 'adwords',
  connections: ['adwords'],
  timelines: {
    adwords_Impressions: ads.impressions,
    adwords_Cost: ads.spend,
    adwords_Clicks: ads.clicks,
    adwords_Conversions: ads.conversions,
    adwords_AllConversionValue: value,
    adwords_AverageCpm: ads.cpm,
    adwords_AverageCpc: ads.cpc,
    adwords_Ctr: ads.ctr,
    adwords_Roas: roas,
  },
  answers: {
    'aggregations/adwordsPerformance': (account, days) => ({
      adwords_AverageCpm: ads.cpm(account, days) ?? '',
      adwords_AverageCpc: ads.cpc(account, days) ?? '',
      adwords_Ctr: account.brand.oddRecords ? '' : (ads.ctr(account, days) ?? ''),
    }),
    'aggregations/adwordsRevenue': (account, days) => ({ adwords_Roas: roas(account, days) ?? '' }),
    'adwords/keywords': (account, days) =>
      keywordsOf({ ...account, campaignId: account.query?.campaign }, days),
    'adwords/campaigns': (account, days) =>
      campaignsOf(account, plans, days).map(({ plan, row }, index) => ({
        ...row,
        updated: account.brand.oddRecords && index === 2 ? '' : row.updated,
        allConversionsValue: row.conversions * plan.worth,
        purchaseROAS: divide(row.conversions * plan.worth, row.spent),
      })),
  },
}
