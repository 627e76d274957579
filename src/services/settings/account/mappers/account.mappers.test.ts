/*
 * Pins how the raw status and settings become an account: which fields vanish, which get a default
 * and how white-label flags are renamed.
 */
import { expect, it } from 'vitest'
import { mapUserSettingsRawToAccount } from './account.mappers'

const status = { userId: 7, token: 'secret' }

it('leaves out what the service does not know, and consents to notices unless told otherwise', () => {
  const settings = { mail: null, language: null, marketingNotifications: null, whiteLabelSettings: null }
  // Strict equality also fails on keys that are present but undefined, so null fields must really
  // be dropped.
  expect(mapUserSettingsRawToAccount('ana', status, settings)).toStrictEqual({
    id: 7,
    username: 'ana',
    apiPrivateToken: 'secret',
    marketingNotifications: true,
    whiteLabel: false,
    betaAccess: false,
  })
})

it('reads the settings of a white-label end user', () => {
  const account = mapUserSettingsRawToAccount('ana', status, {
    sharedWithUser: true,
    marketingNotifications: false,
    whiteLabelSettings: { enabledChat: true, showPlannerMenu: true },
  })
  // Report templates, key and ads are absent from the input, so their values here are the
  // defaults.
  expect(account).toMatchObject({
    whiteLabel: true,
    marketingNotifications: false,
    whiteLabelConfig: {
      chatEnabled: true,
      useReportTemplates: false,
      integratorKey: '',
      showAds: false,
      showScheduler: true,
    },
  })
})
