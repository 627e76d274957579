import { format, parseISO } from 'date-fns'
import { fraction, hash } from '../../hash.ts'
import type { Account } from './accounts.ts'
import { daily, divide, ratio, rounded, sumOf } from './measures.ts'
import type { Measure } from './measures.ts'
import { instantOf } from './posts.ts'

/** A campaign that a brand sets up anew every month. */
export interface CampaignPlan {
  name: string
  objective: string
  /** The first and the last day of the month on which it runs. */
  days: [number, number]
  /** For one day. */
  budget: number
  /** The usual price of a thousand impressions, and the usual percentage of them that is clicked. */
  cpm: number
  ctr: number
  /** The percentage of clicks that end in a conversion. */
  conversionRate?: number
}

/** What each campaign that ran on a day achieved on it. */
function runsOn<Plan extends CampaignPlan>({ seed, campaignId }: Account, plans: Plan[], day: string) {
  const date = Number(day.slice(8))
  return plans.flatMap(plan => {
    const id = `238${hash(`${seed}/${plan.name}`)}${day.slice(0, 7).replace('-', '')}`
    if (date < plan.days[0] || date > plan.days[1] || (campaignId && campaignId !== id)) return []
    const luck = (what: string) => 0.85 + 0.3 * fraction(`${what}/${id}/${day}`)
    const spend = rounded(plan.budget * luck('spend'))
    const impressions = Math.round(((spend * 1000) / plan.cpm) * luck('impressions'))
    const reach = Math.round(impressions * 0.68 * luck('reach'))
    const clicks = Math.round(((impressions * plan.ctr) / 100) * luck('clicks'))
    const conversions = Math.round(((clicks * (plan.conversionRate ?? 0)) / 100) * luck('conversions'))
    return [{ id, plan, day, spend, impressions, reach, clicks, conversions }]
  })
}

type Figure = 'spend' | 'impressions' | 'reach' | 'clicks' | 'conversions'

/** An account's figures are the sums of its campaigns'. */
export function measuresOfCampaigns(plans: CampaignPlan[]) {
  const sum = (figure: Figure): Measure => {
    const amount = daily((account, day) => sumOf(runsOn(account, plans, day), run => run[figure]))
    return (account, days) =>
      days.some(day => runsOn(account, plans, day).length) ? amount(account, days) : undefined
  }
  const [spend, impressions, clicks] = [sum('spend'), sum('impressions'), sum('clicks')]
  return {
    spend,
    impressions,
    clicks,
    reach: sum('reach'),
    conversions: sum('conversions'),
    cpm: ratio(spend, impressions, 1000),
    cpc: ratio(spend, clicks),
    ctr: ratio(clicks, impressions, 100),
  }
}

/** The campaigns that ran on some of the days, each with the row that all ads networks have in common. */
export function campaignsOf<Plan extends CampaignPlan>(account: Account, plans: Plan[], days: string[]) {
  const runs = days.flatMap(day => runsOn(account, plans, day))
  const latest = new Map(runs.map(run => [run.id, run]))
  return [...latest.values()].reverse().map(({ id, plan, day }) => {
    const own = runs.filter(run => run.id === id)
    const sum = (figure: Figure) => rounded(sumOf(own, run => run[figure]))
    const [spent, impressions, clicks] = [sum('spend'), sum('impressions'), sum('clicks')]
    const row = {
      providerCampaignId: id,
      providerId: account.id,
      name: `${plan.name} · ${format(parseISO(day), 'MMM yyyy')}`,
      objective: plan.objective,
      updated: instantOf(account, { day, minute: day === account.today ? account.minute : 17 * 60 }),
      spent,
      impressions,
      clicks,
      reach: sum('reach'),
      conversions: sum('conversions'),
      cpm: divide(spent, impressions, 1000),
      cpc: divide(spent, clicks),
      ctr: divide(clicks, impressions, 100),
    }
    return { plan, row }
  })
}
