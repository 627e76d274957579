import { getLogger } from '@/plugins/logger'

const logger = getLogger('readable')

/**
 * For lists from the service: `raws.flatMap(readable(mapRaw))`. A record that can't be mapped is logged and left out,
 * in place of taking all others with it.
 */
export const readable =
  <Raw, Result>(map: (raw: Raw) => Result) =>
  (raw: Raw): Result[] => {
    try {
      return [map(raw)]
    } catch (error) {
      logger.error('Left out an unreadable record', (raw as { id?: unknown } | null)?.id, error)
      return []
    }
  }
