/*
 * Turns the data of a push into the props of a notice modal, for publications and for marketing.
 * Texts go through one conversion, and ids must also match a pattern before a request uses them. A
 * publication takes caption and media either from the push or from the post fetched by id, while
 * body text, picture, account and type come from the push in both cases. A marketing notice is
 * looked up by its id, and its one action goes to the button field that fits its type.
 */
import type {
  QvMarketingNotificationModalProps,
  QvSchedulerNotificationModalProps,
} from '@/components/modals/notices/models'
import { marketingNotificationsService } from '@/services/marketing-notifications/MarketingNotificationsService'
import { mapScheduledPostRawTextToPlainText } from '@/services/scheduler/scheduled-post.mapper'
import { schedulerService } from '@/services/scheduler/SchedulerService'
import { toWebAddress } from '@/utils/url/urlutils'

/** A push's data. The sender is meant to send texts only, which nothing on the way makes sure of. */
export type Payload = Record<string, unknown>

/** From this version of the payload on the post is fetched: it may have changed since the push was sent. */
const FETCHING_VERSION = 2

/** The post's dates show nowhere. */
const ANY_TIMEZONE = 'Europe/Madrid'

/**
 * An id sent as the number 7 becomes "7"; null, booleans and objects become undefined.
 */
const textOf = (value: unknown) => (['string', 'number'].includes(typeof value) ? String(value) : undefined)

/** It becomes part of a request's path. */
function idOf(value: unknown, form: RegExp) {
  const id = textOf(value)
  // An empty or missing id passes without a throw: the callers take it for no id.
  if (id && !form.test(id)) throw new Error(`The notification names no valid id: ${id}`)
  return id
}

function readMediaUrls(qvMedia?: string): string[] {
  const given: unknown = JSON.parse(qvMedia ?? 'null') ?? []
  // An entry that is no string becomes false, and a single such entry refuses the whole list.
  const urls = Array.isArray(given) && given.map(url => typeof url === 'string' && toWebAddress(url))
  if (urls && urls.every(url => typeof url === 'string')) return urls
  throw new Error('The media of the notification are no list of web addresses')
}

export async function getPublicationNotice(payload: Payload): Promise<QvSchedulerNotificationModalProps> {
  const sent = {
    bodyText: textOf(payload.qvPopupBody),
    picture: toWebAddress(textOf(payload.igPicture)),
    account: textOf(payload.igScreenName),
    igType: textOf(payload.igType),
  }
  // A missing or unreadable version becomes NaN, for which the comparison is false. The id is
  // checked only from version 2 on, so an older push never fails because of it.
  const postId = Number(payload.qvPushVersion) >= FETCHING_VERSION && idOf(payload.qvPostId, /^\d+$/)
  if (!postId) {
    return {
      ...sent,
      clipboardText: textOf(payload.qvText),
      mediaUrls: readMediaUrls(textOf(payload.qvMedia)),
    }
  }
  const post = await schedulerService.getScheduledPostById(Number(postId), ANY_TIMEZONE)
  return {
    ...sent,
    clipboardText: mapScheduledPostRawTextToPlainText(post.rawText),
    mediaUrls: post.media.map(({ url }) => url.href),
    frame: post.videoFramePosition,
    videoThumbnailUrl: post.videoThumbnailUrl?.href,
  }
}

export async function getMarketingNotice(payload: Payload): Promise<QvMarketingNotificationModalProps> {
  const id = idOf(payload.marketingNotificationId, /^[\w-]+$/)
  if (!id) return {}
  const { buttonAction, buttonActionType, ...notice } = await marketingNotificationsService.getById(id)
  // With a type other than these two, both fields stay undefined and the notice has no button
  // target.
  return {
    ...notice,
    buttonHref: buttonActionType === 'EXTERNAL_URL' ? buttonAction : undefined,
    buttonNavUrl: buttonActionType === 'IN_APP_LINK' ? buttonAction : undefined,
  }
}
