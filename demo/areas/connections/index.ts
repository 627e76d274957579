/*
 * Joins the authorisation and listing routes into one app and adds three of its own: dropping a
 * connection by key, finding a page's picture, and changing a brand as another device would. The
 * brands in the request's world are the shared state. Each handler checks its input first and then
 * hands the brand to `connect` or `disconnect`.
 */
import { Hono } from 'hono'
import { type DemoEnv, onBrand, refuse } from '../../access.ts'
import { type Connector, connectors } from '../../connections.ts'
import {
  accountOf,
  connect,
  type ConnectionKey,
  disconnect,
  isConnectionKey,
  pageIdOf,
  pagesOf,
} from './accounts.ts'
import { authorization } from './authorization.ts'
import { listings } from './listings.ts'

/** What somebody does to a brand on another device. */
export interface ConnectionChange {
  brandId: number
  connect?: Connector
  disconnect?: ConnectionKey
}

export const connections = new Hono<DemoEnv>()

connections.route('/', authorization)
connections.route('/', listings)

connections.delete('/api/connections/:key', onBrand('editBrand'), c => {
  const key = c.req.param('key')
  if (!isConnectionKey(key)) return refuse(c, 404, 'No such network')
  disconnect(c.var.brand, key)
  return c.body(null, 204)
})

/** Facebook's public pictures, by the identifier of a page. */
connections.get('/demo/graph/:id/picture', c => {
  const id = c.req.param('id')
  const known = c.var.world.brands.flatMap(pagesOf).find(page => pageIdOf(page) === id)
  return c.redirect(`/demo/pictures/facebook-page/${known?.handle ?? encodeURIComponent(id)}.svg`)
})

connections.post('/demo/connections', async c => {
  const { brandId, connect: kind, disconnect: key } = await c.req.json<ConnectionChange>()
  const brand = c.var.world.brands.find(({ id }) => id === brandId)
  // Both names are checked before anything changes, so a refused request leaves the brand as it
  // was. `Object.hasOwn` keeps inherited names such as `toString` from passing as a kind.
  if (!brand || (kind && !Object.hasOwn(connectors, kind)) || (key && !isConnectionKey(key))) {
    return refuse(c, 400, 'No such brand or network')
  }
  // Disconnecting goes first, so that a request swapping the account of one network ends
  // connected.
  if (key) disconnect(brand, key)
  if (kind) connect(brand, kind, accountOf(brand, 'Elsewhere'))
  return c.body(null, 204)
})
