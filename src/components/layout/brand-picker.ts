import type { Brand } from '@/services/settings/brand/models'
import { openModal } from '@/utils/dialogs'
import { ignoreEarlyTaps } from '@/utils/overlay-shield'

export interface BrandPickerProps {
  /** The brands to offer; all of the account's by default. */
  brands?: Brand[]
  hideAddBrandButton?: boolean
  hideRefresher?: boolean
  message?: string
}

/** The first screen doesn't need it, so it comes along with the others. */
export const loadBrandPicker = () => import('@/components/modals/QvBrandsModal.vue')

/** Gives the picked brand, which is the current one by then, or nothing when the user cancels. */
export async function openBrandPicker(props?: BrandPickerProps): Promise<Brand | undefined> {
  ignoreEarlyTaps()
  return openModal<Brand>((await loadBrandPicker()).default, props)
}
