/*
 * Turns the intents of a share into a text and a list of media, and finds the brands that a post
 * can go to. `parseIntents` first refuses a share with any intent it can't use, then joins the
 * text intents into lines and reads the media one by one. Failures of its own are thrown as plain
 * objects with a `kind`, not as `Error`s. Media addresses belong to this class until they are
 * returned, so it releases them itself when a later file fails.
 */
import { type Intent, type IntentsHolder, TEXT_TYPE } from '@/platform/share-target'
import { getLogger } from '@/plugins/logger'
import { BaseService } from '@/services/BaseService'
import { hasPermissionsForBrand } from '@/services/permissions/current-permissions'
import { Permission } from '@/services/permissions/models'
import { MAX_MEDIA } from '@/services/scheduler/models'
import { getSchedulerConnectedNetworks } from '@/services/scheduler/scheduler.helpers'
import type { Brand } from '@/services/settings/brand/models'
import { photoGalleryService } from '@/services/settings/photoGallery/PhotoGalleryService'
import { statusManager } from '@/services/StatusManager'
import { type MediaItem, releaseObjectUrl } from '@/utils/file'
import { toSafeJson } from '@/utils/safe-json'

const logger = getLogger('ShareWithService')

export interface ShareWithError {
  kind: 'no-brands-available' | 'could-not-process-media' | 'intent-not-supported'
  error?: unknown
}

export interface SharedContent {
  text: string
  media: MediaItem[]
}

const isTextIntent = ({ type }: Intent) => type === TEXT_TYPE
const isMediaIntent = ({ type = '' }: Intent) => /^(image\/|video\/|\*\/\*$)/.test(type)

/**
 * The address is compared with the title as it came, before decoding, so a link that is its own
 * title gives one line. It has to be percent-encoded: `decodeURIComponent` throws on a bare `%`.
 */
const linesOf = ({ title, url }: Intent) =>
  [title, url && url !== title && decodeURIComponent(url)].filter(Boolean)

/** Reads what another app has shared, as the start of a post. */
class ShareWithService extends BaseService {
  readonly logName = 'ShareWithService'

  /** Those in which the user can make a post: at least one, or it fails. */
  getBrands(): [Brand, ...Brand[]] {
    const [first, ...others] = (statusManager.getCurrentAccountBrands() ?? []).filter(
      brand =>
        getSchedulerConnectedNetworks(brand).length && hasPermissionsForBrand(Permission.UpdatePosts, brand),
    )
    if (!first) throw { kind: 'no-brands-available' } satisfies ShareWithError
    return [first, ...others]
  }

  /** The caller releases the media's addresses. */
  async parseIntents({ intents }: IntentsHolder): Promise<SharedContent> {
    // `every` is true for an empty list, hence the check of the length. One unsupported intent
    // refuses the whole share, even beside good pictures.
    if (!intents.length || !intents.every(intent => isTextIntent(intent) || isMediaIntent(intent))) {
      throw { kind: 'intent-not-supported' } satisfies ShareWithError
    }
    // The text comes before the media, so a failure in decoding leaves no addresses to release.
    const text = intents.filter(isTextIntent).flatMap(linesOf).join('\n')
    return { text, media: await this.processMedia(intents.filter(isMediaIntent)) }
  }

  private async processMedia(intents: Intent[]) {
    const media: MediaItem[] = []
    try {
      for (const { url, title, type } of intents) {
        // Checked before reading, so files past the limit are neither loaded nor able to fail the
        // share.
        if (media.length === MAX_MEDIA) break
        // An intent without address or title is skipped once something has been taken, but fails
        // the share while the list is still empty.
        if (url && title) media.push(await photoGalleryService.getMediaFromPath(url, type))
        else if (!media.length) throw new Error('The shared file has no name or address')
      }
      return media
    } catch (error) {
      logger.error(`Could not process media: ${toSafeJson(error)}`)
      // The caller gets an error instead of the list, so nobody else could release what was read
      // so far.
      for (const { url } of media) releaseObjectUrl(url)
      throw { kind: 'could-not-process-media', error } satisfies ShareWithError
    }
  }
}

export const shareWithService = new ShareWithService()
