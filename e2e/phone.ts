import type { Page } from '@playwright/test'

export type Platform = 'ios' | 'android'

export const USER_AGENTS: Record<Platform, string> = {
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 18_1 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148',
  android:
    'Mozilla/5.0 (Linux; Android 15; Pixel 9) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0 Mobile Safari/537.36',
}

type Answer = { value?: unknown; error?: string; code?: string }
type Options = Record<string, unknown>

/** What the page's side keeps; the tests reach it through `Phone`. */
interface Bridge {
  calls: { name: string; options: Options }[]
  answers: Record<string, Answer>
  listeners: { id: string; name: string; heard: (data: unknown) => void }[]
  /** What nobody has heard yet: a phone keeps the link or the tap that started the app until it listens. */
  unheard: { name: string; data: unknown }[]
}

declare global {
  interface Window {
    phone: Bridge
    CapacitorCustomPlatform?: { name: string }
  }
}

const DEVICES = {
  ios: { manufacturer: 'Apple', model: 'iPhone17,1', name: 'Marta’s iPhone', osVersion: '18.1' },
  android: { manufacturer: 'Google', model: 'Pixel 9', osVersion: '15' },
}

const PLUGINS = {
  App: ['getInfo', 'minimizeApp'],
  AppLauncher: ['openUrl'],
  AppTrackingTransparency: ['getStatus', 'requestPermission'],
  AppUpdate: ['openAppStore'],
  Browser: ['open'],
  Camera: ['requestPermissions', 'chooseFromGallery'],
  CapacitorShareTarget: [],
  Clipboard: ['write'],
  Device: ['getInfo', 'getLanguageTag'],
  FileOpener: ['open'],
  FilePicker: ['pickFiles'],
  Filesystem: ['writeFile'],
  FirebaseMessaging: ['checkPermissions', 'requestPermissions', 'getToken', 'createChannel'],
  InstagramShare: ['share'],
  Keyboard: ['hide'],
  LocalNotifications: ['requestPermissions', 'createChannel', 'schedule'],
  Media: ['getAlbums', 'getAlbumsPath', 'createAlbum', 'savePhoto', 'saveVideo'],
  Network: ['getStatus'],
  Preferences: ['get', 'set', 'remove', 'migrate', 'removeOld'],
  SecureStorage: ['setSynchronizeKeychain', 'internalGetItem', 'internalSetItem', 'internalRemoveItem'],
  SocialLogin: ['initialize', 'login', 'logout'],
}

const ALBUMS = '/storage/emulated/0/Android/media/com.quorvella.app'

const answersOf = (platform: Platform): Record<string, Answer> => ({
  'App.getInfo': { value: { name: 'Quorvella', id: 'com.quorvella.app', build: '412', version: '4.12.0' } },
  'AppLauncher.openUrl': { value: { completed: true } },
  'AppTrackingTransparency.getStatus': { value: { status: 'notDetermined' } },
  'AppTrackingTransparency.requestPermission': { value: { status: 'authorized' } },
  'Camera.requestPermissions': { value: { camera: 'prompt', photos: 'granted' } },
  'Camera.chooseFromGallery': {
    error: "Couldn't choose media from the gallery because the process was canceled.",
    code: 'OS-PLUG-CAMR-0020',
  },
  'Device.getInfo': {
    value: {
      ...DEVICES[platform],
      platform,
      operatingSystem: platform,
      isVirtual: false,
      webViewVersion: '130',
    },
  },
  'Device.getLanguageTag': { value: { value: 'en-US' } },
  'FilePicker.pickFiles': { error: 'pickFiles canceled.' },
  'Filesystem.writeFile': { value: { uri: 'file:///documents/download' } },
  'FirebaseMessaging.checkPermissions': { value: { receive: 'prompt' } },
  'FirebaseMessaging.requestPermissions': { value: { receive: 'granted' } },
  'FirebaseMessaging.getToken': { value: { token: 'push-token' } },
  'LocalNotifications.requestPermissions': { value: { display: 'granted' } },
  ...(platform === 'android'
    ? {
        'Media.getAlbumsPath': { value: { path: ALBUMS } },
        'Media.savePhoto': { value: { filePath: `${ALBUMS}/quorvella/IMG_1.jpg` } },
        'Media.saveVideo': { value: { filePath: `${ALBUMS}/quorvella/IMG_2.mp4` } },
      }
    : { 'Media.getAlbums': { value: { albums: [{ name: 'quorvella', identifier: 'album-1' }] } } }),
  'Network.getStatus': { value: { connected: true, connectionType: 'wifi' } },
  'Preferences.migrate': { value: { migrated: [], existing: [] } },
})

/**
 * Runs in the page before the app. The phone's bridge consists of two globals: with them in place the app takes
 * the browser for its native shell, and the real plug-ins call this.
 */
function install({
  platform,
  plugins,
  answers,
}: {
  platform: string
  plugins: Record<string, string[]>
  answers: Record<string, Answer>
}) {
  // What the phone remembers outlives a reload.
  const remember = (prefix: string) => ({
    get: (key: unknown) => localStorage.getItem(`${prefix}${key}`),
    set: (key: unknown, value: unknown) => localStorage.setItem(`${prefix}${key}`, String(value)),
    remove: (key: unknown) => localStorage.removeItem(`${prefix}${key}`),
  })
  const preferences = remember('CapacitorStorage.')
  const secure = remember('SecureStorage.')
  const memory: Record<string, (options: Options) => unknown> = {
    'Preferences.get': ({ key }) => ({ value: preferences.get(key) }),
    'Preferences.set': ({ key, value }) => preferences.set(key, value),
    'Preferences.remove': ({ key }) => preferences.remove(key),
    'SecureStorage.internalGetItem': ({ prefixedKey }) => ({ data: secure.get(prefixedKey) }),
    'SecureStorage.internalSetItem': ({ prefixedKey, data }) => secure.set(prefixedKey, data),
    'SecureStorage.internalRemoveItem': ({ prefixedKey }) => {
      secure.remove(prefixedKey)
      return { success: true }
    },
  }

  const phone: Bridge = { calls: [], answers, listeners: [], unheard: [] }
  let listenerCount = 0
  window.phone = phone
  window.CapacitorCustomPlatform = { name: platform }
  const bridge = {
    PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
      name,
      methods: [
        ...methods.map(method => ({ name: method, rtype: 'promise' })),
        { name: 'addListener', rtype: 'callback' },
        { name: 'removeListener', rtype: 'callback' },
      ],
    })),
    convertFileSrc: (path: string) => `${location.origin}/_capacitor_file_${path.replace('file://', '')}`,
    async nativePromise(plugin: string, method: string, options: Options = {}) {
      const name = `${plugin}.${method}`
      phone.calls.push({ name, options })
      if (memory[name]) return memory[name](options)
      const answer = phone.answers[name]
      if (answer?.error) throw Object.assign(new Error(answer.error), { code: answer.code })
      return answer?.value ?? {}
    },
    nativeCallback(plugin: string, method: string, options: Options, heard: (data: unknown) => void) {
      if (method !== 'addListener') {
        phone.listeners = phone.listeners.filter(({ id }) => id !== options.callbackId)
        return Promise.resolve()
      }
      const name = `${plugin}.${String(options.eventName)}`
      const id = `${name}/${++listenerCount}`
      phone.listeners.push({ id, name, heard })
      const waiting = phone.unheard.filter(event => event.name === name)
      phone.unheard = phone.unheard.filter(event => event.name !== name)
      for (const { data } of waiting) heard(data)
      return Promise.resolve(id)
    },
  }
  Object.assign(window, { Capacitor: bridge })
}

/** A phone around the app: it records what the app asks of it, answers, and raises its events. */
export class Phone {
  constructor(
    private readonly page: Page,
    readonly platform: Platform,
  ) {}

  /** `answers` by plug-in and method, such as `Device.getInfo`. */
  async install(answers: Record<string, Answer> = {}) {
    const all = { ...answersOf(this.platform), ...answers }
    await this.page.addInitScript(install, { platform: this.platform, plugins: PLUGINS, answers: all })
  }

  /** From now on, also after a restart. May be called before the app is opened. */
  async answer(name: string, answer: Answer) {
    const give = ([key, given]: [string, Answer]) =>
      void (window.phone && (window.phone.answers[key] = given))
    await this.page.addInitScript(give, [name, answer] as [string, Answer])
    await this.page.evaluate(give, [name, answer] as [string, Answer])
  }

  /** Puts a file on the phone, where the web view can read it, and gives its native path. */
  async store(name: string, body: Buffer): Promise<string> {
    await this.page.route(`**/_capacitor_file_/picked/${name}`, route => route.fulfill({ body }))
    return `file:///picked/${name}`
  }

  /** The options of every call of a plug-in's method so far. */
  calls(name: string): Promise<Options[]> {
    return this.page.evaluate(
      wanted => window.phone.calls.filter(call => call.name === wanted).map(({ options }) => options),
      name,
    )
  }

  /** Such as `App.appUrlOpen`, with what the plug-in tells. */
  raise(name: string, data: unknown): Promise<void> {
    return this.page.evaluate(
      ([event, given]) => {
        const hearing = window.phone.listeners.filter(listener => listener.name === event)
        for (const { heard } of hearing) heard(given)
        if (!hearing.length) window.phone.unheard.push({ name: event, data: given })
      },
      [name, data] as const,
    )
  }

  /** An event that starts the app. Before the app is opened. */
  async startWith(name: string, data: unknown) {
    await this.page.addInitScript(event => window.phone.unheard.push(event), { name, data })
  }

  /** The user taps a link, in a mail or on a web page, that belongs to the app. */
  openLink(url: string) {
    return this.raise('App.appUrlOpen', { url })
  }
}
