import ChartSection from '@/views/tabs/analytics/common/chart/ChartSection.vue'
import type { ChartPageSettings } from '@/views/tabs/analytics/common/chart/models'
import { sectionPage } from '@/views/tabs/analytics/common/section-page'

/** A page with one doughnut or bar chart and its legend. */
export const chartPage = sectionPage<ChartPageSettings>(ChartSection)
