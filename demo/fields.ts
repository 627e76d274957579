import type { Context } from 'hono'

/** A JSON body as a record in which nothing can be relied on yet; an empty one if it's no JSON. */
export const bodyOf = async <T>(c: Context) => Object(await c.req.json().catch(() => undefined)) as Partial<T>

/**
 * What a request changes. The newer API has each field of the body named in the query, too; where they differ
 * there's nothing to go by.
 */
export async function changedFields(c: Context): Promise<Record<string, unknown> | undefined> {
  const body = await bodyOf<Record<string, unknown>>(c)
  const fields = c.req.queries('fields') ?? []
  if (!fields.length || fields.some(field => !(field in body))) return undefined
  return Object.fromEntries(fields.map(field => [field, body[field]]))
}
