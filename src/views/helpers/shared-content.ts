import { brandPicker } from '@/components/brand/brand-picker'
import type { IntentsHolder } from '@/platform/share-target'
import { t } from '@/plugins/i18n'
import { accountService } from '@/services/settings/account/AccountService'
import type { Brand } from '@/services/settings/brand/models'
import { type ShareWithError, shareWithService } from '@/services/share-with/ShareWithService'
import { currentBrandId, statusManager } from '@/services/StatusManager'
import { Visit } from '@/services/Visit'
import { getFileTypeFromFile, releaseObjectUrl } from '@/utils/file'
import { handleServiceError, openErrorAlert, toServiceError } from '@/utils/ui/errors'
import type { UpdateLoading } from '@/utils/ui/useLoadingOverlay'
import {
  openPostDetailModal,
  sharedPostSaved,
} from '@/views/tabs/scheduler/common/editor/open-post-detail-modal'
import { untilPostsAreBack } from '@/views/tabs/scheduler/common/editor/useReturn'
import { getPlannerTimezone } from '@/views/tabs/scheduler/common/section/days'

/** Where each kind's title and text lie. */
const TEXTS: Record<ShareWithError['kind'], string> = {
  'no-brands-available': 'errors.intent.share.noBrandsAvailable.',
  'could-not-process-media': 'errors.intent.share.couldNotProcessMedia.',
  'intent-not-supported': 'errors.intent.share.intentNotSupported.',
}

function handleShareWithError(failure: unknown) {
  const error = toServiceError(failure)
  const known = TEXTS[error.kind as ShareWithError['kind']]
  const texts = known ?? 'errors.generic.'
  const detail = !known || error.kind === 'could-not-process-media'
  void openErrorAlert({ error, title: t(`${texts}title`), message: t(`${texts}text`), detail })
}

/** The chosen brand. It has become the current one, unless the user was led on meanwhile. */
async function chooseBrand(
  brands: [Brand, ...Brand[]],
  updateLoading?: UpdateLoading,
): Promise<Brand | undefined> {
  if (brands.length > 1) {
    await updateLoading?.(false)
    const message = t('misc.share.selectBrand')
    return brandPicker.open({ brands, message, hideAddBrandButton: true, hideRefresher: true })
  }
  const [only] = brands
  if (only.id === currentBrandId()) return only
  try {
    await accountService.switchBrand(statusManager.getCurrentAccount().value, only)
    return only
  } catch (error) {
    await updateLoading?.(false)
    handleServiceError(error)
    return undefined
  }
}

/**
 * Starts a post from a share, or tells why it can't. An editor that is open stays below, with its own brand. False when
 * the question for the brand went unanswered: the session has ended, or a post has come back in another brand.
 */
async function startPost(
  intentsHolder: IntentsHolder,
  onAnswered: () => void,
  updateLoading?: UpdateLoading,
): Promise<boolean> {
  const visit = new Visit()
  try {
    await updateLoading?.(true)
    const brands = shareWithService.getBrands()
    const { text, media } = await shareWithService.parseIntents(intentsHolder)
    const chosen = visit.isSignedIn() ? await chooseBrand(brands, updateLoading) : undefined
    onAnswered()
    await updateLoading?.(false)
    if (chosen?.id !== currentBrandId()) {
      media.forEach(({ url }) => releaseObjectUrl(url))
      return visit.outlastsFailure().then(visit.isInBrand)
    }

    const initFormData = {
      text,
      media: media.map(({ file, url }) => ({ file, localUrl: url, type: getFileTypeFromFile(file) })),
    }
    const timezone = getPlannerTimezone(statusManager.getCurrentBrand().value)
    await openPostDetailModal({ timezone, initFormData }, sharedPostSaved.trigger)
  } catch (error) {
    await updateLoading?.(false)
    if (!(await visit.outlastsFailure())) return false
    handleShareWithError(error)
  }
  return true
}

/** The share for which the user is choosing a brand. Those that come meanwhile wait until its post is closed. */
let asking: Promise<boolean> | undefined

/** A share that meets the end of the session waits until its user is back. */
export async function processIntents(
  intentsHolder: IntentsHolder,
  updateLoading?: UpdateLoading,
  visit = new Visit(),
) {
  let isSettled = false
  while (!isSettled) {
    await untilPostsAreBack(visit)
    if (asking) {
      await asking
      continue
    }
    const onAnswered = () => {
      if (asking === own) asking = undefined
    }
    const own = startPost(intentsHolder, onAnswered, updateLoading).finally(onAnswered)
    asking = own
    isSettled = await own
  }
}
