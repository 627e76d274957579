import { readonly, ref, watch } from 'vue'
import { t } from '@/plugins/i18n'
import type { TableData } from '@/services/analytics/common/table/models'
import { facebookPageService } from '@/services/analytics/facebook/FacebookPageService'
import { facebookAdsService } from '@/services/analytics/facebookAds/FacebookAdsService'
import { mayHaveHappened } from '@/services/errors/ServiceError'
import type { Network } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { readAmount } from '@/utils/amount'
import { cancelButton, openAlert, openToast } from '@/utils/overlays/dialogs'
import { handleServiceError } from '@/utils/ui/errors'
import { useOperation } from '@/utils/ui/operations/useOperation'
import { askBeforeReload } from '@/utils/ui/reload-question'

/** Everything as it was at the tap: the current brand may be another one by the time the user accepts. */
interface BoostRequest {
  post: TableData
  network: Network
  brandId: number
  adsAccountId: string
  /** Whether the user still looks at the post. */
  isShown: () => boolean
}

interface Entries {
  amount?: string
  payer?: string | null
  beneficiary?: string | null
}

/** What the user entered, if they accepted. An amount that can't be read is asked for again. */
async function askForBudget(currency: string, entries: Entries): Promise<Entries> {
  const question = t('evolution.facebook.page.posts.list.boost.label')
  const { role, data } = await openAlert(
    t('evolution.facebook.page.posts.list.boost.title'),
    entries.amount ? t('misc.analytics.boostAmountUnreadable') : '',
    [t('evolution.facebook.page.posts.list.boost.description'), '', question],
    [cancelButton(), { text: t('common.actions.accept'), role: 'confirm' }],
    true,
    [
      {
        // Not of the type "number": Chrome swallows a comma typed there, so that 12,50 would spend 1250.
        name: 'amount',
        placeholder: currency,
        value: entries.amount,
        attributes: { inputmode: 'decimal', autocomplete: 'off', 'aria-label': `${question} (${currency})` },
      },
      {
        name: 'payer',
        placeholder: t('evolution.facebook.page.posts.list.boost.payer'),
        value: entries.payer,
      },
      {
        name: 'beneficiary',
        placeholder: t('evolution.facebook.page.posts.list.boost.beneficiary'),
        value: entries.beneficiary,
      },
    ],
  )
  const values = role === 'confirm' ? data?.values : undefined
  const typed = values?.amount?.trim()
  if (!typed) return {}
  const amount = readAmount(typed)
  return amount ? { ...values, amount } : askForBudget(currency, { ...values, amount: typed })
}

/** It stays until it's closed, and its "try again" would have the user pay twice after a try that worked. */
let failureToast: Promise<HTMLIonToastElement> | undefined
const closeFailureToast = () => void failureToast?.then(toast => toast.dismiss())

const paying = ref(false)
/** Whether the service is at work on a boost, which the dialog no longer shows. */
export const isPaying = readonly(paying)
// Only this page hears whether the campaign was created, and without that the user might pay for a second one.
askBeforeReload(() => paying.value)

async function askAndBoost(request: BoostRequest) {
  const { post, network, brandId, adsAccountId, isShown } = request
  const visit = new Visit()
  // Nothing is spent so far, so this failure alone may offer Retry.
  const account = await facebookAdsService.getFacebookAdsAccountInfo(adsAccountId, brandId).catch(error => {
    if (isShown()) handleServiceError(error, () => boostPost(request))
  })
  if (!account || !isShown()) return

  const { amount, payer, beneficiary } = await askForBudget(account.currency, {
    payer: account.defaultDsaPayer,
    beneficiary: account.defaultDsaBeneficiary,
  })
  if (!amount || !post.id || !visit.isSignedIn()) return

  closeFailureToast()
  paying.value = true
  const params = {
    budget: amount,
    postId: post.id,
    network: network.key.toUpperCase(),
    boostedPostType: post.type,
    boostPayer: payer ?? '',
    boostBeneficiary: beneficiary ?? '',
  }
  const report = await facebookPageService
    .boost(params, brandId)
    .finally(() => (paying.value = false))
    .then(
      () => reportSuccess,
      (failure: unknown) => () => reportFailure(failure),
    )
  // Also to a user who has to sign in first: without the outcome they might pay for a second campaign. Not awaited: a
  // tap on the next Boost would do nothing until then.
  void visit.untilBack().then(report)
}

const reportSuccess = () => void openToast(t('evolution.facebook.page.posts.list.boost.boostSuccess'))

/** Only a refusal asks for another try: after any other failure that might pay for a second campaign. */
function reportFailure(failure: unknown) {
  const { response, message } = failure as { response?: { data?: { title?: string } }; message: string }
  const [text, color] = mayHaveHappened(failure)
    ? [t('misc.analytics.boostUnconfirmed'), 'warning']
    : [t('evolution.facebook.page.posts.list.boost.boostError'), 'danger']
  const close = { text: t('common.actions.close'), role: 'cancel' }
  failureToast = openToast(`${text} (${response?.data?.title || message})`, color, [close])
}

/** One for the whole app: a post that is closed and opened again can't be boosted while its first boost runs. */
export const { run: boostPost } = useOperation(askAndBoost)

// A sign-out closes dialogs but no toast, which would stay for the next user.
watch(statusManager.isAccountDefined, signedIn => {
  if (!signedIn) closeFailureToast()
})
