import { Capacitor } from '@capacitor/core'
import { Device, type DeviceInfo } from '@capacitor/device'

/** Whether the app runs in its native shell and not in a plain browser. */
export const isPhone = () => Capacitor.isNativePlatform()

export const isAndroid = () => Capacitor.getPlatform() === 'android'

export const getDeviceInfo = (): Promise<DeviceInfo> => Device.getInfo()

export function getOsMajorVersion(deviceInfo?: Pick<DeviceInfo, 'osVersion'> | null): number | undefined {
  return deviceInfo?.osVersion ? parseInt(deviceInfo.osVersion) : undefined
}

/** The user's language, such as "pt-BR". A phone's web view may name another than the phone itself. */
export async function getLanguageTag(): Promise<string> {
  return isPhone() ? (await Device.getLanguageTag()).value : navigator.language
}
