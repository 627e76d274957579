/** Settled when the app is built, so that a release carries nothing that only development needs. */
export const isDevelopmentMode = () => import.meta.env.MODE !== 'production'
