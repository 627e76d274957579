import { type RouteRecordRaw, START_LOCATION } from 'vue-router'
import { brandPicker } from '@/components/brand/brand-picker'
import analytics from '@/router/routes/analytics'
import inbox from '@/router/routes/inbox.routes'
import scheduler from '@/router/routes/scheduler.routes'
import { accountRoutes, brandRoutes, settingsRoutes } from '@/router/routes/settings'
import Analytics from '@/views/Analytics.vue'
import Login from '@/views/Login.vue'
import Tabs from '@/views/Tabs.vue'

export const tabRoutes: RouteRecordRaw[] = [
  {
    path: 'analytics',
    component: Analytics,
    meta: { preload: () => import('@/views/tabs/analytics/AnalyticsHome.vue') },
  },
  { path: 'inbox', component: () => import('@/views/tabs/inbox/Inbox.vue') },
  { name: 'Scheduler', path: 'scheduler', component: () => import('@/views/tabs/scheduler/Scheduler.vue') },
  { name: 'Settings', path: 'settings', component: () => import('@/views/tabs/settings/Settings.vue') },
]

/** The choice of ways to sign in, and the forms behind it. */
export const signInRoutes: RouteRecordRaw[] = [
  { name: 'Login', path: '/login', component: Login },
  { name: 'Register', path: '/register', component: () => import('@/views/Register.vue') },
  { name: 'LoginUserPass', path: '/login/userpass', component: () => import('@/views/LoginUserPass.vue') },
]

// The first screen comes with the app; the others follow right after it (see preload).
export const routes: RouteRecordRaw[] = [
  { path: '/', redirect: '/tabs' },
  ...signInRoutes,
  {
    name: 'TwoFactorCode',
    path: '/login/twofactor',
    component: () => import('@/views/2fa/TwoFactorCode.vue'),
    // A reload forgets the sign-in to which the code belongs.
    beforeEnter: (_to, from) => from !== START_LOCATION || '/login/userpass',
  },
  {
    name: 'RecoveryPassword',
    path: '/login/recovery-password',
    component: () => import('@/views/RecoveryPassword.vue'),
    // It also forgets the link that allows the new password.
    beforeEnter: (_to, from) => from !== START_LOCATION || '/',
  },
  {
    name: 'WelcomeSlider',
    path: '/welcome-slider/:routerBack?',
    component: () => import('@/views/WelcomeSlider.vue'),
  },
  {
    name: 'Tabs',
    path: '/tabs/',
    component: Tabs,
    meta: { preload: brandPicker.preload },
    children: [
      { name: 'Tabs.Analytics', path: '', redirect: '/tabs/analytics' },
      ...tabRoutes,
      ...analytics,
      ...inbox,
      ...scheduler,
      ...settingsRoutes,
      ...brandRoutes,
      ...accountRoutes,
      // A link may name a page that the app doesn't have (yet): its tab is the nearest.
      {
        path: ':tab(analytics|inbox|scheduler|settings)/:page(.+)',
        redirect: ({ params }) => `/tabs/${String(params.tab)}`,
      },
    ],
  },
  { path: '/:unknown(.*)', redirect: '/tabs' },
]
