/*
 * Lists the accounts that a Facebook or Instagram authorisation gives access to, and lets the user
 * bind one of them. Each handler fetches its listing through `connectionsService` and hands it to
 * `offer`, which opens the picker, or an alert for an error or an empty list. The page handler
 * also passes on the identifier that was bound. The Instagram flow turns it into a yes or no, and
 * a yes makes `useConnector` call again, now with a page through which the profiles can be listed.
 */
import type { Component } from 'vue'
import QvFacebookAdsAccounts from '@/components/modals/connections/QvFacebookAdsAccounts.vue'
import QvFacebookGroups from '@/components/modals/connections/QvFacebookGroups.vue'
import QvFacebookPages from '@/components/modals/connections/QvFacebookPages.vue'
import QvInstagramProfiles from '@/components/modals/connections/QvInstagramProfiles.vue'
import { t } from '@/plugins/i18n'
import { showAuthorizationFailed } from '@/services/connections/connection-alerts'
import type { ConnectionAttempt } from '@/services/connections/ConnectionAttempt'
import { connectionsService } from '@/services/connections/ConnectionsService'
import type { FacebookDataResult } from '@/services/connections/models'
import { getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import { FACEBOOK, FACEBOOK_ADS, INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import type { Network } from '@/services/settings/brand/models'
import { networkSites } from '@/settings/build'
import { cancelButton, openAlert } from '@/utils/overlays/dialogs'
import { openAccountPicker } from './pickers'

/**
 * Holds what differs between the kinds of account, so that `offer` can treat their listings alike.
 * `Entry` ties the entries of a listing to what `props` takes.
 */
interface Offer<Entry> {
  network: Network
  picker: Component
  props: (entries: Entry[]) => object
  /** The keys of the alert for an empty list. */
  none: [title: string, message: string]
  /**
   * Put right before the bracketed detail of an error: with ' ' the message "denied" becomes "
   * (denied)", without it "(denied)".
   */
  beforeDetail?: string
}

/**
 * Instagram profiles use these too, so an empty list of profiles is reported as a page that wasn't
 * found.
 */
const NO_PAGES: Offer<unknown>['none'] = [
  'brands.networks.facebookPage.title',
  'brands.networks.facebookPage.notFound',
]

/** Lets the user choose from a listing, or tells why not. Gives the identifier that was bound. */
async function offer<Entry>(
  attempt: ConnectionAttempt,
  result: FacebookDataResult<Entry> | undefined,
  { network, picker, props, none, beforeDetail = '' }: Offer<Entry>,
) {
  // The listing was awaited, so the user may be in another brand by now. Such an attempt ends
  // without a picker or an alert.
  if (!result || !attempt.isInBrand() || attempt.isOvertaken(network)) return undefined
  if ('error' in result) {
    const { errorMessage } = result
    // An object with a `message` gives that, while a plain string has none and is taken whole.
    // With neither, the alert gets an empty text instead of "(undefined)".
    const detail = (errorMessage as Partial<Error> | undefined)?.message ?? errorMessage
    await showAuthorizationFailed(detail ? `${beforeDetail}(${String(detail)})` : '')
  } else if (result.data.length) {
    return openAccountPicker(attempt, picker, props(result.data))
  } else {
    await openAlert(t(none[0]), '', t(none[1]))
  }
  return undefined
}

export async function handleFacebookPageConnection(
  attempt: ConnectionAttempt,
  texts: { noteText?: string; additionalText?: string },
) {
  return offer(attempt, await connectionsService.getFacebookPages(attempt), {
    network: FACEBOOK,
    picker: QvFacebookPages,
    props: facebookPages => ({ facebookPages, ...texts }),
    none: NO_PAGES,
    beforeDetail: ' ',
  })
}

export async function handleFacebookGroupConnection(attempt: ConnectionAttempt) {
  await offer(attempt, await connectionsService.getFacebookGroups(attempt), {
    network: FACEBOOK,
    picker: QvFacebookGroups,
    props: facebookGroups => ({ facebookGroups }),
    none: ['brands.networks.facebookGroup.title', 'brands.networks.facebookGroup.empty'],
  })
}

export async function handleFacebookAdsConnection(attempt: ConnectionAttempt) {
  await offer(attempt, await connectionsService.getFacebookAdsAccounts(attempt), {
    network: FACEBOOK_ADS,
    picker: QvFacebookAdsAccounts,
    props: facebookAdsAccounts => ({ facebookAdsAccounts }),
    none: ['brands.networks.facebookAds.title', 'brands.networks.facebookAds.empty'],
  })
}

async function handleInstagramProfileConnection(attempt: ConnectionAttempt) {
  const result = await connectionsService.getInstagramProfiles(attempt)
  // A success carries its entries under `profiles`, so it is reshaped into the `data` that `offer`
  // reads. An error already has the right form.
  await offer(attempt, 'error' in result ? result : { data: result.profiles }, {
    network: INSTAGRAM,
    picker: QvInstagramProfiles,
    props: instagramProfiles => ({ instagramProfiles }),
    none: NO_PAGES,
  })
}

/** Explains why Instagram needs a page, and answers whether one was bound. */
async function openFacebookPageConnection(attempt: ConnectionAttempt) {
  // `connect` comes here only when the Facebook connection isn't a page, so one that is found is
  // taken for a group, and the alert warns that the page will replace it.
  const group = getBrandConnection(attempt.brand, FACEBOOK)
  const { role } = await openAlert(
    t('brands.networks.instagram.connection'),
    '',
    [
      // First, since large text shows the end of this alert only after scrolling.
      ...(group ? [t('misc.settings.brand.pageReplacesGroup', { group: group.accountName }), ''] : []),
      t('brands.networks.instagram.facebookNotConnectedTip1'),
      '',
      t('brands.networks.instagram.facebookNotConnectedTip2'),
      t('brands.networks.instagram.facebookNotConnectedTip3'),
      '',
      t('brands.networks.instagram.connectTip'),
    ],
    [cancelButton(), { text: t('common.actions.connect'), role: 'action' }],
  )
  // The brand is checked again because the alert may have stood open for long. False ends the tap
  // without a second round.
  if (role !== 'action' || !attempt.isInBrand()) return false
  const businessTools = `${networkSites.facebook}/settings?tab=business_tools`
  const additionalText = t('brands.networks.instagram.help', { businessTools })
  return !!(await handleFacebookPageConnection(attempt, { additionalText }))
}

/**
 * For `useConnector`. Instagram is reached through a Facebook page, so a brand without one takes two rounds.
 * `whenBound` runs where an account is there already: the page brought it along, or its access is being renewed.
 */
export function instagramConnector(whenBound?: (isFollowUp: boolean) => Promise<void>) {
  async function connect(attempt: ConnectionAttempt, isFollowUp: boolean) {
    const { brand } = attempt
    // First round without a page: one gets bound, the answer is true, and `useConnector` calls
    // again with `isFollowUp` true and a new attempt. That round finds the page and goes on below.
    if (getBrandConnection(brand, FACEBOOK)?.kind !== 'page') return openFacebookPageConnection(attempt)
    if (getBrandConnection(brand, INSTAGRAM)) await whenBound?.(isFollowUp)
    else await handleInstagramProfileConnection(attempt)
    // False even when a profile was bound, since only a new page calls for another round.
    return false
  }
  return { network: INSTAGRAM, label: 'professional', connect }
}
