import { IonicVue } from '@ionic/vue'
import { createApp } from 'vue'
import App from '@/App.vue'
import { isPhone } from '@/platform/device'
import { i18n, loadLanguage, t } from '@/plugins/i18n'
import { configureLogger, getLogger } from '@/plugins/logger'
import { router, startAt } from '@/router'
import { preloadScreens } from '@/router/preload'
import { routes } from '@/router/routes'
import { crispService } from '@/services/crisp/CrispService'
import { installForcedSignOut } from '@/services/forced-sign-out'
import { brandService } from '@/services/settings/brand/BrandService'
import { WELCOME_SLIDER_VERSION } from '@/services/slider/helpers/slider.helpers'
import { statusManager } from '@/services/StatusManager'
import {
  stgAuthData,
  stgBlogId,
  stgDeveloperData,
  stgLastSliderVersionSeen,
  storageManager,
} from '@/store/StorageManager'
import { installTheme } from '@/theme/theme'
import { postValidationHelpers, Rule } from '@/utils/planner/validator/Rule'
import '@/plugins/first-icons'
import '@/theme/overlays.css'

const logger = getLogger('main')

/** While nobody is signed in the tab shell could only lead to the sign-in, so the start goes there at once. */
async function skipTabShell() {
  const [authData, slides = 0] = await Promise.all([
    stgAuthData.getReadable(),
    stgLastSliderVersionSeen.getReadable(),
  ])
  if (authData || slides < WELCOME_SLIDER_VERSION || !/^\/(tabs.*)?$/.test(location.pathname)) return
  void stgBlogId.clear()
  startAt('/login')
}

async function createApplicationInstance() {
  crispService.initCrisp()
  const [developerData] = await Promise.all([stgDeveloperData.getReadable(), skipTabShell()])
  const look = { android: 'md', ios: 'ios' } as const

  const app = createApp(App)
    .use(IonicVue, { mode: developerData && look[developerData.options.mode] })
    .use(router)
    .use(i18n)

  await loadLanguage()

  app.config.errorHandler = (error, instance, info) => {
    logger.error('Uncaught in a component', error, instance?.$options.__name ?? instance?.$options.name, info)
  }

  Rule.messageResolver = t
  postValidationHelpers.timezone = () => statusManager.getCurrentBrand().value.timezone

  await router.isReady()
  app.mount('#app')
  preloadScreens(routes)
}

installTheme()
configureLogger(isPhone())
installForcedSignOut()
statusManager.connect({ loadLanguage, getBrandSubscription: id => brandService.getBrandSubscription(id) })
void storageManager.clearCredentialsOfPreviousInstallation()
void createApplicationInstance()
