import { type Component, defineComponent, h, shallowRef, watch } from 'vue'
import { t } from '@/plugins/i18n'
import type { SeriesType, TimelineDatasetProvider } from '@/services/analytics/common/timeline/models'
import { statusManager } from '@/services/StatusManager'
import { usePageShown } from '@/utils/ui/usePageShown'
import TimelineSection from '@/views/tabs/analytics/common/timeline/TimelineSection.vue'
import { createDatasetProviders, type SummarySeries } from './summary.helpers'

/** A page with one figure of all the brand's networks side by side, and their total where they can be added up. */
export const summaryPage = (
  name: string,
  titleKey: string,
  subtitleKey: string,
  series: SummarySeries[],
  { type = 'line', showDistribution = true }: { type?: SeriesType; showDistribution?: boolean } = {},
): Component =>
  defineComponent({
    name,
    setup() {
      const brand = statusManager.getCurrentBrand()
      const connections = () =>
        brand.value.connections.map(({ network, kind }) => `${network.key} ${kind}`).join()

      // A new list loads every series again: right for each showing, and waste for a new record of the same brand.
      const providers = shallowRef<TimelineDatasetProvider[]>([])
      watch(
        [usePageShown(), connections],
        () => (providers.value = createDatasetProviders(brand.value, series).map(one => ({ ...one, type }))),
        { immediate: true },
      )

      return () =>
        h(TimelineSection, {
          title: t(titleKey),
          subtitle: t(subtitleKey),
          timelineDatasetProviders: providers.value,
          summaryOrder: 'metric-value-desc',
          showDistribution,
          drawOnArrival: true,
        })
    },
  })
