/*
 * Translates scheduled posts between the service's raw form and the planner's model. Reading puts
 * a post together from helpers that derive its media, statuses and approval from the same raw
 * post, and calls itself for a thread's follow-ups. The planner's map comes from running that
 * reading over a list, then filtering, sorting and grouping by day. Networks that the planner
 * doesn't know are set aside on the way in and put back on the way out, so that saving a post
 * keeps their data.
 */
import type { ScheduledPostNoteRaw, ScheduledPostRaw } from '@/api/v2/scheduler/scheduled-post.raw'
import { getLogger } from '@/plugins/logger'
import {
  mapDateTimeInfoToZonedTime,
  mapZonedTimeToDateTimeInfo,
  toDayKey,
  type DateTimeInfo,
} from '@/services/range/dateTimeInfo.mappers'
import type { DateRange } from '@/services/range/models'
import {
  DRAFT,
  ERROR,
  NONE,
  PENDING,
  PUBLISHED,
  PUBLISHING,
  ROTAQUEUE,
  type PostNote,
  type ScheduledPost,
  type ScheduledPostsByDay,
  type ScheduledPostStatus,
} from '@/services/scheduler/models'
import { readNetworkOptions, writeNetworkOptions } from '@/services/scheduler/network-options.mapper'
import type { LocationData } from '@/services/search/models'
import { mapFacebookLocationRawToLocationData } from '@/services/search/search.mappers'
import { ALL_NETWORKS_SCHEDULER } from '@/services/settings/brand/helpers/network.helpers'
import { now } from '@/utils/date/date'
import { mapInSlices } from '@/utils/idle'
import { readable } from '@/utils/readable'
import { parseUrl } from '@/utils/url/urlutils'

const logger = getLogger('scheduled-post.mapper')

/**
 * A map, because a lookup in a plain object would also find inherited names: `constructor` must
 * read as unknown. Keys match exactly, so `pending` in lower case isn't found.
 */
const WIRE_STATUSES = new Map(Object.entries({ DRAFT, ERROR, PENDING, PUBLISHED, PUBLISHING }))

/**
 * An absent status takes the same path as an unfamiliar one: a warning in the log and `NONE`, so
 * that one odd value doesn't cost the whole post.
 */
function mapPublicationStatusRawToScheduledPostStatus(raw?: string | null): ScheduledPostStatus {
  const status = WIRE_STATUSES.get(raw ?? '')
  if (!status) logger.warn(`Could not map post status "${raw}"`)
  return status ?? NONE
}

const readDate = (info: DateTimeInfo | null | undefined, timezone: string) =>
  info?.dateTime ? mapDateTimeInfoToZonedTime(info, timezone) : undefined

const mapScheduledPostNoteRawToPostNote = (raw: ScheduledPostNoteRaw, timezone: string): PostNote => ({
  id: raw.id,
  postId: raw.postId,
  userId: raw.userId,
  created: mapDateTimeInfoToZonedTime(raw.created, timezone),
  username: raw.userName,
  content: raw.content,
  updated: raw.updated,
  updatedDate: readDate(raw.updatedDate, timezone),
  deleted: raw.deleted,
  deletedDate: readDate(raw.deletedDate, timezone),
})

const mapScheduledPostNotesRawToPostNotes = (notes: ScheduledPostNoteRaw[], timezone: string) =>
  notes
    .flatMap(readable(note => mapScheduledPostNoteRawToPostNote(note, timezone)))
    .sort((a, b) => b.id - a.id || Number(b.created) - Number(a.created))

const readMedia = (raw: ScheduledPostRaw): ScheduledPost['media'] =>
  (raw.media ?? []).flatMap((text, index) => {
    const url = parseUrl(text)
    // The index is that of the raw list, where texts and addresses run in parallel. Dropping
    // unreadable addresses before this lookup would shift the later texts onto the wrong media.
    const altText = raw.mediaAltText?.[index] ?? undefined
    return url ? [{ url, altText, audioName: raw.instagramData?.audioName ?? undefined }] : []
  })

function readStatuses(raw: ScheduledPostRaw) {
  // The post's own marks give the starting value, and below a network replaces it when its
  // priority number is smaller; on a tie the earlier one stays. A queued post with a network in
  // DRAFT becomes a draft, while one with PENDING stays queued.
  let status = raw.draft ? DRAFT : raw.rotaqueueData ? ROTAQUEUE : NONE
  const statusDetailByNetwork: ScheduledPost['statusDetailByNetwork'] = new Map()
  // Walking the planner's list instead of the providers fixes the order of the map's keys, which
  // the written providers follow too. `find` takes the first entry of a network that occurs twice.
  for (const { key } of ALL_NETWORKS_SCHEDULER) {
    const provider = raw.providers?.find(({ network }) => network === key)
    if (!provider) continue
    const own = mapPublicationStatusRawToScheduledPostStatus(provider.status)
    statusDetailByNetwork.set(key, {
      id: provider.id ?? undefined,
      detail: provider.detailedStatus ?? undefined,
      status: own,
      publicUrl: parseUrl(provider.publicUrl),
    })
    if (own.priority < status.priority) status = own
  }
  return { status, statusDetailByNetwork }
}

/**
 * `gmb` gives `gmbData`. The cast covers names that the raw type doesn't declare; reading and
 * writing share this function so that both use the same field.
 */
const dataKey = (network: string) => `${network}Data` as keyof ScheduledPostRaw

function readUnknownNetworks(raw: ScheduledPostRaw) {
  const unknown = (raw.providers ?? []).filter(({ network }) =>
    ALL_NETWORKS_SCHEDULER.every(({ key }) => key !== network),
  )
  // Undefined, not an empty map, when there are none: `isOnlyByHandOnInstagram` tests this value
  // for truth, and an empty map would count as unknown networks.
  return unknown.length
    ? new Map(unknown.map(({ network }) => [network, raw[dataKey(network)]] as const))
    : undefined
}

function readApproval({ id, postApprovalData: approval }: ScheduledPostRaw, timezone: string) {
  if (!approval) return undefined
  const events = (approval.approvalEvents ?? []).map(event => ({
    ...event,
    updatedDate: readDate(event.updatedDate, timezone) ?? now(timezone),
  }))
  // The history keeps events of other posts too, while the status info narrows them to this post's
  // own.
  return {
    approvalEventsHistory: events,
    approvalStatusInfo: {
      status: approval.approvalStatus ?? undefined,
      criteria: approval.approvalCriteria ?? undefined,
      approvalEvents: events.filter(({ postId }) => postId === id),
    },
  }
}

/** All its dates come on the clock of the zone. */
export const mapScheduledPostRawToScheduledPost = (
  raw: ScheduledPostRaw,
  timezone: string,
): ScheduledPost => ({
  id: raw.id ?? undefined,
  uuid: raw.uuid ?? undefined,
  // A zoned date is the dearest thing to make, and the planner's lists never ask for this one.
  get creationDate() {
    // Runs anew at every access, and having no setter it can't be assigned to. Copying the post
    // with a spread runs it once and stores the result as a plain value.
    return readDate(raw.creationDate, timezone)
  },
  date: mapDateTimeInfoToZonedTime(raw.publicationDate, timezone),
  timezone,
  autoPublish: raw.autoPublish ?? false,
  shortener: raw.shortener ?? undefined,
  rawText: raw.text ?? '',
  firstComment: raw.firstCommentText ?? undefined,
  notes: mapScheduledPostNotesRawToPostNotes(raw.notes ?? [], timezone),
  hasUnreadNotes: raw.hasNotReadNotes ?? undefined,
  media: readMedia(raw),
  videoFramePosition: raw.videoCoverMilliseconds ?? undefined,
  videoThumbnailUrl: parseUrl(raw.videoThumbnailUrl),
  rotaqueueData: raw.rotaqueueData ?? undefined,
  bioboardsConfig: {
    ids: raw.bioboardData?.ids ?? undefined,
    targetUrl: raw.bioboardData?.targetUrl ?? undefined,
  },
  locationData: raw.location ? mapFacebookLocationRawToLocationData(raw.location) : undefined,
  ...readStatuses(raw),
  unknownNetworks: readUnknownNetworks(raw),
  ...readNetworkOptions(raw),
  // A follow-up without a date of its own goes out with the thread's first post.
  descendants: (raw.descendants ?? []).map(next =>
    mapScheduledPostRawToScheduledPost(
      { ...next, publicationDate: next.publicationDate ?? raw.publicationDate },
      timezone,
    ),
  ),
  creatorUserId: raw.creatorUserId ?? undefined,
  creatorUserEmail: raw.creatorUserMail ?? undefined,
  ...readApproval(raw, timezone),
})

/**
 * A detail that is absent is sent as null, and `??` keeps a latitude of 0. A place without details
 * gets no `location`.
 */
const writeLocation = ({ id, name, link, details }: LocationData) => ({
  id,
  name,
  link: link?.href,
  location: details && {
    city: details.city ?? null,
    country: details.country ?? null,
    state: details.state ?? null,
    street: details.street ?? null,
    zip: details.zip ?? null,
    latitude: details.latitude ?? null,
    longitude: details.longitude ?? null,
  },
})

/** Notes and the networks' statuses don't travel with a post. */
export const mapScheduledPostToScheduledPostRaw = (post: ScheduledPost): ScheduledPostRaw => ({
  id: post.id,
  publicationDate: mapZonedTimeToDateTimeInfo(post.date, post.timezone),
  autoPublish: post.autoPublish,
  draft: post.status.key === 'draft',
  shortener: post.shortener,
  text: post.rawText,
  firstCommentText: post.firstComment,
  hasNotReadNotes: post.hasUnreadNotes,
  media: post.media.map(({ url }) => url.href),
  mediaAltText: post.media.map(({ altText }) => altText || null),
  videoCoverMilliseconds: post.videoFramePosition,
  videoThumbnailUrl: post.videoThumbnailUrl?.href,
  providers: [...post.statusDetailByNetwork.keys(), ...(post.unknownNetworks?.keys() ?? [])].map(network => ({
    network,
  })),
  bioboardData: post.bioboardsConfig && {
    ids: post.bioboardsConfig.ids ?? [],
    targetUrl: post.bioboardsConfig.targetUrl,
  },
  location: post.locationData && writeLocation(post.locationData),
  ...writeNetworkOptions(post),
  ...Object.fromEntries(
    Array.from(post.unknownNetworks ?? [], ([network, data]) => [dataKey(network), data]),
  ),
  descendants: post.descendants?.map(mapScheduledPostToScheduledPostRaw),
})

/** Drops what lies outside the range, whose ends count, and what has no date and so no place in the planner. */
export async function mapScheduledPostRawArrayToScheduledPostMap(
  raws: ScheduledPostRaw[],
  timezone: string,
  { start, end }: DateRange,
): Promise<ScheduledPostsByDay> {
  const read = readable((raw: ScheduledPostRaw) => mapScheduledPostRawToScheduledPost(raw, timezone))
  // `read` gives a list per raw post, hence the `flat`. An invalid date has NaN as its time and
  // fails both comparisons, so its post is dropped.
  const posts = (await mapInSlices(raws, read))
    .flat()
    .filter(({ date }) => date.getTime() >= start.getTime() && date.getTime() <= end.getTime())
    .sort((a, b) => a.date.getTime() - b.date.getTime())
  // Filled from posts already in order of time: the days come out chronologically, and so do the
  // posts within a day. A day without posts has no entry.
  const days: ScheduledPostsByDay = new Map()
  for (const post of posts) {
    const key = toDayKey(post.date)
    const day = days.get(key)
    if (day) day.push(post)
    else days.set(key, [post])
  }
  return days
}

/** A mention that carries the account's identifier, "@[123|Name]", becomes the name alone. */
export const mapScheduledPostRawTextToPlainText = (rawText?: string) =>
  (rawText ?? '').replace(/@\[[^\]|]*\|([^\]|]*)\]/g, '$1')
