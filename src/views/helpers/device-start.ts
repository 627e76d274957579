import { t } from '@/plugins/i18n'
import { hasPush } from '@/platform/push'
import { fcmService } from '@/services/fcm/FcmService'
import { statusManager } from '@/services/StatusManager'
import { stgUserDevice } from '@/store/StorageManager'
import { openAlert } from '@/utils/overlays/dialogs'
import { lazyModal } from '@/utils/overlays/modals'
import type { UpdateLoading } from '@/utils/ui/useLoadingOverlay'
import { pushHandlers } from '@/views/helpers/push-handlers'

function defaultDeviceLabel() {
  const device = statusManager.getCurrentDeviceInfo().value
  if (!device) return t('settings.device.unknownDevice')
  if (device.platform === 'ios' && device.name) return device.name
  return `${device.manufacturer} ${device.model}`
}

/** Whether this device has no name yet: it then gets a default one. */
async function initDeviceLabel(): Promise<boolean> {
  const label =
    statusManager.getCurrentDeviceUserInfo().value?.label ?? (await stgUserDevice.getReadable())?.label
  statusManager.setCurrentDeviceLabel(label ?? defaultDeviceLabel())
  return label === undefined
}

const deviceModal = lazyModal(() => import('@/views/tabs/settings/DeviceModal.vue'))
const openDeviceModal = () => deviceModal.open({ hideCancel: true }, { canDismiss: false })

/** Registers the device for push, and asks for its name on the first run. */
export async function initNotifications(updateLoading: UpdateLoading) {
  const isFirstRun = await initDeviceLabel()
  await fcmService.registerPush(pushHandlers, updateLoading)
  // The name only serves to choose where pushes go.
  if (!isFirstRun || !hasPush()) return
  const configure = { text: t('common.actions.configure'), handler: () => void openDeviceModal() }
  const title = t('settings.device.labelTitleAlert')
  void openAlert(title, '', t('settings.device.labelDescriptionAlert'), [configure], false)
}
