import { TZDate } from '@date-fns/tz'
import { isValid, parseISO } from 'date-fns'
import { getLogger } from '@/plugins/logger'

const logger = getLogger('date')

/**
 * The same moment on the clock of a time zone, to the whole second. Without a zone, or with one that the
 * platform doesn't know, the date stays on the device's clock.
 */
export function dateToTimezone(date: Date | string, timezone?: string | null): Date {
  const moment = typeof date === 'string' ? parseISO(date) : date
  // Setting the milliseconds to 0 would move a time in the hour that autumn repeats to its first run.
  const seconds = Math.floor(Number(moment) / 1000) * 1000
  if (!timezone || !isValid(moment)) return new Date(seconds)

  const zoned = new TZDate(seconds, timezone)
  if (isValid(zoned)) return zoned
  logger.error(`Unknown time zone: ${timezone}`)
  return moment
}
