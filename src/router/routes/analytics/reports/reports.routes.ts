/*
 * Holds the two report routes as plain records, because neither needs a navigation page or a
 * network.
 */
import type { RouteRecord } from '@/router/records'
import { opensModal } from '@/router/routes/opens-modal'
import { PlanPermission } from '@/services/permissions/models'

/**
 * The empty `components` gives the first record no view of its own, as it opens a modal instead.
 * The fields from `opensModal` are spread last, so they would win over fields of the same name
 * above them.
 */
const routes: RouteRecord[] = [
  {
    path: 'analytics/new-report',
    components: {},
    meta: {
      sectionKey: 'evolution.sidebar.reports',
      titleKey: 'navigation.subsections.analytics.reportsCreate',
      icon: 'document-text-outline',
      planPermission: PlanPermission.UseReports,
      ...opensModal(() => import('@/views/tabs/analytics/reports/NewReportModal.vue')),
    },
  },
  {
    name: 'ListReports',
    path: 'analytics/list-reports',
    component: () => import('@/views/tabs/analytics/reports/ReportsList.vue'),
    meta: {
      titleKey: 'navigation.subsections.analytics.reportsList',
      icon: 'file-tray-full-outline',
      planPermission: PlanPermission.UseReports,
    },
  },
]

export default routes
