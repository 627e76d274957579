import { openModal } from '@/utils/ui/modals'
import QvNetworkAccountSearchModal from '@/components/modals/QvNetworkAccountSearchModal.vue'

type Props = InstanceType<typeof QvNetworkAccountSearchModal>['$props']

export const accountSearchModal = {
  /** True once the handler has added an account. */
  open: (props: Props) => openModal<boolean>(QvNetworkAccountSearchModal, props),
}
