import { IonicVue, isPlatform } from '@ionic/vue'
import { createApp, h } from 'vue'
import App from '@/App.vue'
import QvEmptyState from '@/components/layout/QvEmptyState.vue'
import { isPhone } from '@/platform/device'
import { prepareFacebookLogin } from '@/platform/facebook-login'
import { i18n, loadLanguage, t } from '@/plugins/i18n'
import { configureLogger, getLogger } from '@/plugins/logger'
import { router, startAt } from '@/router'
import { preloadScreens } from '@/router/preload'
import { routes, signInRoutes, tabRoutes } from '@/router/routes'
import { crispService } from '@/services/crisp/CrispService'
import { clearSession, installForcedSignOut } from '@/services/forced-sign-out'
import { brandService } from '@/services/settings/brand/BrandService'
import { WELCOME_SLIDER_VERSION } from '@/services/slider/helpers/slider.helpers'
import { statusManager } from '@/services/StatusManager'
import {
  stgAuthData,
  stgDeveloperData,
  stgLastSliderVersionSeen,
  storageManager,
} from '@/store/StorageManager'
import { installTheme } from '@/theme/theme'
import { postValidationHelpers, Rule } from '@/utils/planner/validator/Rule'
import { restoreEarly } from '@/views/helpers/useShellStart'
import '@/plugins/first-icons'
import '@/utils/ui/cramped'
import '@/utils/ui/keyboard-focus'
import '@/utils/ui/mouse'
import '@/theme/overlays.css'

const logger = getLogger('main')

let restored: Promise<void> | undefined

/** Does what the tab shell would do first, without waiting for it: restores the user, or leads to the sign-in. */
async function getAheadOfTabShell() {
  const [authData, slides = 0] = await Promise.all([
    stgAuthData.getReadable(),
    stgLastSliderVersionSeen.getReadable(),
  ])
  // The sign-in has nothing for somebody who is signed in.
  if (authData && /^\/login(\/userpass|\/twofactor)?\/?$/.test(location.pathname)) startAt('/')
  if (slides < WELCOME_SLIDER_VERSION || !/^\/(tabs.*)?$/.test(location.pathname)) return
  if (authData) {
    restored = restoreEarly()
  } else {
    void clearSession()
    startAt('/login')
  }
}

/**
 * iOS enlarges the page when a field with small text is tapped, and in the native shell no finger makes it smaller
 * again. Elsewhere this would forbid every zoom; Safari itself lets the user zoom all the same.
 */
function keepScaleOnFocus() {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name=viewport]')
  if (viewport && isPlatform('ios')) viewport.content += ', maximum-scale=1'
}

/**
 * In place of a first page whose file didn't come. Some browsers remember that for as long as the page lives, so only a
 * new load is sure to ask again.
 */
const offerReload = () =>
  createApp(() => h(QvEmptyState, { failed: true, onAction: () => location.reload() })).mount('#app')

async function createApplicationInstance() {
  crispService.initCrisp()
  const [developerData] = await Promise.all([stgDeveloperData.getReadable(), getAheadOfTabShell()])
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

  try {
    await router.isReady()
  } catch (error) {
    logger.error('The first page did not come', error)
    return offerReload()
  }
  app.mount('#app')
  await restored
  await preloadScreens(statusManager.isAccountDefined() ? tabRoutes : signInRoutes, routes)
  await prepareFacebookLogin()
}

function isStorageAllowed() {
  try {
    return !!localStorage && !!sessionStorage
  } catch {
    return false
  }
}

/** Without Ionic, which stores things itself. */
function explainStorage() {
  const look = { class: 'ion-padding ion-text-center', style: 'font-family: system-ui' }
  createApp(() => h('p', look, t('errors.permissions.storage'))).mount('#app')
}

function start() {
  keepScaleOnFocus()
  configureLogger(isPhone())
  installForcedSignOut()
  statusManager.connect({ loadLanguage, getBrandSubscription: id => brandService.getBrandSubscription(id) })
  void storageManager.clearCredentialsOfPreviousInstallation()
  void createApplicationInstance()
}

installTheme()
if (isStorageAllowed()) start()
else void loadLanguage().then(explainStorage)
