import { openModal } from '@/utils/ui/modals'
import QvNetworkAccountSearchModal from '@/views/tabs/scheduler/common/QvNetworkAccountSearchModal.vue'

type Props = InstanceType<typeof QvNetworkAccountSearchModal>['$props']

export const accountSearchModal = {
  /** True once the handler has added an account. */
  open: (props: Props) => openModal<boolean>(QvNetworkAccountSearchModal, props),
}
