import { createRouter } from '@ionic/vue-router'
import { globalGuard } from '@/router/guards'
import { createHistory, pageTransitions } from '@/router/history'
import { installNavigation, isNavigating } from '@/router/navigation'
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

// A swipe back moves Ionic's pages at once. One that began while the next page's file was still coming would end with
// the address at one page and another shown.
const ignoreWhileNavigating = (event: Event) => isNavigating() && event.stopPropagation()
addEventListener('touchstart', ignoreWhileNavigating, { capture: true, passive: true })
