import type { Brand } from '@/services/settings/brand/models'
import { lazyModal } from '@/utils/overlays/modals'

export interface BrandPickerProps {
  /** The brands to offer; all of the account's by default. */
  brands?: Brand[]
  hideAddBrandButton?: boolean
  hideRefresher?: boolean
  message?: string
}

/** Closes with the picked brand, which is the current one by then, or with nothing when the user cancels. */
export const brandPicker = lazyModal<Brand, BrandPickerProps>(
  () => import('@/components/brand/QvBrandsModal.vue'),
)
