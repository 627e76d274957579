/*
 * Holds app-wide state in private Vue refs, which getters hand out as they are, so that a reader
 * can bind to or watch a value that isn't there yet. Setters replace the content of a cell, and
 * the cell itself stays the same for the object's whole life. Two parts do more than store: the
 * tab bar's visibility is computed from a count, and the two-factor data is merged from partial
 * updates.
 */
import type { AppInfo } from '@capacitor/app'
import type { DeviceInfo } from '@capacitor/device'
import { computed, ref } from 'vue'

/** The service's record of this device's push registration. */
export interface DeviceUserInfo {
  id: number
  label: string
  [field: string]: unknown
}

export interface TwoFactorData {
  verifier: string
  tuuid: string
  username: string
}

/** The half of the status manager that belongs to no user or brand: device, links, support chat, tab bar. */
export class AppStatus {
  /**
   * Null means that nothing has been set yet; the cells below start the same way.
   */
  private readonly deviceInfoRef = ref<DeviceInfo | null>(null)
  private readonly appInfoRef = ref<AppInfo | null>(null)
  private readonly deviceUserInfoRef = ref<DeviceUserInfo | null>(null)
  private readonly deviceLabelRef = ref<string | null>(null)
  private readonly appUrlOpenRouterPathRef = ref<string | null>(null)
  private readonly appUrlOpenBlogIdRef = ref<string | null>(null)
  private readonly appUrlOpenTokenUserRef = ref<string | null>(null)
  /**
   * Three states: null while no link has said anything, which differs from an explicit false.
   */
  private readonly appUrlOpenEnabledUserRef = ref<boolean | null>(null)
  private readonly pushNotificationTokenRef = ref<string | null>(null)
  private readonly crispIsLoaded = ref<boolean | null>(null)
  private readonly crispMessagesTotal = ref<number | null>(null)
  private readonly networkFailureReported = ref<boolean | null>(null)
  /** Not a flag: the next page hides the bar before the last one has let go of it. */
  private readonly reasonsToHideTabs = ref(0)
  /**
   * Computed without a setter, so the bar can be changed only through `hideTabs`.
   */
  private readonly showTabsRef = computed(() => this.reasonsToHideTabs.value === 0)
  private readonly twoFactorData = ref<TwoFactorData | null>(null)

  getCurrentDeviceInfo = () => this.deviceInfoRef
  /**
   * An arrow property keeps `this` when the setter is handed over as a callback.
   */
  setCurrentDeviceInfo = (info: DeviceInfo) => {
    this.deviceInfoRef.value = info
  }

  getCurrentAppInfo = () => this.appInfoRef
  setCurrentAppInfo = (info: AppInfo) => {
    this.appInfoRef.value = info
  }

  getCurrentDeviceUserInfo = () => this.deviceUserInfoRef
  setCurrentDeviceUserInfo = (info: DeviceUserInfo) => {
    this.deviceUserInfoRef.value = info
  }

  getCurrentDeviceLabel = () => this.deviceLabelRef
  setCurrentDeviceLabel = (label: string) => {
    this.deviceLabelRef.value = label
  }

  getAppUrlOpenRouterPath = () => this.appUrlOpenRouterPathRef
  /**
   * Takes null too, unlike the device setters above, so a link's value can be put back to its
   * initial state. The same goes for the three setters that follow.
   */
  setAppUrlOpenRouterPath = (path: string | null) => {
    this.appUrlOpenRouterPathRef.value = path
  }

  getAppUrlOpenBlogId = () => this.appUrlOpenBlogIdRef
  setAppUrlOpenBlogId = (id: string | null) => {
    this.appUrlOpenBlogIdRef.value = id
  }

  getAppUrlOpenTokenUser = () => this.appUrlOpenTokenUserRef
  setAppUrlOpenTokenUser = (token: string | null) => {
    this.appUrlOpenTokenUserRef.value = token
  }

  getAppUrlOpenEnabledUser = () => this.appUrlOpenEnabledUserRef
  setAppUrlOpenEnabledUser = (enabled: boolean | null) => {
    this.appUrlOpenEnabledUserRef.value = enabled
  }

  getCurrentPushToken = () => this.pushNotificationTokenRef
  setCurrentPushToken = (token: string) => {
    this.pushNotificationTokenRef.value = token
  }

  getCrispIsLoaded = () => this.crispIsLoaded
  setCrispIsLoaded = (loaded: boolean) => {
    this.crispIsLoaded.value = loaded
  }

  getPendingCrispMessages = () => this.crispMessagesTotal
  setPendingCrispMessages = (total: number) => {
    this.crispMessagesTotal.value = total
  }

  getNetworkFailureReported = () => this.networkFailureReported
  setNetworkFailureReported = (reported: boolean) => {
    this.networkFailureReported.value = reported
  }

  getShowTabs = () => this.showTabsRef

  /** Until the returned function is called. */
  hideTabs() {
    // Pages may overlap: the first takes the count from 0 to 1, the next to 2. When the first lets
    // go it falls to 1 and the bar stays hidden; at 0 it shows again. Each returned function is to
    // be called exactly once, as every run takes one off.
    this.reasonsToHideTabs.value++
    return () => {
      this.reasonsToHideTabs.value--
    }
  }

  getTwoFactorData = () => this.twoFactorData

  /** Members not given keep their value. */
  setTwoFactorData(data: Partial<TwoFactorData>) {
    // Later spreads win: blanks first, then what is held, then the new members. From null, a
    // username of "ana" gives two blanks and "ana"; a later `tuuid` leaves "ana" in place.
    // Spreading null adds nothing, so the first call needs no case of its own.
    this.twoFactorData.value = { verifier: '', tuuid: '', username: '', ...this.twoFactorData.value, ...data }
  }
}
