/**
 * Maps a platform's name, whatever its case, to the spelling for display or for usage statistics.
 * One without an entry comes back unchanged, and a missing one gives empty text.
 */
const OS_NAMES: Record<string, string> = { ios: 'iOS', android: 'Android', 'amazon-fireos': 'FireOS' }

/** The usage statistics know the platforms by these names. */
const EVENT_NAMES: Record<string, string> = { ios: 'IOS', android: 'Android', web: 'Web' }

const nameOf = (names: Record<string, string>, platform?: string | null) =>
  platform ? (names[platform.toLowerCase()] ?? platform) : ''

export const formatDeviceOS = (platform?: string | null): string => nameOf(OS_NAMES, platform)

export const formatDeviceMobileAppEvent = (platform?: string | null): string => nameOf(EVENT_NAMES, platform)
