import { shallowReactive } from 'vue'
import QvValidateScopesModal from '@/components/modals/inbox/QvValidateScopesModal.vue'
import { t } from '@/plugins/i18n'
import { inboxService } from '@/services/inbox/InboxService'
import type { AuthStatusByNetwork } from '@/services/inbox/models/Inbox'
import { getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import { INSTAGRAM, LINKED_IN, TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import type { Brand, NetworkKey } from '@/services/settings/brand/models'
import { inboxStorageService } from '@/store/inbox/InboxStorageService'
import { watchClosing } from '@/utils/overlays/closing'
import { openToast } from '@/utils/overlays/dialogs'
import { openModal, whenNoModalIsOpen } from '@/utils/overlays/modals'

/** The networks whose inbox needs more than a connection. */
const CHECKS = [
  { network: INSTAGRAM, provider: 'instagram', type: 'conversations' },
  { network: TIKTOK, provider: 'tiktokbusiness', type: 'post-comments' },
  { network: LINKED_IN, provider: 'linkedin', type: 'post-comments' },
] as const

async function findLackingNetworks(brand: Brand) {
  const checks = CHECKS.filter(({ network }) => getBrandConnection(brand, network))
  const outcomes = await Promise.allSettled(
    checks.map(({ provider, type }) => inboxService.getAuthorizations(provider, type)),
  )
  const lacking: AuthStatusByNetwork = new Map()
  const failures = new Map<NetworkKey, string>()
  checks.forEach(({ network, type }, index) => {
    const outcome = outcomes[index]!
    if (outcome.status === 'rejected') {
      const networkName = t(`brands.connections.${network.key}`)
      failures.set(network.key, t('inbox.errors.authorizations', { networkName, typeName: `(${type})` }))
    } else if (outcome.value) {
      const hasMissingScopes = !!outcome.value.missingScopes?.length
      // LinkedIn gives a personal profile no inbox, whatever the service answers.
      const hasAccessToMessages =
        network === LINKED_IN
          ? getBrandConnection(brand, network)?.kind === 'company'
          : outcome.value.allowAccessToMessages !== false
      if (hasMissingScopes || !hasAccessToMessages)
        lacking.set(network.key, { hasMissingScopes, hasAccessToMessages })
    }
  })
  return { lacking, failures }
}

/** What the open notice tells. It closes once that is empty. */
let notice: { brandId: number; lacking: AuthStatusByNetwork } | undefined

/** The user hears of each network once, and again after having picked it. */
async function announce(
  brandId: number,
  lacking: AuthStatusByNetwork,
  picked: NetworkKey[],
  isWanted: () => boolean,
) {
  const told = await inboxStorageService.getInboxAuthNetworkToShow(brandId)
  const news = new Map([...lacking].filter(([key]) => !told.includes(key) || picked.includes(key)))
  if (!news.size) return
  // The brand picker may still be on its way out.
  await whenNoModalIsOpen()
  if (!isWanted()) return
  const own = { brandId, lacking: shallowReactive(news) }
  notice = own
  const isCutShort = watchClosing()
  const isUnread = await openModal<boolean>(QvValidateScopesModal, { authStatusByNetwork: own.lacking })
  notice = undefined
  if (isUnread || isCutShort()) return
  await inboxStorageService.addInboxAuthNetworkToShow(brandId, [...own.lacking.keys()])
}

/** The user may just have granted what is missing there, or may have tried in vain. */
function updateNotice(
  told: AuthStatusByNetwork,
  lacking: AuthStatusByNetwork,
  unknown: Map<NetworkKey, unknown>,
) {
  for (const key of told.keys()) {
    const status = lacking.get(key)
    if (status) told.set(key, status)
    else if (!unknown.has(key)) told.delete(key)
  }
}

/**
 * The networks of the current brand that can't deliver their conversations; one that can't be checked counts as able.
 * A check that is no longer wanted tells the user nothing.
 */
export async function checkNetworkAccess(brand: Brand, isWanted: () => boolean, picked: NetworkKey[] = []) {
  const { lacking, failures } = await findLackingNetworks(brand)
  if (failures.size && isWanted()) void openToast([...failures.values()].join('; '), 'danger')
  if (notice?.brandId !== brand.id) void announce(brand.id, lacking, picked, isWanted)
  else updateNotice(notice.lacking, lacking, failures)
  return [...lacking.keys()]
}
