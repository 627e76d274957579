/*
 * Drives the support chat's widget through its command queue and keeps the app's count of unread
 * messages in step. Starting it loads the widget's script, whose ready trigger swaps the
 * placeholder queue for the widget's own and subscribes to its events. From then on methods push
 * commands, while the events of a closed chat or a new message come back in and lead to hiding or
 * counting. A flag remembers that the chat was opened through this class, until it is closed.
 * Styles are set on the widget's elements directly, found by their class.
 */
import { isPlatform, useBackButton } from '@ionic/vue'
import { isPhone } from '@/platform/device'
import { hideKeyboard, onKeyboardToggle } from '@/platform/keyboard'
import { getLogger } from '@/plugins/logger'
import { currentRoute } from '@/router/navigation'
import type { Account } from '@/services/settings/account/models'
import type { Brand } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { buildSettings } from '@/settings/build'

/** The widget's command queue. */
interface CrispQueue {
  push: (command: unknown[]) => unknown
  /**
   * A plain array, which stands in until the widget is ready, has neither this nor `is`; hence the
   * optional calls.
   */
  get?: (name: string) => unknown
  is?: (state: string) => boolean
}

declare global {
  interface Window {
    $crisp?: CrispQueue
    CRISP_WEBSITE_ID?: string
    CRISP_READY_TRIGGER?: () => void
  }
}

const logger = getLogger('CrispService')

// The style classes that the widget gives its parts.
const CRISP_CHAT_BUTTON = 'cc-nsge'
const CRISP_CHAT_CONTAINER = 'cc-1hqb'
const CRISP_CHAT_CONTAINER_MESSAGE = 'cc-gye0'

/** The chat lies above all overlays, whose handler has 101 (see overlay-shield). */
const BACK_KEY_PRIORITY = 102

const noQueue = (): unknown[][] => []
const firstOfClass = (name: string) => document.getElementsByClassName(name)[0] as HTMLElement | undefined

/** The support chat. Until its widget is ready, commands have no effect. */
class CrispService {
  /**
   * Not the same array as the one on the window, so what is pushed here before `ready` isn't run
   * later either.
   */
  private crisp: CrispQueue = noQueue()
  /**
   * Set by `open` only: a chat opened by the widget's own button leaves it false.
   */
  private openedChat = false

  /** Returns at once; the widget reports its readiness later. Off in a build without its settings. */
  initCrisp() {
    const { loader, websiteId } = buildSettings.chat
    if (!loader || !websiteId) return
    logger.debug('Starting the support chat')
    // A repeated start after loading only takes the queue again. Going on would add a second
    // script and subscribe to the events twice.
    if (statusManager.getCrispIsLoaded().value && window.$crisp) {
      this.crisp = window.$crisp
      return
    }
    // Queue, website id and trigger have to be on the window before the script is added, because
    // the widget looks for them when it runs.
    window.$crisp = noQueue()
    window.CRISP_WEBSITE_ID = websiteId
    window.CRISP_READY_TRIGGER = () => this.ready()
    const script = document.createElement('script')
    script.src = loader
    script.async = true
    document.head.append(script)
  }

  private ready() {
    if (!window.$crisp) return
    // Read from the window again, since the widget puts its own object in place of the array left
    // there.
    this.crisp = window.$crisp
    this.crisp.push(['on', 'chat:closed', () => this.closedByUser()])
    this.crisp.push(['on', 'message:received', () => this.messageReceived()])
    statusManager.setCrispIsLoaded(true)
    if (isPhone()) {
      onKeyboardToggle(shown => {
        // Shares of the viewport's height: the message list shrinks from 74vh to 62vh while the
        // keyboard is shown.
        if (this.openedChat && isPlatform('iphone')) this.restyleContainer(shown ? 62 : 74)
      })
      // The user may also have opened it by its own button.
      useBackButton(BACK_KEY_PRIORITY, next => (this.crisp.is?.('chat:opened') ? this.close() : next()))
    }
    this.fixChatButton()
  }

  show() {
    logger.debug('Showing the chat')
    this.crisp.push(['do', 'chat:show'])
  }

  hide() {
    logger.debug('Hiding the chat')
    this.crisp.push(['do', 'chat:hide'])
    this.close()
  }

  open() {
    logger.debug('Opening the chat')
    this.crisp.push(['do', 'chat:show'])
    this.crisp.push(['do', 'chat:open'])
    // Has to come before the flag is set below. On a first opening the flag is still false, which
    // selects the styling after 500 ms; with the flag already true the window is styled at once.
    this.fixContainer()
    statusManager.setPendingCrispMessages(0)
    this.openedChat = true
  }

  close() {
    logger.debug('Closing the chat')
    this.openedChat = false
    void hideKeyboard()
    this.crisp.push(['do', 'chat:close'])
  }

  /** After a sign-out: whoever signs in next must not read the last user's conversation. */
  reset() {
    logger.debug('Resetting the chat')
    if (this.openedChat) this.close()
    this.crisp.push(['do', 'session:reset'])
    this.crisp.push(['do', 'chat:show'])
    this.fixChatButton()
  }

  /** Tells the support team who writes, and from where. */
  setSessionData(account: Account, brand: Brand) {
    logger.info('Setting the session data')
    const profile = new URL('connections', buildSettings.webAppOrigin)
    // Account 7 and brand 42 give the path connections?userId=7&blogId=42 on the web app's origin.
    profile.search = new URLSearchParams({ userId: String(account.id), blogId: String(brand.id) }).toString()
    const device = statusManager.getCurrentDeviceInfo().value
    const app = statusManager.getCurrentAppInfo().value
    const model = `${device?.manufacturer ?? 'unknown'} - ${device?.model ?? 'unknown'}`
    this.crisp.push(['safe', true])
    this.crisp.push(['set', 'user:email', account.email])
    // Leaves out a part that is missing or empty, so that 'Ana' without a last name has no
    // trailing space.
    this.crisp.push(['set', 'user:nickname', [account.name, account.lastName].filter(Boolean).join(' ')])
    // The outer array holds the command's arguments; its one element is the list of key and value
    // pairs.
    this.crisp.push([
      'set',
      'session:data',
      [
        [
          ['planName', account.subscription?.plan?.planId],
          ['language', account.defaultLanguage],
          ['profile', profile.href],
          ['user_id', account.id],
          [
            'mobile',
            `Device: ${model} OS: ${device?.osVersion ?? 'unknown'} - App: ${app?.version ?? 'web'}`,
          ],
        ],
      ],
    ])
    this.setMessagesRecieved()
  }

  /**
   * Undefined until the widget is ready, which `setMessagesRecieved` counts as 0.
   */
  getUnreadMessagesCounter(): number | undefined {
    return this.crisp.get?.('chat:unread:count') as number | undefined
  }

  setMessagesRecieved() {
    statusManager.setPendingCrispMessages(this.getUnreadMessagesCounter() ?? 0)
  }

  /** Only the sign-in and registration screens keep the chat's button. */
  private closedByUser() {
    // A route without a name becomes an empty text, which doesn't match below, so the chat is
    // hidden there. 'LoginUserPass' matches by its beginning, 'TwoFactorCode' doesn't.
    const route = String(currentRoute.value?.name ?? '')
    logger.info('Chat closed, current route:', route)
    if (/^(Login|Register)/.test(route)) setTimeout(() => this.fixChatButton(), 500)
    else setTimeout(() => this.hide(), 1)
  }

  private messageReceived() {
    logger.info('Message received')
    this.setMessagesRecieved()
  }

  /** On an iPhone the window would lie under the system's bars. On its first opening it appears late. */
  private readonly fixContainer = () => {
    if (!isPlatform('iphone')) return
    if (this.openedChat) this.restyleContainer(74)
    else setTimeout(() => this.restyleContainer(74), 500)
  }

  private restyleContainer(messagesHeight: number) {
    const container = firstOfClass(CRISP_CHAT_CONTAINER)
    const messages = firstOfClass(CRISP_CHAT_CONTAINER_MESSAGE)
    // Both parts or neither: a half-styled window is avoided when the widget hasn't drawn one of
    // them.
    if (!container || !messages) {
      logger.warn('Cannot find crisp element')
      return
    }
    // Replaces the element's whole inline style, and !important lets it win over the widget's
    // style sheets.
    container.style.cssText =
      'top: env(safe-area-inset-top) !important; height: 100vh !important; bottom: env(safe-area-inset-bottom) !important'
    messages.style.cssText = `height: ${messagesHeight}vh !important`
  }

  private fixChatButton() {
    const button = firstOfClass(CRISP_CHAT_BUTTON)
    if (!button) {
      logger.warn('Cannot find crisp button element')
      return
    }
    button.style.cssText = 'bottom: calc(14px + env(safe-area-inset-bottom)) !important'
    // Being one and the same function each time, it isn't added twice when the same button is
    // styled again. As an arrow function it also keeps its `this` when the button calls it.
    button.addEventListener('click', this.fixContainer)
  }
}

export const crispService = new CrispService()
