/*
 * Builds the Settings menu as a list of route records. Entries with a `component` lead to a
 * screen, while those with empty `components` act through their `meta`: a modal, an `href` or a
 * `click`. Guards and click handlers are functions, so they read the account and start their
 * services when called, not when this module loads.
 */
import { push } from '@/router/navigation'
import type { RouteRecord } from '@/router/records'
import { opensModal } from '@/router/routes/opens-modal'
import { crispService } from '@/services/crisp/CrispService'
import { Permission } from '@/services/permissions/models'
import { WELCOME_SLIDER_VERSION } from '@/services/slider/helpers/slider.helpers'
import { statusManager } from '@/services/StatusManager'
import { buildSettings } from '@/settings/build'
import { stgLastSliderVersionSeen } from '@/store/StorageManager'
import { SUPPORTED_LOCALES_IN_QUORVELLA_HELP } from '@/plugins/i18n'
import { isDevelopmentMode } from '@/utils/development'

/**
 * The first supported locale doubles as the fallback. If the list were en, es, then "es" would
 * give es, while "fr" and also "es-MX" would give en, since only an exact match counts. Slashes at
 * the end of the configured base are cut, so that exactly one stands before the language.
 */
function helpAddress(language: string) {
  const [first, ...others] = SUPPORTED_LOCALES_IN_QUORVELLA_HELP
  const helpLanguage = others.find(supported => supported === language) ?? first
  return `${buildSettings.helpCentre.replace(/\/+$/, '')}/${helpLanguage}`
}

async function showIntro() {
  // Awaited before the navigation: the version is already stored when the slider opens, and a
  // failed write keeps it from opening.
  await stgLastSliderVersionSeen.set(WELCOME_SLIDER_VERSION)
  await push({ name: 'WelcomeSlider', params: { routerBack: 'Settings' } })
}

/** The Settings tab's menu and the screens behind it. An empty `sectionKey` begins a new group. */
export const settingsRoutes: RouteRecord[] = [
  {
    path: 'settings/account',
    component: () => import('@/views/tabs/settings/account/Account.vue'),
    meta: { titleKey: 'settings.account.title', icon: 'person-circle-outline' },
  },
  {
    name: 'Brand',
    path: 'settings/brand',
    component: () => import('@/views/tabs/settings/brand/Brand.vue'),
    meta: { titleKey: 'settings.brand.title' },
  },
  {
    name: 'Device',
    path: 'settings/device',
    components: {},
    meta: {
      titleKey: 'settings.device.title',
      icon: 'phone-portrait-outline',
      ...opensModal(() => import('@/views/tabs/settings/DeviceModal.vue')),
    },
  },
  {
    name: 'Appinfo',
    path: 'settings/appinfo',
    component: () => import('@/views/tabs/settings/Appinfo.vue'),
    meta: { titleKey: 'settings.appInfo.title', icon: 'information-circle-outline', sectionKey: '' },
  },
  {
    name: 'HelpLink',
    path: 'settings',
    components: {},
    meta: {
      titleKey: 'settings.help.title',
      icon: 'help-circle-outline',
      href: helpAddress,
      // Asked anew at each call, so the entry follows a change of account.
      guard: () => !statusManager.getCurrentAccount().value.whiteLabel,
    },
  },
  {
    name: 'HelpChat',
    path: 'settings',
    components: {},
    meta: {
      titleKey: 'settings.crisp.open',
      icon: '/crisp-quorvella.svg',
      // The arrow keeps `this` bound to the service and hands it none of the click's arguments.
      click: () => crispService.open(),
      permission: Permission.ViewSupportChat,
    },
  },
  {
    name: 'ShowIntro',
    path: '',
    components: {},
    meta: { titleKey: 'common.actions.showIntro', icon: 'images-outline', sectionKey: '', click: showIntro },
  },
  {
    path: 'settings/developer',
    // A release has no such screen, and its address leads back to the menu. The bundler leaves the screen out only if
    // this very constant stands here, not a function that reads it.
    ...(import.meta.env.MODE !== 'production'
      ? { component: () => import('@/views/tabs/settings/Developer.vue') }
      : { components: {} }),
    meta: {
      titleKey: 'settings.developer.title',
      icon: 'bug-outline',
      sectionKey: '',
      guard: isDevelopmentMode,
    },
  },
]
