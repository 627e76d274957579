import type { RouteRecord } from '@/router/records'
import { opensModal } from '@/router/routes/opens-modal'
import { statusManager } from '@/services/StatusManager'

/** A white-label account is managed by the company that gave it out. */
const isOwnAccount = () => !statusManager.getCurrentAccount().value.whiteLabel

/** The account screen's menu. */
export const accountRoutes: RouteRecord[] = [
  {
    path: 'settings/account/identification',
    component: () => import('@/views/tabs/settings/account/Identification.vue'),
    meta: { titleKey: 'settings.account.identification', guard: isOwnAccount },
  },
  {
    path: 'settings/account/settings',
    components: {},
    meta: {
      titleKey: 'settings.account.settings',
      guard: isOwnAccount,
      ...opensModal(() => import('@/views/tabs/settings/account/SettingsModal.vue')),
    },
  },
]
