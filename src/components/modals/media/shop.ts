import { onScopeDispose } from 'vue'
import QvInstagramConnectorModal from '@/components/connections/QvInstagramConnectorModal.vue'
import { openInBrowser } from '@/platform/browser'
import { t, textOr } from '@/plugins/i18n'
import { tagProductsService } from '@/services/planner/TagProductsService'
import { currentBrandId } from '@/services/StatusManager'
import { buildSettings } from '@/settings/build'
import { acceptButton, openAlert } from '@/utils/overlays/dialogs'
import { handleGenericServiceError } from '@/utils/ui/errors'
import { openModal } from '@/utils/overlays/modals'
import { useCoveredOperation } from '@/utils/ui/operations/useCoveredOperation'

/** A question about the shop, under a loading overlay. Answers nothing after a failure, or once its modal is gone. */
export function useShopRequest<Answer>(request: (brandId: number) => Promise<Answer>) {
  let open = true
  onScopeDispose(() => (open = false))
  const run = useCoveredOperation(request, { onError: error => open && handleGenericServiceError(error) })
  return async (brandId: number) => {
    const answer = await run(brandId)
    return open ? answer : undefined
  }
}

function tellMissingScopes(scopes: string[], brandId: number) {
  const text = (name: string) =>
    textOr(`planner.planner.presets.instagram.taggerProduct.permission.${name}`, name)
  // The connector works on the current brand, and a share can change that at any moment while the post stays open.
  const canConnect = () => brandId === currentBrandId()
  const confirm = {
    text: text('confirmPermissions'),
    handler: () => void (canConnect() && openModal(QvInstagramConnectorModal)),
  }
  const buttons = canConnect() ? [confirm, acceptButton()] : [acceptButton()]
  return openAlert(text('title'), text('description'), scopes.map(text), buttons)
}

const tellMissingShop = () =>
  openAlert(
    t('planner.planner.presets.instagram.taggerProduct.permissionShop.title'),
    '',
    t('planner.planner.presets.instagram.taggerProduct.permissionShop.description'),
    [
      {
        text: t('common.actions.moreInfo'),
        handler: () => void openInBrowser(buildSettings.instagramShopHelp),
      },
      acceptButton(),
    ],
  )

/** Whether products can be tagged. Where they can't, the user is told why. */
export function useShopCheck() {
  const ask = useShopRequest(async brandId => ({
    missingScopes: await tagProductsService.getMissingsScopes(brandId),
    eligible: await tagProductsService.getEligibility(brandId),
  }))
  return async (brandId: number) => {
    const shop = await ask(brandId)
    if (!shop) return false
    if (shop.missingScopes.length) void tellMissingScopes(shop.missingScopes, brandId)
    else if (!shop.eligible) void tellMissingShop()
    else return true
    return false
  }
}
