/*
 * Holds the steps that analytics handlers share: finding the account, reading range and timezone,
 * and sending a list. A missing or wrong input ends the request through `reject`, so callers get a
 * usable value and need no checks of their own. The brand and the world are read from the context,
 * which must be filled before.
 */
import type { Context } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { onBrand, refuse } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { withAddresses } from '../../addresses.ts'
import { askedDays } from '../../time.ts'
import type { RangeForm } from '../../time.ts'
import { isTimezone } from '../../timezones.ts'
import { ownAccount } from './accounts.ts'
import { accountIdOf } from './network.ts'
import type { Network, Row } from './network.ts'
import { withOddRows } from './oddities.ts'

export type Asked = Context<DemoEnv>

export const viewer = onBrand('viewAnalytics', 'fullAccessReports')

/** Ends the request from however deep inside. */
export function reject(c: Asked, status: ContentfulStatusCode, reason: string): never {
  // Throwing is what lets `reject` stand after `??` or in a conditional, as its type `never`
  // promises.
  throw new HTTPException(status, { res: refuse(c, status, reason) })
}

/** The row of a table under a name from outside, which may be `constructor`. */
export const entryOf = <T>(table: Record<string, T> | undefined, name: string) =>
  table && Object.hasOwn(table, name) ? table[name] : undefined

export function accountOn(c: Asked, network: Pick<Network, 'key' | 'connections'>) {
  const { world, brand } = c.var
  const id = accountIdOf(brand, network) ?? reject(c, 403, `The brand has no such ${network.key} connection`)
  // A new object for each call, which carries the query along for lists that depend on it.
  return { ...ownAccount(world, brand, id), query: c.req.query() }
}

export const rangeOf = (c: Asked, form: RangeForm) =>
  askedDays(c, form) ?? reject(c, 400, `The range is missing, or not in the form "${form}"`)

export function timezoneOf(c: Asked): string {
  const timezone = c.req.query('timezone')
  return isTimezone(timezone) ? timezone : reject(c, 400, 'timezone is missing or unknown')
}

/** A list as it leaves the service. */
export const listed = (c: Asked, rows: Row[]) =>
  withAddresses(c, c.var.brand.oddRecords ? withOddRows(rows) : rows)
