import type { DateTimeInfo } from '@/services/range/dateTimeInfo.mappers'
import type { LocationData } from '@/services/search/models'
import type { NetworkKey } from '@/services/settings/brand/models'

/** An identifier that the app only carries: it goes back as it came. */
export type CarriedId = string | number

export interface ScheduledPostStatus {
  readonly key: 'draft' | 'rotaqueue' | 'error' | 'pending' | 'publishing' | 'published' | 'none'
  /** The name of one of the palette's colours. */
  readonly color: string
  /** Where statuses are combined, the lower wins. */
  readonly priority: number
}

/** Frozen, a status stays the same object inside observed records too: callers may compare statuses. */
const status = (key: ScheduledPostStatus['key'], color: string, priority: number): ScheduledPostStatus =>
  Object.freeze({ key, color, priority })

export const DRAFT = status('draft', 'medium', 0)
export const ROTAQUEUE = status('rotaqueue', 'cyan', 1)
export const ERROR = status('error', 'red', 2)
export const PENDING = status('pending', 'blue', 3)
export const PUBLISHING = status('publishing', 'teal', 4)
export const PUBLISHED = status('published', 'green', 5)
export const NONE = status('none', 'quorvella', 6)

/** What the planner's filter offers, in its order. */
export const SCHEDULED_POST_FILTRABLE_STATUSES = [PUBLISHED, PENDING, DRAFT, ERROR, ROTAQUEUE] as const

export const MAX_MEDIA = 20

export const AVAILABLE_INSTAGRAM_POST_TYPES = ['POST', 'REEL', 'STORY'] as const
export const AVAILABLE_FACEBOOK_POST_TYPES = ['POST', 'REEL', 'STORY'] as const
export const AVAILABLE_GMB_POST_TYPES = ['post', 'photo'] as const
export const AVAILABLE_YOUTUBE_POST_TYPES = ['video', 'short'] as const
export const AVAILABLE_YOUTUBE_PRIVACY_STATUSES = ['public', 'unlisted', 'private'] as const

export type InstagramPostType = (typeof AVAILABLE_INSTAGRAM_POST_TYPES)[number]
export type FacebookPostType = (typeof AVAILABLE_FACEBOOK_POST_TYPES)[number]
export type GmbPostType = (typeof AVAILABLE_GMB_POST_TYPES)[number]
export type YoutubePostType = (typeof AVAILABLE_YOUTUBE_POST_TYPES)[number]
export type YoutubePrivacyStatus = (typeof AVAILABLE_YOUTUBE_PRIVACY_STATUSES)[number]

export interface ScheduledPostMedium {
  url: URL
  altText?: string
  /** Of an Instagram reel. The service knows one for the whole post: the first medium's. */
  audioName?: string
}

export interface NetworkStatusDetail {
  /** Of the publication on that network. */
  id?: CarriedId
  /** The service's explanation of an error. */
  detail?: string
  status: ScheduledPostStatus
  publicUrl?: URL
}

/** An account of X. Only its screen name, `id`, reaches the service. */
export interface SimpleTag {
  id: string
  username?: string
  pictureUrl?: URL
}

/** Fractions of the medium's width and height. */
interface TagPosition {
  x: number
  y: number
}

export interface PhotoTag extends TagPosition {
  username: string
}

export interface ProductTag extends TagPosition {
  productName: string
  catalogId: CarriedId
  productId: CarriedId
}

export interface Collaborator {
  username: string
  deleted: boolean
}

export interface BoostData {
  /** A decimal amount, with a point. */
  boost?: string
  boostBeneficiary?: string
  boostPayer?: string
}

export interface FacebookData extends BoostData {
  type?: FacebookPostType
  title?: string
}

export interface InstagramData extends BoostData {
  type?: InstagramPostType
  showReelOnFeed?: boolean
  /** By the medium's position, from 0. */
  photoTags?: Map<number, PhotoTag[]>
  productTags?: Map<number, ProductTag[]>
  collaborators?: Collaborator[]
}

export interface YoutubeData {
  title?: string
  privacyStatus?: YoutubePrivacyStatus
  type?: YoutubePostType
  /** Absent while not declared. */
  madeForKids?: boolean
  category?: string
  tags?: string[]
}

export type ApprovalTaskStatus = 'pending' | 'rejected' | 'approved'
export type PostApprovalCriteria = 'all' | 'any' | 'optional'

export interface ApprovalEvent {
  postId: number
  updatedDate: Date
}

export interface ApprovalStatusInfo {
  status?: ApprovalTaskStatus
  criteria?: PostApprovalCriteria
  approvalEvents: ApprovalEvent[]
}

export interface PostNote {
  id: number
  postId: number
  userId: number
  created: Date
  username: string
  content: string
  updated: boolean
  updatedDate?: Date
  deleted: boolean
  deletedDate?: Date
}

/**
 * All its dates are on the clock of `timezone`. A post that was read has the records of all eight networks, one
 * that the editor built only those of its own networks.
 */
export interface ScheduledPost {
  id?: number
  creationDate?: Date
  /** Without it the service hands Instagram and TikTok posts to the user's phone. */
  autoPublish?: boolean
  date: Date
  shortener?: boolean
  rawText: string
  firstComment?: string
  /** Newest first. */
  notes?: PostNote[]
  hasUnreadNotes?: boolean
  media: ScheduledPostMedium[]
  /** In milliseconds. */
  videoFramePosition?: number
  videoThumbnailUrl?: URL
  rotaqueueData?: { id: CarriedId; name: string }
  bioboardsConfig?: { ids?: CarriedId[]; targetUrl?: string }
  locationData?: LocationData
  status: ScheduledPostStatus
  /** Its keys are the only list of the post's networks that the app knows. */
  statusDetailByNetwork: Map<NetworkKey, NetworkStatusDetail>
  /** Networks that the service has had since this version of the app, each with its data, which go back as they came. */
  unknownNetworks?: Map<string, unknown>
  twitterData?: { tags?: SimpleTag[] }
  facebookData?: FacebookData
  instagramData?: InstagramData
  linkedinData?: { documentTitle?: string; publishImagesAsPDF?: boolean }
  gmbData?: { type?: GmbPostType }
  pinterestData?: { title?: string; boardId?: string; link?: string }
  youtubeData?: YoutubeData
  tiktokData?: { disableComment?: boolean; disableDuet?: boolean; disableStitch?: boolean }
  timezone: string
  /** The follow-ups of a thread. */
  descendants?: ScheduledPost[]
  creatorUserId?: number
  creatorUserEmail?: string
  approvalStatusInfo?: ApprovalStatusInfo
  approvalEventsHistory?: ApprovalEvent[]
  uuid?: string
}

/** By day key ("2030-05-01"), in order. A day without posts has no entry. */
export type ScheduledPostsByDay = Map<string, ScheduledPost[]>

/** By weekday (0 is Sunday) and hour: a grade from 0 to 100. */
export type BestHours = number[][]

export interface SchedulerCounters {
  monthPublishedPostsByUser: number
  aiCopiesAttemptsUsedThisMonth: number
}

export interface PinterestBoard {
  id: string
  name: string
}

export interface NotificationEmail {
  mail: string
  userId: number
  username: string
  blogId?: number
}

export interface UserDeviceRequest {
  id: CarriedId
  userId: number
  username: string
  status: 'enabled' | 'disabled' | 'deleted'
}

export interface UserDevice extends UserDeviceRequest {
  label?: string
  manufacturer: string
  model: string
  platform: string
  version: string
  appVersion: string
  update?: DateTimeInfo
}

/** Where the reminders go for posts that are published by hand. */
export interface PlannerNotificationConfiguration {
  notificationType: 'mail' | 'device' | 'unknown'
  emailList: NotificationEmail[]
  deviceList: UserDevice[]
}
