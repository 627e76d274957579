import { IonicVue } from '@ionic/vue'
import { createApp } from 'vue'
import App from '@/App.vue'
import { isPhone } from '@/platform/device'
import { i18n, loadLanguage, t } from '@/plugins/i18n'
import { configureLogger, getLogger } from '@/plugins/logger'
import { router } from '@/router'
import { preloadScreens } from '@/router/preload'
import { routes } from '@/router/routes'
import { crispService } from '@/services/crisp/CrispService'
import { installForcedSignOut } from '@/services/forced-sign-out'
import { brandService } from '@/services/settings/brand/BrandService'
import { statusManager } from '@/services/StatusManager'
import { stgDeveloperData, storageManager } from '@/store/StorageManager'
import { installTheme } from '@/theme/theme'
import { postValidationHelpers, Rule } from '@/utils/planner/validator/Rule'
import '@/plugins/first-icons'
import '@/theme/overlays.css'

const logger = getLogger('main')

// Nearly every start ends on this tab, so it's on its way while the rest gets ready. A failure shows when it's opened.
import('@/views/tabs/analytics/Analytics.vue').catch(() => undefined)

async function createApplicationInstance() {
  crispService.initCrisp()
  const developerData = await stgDeveloperData.getReadable()
  const look = { android: 'md', ios: 'ios' } as const

  const app = createApp(App)
    .use(IonicVue, { mode: developerData && look[developerData.options.mode] })
    .use(router)
    .use(i18n)

  await loadLanguage()

  app.config.errorHandler = (error, instance, info) => {
    logger.error(error, instance?.$options.__name ?? instance?.$options.name, info)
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
