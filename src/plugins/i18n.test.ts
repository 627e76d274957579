/*
 * Checks texts, dates and numbers in the current language, and how a change of language takes
 * effect. That language is state of the module, so the hook after each test goes back to English.
 * The loading tests rely on the newest request alone deciding the language.
 */
import { TZDate } from '@date-fns/tz'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { http } from '@/api/http'
import { statusManager } from '@/services/StatusManager'
import { ACCOUNT_NULL } from '@/services/settings/account/helpers/account.helpers'
import { formatNumber } from '@/utils/format/format-number'
import { currentLanguage, d, dateFnsLocale, i18n, loadLanguage, loadLanguageAsync, t, tc, te } from './i18n'

const header = () => http.defaults.headers.common['Accept-Language']

afterEach(() => loadLanguageAsync('en'))

describe('texts', () => {
  // `t` and `tc` run while the tests are collected, before any of them changes the language, so
  // the table is read in English.
  it.each([
    ['a link through two others', t('evolution.tables.twitch.published'), 'Date'],
    ['a quoted sign', t('planner.planner.editor.mentionsTip'), 'Use @ to mention and # to write hashtags'],
    ['one', tc('common.images.imagesCount', 1), '1 image'],
    ['none', tc('common.images.imagesCount', 0), '0 images'],
    [
      'a count under another name',
      tc('evolution.web.activity.minutesAgo', 12, { mins: 12 }),
      '12 minutes ago',
    ],
    ['a missing value', t('misc.limitations.maxHistoricalData'), 'Historic data is limited to  days.'],
    ['a missing key', t('no.such.key'), 'no.such.key'],
  ])('%s', (_case, text, expected) => expect(text).toBe(expected))

  it('keep the values that they are given', () => {
    const named = {}
    // `tc` hands on a copy, or this 5 would stay in `named`.
    tc('common.images.imagesCount', 5, named)
    expect(tc('common.images.imagesCount', 1, named)).toBe('1 image')
  })

  it('come from English where the language lacks them, which `te` tells', async () => {
    await loadLanguageAsync('fr')
    i18n.global.mergeLocaleMessage('en', { onlyEnglish: { text: 'Hello' } })
    expect(t('onlyEnglish.text')).toBe('Hello')
    expect(te('onlyEnglish.text')).toBe(false)
  })
})

it('shows a zoned date on its own clock', () => {
  expect(d(new TZDate('2024-03-05T23:30:00Z', 'Asia/Tokyo'), 'shortFull')).toBe('Mar 6, 2024, 8:30 AM')
  // A plain date follows the machine's zone, which must be at least half an hour ahead of UTC
  // here.
  expect(d(new Date('2024-03-05T23:30:00Z'), 'short')).toBe('Mar 6, 2024')
  expect(d(new Date(NaN), 'short')).toBe('')
})

describe('the language', () => {
  it('takes everything with it', async () => {
    await loadLanguageAsync('de')
    expect([currentLanguage(), header(), document.documentElement.lang]).toEqual(['de', 'de', 'de'])
    expect(formatNumber(1234)).toBe('1.234')
    expect(dateFnsLocale().code).toBe('de')
  })

  it('is the one asked for last, not the one fetched last', async () => {
    // `it` has no date locale and fails, but starts no fallback since a newer request exists by
    // then. English needs no fetch.
    await Promise.all([loadLanguageAsync('fr'), loadLanguageAsync('it'), loadLanguageAsync('en')])
    await vi.waitFor(() => expect(currentLanguage()).toBe('en'))
    expect(header()).toBe('en')
  })

  it('is English where there are no texts', async () => {
    await loadLanguageAsync('fr')
    // This load fails and starts the one of English without waiting for it.
    await loadLanguageAsync('zh')
    await vi.waitFor(() => expect(currentLanguage()).toBe('en'))
  })

  // Only the part before the hyphen of a device's tag counts: `ja-JP` gives `ja`, and an empty tag
  // the default.
  it.each([
    ["the account's", 'de', 'fr-FR', 'de'],
    ["the device's without one", undefined, 'ja-JP', 'ja'],
    ['English without any', undefined, '', 'en'],
  ])('is %s', async (_case, defaultLanguage, device, expected) => {
    vi.spyOn(navigator, 'language', 'get').mockReturnValue(device)
    await statusManager.setCurrentAccount({ ...ACCOUNT_NULL, defaultLanguage })
    await loadLanguage()
    expect(currentLanguage()).toBe(expected)
    vi.restoreAllMocks()
  })
})
