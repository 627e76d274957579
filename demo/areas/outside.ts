/**
 * Outside services that the app also talks to, at the addresses that its build settings name:
 * support chat `/demo/chat.js`, customer data `/demo/data-plane`, favicons `/demo/favicon`, probe `/demo/probe`,
 * pictures of accounts of X `/demo/x-avatar`, and the web pages that the app links to.
 */
import { readFileSync } from 'node:fs'
import { Hono } from 'hono'
import { html } from 'hono/html'
import type { DemoEnv } from '../access.ts'
import { page } from '../page.ts'
import { letter } from '../pictures.ts'
import { perWorld } from '../world.ts'

/** The key of the data plane's event source; the app's build settings name the same. */
const DATA_PLANE_WRITE_KEY = 'demoWriteKeyOfTheMobileApp1'

const events = perWorld((): unknown[] => [])

export const outside = new Hono<DemoEnv>()

outside.post('/demo/data-plane/v1/track', async c => {
  const expected = `Basic ${Buffer.from(`${DATA_PLANE_WRITE_KEY}:`).toString('base64')}`
  if (c.req.header('Authorization') !== expected) return c.json({ title: 'Unknown write key' }, 401)
  const event = await c.req.json<{ type?: string; event?: string }>().catch(() => undefined)
  if (event?.type !== 'track' || !event.event) return c.json({ title: 'Not an event' }, 400)
  events(c.var.world).push(event)
  return c.body('OK')
})

outside.get('/demo/events', c => c.json(events(c.var.world)))

outside.get('/demo/chat.js', c =>
  c.body(readFileSync(new URL('../chat.js', import.meta.url), 'utf8'), 200, {
    'Content-Type': 'text/javascript; charset=utf-8',
  }),
)

outside.get('/demo/probe', c => c.body(null, 204))

outside.get('/demo/favicon/s2/favicons', c => {
  const domain = (c.req.query('domain') ?? '').replace(/^https?:\/\//, '').replace(/^www\./, '')
  return c.body(letter(domain), 200, { 'Content-Type': 'image/svg+xml' })
})

outside.get('/demo/x-avatar/:name', c =>
  c.body(letter(c.req.param('name')), 200, { 'Content-Type': 'image/svg+xml' }),
)

const pages = { help: 'Help centre', 'legal-terms': 'Legal terms', 'privacy-policy': 'Privacy policy' }

for (const [name, title] of Object.entries(pages)) {
  outside.get(`/demo/${name}/*`, c => c.html(page(title, html`<p>The real page is on the web.</p>`)))
}
