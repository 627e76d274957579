import { createRouter, createWebHistory } from '@ionic/vue-router'
import { globalGuard } from '@/router/guards'
import { installNavigation } from '@/router/navigation'
import { routes } from '@/router/routes'

export const router = createRouter({ history: createWebHistory('/'), routes })

installNavigation(router, globalGuard)
router.beforeEach(target => globalGuard(target))
