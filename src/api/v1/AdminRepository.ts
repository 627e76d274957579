/*
 * Builds the requests about the account, its brands and its devices and hands them to the
 * inherited transport methods, most of them as GETs with query parameters. Settings go out as
 * forms, while registration and the password reminder are plain posts of URL-encoded text. A call
 * that names no brand gets the current one from the base class, and a `blogId` among the
 * parameters takes its place. Answers are returned as they come, except for the address that
 * `brand` decodes.
 */
import type { DeviceInfo } from '@capacitor/device'
import { formOf, LegacyRepository } from '@/api/LegacyRepository'
import type { LogLevel } from '@/plugins/logger'
import type { Account, UserStatusRaw } from '@/services/settings/account/models'
import type { PublicBlogLiteRaw, PublicBlogRaw } from '@/services/settings/brand/models'
import type { SubscriptionRaw } from '@/services/settings/common/models'

/** What a device tells of itself when it registers for pushes. */
export interface DeviceRegistration extends Partial<DeviceInfo> {
  /**
   * `Partial` makes everything in `DeviceInfo` optional, so `uuid` and `label` are the only fields
   * that a caller must give.
   */
  uuid: string
  label: string
  /** The app's version. */
  version?: string
  /** Of an earlier registration, which this one replaces. */
  id?: number
}

/**
 * Resolves the percent escapes first and then turns every plus into a space: 'Calle%20Mayor+5'
 * gives 'Calle Mayor 5'. `decodeURIComponent` throws on a malformed escape, and then the whole
 * text is returned as it was, its plus signs included.
 */
function decodeAddress(encoded: string) {
  try {
    return decodeURIComponent(encoded).replaceAll('+', ' ')
  } catch {
    // A bare percent sign: the text was never encoded.
    return encoded
  }
}

/**
 * Account, brands and devices in the older API. What changes a brand takes its id from the caller: the current
 * one may have changed since the user asked for it.
 */
export class AdminRepository extends LegacyRepository {
  /** In full. The current brand, unless another is named. */
  async brand(refreshBrandCache = false, blogId?: number) {
    // Without a `blogId` the spread adds no key at all, which leaves the base class's current
    // brand in the query.
    const response = await this.get<PublicBlogRaw | null>('api/admin/profile', {
      params: { ...(blogId && { blogId }), refreshBrandCache },
    })
    // `data` is the response's own object, so changing it below changes what the caller receives.
    const { data } = response
    // Who has no brand gets none.
    if (data?.gmbAddress) data.gmbAddress = decodeAddress(data.gmbAddress)
    return response
  }

  simpleBrands() {
    return this.get<PublicBlogLiteRaw[] | null>('api/admin/simpleProfiles')
  }

  addBrand() {
    return this.get<{ id: number }>('api/admin/add-profile')
  }

  deleteBrand(blogId: number) {
    // A GET that changes data, like `addBrand`: treat both as writes when it comes to caching or
    // repeating requests.
    return this.get('api/admin/delete-profile', { params: { blogId } })
  }

  /** Of the brand's owner. */
  brandSuscription(blogId: number) {
    return this.get<SubscriptionRaw | null>('api/profile/subscription', { params: { blogId } })
  }

  updateBrandInfo(name: string | undefined, image: string | undefined, blogId: number) {
    // An empty `image` becomes undefined and so stays out of the query, but an empty `name` is
    // passed on as it is.
    return this.get('api/admin/update-label-blog', {
      params: { blogId, newName: name, newImage: image || undefined },
    })
  }

  setTimezone(timezone: string, blogId: number) {
    // The brand travels in the query and the zone in the form: for brand 9 the body holds nothing
    // but `timezone`.
    return this.postForm('api/profile/timezone', formOf({ timezone }), { params: { blogId } })
  }

  setProperty(name: string, value: string | number, blogId: number) {
    return this.get('api/admin/profile/setproperty', { params: { blogId, name, value } })
  }

  userStatus() {
    return this.get<UserStatusRaw>('api/admin/userstatus', { neverEmpty: true })
  }

  facebookAuth(fbToken: string) {
    return this.get<UserStatusRaw>('api/admin/userstatus-auth', { params: { fbaccesstoken: fbToken } })
  }

  registerAccount(email: string, password: string) {
    // The field names are part of the request and must stay as they are: `ihnmfelkg` carries the
    // e-mail and `jkkjklfg` the password.
    return this.post('registerAction', new URLSearchParams({ ihnmfelkg: email, jkkjklfg: password }))
  }

  forgotPassword(mail: string) {
    return this.post('feedback', new URLSearchParams({ mail, subject: 'remember' }))
  }

  updateAccountIdentification(
    name: string | undefined,
    surname: string | undefined,
    username: string,
    password = '',
    oldPassword = '',
  ) {
    // An empty password spreads to nothing, so its key is absent rather than blank. A change of
    // name alone sends just `name`, `surname` and `username`.
    return this.postForm(
      'api/admin/update-settings',
      formOf({
        name,
        surname,
        username,
        ...(password && { password }),
        ...(oldPassword && { oldPasswordValidated: oldPassword }),
      }),
    )
  }

  updateAccountSettings(
    language: string | undefined,
    timezone: string | undefined,
    marketingNotifications: boolean,
  ) {
    // The same endpoint as in `updateAccountIdentification`, with other fields. The flag is sent
    // as the text 'true' or 'false', so switching it off is stated and not merely left out.
    return this.postForm(
      'api/admin/update-settings',
      formOf({ language, timezone, marketingNotifications: String(marketingNotifications) }),
    )
  }

  deleteAccount(message: string) {
    return this.delete('api/admin/delete-account', { params: { message } })
  }

  /** The values are the zones' names. */
  timezones() {
    return this.get<Record<string, string>>('api/admin/timezones')
  }

  /** Registers the device, anew unless it says its `id`. */
  sendDeviceToken(
    user: Pick<Account, 'id' | 'username'>,
    device: DeviceRegistration,
    userToken: string,
    push: { token: string; version: string },
  ) {
    // The order of the keys is the order of the query, which a test compares as one string. Mind
    // the versions: `version` is the system's and `appVersion` the app's own. A device without a
    // name goes by its model, 'Pixel' for example, and undefined values are dropped, while an
    // `isVirtual` of false is sent.
    return this.get<{ id?: number; label: string } | null>('api/admin/senddevicetoken', {
      params: {
        userId: user.id,
        username: user.username,
        userToken,
        uuid: device.uuid,
        model: device.model,
        platform: device.platform,
        version: device.osVersion,
        appVersion: device.version,
        manufacturer: device.manufacturer,
        isVirtual: device.isVirtual,
        name: device.name || device.model,
        token: push.token,
        pushVersion: push.version,
        label: device.label,
        id: device.id,
      },
    })
  }

  sendLogMessage(
    user: Pick<Account, 'id'>,
    deviceInfo: DeviceInfo | null,
    _appInfo: unknown,
    logLevel: LogLevel,
    message: unknown,
  ) {
    // Both values travel as JSON text in the query, and a missing `deviceInfo` reads 'null'. A
    // message that refers to itself makes `JSON.stringify` throw before any request is made.
    return this.get('api/admin/sendlogmessage', {
      params: {
        userId: user.id,
        deviceInfo: JSON.stringify(deviceInfo),
        logLevel,
        message: JSON.stringify(message),
      },
    })
  }

  healthCheck() {
    return this.get('api/admin/healthcheck')
  }
}

export const admin = new AdminRepository()
