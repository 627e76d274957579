/*
 * Covers the steps of linking a brand to an outside network: one call lists the accounts, another
 * sends back the chosen id, and a third removes the link. Nearly all of them go through the
 * private `admin`, which sends a GET below `api/admin/`; only the two removals use DELETE. Nothing
 * is remembered between calls, so the caller carries the token and the chosen id from one step to
 * the next.
 */
import { Repository } from '@/api/Repository'
import type {
  AdsAccount,
  FacebookGroup,
  InstagramAccountRaw,
  Keyed,
  LinkedinPageRaw,
} from '@/services/connections/models'
import type { PublicBlogRaw } from '@/services/settings/brand/models'

export interface FacebookTokenParams {
  token: string
  username: string
}

/** What the service calls the networks, by the app's own keys. */
const PROVIDERS = { facebook: 'facebook', googleAds: 'adwords', gmb: 'gmb', youtube: 'youtube' }

/**
 * Lists the accounts that an authorisation reaches, binds one and removes it. Each call names its brand: the
 * current one may have changed since the user asked. A binding took place when its answer is truthy.
 */
class ConnectionRepository extends Repository {
  /**
   * `provider` goes into the path as given, without the translation of `PROVIDERS`, so the caller
   * supplies the name that the path needs.
   */
  disconnect(provider: string, blogId: number) {
    return this.delete(`api/connections/${provider}`, { params: { blogId } })
  }

  /**
   * The query gets `blogId`, `token` and `username` side by side. Pages come as a keyed record,
   * whereas `facebookGroups` answers with an array.
   */
  facebookPages(tokenParams: FacebookTokenParams, blogId: number) {
    return this.admin<Keyed<string>>('facebook-user-connection', { blogId, ...tokenParams })
  }

  connectFacebookPage(pageId: string, blogId: number) {
    return this.admin('facebook-page-connection', { blogId, pageId })
  }

  facebookGroups(tokenParams: FacebookTokenParams, blogId: number) {
    return this.admin<FacebookGroup[]>('facebook-group-connection', { blogId, ...tokenParams })
  }

  connectFacebookGroup(fbGroupId: string, blogId: number) {
    return this.admin('facebook-set-group', { blogId, fbGroupId })
  }

  getFacebookAdsAccount(token: string, blogId: number) {
    return this.admin<AdsAccount[]>('facebook-ads-user-connection', { blogId, token })
  }

  connectFacebookAdsAccount(accountId: string, blogId: number) {
    return this.admin('facebook-ads-account-connection', { blogId, accountId })
  }

  /**
   * Needs no token, unlike the Facebook listings: the brand alone tells whose accounts to list.
   */
  instagramProfiles(blogId: number) {
    return this.admin<InstagramAccountRaw[]>('instagram-business-accounts', { blogId })
  }

  /** Answers the brand as it is afterwards. This one endpoint spells `pageid` in lower case. */
  connectInstagramProfile(pageid: string, blogId: number) {
    return this.admin<PublicBlogRaw | null>('instagram-business-connection', { blogId, pageid })
  }

  linkedinPages(blogId: number) {
    return this.admin<Keyed<LinkedinPageRaw>>('linkedin-user-companies', { blogId })
  }

  connectLinkedinPage(pageId: string, blogId: number) {
    return this.admin('linkedin-page-connection', { blogId, pageId })
  }

  gmbAccounts(blogId: number) {
    return this.admin<Keyed<string>>('gmb-user-accounts', { blogId })
  }

  connectGmbAccount(locationId: string, blogId: number) {
    return this.admin('gmb-location-connection', { blogId, locationId })
  }

  /**
   * The endpoints for Google Ads say "adwords", here and in the call that connects an account.
   */
  googleAdsAccounts(blogId: number) {
    return this.admin<Keyed<string>>('adwords-user-accounts', { blogId })
  }

  connectGoogleAdsAccount(accountId: string, blogId: number) {
    return this.admin('adwords-page-connection', { blogId, accountId })
  }

  tiktokAdsAccounts(blogId: number) {
    return this.admin<Keyed<string>>('tiktokads-accounts', { blogId })
  }

  connectTiktokAdsAccount(accountId: string, blogId: number) {
    return this.admin('tiktokads-account-connection', { blogId, accountId })
  }

  /**
   * Not to be confused with `getFacebookAdsAccount`, which asks another endpoint and needs a
   * token. This one sends only the brand, and its answer has no declared type.
   */
  facebookAdsAccounts(blogId: number) {
    return this.admin('facebookads-connection', { blogId })
  }

  /**
   * Takes the token together with its secret and binds directly, with no account id to choose.
   */
  connectTwitterAccount(tokenParams: { token: string; secret: string }, blogId: number) {
    return this.admin('twitter-connection', { blogId, ...tokenParams })
  }

  detectWebsite(blogId: number) {
    return this.admin('detectwebsite', { blogId })
  }

  /**
   * The app's key is translated on the way out: 'googleAds' is sent as 'adwords'. The type admits
   * only keys of `PROVIDERS`, so a new network needs an entry there first.
   */
  otherConnectedAccounts(provider: keyof typeof PROVIDERS, blogId: number) {
    return this.admin('free-users', { blogId, provider: PROVIDERS[provider] })
  }

  disconnectOtherConnectedAccounts(provider: keyof typeof PROVIDERS, blogId: number) {
    const params = { blogId, provider: PROVIDERS[provider] }
    return this.delete('api/admin/other-free-connections', { params })
  }

  /**
   * Where a method names no type, `T` is `unknown`: such an answer can be tested for truth but
   * must be narrowed before its fields are read.
   */
  private admin<T>(endpoint: string, params: Record<string, unknown>) {
    return this.get<T>(`api/admin/${endpoint}`, { params })
  }
}

export const connection = new ConnectionRepository()
