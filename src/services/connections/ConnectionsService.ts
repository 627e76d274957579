/*
 * Lists the accounts a user can choose from, opens the web page on which a network is connected or
 * authorised, and binds the chosen account to the brand. Facebook's listings log in first and send
 * the new token along, while the others send just the brand's id. Bindings go through the
 * inherited `bind`, which takes them in turn and reloads the brand. The web page hands back no
 * result, so its outcome is read from the brand once the page has ended. The attempt passed to
 * each step ties its requests to the brand of the tap, even if the user has switched since.
 */
import { connection, type FacebookTokenParams } from '@/api/v1/ConnectionRepository'
import type { HttpResponse } from '@/api/http'
import { openAuthWindow } from '@/platform/browser'
import type { WindowEnd } from '@/platform/popup'
import { t } from '@/plugins/i18n'
import { getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import {
  FACEBOOK,
  FACEBOOK_ADS,
  GOOGLE_ADS,
  GOOGLE_MY_BUSINESS,
  INSTAGRAM,
  LINKED_IN,
  TIKTOK_ADS,
} from '@/services/settings/brand/helpers/network.helpers'
import { mapPublicBlogRawToBrand } from '@/services/settings/brand/mappers/brand.mappers'
import type { ConnectionKind, Network } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { buildSettings } from '@/settings/build'
import { stgAuthData } from '@/store/StorageManager'
import { addURLParams } from '@/utils/url/urlutils'
import { BaseConnectionsService, connectionKeyOf } from './BaseConnectionsService'
import type { BrowserAuthorization } from './browser-authorizations'
import { showAuthorizationFailed, showConnectionFailed } from './connection-alerts'
import type { ConnectionAttempt } from './ConnectionAttempt'
import {
  listOf,
  mapAdsAccountsRawToAdsAccounts,
  mapFacebookPageListToFacebookPages,
  mapGmbAccountsRawToGmbAccounts,
  mapInstagramAccountRawToInstagramProfile,
  mapLinkedinPagesRawToLinkedinPages,
} from './connections.mappers'
import { facebookLoginService } from './FacebookLoginService'
import type { AdsAccount, FacebookDataResult, FacebookGroup, InstagramProfilesResult } from './models'

/**
 * One request for accounts, as `list` runs it. When `map` throws, the listing counts as failed, so
 * a mapper must not turn an unusable answer into an empty array: that would read as a user without
 * accounts.
 */
interface Listing<Raw, Entry> {
  request: (blogId: number) => Promise<HttpResponse<Raw>>
  map: (raw: Raw) => Entry[]
  /** The network's name in the customer-data event, spelled as the reports over there expect it. */
  added?: string
}

/** Connects a brand's networks. The outcome of every step is the reloaded brand, from which the rows draw. */
class ConnectionsService extends BaseConnectionsService {
  getFacebookPages(attempt: ConnectionAttempt) {
    // Handed over as a function, because the request needs a token that exists only after
    // `getFacebookData` has logged the user in.
    return this.getFacebookData(attempt, params => ({
      request: blogId => connection.facebookPages(params, blogId),
      map: mapFacebookPageListToFacebookPages,
      added: 'Facebook',
    }))
  }

  getFacebookGroups(attempt: ConnectionAttempt) {
    return this.getFacebookData(attempt, params => ({
      request: blogId => connection.facebookGroups(params, blogId),
      map: listOf<FacebookGroup>,
      added: 'Facebook',
    }))
  }

  getFacebookAdsAccounts(attempt: ConnectionAttempt) {
    return this.getFacebookData(attempt, ({ token }) => ({
      request: blogId => connection.getFacebookAdsAccount(token, blogId),
      map: listOf<AdsAccount>,
      added: 'Facebook Ads',
    }))
  }

  /** Through the Facebook authorisation that the brand holds already. */
  async getInstagramProfiles(attempt: ConnectionAttempt): Promise<InstagramProfilesResult> {
    try {
      const raws = await this.call(() => connection.instagramProfiles(attempt.brandId))
      this.reportAdded('Instagram')
      return { profiles: listOf(raws).map(mapInstagramAccountRawToInstagramProfile) }
    } catch (error) {
      // The answer of `reportFailure` isn't used, as no alert is shown here: the error goes back
      // in the result, and showing it is left to the caller. `getFacebookData` does the same.
      await this.reportFailure(attempt, 'getInstagramProfiles', error)
      return { error: 'authorizationFailed', errorMessage: error }
    }
  }

  /** Completes when the service's page is shown, not when a connection exists. */
  async connectNetworkThroughBrowser(attempt: ConnectionAttempt, network: Network, kind?: ConnectionKind) {
    const tag = `connection.connect${network.key}`
    try {
      // `connectionKeyOf` throws for a network without a key. Inside the `try` that is logged like
      // a page that fails to open, and then reaches the caller.
      await this.openConnectionPage(attempt, connectionKeyOf(network, kind))
      this.report('debug', tag, {})
    } catch (error) {
      this.report('error', tag, error)
      throw error
    }
  }

  /** The same for a network whose account is chosen afterwards. A failure is shown, not thrown. */
  async authorize(attempt: ConnectionAttempt, { network, successEvent, added, tags }: BrowserAuthorization) {
    // Runs after the page is closed and the brand reloaded, usually long after `authorize` has
    // completed. A user can close the page without finishing there, so the reloaded brand decides:
    // without the authorisation no event is raised and nothing is reported.
    const announce = () => {
      if (!statusManager.getCurrentBrandNetworkAuthorization(network)) return
      window.dispatchEvent(new Event(successEvent))
      this.report('debug', tags.authorized, network.key)
      this.reportAdded(added)
    }
    try {
      const key = connectionKeyOf(network)
      await this.openConnectionPage(attempt, key, announce)
      // The address is built anew without the token, since the one that was opened may carry it.
      this.report('debug', tags.opened, this.getConnectionUrl(attempt, key))
    } catch (error) {
      // Once the user has signed out, the failure is neither logged nor shown. The alert isn't
      // awaited, so `authorize` completes while it is still open.
      if (await this.reportFailure(attempt, tags.failed, error)) void showConnectionFailed(error)
    }
  }

  async getLinkedinPages(attempt: ConnectionAttempt) {
    // Has no `added`, because LinkedIn's event is sent by `connectLinkedin` instead.
    const pages = await this.getAccounts(attempt, 'getLinkedinPages', 'linkedinPages', {
      request: blogId => connection.linkedinPages(blogId),
      map: mapLinkedinPagesRawToLinkedinPages,
    })
    // A failure becomes an empty array here, where the other networks' listings pass on undefined.
    return pages ?? []
  }

  getGmbAccounts(attempt: ConnectionAttempt) {
    return this.getAccounts(attempt, 'getGmbAccounts', 'gmbAccounts', {
      request: blogId => connection.gmbAccounts(blogId),
      map: mapGmbAccountsRawToGmbAccounts,
      added: 'GoogleBusinessProfile',
    })
  }

  getGoogleAdsAccounts(attempt: ConnectionAttempt) {
    return this.getAccounts(attempt, 'getGoogleAdsAccounts', 'googleAdsAccounts', {
      request: blogId => connection.googleAdsAccounts(blogId),
      map: mapAdsAccountsRawToAdsAccounts,
      added: 'GoogleAds',
    })
  }

  getTiktokAdsAccounts(attempt: ConnectionAttempt) {
    return this.getAccounts(attempt, 'getTiktokAdsAccounts', 'tiktokAdsAccounts', {
      request: blogId => connection.tiktokAdsAccounts(blogId),
      map: mapAdsAccountsRawToAdsAccounts,
      added: 'TikTok Ads',
    })
  }

  connectFacebookPage(attempt: ConnectionAttempt, pageId: string) {
    const request = (blogId: number) => connection.connectFacebookPage(pageId, blogId)
    // Pages and groups are both bound under `FACEBOOK`, whose check for newer accounts includes
    // Instagram. An Instagram account connected elsewhere since the tap therefore stops this
    // binding, too.
    return this.bind(attempt, { network: FACEBOOK, tag: 'connectFacebookPage', request })
  }

  connectFacebookGroup(attempt: ConnectionAttempt, groupId: string) {
    const request = (blogId: number) => connection.connectFacebookGroup(groupId, blogId)
    return this.bind(attempt, { network: FACEBOOK, tag: 'connectFacebookGroup', request })
  }

  connectFacebookAds(attempt: ConnectionAttempt, accountId: string) {
    const request = (blogId: number) => connection.connectFacebookAdsAccount(accountId, blogId)
    return this.bind(attempt, { network: FACEBOOK_ADS, tag: 'connectFacebookAdsAccount', request })
  }

  connectInstagramProfile(attempt: ConnectionAttempt, pageId: string) {
    return this.bind(attempt, {
      network: INSTAGRAM,
      tag: 'connectInstagramProfile',
      request: blogId => connection.connectInstagramProfile(pageId, blogId),
      // The answer is a raw brand, so being non-empty proves nothing. It has to contain an
      // Instagram connection once mapped; null, or a brand without one, counts as not bound, and
      // `bind` then skips its reload.
      isBound: raw => !!raw && !!getBrandConnection(mapPublicBlogRawToBrand(raw), INSTAGRAM),
    })
  }

  connectLinkedin(attempt: ConnectionAttempt, pageId: string) {
    const request = async (blogId: number) => {
      const response = await connection.connectLinkedinPage(pageId, blogId)
      this.reportAdded('Linkedin')
      return response
    }
    return this.bind(attempt, { network: LINKED_IN, tag: 'connectLinkedin', request, logged: pageId })
  }

  connectGmb(attempt: ConnectionAttempt, locationId: string) {
    const request = (blogId: number) => connection.connectGmbAccount(locationId, blogId)
    return this.bind(attempt, { network: GOOGLE_MY_BUSINESS, tag: 'connectGmb', request, logged: locationId })
  }

  connectGoogleAds(attempt: ConnectionAttempt, accountId: string) {
    const request = (blogId: number) => connection.connectGoogleAdsAccount(accountId, blogId)
    return this.bind(attempt, { network: GOOGLE_ADS, tag: 'connectGoogleAds', request, logged: accountId })
  }

  connectTiktokAds(attempt: ConnectionAttempt, accountId: string) {
    const request = (blogId: number) => connection.connectTiktokAdsAccount(accountId, blogId)
    return this.bind(attempt, { network: TIKTOK_ADS, tag: 'connectTiktok', request, logged: accountId })
  }

  /** Nothing when the user cancelled the login, or has left the brand since the tap. */
  private async getFacebookData<Raw, Entry>(
    attempt: ConnectionAttempt,
    listing: (params: FacebookTokenParams) => Listing<Raw, Entry>,
  ): Promise<FacebookDataResult<Entry> | undefined> {
    try {
      const login = await facebookLoginService.authorizeFacebook()
      // The listing itself stores the token with the brand.
      if (!login || !Object.keys(login).length || !attempt.isInBrand()) return undefined
      // An absent or empty login means that the user cancelled, and has ended above with
      // undefined. A login that has fields but no token, such as one that merely lists denied
      // permissions, is a failure to be told of.
      if (!login.accessToken) return { error: 'authorizationFailed', errorMessage: 'No access token' }
      const { username } = statusManager.getCurrentAccount().value
      const data = await this.list(attempt, listing({ token: login.accessToken.token, username }))
      this.report('debug', 'connection.getFacebookData', data)
      return { data }
    } catch (error) {
      await this.reportFailure(attempt, 'getFacebookData', error)
      return { error: 'authorizationFailed', errorMessage: error }
    }
  }

  /** Nothing after a failure, whose alert the user has closed by then. */
  private async getAccounts<Raw, Entry>(
    attempt: ConnectionAttempt,
    tag: string,
    logged: string,
    listing: Listing<Raw, Entry>,
  ) {
    try {
      const accounts = await this.list(attempt, listing)
      // `logged` is a fixed word such as `gmbAccounts`, which keeps the accounts themselves out of
      // the remote log.
      this.report('debug', `connection.${tag}`, logged)
      return accounts
    } catch (error) {
      // Whoever has signed out meanwhile gets no alert, and undefined comes back without waiting
      // for one.
      if (await this.reportFailure(attempt, tag, error)) await showAuthorizationFailed()
      return undefined
    }
  }

  private async list<Raw, Entry>({ brand }: ConnectionAttempt, { request, map, added }: Listing<Raw, Entry>) {
    // Errors of the request and of `map` both pass to the caller, and the event below is then not
    // sent.
    const entries = map(await this.call(() => request(brand.id)))
    this.reportAdded(added)
    return entries
  }

  /** `onReturn` runs once the user has closed the page and the brand, still the current one, is reloaded. */
  private async openConnectionPage(attempt: ConnectionAttempt, key: string, onReturn?: () => void) {
    const authData = await stgAuthData.getReadable()
    // Without stored sign-in data the token is undefined, and the address is built without that
    // parameter.
    const url = this.getConnectionUrl(attempt, key, authData?.userToken)
    const { ended } = await openAuthWindow(url, t('errors.permissions.popup'))
    // Runs when the page ends and again on each tap on Retry, so it must bear repetition: it
    // reloads, and calls `onReturn` after a reload that succeeded.
    const finish = async (how: WindowEnd) => {
      attempt.isReloading.value = true
      try {
        // A page that had to make way may have been finished all the same. A phone that wakes the app up tends to
        // lose its first request, and the row would then offer what the user has just connected.
        await this.reloadBrand(attempt).catch(() => this.reloadBrand(attempt))
        // Both conditions are checked after the reload, during which the user may have switched
        // brand. A page that was displaced by another still gets its reload, but no `onReturn`.
        if (how === 'closed' && attempt.isInBrand()) onReturn?.()
      } catch (error) {
        // The brand is compared last, because the user can leave it while `outlastsFailure` is
        // awaited.
        const lasts = (await attempt.outlastsFailure()) && attempt.isInBrand()
        // Where another page took its place, that one's end reloads the brand as well.
        if (lasts && how === 'closed') void showConnectionFailed(error, () => finish(how))
      } finally {
        // Also reached after a failure, so the flag can't stay set. The alert isn't awaited above,
        // hence the flag is down while it is open, and Retry raises it again.
        attempt.isReloading.value = false
      }
    }
    // Not awaited, or the callers would wait for the user to close the page. `finish` deals with a
    // failed reload itself, as nobody is left to catch it.
    void ended.then(finish)
  }

  /** Only the form without the token may be logged. */
  private getConnectionUrl({ brand }: ConnectionAttempt, from: string, userToken?: string) {
    // The path is appended directly, so `webAppOrigin` has to end in a slash. For Google's
    // locations on brand 104 the parameters start with `from` as `gmb` and `blogId` as 104. An
    // undefined `userToken` spreads to nothing, so its name doesn't appear either.
    return addURLParams(`${buildSettings.webAppOrigin}socialConnection`, {
      from,
      blogId: brand.id,
      userId: statusManager.getCurrentAccount().value.id,
      ...(userToken && { userToken }),
      returnPage: `${buildSettings.webAppOrigin}brands/connect/callback/mobile`,
    })
  }
}

/**
 * Has to stay the one instance in use: the queue that keeps bindings and withdrawals apart lives
 * in it, and a second instance would let two changes overlap.
 */
export const connectionsService = new ConnectionsService()
