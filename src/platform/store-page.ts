import { AppUpdate } from '@capawesome/capacitor-app-update'
import { isPhone } from './device'

/** This app's page in the phone's app store. */
export async function openStorePage() {
  if (isPhone()) await AppUpdate.openAppStore()
}
