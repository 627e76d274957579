import { sectionPage } from '@/views/tabs/analytics/common/section-page'
import type { TimelineSettings } from '@/views/tabs/analytics/common/timeline/models'
import TimelineSection from '@/views/tabs/analytics/common/timeline/TimelineSection.vue'

/** A page with one chart of several series over time, and a card for each. */
export const timelinePage = sectionPage<TimelineSettings>(TimelineSection)
