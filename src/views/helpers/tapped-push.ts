/*
 * Turns a tapped push into a modal that shows its notice. `opens` ties a modal component to the
 * function that loads its props, and the exported handlers differ just in that pair. A tap first
 * has to find an account and a brand, then the props load, then the modal opens. If the session
 * doesn't outlast a failed load, the tap is kept and replayed once its user is back.
 */
import type { Component } from 'vue'
import QvInstagramNotificationModal from '@/components/modals/notices/QvInstagramNotificationModal.vue'
import QvTiktokNotificationModal from '@/components/modals/notices/QvTiktokNotificationModal.vue'
import { t } from '@/plugins/i18n'
import type { PushHandler } from '@/services/fcm/FcmService'
import { getMarketingNotice, getPublicationNotice, type Payload } from '@/services/fcm/push-payload'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { openAlert } from '@/utils/overlays/dialogs'
import { handleServiceError } from '@/utils/ui/errors'
import { openModal } from '@/utils/overlays/modals'
import { ProgressiveOperation } from '@/utils/ui/operations/ProgressiveOperation'
import QvMarketingNotificationModal from '@/views/notices/QvMarketingNotificationModal.vue'

/** Each tap loads and opens a notice of its own, over whatever is open. */
const opens = (notice: Component, getProps: (payload: Payload) => Promise<object>): PushHandler =>
  async function open(tap, updateLoading, isAnew = false) {
    const { detail: push } = tap
    if (!push) return
    if (!statusManager.isAccountDefined() || !statusManager.isBrandDefined()) {
      return openAlert(
        t('errors.cannotProcessNotification.title'),
        '',
        t('errors.cannotProcessNotification.text'),
      )
    }
    // Taken before the load, so that both outcomes are judged against the session in which the tap
    // came.
    const visit = new Visit()
    return new ProgressiveOperation(() => getProps(push.data ?? {}), {
      onStarted: () => updateLoading?.(true),
      onSuccess(props) {
        void updateLoading?.(false)
        // Props that arrive after that session has ended open nothing.
        if (visit.isSignedIn()) void openModal(notice, props)
      },
      async onError(error, operation) {
        await updateLoading?.(false)
        if (await visit.outlastsFailure()) return handleServiceError(error, () => operation.run())
        // One that ends the session each time would keep its user out.
        if (isAnew) return
        // The phone shows the push only once: its notice waits for the sign-in.
        const { untilPostsAreBack } = await import('@/views/tabs/scheduler/common/editor/useReturn')
        await untilPostsAreBack(visit)
        // A new call rather than `operation.run()`: it checks account and brand again and takes a
        // new `Visit`. With `true`, a second failure that ends the session stops at the return
        // above.
        await open(tap, updateLoading, true)
      },
    }).run()
  }

export const handleInstagramNotification = opens(QvInstagramNotificationModal, getPublicationNotice)
export const handleTiktokNotification = opens(QvTiktokNotificationModal, getPublicationNotice)
export const handleMarketingNotification = opens(QvMarketingNotificationModal, getMarketingNotice)
