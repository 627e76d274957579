import type { Context } from 'hono'

/**
 * What a request changes. The newer API has each field of the body named in the query, too; where they differ
 * there's nothing to go by.
 */
export async function changedFields(c: Context): Promise<Record<string, unknown> | undefined> {
  const body = Object(await c.req.json().catch(() => undefined)) as Record<string, unknown>
  const fields = c.req.queries('fields') ?? []
  if (!fields.length || fields.some(field => !(field in body))) return undefined
  return Object.fromEntries(fields.map(field => [field, body[field]]))
}
