/*
 * Runs the support chat's service against a queue that records commands instead of the real
 * widget. The setup starts the service, swaps the queue and fires the ready trigger, so that the
 * service's own subscriptions land in the record. The tests then call its methods or those
 * listeners and compare what was pushed. They share one service, so whether the chat counts as
 * open carries over from one test to the next.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { currentRoute } from '@/router/navigation'
import { ACCOUNT_NULL } from '@/services/settings/account/helpers/account.helpers'
import { BRAND_NULL } from '@/services/settings/brand/helpers/brand.helpers'
import { statusManager } from '@/services/StatusManager'
import type * as build from '@/settings/build'
import { crispService } from './CrispService'

// Without both a loader and a website id the service wouldn't start. The loader is an empty
// script, so nothing is fetched from the network.
vi.mock('@/settings/build', async load => {
  const { buildSettings } = await load<typeof build>()
  return { buildSettings: { ...buildSettings, chat: { loader: 'data:text/javascript,', websiteId: 'site' } } }
})

let commands: unknown[][] = []
const names = () => commands.map(([kind, name]) => `${String(kind)} ${String(name)}`)
const heard = (event: string) =>
  (listeners.find(([, name]) => name === event)?.[2] as (() => void) | undefined)?.()
let listeners: unknown[][] = []

beforeAll(() => {
  vi.useFakeTimers()
  crispService.initCrisp()
  crispService.show()
  // The earlier show went to the service's own placeholder queue, so the one on the window is
  // still empty.
  expect(window.$crisp).toEqual([])
  window.$crisp = { push: command => commands.push(command), get: () => 4 }
  window.CRISP_READY_TRIGGER?.()
  // Holds on to the array with the subscriptions; beforeEach gives `commands` a new one and leaves
  // this one untouched.
  listeners = commands
})
afterAll(() => void vi.useRealTimers())
beforeEach(() => {
  commands = []
})

it('is ready once its widget says so', () => {
  expect(statusManager.getCrispIsLoaded().value).toBe(true)
  expect(document.head.querySelector('script')?.src).toBe('data:text/javascript,')
})

it('opening it counts as reading, a message counts again', () => {
  crispService.open()
  expect(names()).toEqual(['do chat:show', 'do chat:open'])
  expect(statusManager.getPendingCrispMessages().value).toBe(0)
  heard('message:received')
  expect(statusManager.getPendingCrispMessages().value).toBe(4)
})

it('a sign-out ends the session and leaves the button', () => {
  crispService.open()
  // Drops the commands of opening. The chat now counts as open, which is why the reset closes it
  // first.
  commands = []
  crispService.reset()
  expect(names()).toEqual(['do chat:close', 'do session:reset', 'do chat:show'])
})

it.each([
  ['LoginUserPass', []],
  ['Register', []],
  ['TwoFactorCode', ['do chat:hide', 'do chat:close']],
  [undefined, ['do chat:hide', 'do chat:close']],
])('closed by the user on %s', (name, expected) => {
  currentRoute.value = { name } as unknown as typeof currentRoute.value
  // Both outcomes wait behind a timer, 500 ms for the button's style and 1 ms for hiding, so
  // nothing shows before the fake timers have run.
  heard('chat:closed')
  vi.runAllTimers()
  expect(names()).toEqual(expected)
})

it('tells the support team who writes', () => {
  const account = { ...ACCOUNT_NULL, id: 7, email: 'a@b.test', name: 'Ana', defaultLanguage: 'es' }
  crispService.setSessionData(account, { ...BRAND_NULL, id: 42 })
  expect(names()).toEqual(['safe true', 'set user:email', 'set user:nickname', 'set session:data'])
  expect(commands[2]?.[2]).toBe('Ana')
  expect(commands[3]?.[2]).toEqual([
    [
      ['planName', undefined],
      ['language', 'es'],
      ['profile', 'https://service.test/connections?userId=7&blogId=42'],
      ['user_id', 7],
      ['mobile', expect.stringMatching(/^Device: .* - .* OS: .* - App: /)],
    ],
  ])
})
