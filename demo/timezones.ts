/**
 * Lists the platform's time zones, and tests a name by whether `Intl.DateTimeFormat` throws on it.
 */
export const timezones = Intl.supportedValuesOf('timeZone')

export function isTimezone(name: unknown): name is string {
  if (typeof name !== 'string' || !name) return false
  try {
    return Boolean(new Intl.DateTimeFormat('en', { timeZone: name }))
  } catch {
    return false
  }
}
