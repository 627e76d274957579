import { createRouter } from '@ionic/vue-router'
import { globalGuard } from '@/router/guards'
import { createHistory, pageTransitions } from '@/router/history'
import { installNavigation } from '@/router/navigation'
import { routes } from '@/router/routes'

const history = createHistory()

export const router = createRouter({ history, routes })

/** For the time before the first navigation, which takes this path in place of the address. */
export const startAt = (path: string) => history.replace(path)

installNavigation(router, globalGuard)
router.beforeEach(async target => {
  await pageTransitions()
  return globalGuard(target)
})
