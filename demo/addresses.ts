import type { Context } from 'hono'

/** The answer with the service's own address before every path of a picture or file that it serves itself. */
export function withAddresses<T>(c: Context, answer: T): T {
  const { origin } = new URL(c.req.url)
  return JSON.parse(JSON.stringify(answer), (_name, value: unknown) =>
    typeof value === 'string' && value.startsWith('/demo/') ? origin + value : value,
  ) as T
}
