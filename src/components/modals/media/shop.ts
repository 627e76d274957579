import { onScopeDispose } from 'vue'
import QvInstagramConnectorModal from '@/components/connections/QvInstagramConnectorModal.vue'
import { openInBrowser } from '@/platform/browser'
import { t, textOr } from '@/plugins/i18n'
import { tagProductsService } from '@/services/planner/TagProductsService'
import { buildSettings } from '@/settings/build'
import { acceptButton, openAlert } from '@/utils/ui/dialogs'
import { handleGenericServiceError } from '@/utils/ui/errors'
import { openModal } from '@/utils/ui/modals'
import { useCoveredOperation } from '@/utils/ui/operations/useCoveredOperation'

/** A question about the shop, under a loading overlay. Answers nothing after a failure, or once its modal is gone. */
export function useShopRequest<Answer>(request: () => Promise<Answer>) {
  let open = true
  onScopeDispose(() => (open = false))
  const run = useCoveredOperation(request, { onError: error => open && handleGenericServiceError(error) })
  return async () => {
    const answer = await run()
    return open ? answer : undefined
  }
}

function tellMissingScopes(scopes: string[]) {
  const text = (name: string) =>
    textOr(`planner.planner.presets.instagram.taggerProduct.permission.${name}`, name)
  return openAlert(text('title'), text('description'), scopes.map(text), [
    { text: text('confirmPermissions'), handler: () => void openModal(QvInstagramConnectorModal) },
    acceptButton(),
  ])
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
  const ask = useShopRequest(async () => ({
    missingScopes: await tagProductsService.getMissingsScopes(),
    eligible: await tagProductsService.getEligibility(),
  }))
  return async () => {
    const shop = await ask()
    if (!shop) return false
    if (shop.missingScopes.length) void tellMissingScopes(shop.missingScopes)
    else if (!shop.eligible) void tellMissingShop()
    else return true
    return false
  }
}
