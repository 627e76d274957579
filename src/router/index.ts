import { createRouter, createWebHistory } from '@ionic/vue-router'
import { globalGuard } from '@/router/guards'
import { installNavigation } from '@/router/navigation'
import { routes } from '@/router/routes'

const history = createWebHistory('/')

export const router = createRouter({ history, routes })

/** For the time before the first navigation, which takes this path in place of the address. */
export const startAt = (path: string) => history.replace(path)

installNavigation(router, globalGuard)
router.beforeEach(target => globalGuard(target))
