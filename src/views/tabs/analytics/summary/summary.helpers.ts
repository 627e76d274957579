import { textOr } from '@/plugins/i18n'
import type { TableData } from '@/services/analytics/common/table/models'
import type {
  AnalyticsColor,
  TimelineDatasetProvider,
  TimelineHandler,
} from '@/services/analytics/common/timeline/models'
import { getI18nCampaignKey } from '@/services/analytics/facebookAds/objectives'
import { objectives as googleAdsObjectives } from '@/services/analytics/googleAds/objectives'
import { objectives as tiktokAdsObjectives } from '@/services/analytics/tiktokAds/objectives'
import { getBrandSupportedConnectionsInAnalytics } from '@/services/settings/brand/helpers/brand.helpers'
import type { Brand, ConnectionKind, NetworkKey } from '@/services/settings/brand/models'

/** A network may have several: the hidden ones feed the ratio of the one that shows. */
export type SummarySeries = [network: NetworkKey, handler: TimelineHandler, options?: { visible: false }]

/** A Facebook group and a personal LinkedIn profile have none of the figures that the summary compares. */
const KINDS: Partial<Record<NetworkKey, ConnectionKind>> = { facebook: 'page', linkedin: 'company' }

/** The series of the networks that the brand has, in the given order, each named and coloured after its network. */
export function createDatasetProviders(brand: Brand, series: SummarySeries[]): TimelineDatasetProvider[] {
  const connections = getBrandSupportedConnectionsInAnalytics(brand)
  return series.flatMap(([key, handler, options]) => {
    const connection = connections.find(
      ({ network, kind }) => network.key === key && kind === (KINDS[key] ?? kind),
    )
    if (!connection) return []
    const color = connection.network.altColor as AnalyticsColor
    return { textKey: `brands.connections.${key}`, color, handler, ...options }
  })
}

/** A campaign's objective in the words of its network. */
export function getObjectiveLabel({ network, text: code = '' }: Pick<TableData, 'network' | 'text'>): string {
  if (network?.key === 'facebookAds') return getI18nCampaignKey(code)
  if (network?.key === 'googleAds' && googleAdsObjectives.includes(code)) {
    return code.charAt(0) + code.slice(1).toLowerCase().replace('_', ' ')
  }
  if (network?.key === 'tiktokAds' && tiktokAdsObjectives.includes(code)) {
    return textOr(`evolution.tiktokAds.objective.${code}`, '')
  }
  return ''
}
