/** How the newer API wraps a list. */
export interface ListBody<Raw> {
  data?: Raw[] | null
}

export type Query = Record<string, unknown>

/** The caller's extra fields win over those of the same name. */
export const listQuery = (range: Query, timezone?: string, extra?: Query, limit?: number) => ({
  params: { ...range, limit, timezone, ...extra },
})

/** Asks for the same list as a CSV document. */
export const csvQuery = (...query: Parameters<typeof listQuery>) => ({
  ...listQuery(...query),
  headers: { Accept: 'text/csv' },
})
