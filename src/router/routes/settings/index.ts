export { accountRoutes } from '@/router/routes/settings/account.routes'
export { brandRoutes } from '@/router/routes/settings/brand.routes'
export { settingsRoutes } from '@/router/routes/settings/settings.routes'
