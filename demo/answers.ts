import type { Context } from 'hono'
import { createMiddleware } from 'hono/factory'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import type { DemoEnv } from './access.ts'

const wait = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

/** Reads a body once for the record; areas can read it again. */
async function readBody(c: Context): Promise<unknown> {
  const type = c.req.header('Content-Type') ?? ''
  if (/form/.test(type)) {
    const fields = [...(await c.req.formData())]
    return Object.fromEntries(
      fields.map(([name, value]) => [
        name,
        typeof value === 'string' ? value : { name: value.name, size: value.size },
      ]),
    )
  }
  const text = await c.req.text()
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

/** It breaks off after its first byte: a browser would silently repeat a request that got none. */
function brokenAnswer() {
  const body = new ReadableStream({
    start: stream => stream.enqueue(new TextEncoder().encode('{')),
    pull: stream => wait(20).then(() => stream.error(new TypeError('fetch failed'))),
  })
  return new Response(body, { headers: { 'Content-Type': 'application/json' } })
}

/** Keeps each request for tests to read, and gives the answers that tests planned in place of the usual ones. */
export const answers = createMiddleware<DemoEnv>(async (c, next) => {
  const { method, url } = c.req.raw
  const { world } = c.var
  const path = c.req.path.slice(1)
  world.record({
    method,
    path,
    query: new URL(url).search.slice(1),
    headers: c.req.header(),
    body: method === 'GET' || method === 'HEAD' ? '' : await readBody(c),
  })

  const planned = world.plans.take(c.req.raw)
  if (!planned) return next()
  if (planned.carriedOut) await next()
  if (planned.hold) await world.plans.hold(planned.hold).released
  if (planned.never) await new Promise(() => {})
  if (planned.delay) await wait(planned.delay)

  const status = planned.status as ContentfulStatusCode | undefined
  if (planned.cut) c.res = brokenAnswer()
  else if (planned.page) c.res = await c.html(planned.page, status)
  else if (status) c.res = planned.body === undefined ? c.body(null, status) : c.json(planned.body, status)
  else if (!planned.carriedOut) await next()
})
