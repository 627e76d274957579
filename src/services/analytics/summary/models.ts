import type { StatsRaw } from '@/api/raw'
import type { DateTimeInfo } from '@/services/range/dateTimeInfo.mappers'

type Metrics<Name extends string> = Partial<Record<Name, number | null>>

export type GenericCampaignRaw = StatsRaw<
  {
    providerCampaignId: string
    /** The service's own name for the ads network, in any case. */
    network: string
    updated: DateTimeInfo
    name: string
    objective: string
    metrics: Metrics<'CLICKS' | 'CPC' | 'CPM' | 'IMPRESSIONS' | 'SPENT'>
  },
  never
>

export type GenericPostRaw = StatsRaw<
  {
    link: string
    text: string
    /** The network's key. */
    network: string
    publicationDate: DateTimeInfo
    picture: string
    metrics: Metrics<'ENGAGEMENT' | 'IMPRESSIONS' | 'INTERACTIONS'>
  },
  never
>
