/*
 * Mounts a bare shell whose restore resolves after ending the session, and checks that the start
 * then navigates nowhere.
 */
import { expect, it, onTestFinished, vi } from 'vitest'
import { createApp } from 'vue'
import { replace } from '@/router/navigation'
import { clearSession } from '@/services/forced-sign-out'
import { accountService } from '@/services/settings/account/AccountService'
import { WELCOME_SLIDER_VERSION } from '@/services/slider/helpers/slider.helpers'
import { stgLastSliderVersionSeen } from '@/store/StorageManager'
import { useShellStart } from '@/views/helpers/useShellStart'

vi.mock('@/router/navigation')

it('leaves the page alone that a link has opened by signing the user out during the restore', async () => {
  // Without the current version stored, `start` would go to the welcome slides by `replace` and
  // never reach the restore.
  await stgLastSliderVersionSeen.set(WELCOME_SLIDER_VERSION)
  const restore = vi.spyOn(accountService, 'loginWithStorageAuthData').mockImplementation(clearSession)
  // Ionic keeps the shell mounted until the next page has come in.
  const shell = createApp({ setup: useShellStart, render: () => null })
  shell.mount(document.createElement('div'))
  onTestFinished(() => shell.unmount())

  await vi.waitFor(() => expect(restore).toHaveResolved())
  // One timer turn lets the promise callbacks that follow the restore run, or the check below
  // could pass too early.
  await new Promise(resolve => setTimeout(resolve))
  expect(replace).not.toHaveBeenCalled()
})
