import { AppTrackingTransparency } from 'capacitor-plugin-app-tracking-transparency'
import { isPhone } from './device'

// For iOS alone: the plug-in has no Android code.

/** The plug-in's web version says the same, but only after a download, and Safari then blocks the tap's window. */
export const getTrackingStatus = async () =>
  isPhone() ? AppTrackingTransparency.getStatus() : { status: 'authorized' as const }

/** The system asks only while the user hasn't decided. It ends an app whose Info.plist gives no reason to ask. */
export const requestTrackingPermission = () => AppTrackingTransparency.requestPermission()
