// The least that an Ionic Vue app can be: what every other page is measured against.
import '@ionic/vue/css/core.css'
import { IonApp, IonButton, IonContent, IonicVue, IonPage, IonRouterOutlet } from '@ionic/vue'
import { createRouter, createWebHistory } from '@ionic/vue-router'
import { createApp, h } from 'vue'

const Page = { render: () => h(IonPage, () => h(IonContent, () => h(IonButton, () => 'Go'))) }
const router = createRouter({ history: createWebHistory('/'), routes: [{ path: '/:any*', component: Page }] })

const app = createApp({ render: () => h(IonApp, () => h(IonRouterOutlet)) })
  .use(IonicVue)
  .use(router)
router.isReady().then(() => app.mount('#app'))
