/*
 * Lists the brand menu's entries: one opens a modal, so `components` is empty and `opensModal`
 * supplies `preload` and `click`; the other loads a screen of its own.
 */
import type { RouteRecord } from '@/router/records'
import { opensModal } from '@/router/routes/opens-modal'

/** The brand screen's menu. */
export const brandRoutes: RouteRecord[] = [
  {
    name: 'NameAndPicture',
    path: 'settings/brand/name-and-picture',
    components: {},
    meta: {
      titleKey: 'brands.sidebar.nameAndPicture',
      ...opensModal(() => import('@/views/tabs/settings/brand/NameAndPictureModal.vue')),
    },
  },
  {
    path: 'settings/brand/connections',
    component: () => import('@/views/tabs/settings/brand/Connections.vue'),
    meta: { titleKey: 'brands.sidebar.connections' },
  },
]
