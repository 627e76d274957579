/** The device's IANA time-zone name. */
export const getBrowserTimezone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone
