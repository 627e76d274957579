/*
 * Checks the request that an event turns into and that a failed delivery stays silent, using a
 * fixed clock and a fetch that rejects.
 */
import { expect, it, vi } from 'vitest'
import type * as build from '@/settings/build'
import { dispatchEventToRudderStack } from './RudderStackService'

// The service reads origin and key once, when its module loads, so they have to be replaced before
// that.
vi.mock('@/settings/build', async load => {
  const { buildSettings } = await load<typeof build>()
  const dataPlane = { origin: 'https://data.test', writeKey: 'key' }
  return { buildSettings: { ...buildSettings, dataPlane } }
})

it('posts the event, and nobody hears of a failure', () => {
  vi.useFakeTimers({ now: new Date('2024-06-05T14:05:09.123+02:00') })
  const fetch = vi.fn<typeof globalThis.fetch>().mockRejectedValue(new TypeError())
  vi.stubGlobal('fetch', fetch)
  // JSON.stringify drops the undefined featureGroup, so only network arrives.
  dispatchEventToRudderStack('Connection - Added', { network: 'gmb', featureGroup: undefined })

  const [address, { headers, body } = {}] = fetch.mock.calls[0] ?? []
  expect(address).toBe('https://data.test/v1/track')
  expect(headers).toMatchObject({ Authorization: `Basic ${btoa('key:')}` })
  // The clock stands at 14:05:09.123 in +02:00, which is sent as 12:05:09Z, in UTC and without
  // milliseconds.
  expect(JSON.parse(String(body))).toEqual({
    type: 'track',
    event: 'Connection - Added',
    eventSource: 'Mobile App',
    userId: '-1',
    integrations: { All: true },
    properties: { network: 'gmb' },
    originalTimestamp: '2024-06-05T12:05:09Z',
    context: {
      timezone: 'Europe/Madrid',
      library: { name: 'Quorvella RudderStackService for mobile/web', version: '0.0.0' },
      locale: 'en',
    },
  })
  vi.useRealTimers()
})
