/*
 * Checks the text that describes a failure, and the alerts that open for failures and for plan
 * limits. `openAlert` is replaced by a mock, so a test calls the code that opens an alert and then
 * reads header, lines and buttons from the first recorded call through `shownAlert`. This needs
 * the records cleared before each test. The device also starts offline each time, which gives the
 * details a fixed last line until a test goes online.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { API_TIMEOUT_MESSAGE } from '@/api/http'
import * as network from '@/platform/network'
import { dispatchEventToRudderStack } from '@/services/cdp/RudderStackService'
import { crispService } from '@/services/crisp/CrispService'
import { accountService } from '@/services/settings/account/AccountService'
import { statusManager } from '@/services/StatusManager'
import { stgDeveloperData } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'
import { openAlert } from '@/utils/overlays/dialogs'
import { getStringifiedError } from '@/utils/ui/error-details'
import { handleServiceError, openErrorAlert, openLimitedPlanAlert } from './errors'

vi.mock('@/utils/overlays/dialogs', () => ({ openAlert: vi.fn() }))
vi.mock('@/services/cdp/RudderStackService', () => ({ dispatchEventToRudderStack: vi.fn() }))

const service = useDemoService()
/**
 * `onLine` is a getter, so it is spied on as one, and a test can switch the connection with
 * `mockReturnValue`.
 */
const online = vi.spyOn(navigator, 'onLine', 'get')

beforeEach(() => {
  // Clears the recorded calls but keeps what the mocks return, so the `openChat` spy further down,
  // set up once, goes on working.
  vi.clearAllMocks()
  online.mockReturnValue(false)
})

const OFFLINE =
  'Internet connection is not available. Please try using a different Wi-Fi or your cellular data connection.'

async function shownAlert() {
  // `handleServiceError` returns before its alert opens, because the details and the check of the
  // visit are awaited first. Reading the calls at once would find none.
  await vi.waitFor(() => expect(openAlert).toHaveBeenCalled())
  // Alerts without buttons of their own pass only three arguments, hence the default. The message
  // comes as one string or as a list, and `flat` makes a list of both.
  const [header, subtitle, message, buttons = []] = vi.mocked(openAlert).mock.calls[0] ?? []
  return { header, subtitle, lines: [message].flat(), buttons, texts: buttons.map(({ text }) => text) }
}

describe('the details of a failure', () => {
  it.each([
    ['its message', new Error('Broken'), ['', 'Broken']],
    ['gathered failures', new AggregateError([new Error('a'), new Error('b')]), ['', 'a', '', 'b']],
    [
      'the request without its secrets',
      {
        config: {
          method: 'get',
          url: 'api/x',
          params: { userId: 7, fbaccesstoken: 's', none: undefined },
          headers: { 'X-QV-Auth': 's' },
        },
      },
      ['GET', 'api/x', '{"userId":7,"fbaccesstoken":"******"}'],
    ],
    [
      'the answer of both services',
      { response: { data: { title: 'Old', detail: { name: 'missing', max: 3 } } } },
      ['', 'Old', '', 'name: missing', 'max: 3'],
    ],
    ['anything else', { code: 5, token: 's' }, ['', '{"code":5,"token":"******"}']],
    ['nothing', undefined, ['', '']],
  ])('%s', async (_case, error, lines) => {
    // Each row holds only its own part. For `Broken` the whole result is an empty line, `Broken`,
    // another empty line and the offline sentence.
    expect(await getStringifiedError({ kind: 'unknown', error })).toEqual([...lines, '', OFFLINE])
    // While the device is offline, the diagnosis is made without asking the service.
    expect(await service.requests()).toEqual([])
  })

  it('end with a diagnosis of the connection', async () => {
    online.mockReturnValue(true)
    const last = async () => (await getStringifiedError({ kind: 'unknown' })).at(-1)
    expect(await last()).toBe('Internet connection available.')
    // The device still counts as online here. The failing health check alone changes the last
    // line.
    await service.planAnswer({ path: 'api/admin/healthcheck', status: 500 })
    expect(await last()).toContain('blocks connections to *.service.test')
  })

  it("survive a device that doesn't tell its network", async () => {
    vi.spyOn(network, 'getNetworkStatus').mockRejectedValueOnce(new Error('No plug-in'))
    // On a list, `toContain` looks for a whole entry. The failure's own message must be there
    // although the network status was refused.
    expect(await getStringifiedError({ kind: 'unknown', error: new Error('Refused') })).toContain('Refused')
  })
})

describe('the alert of a failure', () => {
  it.each([
    ['timeout', { kind: 'timeout' }, false, ['Accept', 'Retry']],
    ['timeout', new Error(API_TIMEOUT_MESSAGE), false, ['Accept', 'Retry']],
    ['unidentified', { kind: 'not-found' }, true, ['Copy to clipboard', 'Accept', 'Retry']],
    ['unidentified', new Error('raw'), true, ['Copy to clipboard', 'Accept', 'Retry']],
  ])('%s', async (_kind, failure, detailed, buttons) => {
    const retry = vi.fn()
    handleServiceError(failure, retry)
    const alert = await shownAlert()
    // A raw timeout error gets the same buttons as the `timeout` kind, since `toServiceError`
    // turns the one into the other.
    expect(alert.texts).toEqual(buttons)
    // Without details the alert has its message as the only line.
    expect(alert.lines.length > 1).toBe(detailed)
    // Retry is added after the other buttons, so it is the last one.
    await alert.buttons.at(-1)?.handler?.(undefined)
    expect(retry).toHaveBeenCalledOnce()
  })

  it('copies what it shows and stays open', async () => {
    const writeText = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue()
    const options = [{ text: 'Logout' }]
    await openErrorAlert({
      error: { kind: 'x', error: new Error('why') },
      message: 'What',
      detail: true,
      options,
    })
    const { buttons, texts, header } = await shownAlert()
    // With no title given the generic one appears. The passed options replace Accept, and the copy
    // button goes in front of them.
    expect([header, ...texts]).toEqual(['Error', 'Copy to clipboard', 'Logout'])
    // An Ionic alert stays open when a button's handler returns false.
    expect(buttons[0]?.handler?.(undefined)).toBe(false)
    // The lines `What`, empty, `why`, empty and the offline sentence are joined by single line
    // breaks, so each empty line shows as a gap.
    expect(writeText).toHaveBeenCalledWith(`What\n\nwhy\n\n${OFFLINE}`)
  })
})

describe('the alert of a plan limit', () => {
  const openChat = vi.spyOn(crispService, 'open').mockReturnValue()

  it.each([
    ['AiCopy - LinkClick', 1],
    ['AiCopy - Shown', 0],
  ])('leads to the chat and reports only a click on the link: %s', async (type, events) => {
    // The chat button needs a loaded chat as well as the permission to see it.
    statusManager.setCrispIsLoaded(true)
    await openLimitedPlanAlert('Too many', { type, properties: { target: 'x' } })
    const { texts, buttons, subtitle } = await shownAlert()
    expect([subtitle, ...texts]).toEqual(['Too many', 'Accept', 'Live support chat'])
    await buttons[1]?.handler?.(undefined)
    expect(openChat).toHaveBeenCalledOnce()
    // The chat opens for both types, but only the exact type of the link click is reported.
    expect(dispatchEventToRudderStack).toHaveBeenCalledTimes(events)
  })

  it("leads nobody to a chat that the user's agency has switched off", async () => {
    await service.signIn('wes')
    await accountService.loadAccount()
    await openLimitedPlanAlert('Too many')
    // This branch passes no buttons at all, so the list is the default from `shownAlert`.
    expect((await shownAlert()).texts).toEqual([])
  })

  it('offers no way to buy on iOS', async () => {
    // The iOS branch is tested before the chat's conditions, so neither the loaded chat nor a
    // permission can bring the button back.
    await stgDeveloperData.set({ options: { mode: 'ios' } })
    await openLimitedPlanAlert('Too many')
    const { lines, texts } = await shownAlert()
    expect([...lines, ...texts]).toEqual(['This operation is not allowed.'])
  })
})
