import type { RouteRecord } from '@/router/records'
import { opensModal } from '@/router/routes/settings/opens-modal'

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
    // Links of the web application lead there: until the app has the page, to the brand that it belongs to.
    path: 'settings/brand/connections',
    redirect: '/tabs/settings/brand',
    meta: { ignore: true },
  },
]
