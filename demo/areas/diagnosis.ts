import { Hono } from 'hono'
import { refuse } from '../access.ts'
import type { DemoEnv } from '../access.ts'

/** What an app asks and tells, signed in or not: whether it's too old, whether the service is there, what went wrong. */
export const diagnosis = new Hono<DemoEnv>()

diagnosis.get('/api/v2/backoffice/mobile-app-versions/version-required', c => {
  if (!['ios', 'android'].includes(c.req.query('platform') ?? '')) return refuse(c, 400, 'Unknown platform')
  return c.json({
    data: { version: '4.0.0', message: 'A new version of Quorvella is ready. Please install it.' },
  })
})

diagnosis.get('/api/admin/healthcheck', c => c.body(null, 204))

const levels = ['error', 'warn', 'info', 'debug']

diagnosis.get('/api/admin/sendlogmessage', c => {
  const { logLevel = '', message } = c.req.query()
  if (!levels.includes(logLevel) || !message) return refuse(c, 400, 'logLevel or message is missing')
  return c.body(null, 204)
})
