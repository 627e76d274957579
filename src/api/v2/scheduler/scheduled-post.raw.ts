/*
 * Describes a scheduled post as it travels to and from the scheduler's API. `ScheduledPostRaw`
 * joins three groups: the content, the options per network and the service's own data. Nearly
 * everything in them goes through `Loose`, so code that reads a post must expect gaps at each
 * level. `Loose` reaches one level deep, which is why nested objects are wrapped again where their
 * members may be absent too.
 */
import type { FacebookLocationRaw } from '@/api/v1/SuggestionsRepository'
import type { DateTimeInfo } from '@/services/range/dateTimeInfo.mappers'
import type {
  ApprovalTaskStatus,
  CarriedId,
  Collaborator,
  FacebookPostType,
  InstagramPostType,
  PostApprovalCriteria,
  YoutubePostType,
  YoutubePrivacyStatus,
} from '@/services/scheduler/models'

/** Any member may be missing or null, which means the same. */
type Loose<T> = { [Name in keyof T]?: T[Name] | null }

/**
 * Either coordinate may be absent, even on a tag that names its user or product.
 */
type PositionRaw = Loose<{ x: number; y: number }>

export type ScheduledPostImageTagRaw = PositionRaw & { username: string }

export type ScheduledPostImageProductTagRaw = PositionRaw & {
  productName: string
  catalogId: CarriedId
  productId: CarriedId
}

export type BoostRaw = Loose<{ boost: number; boostBeneficiary: string; boostPayer: string }>

export type InstagramDataRaw = BoostRaw &
  Loose<{
    type: InstagramPostType
    showReelOnFeed: boolean
    audioName: string
    /**
     * The list may be missing or null, but a collaborator inside it has the full form of the
     * model.
     */
    collaborators: Collaborator[]
    /** By the medium's position. */
    carouselTags: Record<string, ScheduledPostImageTagRaw[] | null>
    carouselProductTags: Record<string, ScheduledPostImageProductTagRaw[] | null>
    /** The older form, for the first medium alone. It's only read. */
    tags: ScheduledPostImageTagRaw[]
    productTags: ScheduledPostImageProductTagRaw[]
  }>

/**
 * `network` stands outside `Loose`, so a status always says which network it belongs to, even when
 * nothing else is known.
 */
export type ProviderStatusRaw = { network: string } & Loose<{
  id: CarriedId
  status: string
  detailedStatus: string
  publicUrl: string
}>

/**
 * Not wrapped in `Loose`: apart from the two optional dates, a note's members are required. A
 * deleted note is told by its flag, so a list can still contain it.
 */
export interface ScheduledPostNoteRaw {
  id: number
  postId: number
  userId: number
  userName: string
  content: string
  created: DateTimeInfo
  updated: boolean
  updatedDate?: DateTimeInfo | null
  deleted: boolean
  deletedDate?: DateTimeInfo | null
}

/**
 * One member per network. A missing or null one means that the post has no options there.
 */
export type NetworkOptionsRaw = Loose<{
  twitterData: Loose<{ tags: ScheduledPostImageTagRaw[] }>
  facebookData: BoostRaw & Loose<{ type: FacebookPostType; title: string }>
  instagramData: InstagramDataRaw
  linkedinData: Loose<{ documentTitle: string; publishImagesAsPDF: boolean }>
  gmbData: Loose<{ type: 'publication' | 'photo' }>
  pinterestData: Loose<{ boardId: string; pinTitle: string; pinLink: string }>
  youtubeData: Loose<{
    title: string
    privacy: YoutubePrivacyStatus
    type: YoutubePostType
    madeForKids: boolean
    category: string
    tags: string[]
  }>
  tiktokData: Loose<{ disableComment: boolean; disableDuet: boolean; disableStitch: boolean }>
}>

type SentByTheService = Loose<{
  uuid: string
  creationDate: DateTimeInfo
  creatorUserId: number
  creatorUserMail: string
  notes: ScheduledPostNoteRaw[]
  rotaqueueData: { id: CarriedId; name: string }
  postApprovalData: Loose<{
    approvalStatus: ApprovalTaskStatus
    approvalCriteria: PostApprovalCriteria
    /**
     * The list itself may be absent, but an event in it always has its `postId`.
     */
    approvalEvents: { postId: number; updatedDate?: DateTimeInfo | null }[]
  }>
}>

type Content = Loose<{
  id: number
  autoPublish: boolean
  draft: boolean
  shortener: boolean
  text: string
  firstCommentText: string
  hasNotReadNotes: boolean
  media: string[]
  /** Parallel to `media`. */
  mediaAltText: (string | null)[]
  videoCoverMilliseconds: number
  videoThumbnailUrl: string
  providers: ProviderStatusRaw[]
  bioboardData: Loose<{ ids: CarriedId[]; targetUrl: string }>
  location: FacebookLocationRaw
}>

/**
 * `publicationDate` is the one member that must be present; the three groups add nothing else that
 * is required.
 */
export interface ScheduledPostRaw extends Content, NetworkOptionsRaw, SentByTheService {
  publicationDate: DateTimeInfo
  /**
   * Descendants have the same type as the post, so each needs its own `publicationDate` and may
   * have descendants in turn.
   */
  descendants?: ScheduledPostRaw[] | null
}
