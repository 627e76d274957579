import { openModal } from '@/utils/overlays/modals'
import QvNetworkAccountSearchModal from '@/components/modals/QvNetworkAccountSearchModal.vue'

type Props = InstanceType<typeof QvNetworkAccountSearchModal>['$props']

export const accountSearchModal = {
  /** True once the handler has added an account. */
  open: (props: Props) => openModal<boolean>(QvNetworkAccountSearchModal, props),
}

/** The networks don't tell capital letters in an account's name from small ones. */
export const isSameAccount = (a: string, b: string) => a.toLowerCase() === b.toLowerCase()
