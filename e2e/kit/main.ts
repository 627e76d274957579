/*
 * Starts the kit page as a small Vue app: the theme and a current brand are set before `Kit` is
 * mounted, and the router keeps its history in memory, so it leaves the browser's address alone.
 */
import { IonicVue } from '@ionic/vue'
import { createRouter } from '@ionic/vue-router'
import { createApp } from 'vue'
import { createMemoryHistory } from 'vue-router'
import { i18n } from '@/plugins/i18n'
import { BRAND_NULL } from '@/services/settings/brand/helpers/brand.helpers'
import { statusManager } from '@/services/StatusManager'
import '@/theme/overlays.css'
import { installTheme } from '@/theme/theme'
import Kit from './Kit.vue'
import { portrait } from './pictures'

installTheme()
statusManager.setCurrentBrand({ ...BRAND_NULL, id: 1, name: 'Café Luna', logoUrl: portrait })

const router = createRouter({
  history: createMemoryHistory(),
  routes: [{ path: '/:all(.*)', component: Kit }],
})
createApp(Kit).use(IonicVue).use(router).use(i18n).mount('#app')
