import type {
  Collaborator,
  FacebookPostType,
  GmbPostType,
  InstagramPostType,
  PhotoTag,
  PostNote,
  ProductTag,
  ScheduledPost,
  SimpleTag,
  YoutubePostType,
  YoutubePrivacyStatus,
} from '@/services/scheduler/models'
import type { PostWriter } from '@/services/scheduler/PostWriter'
import type { LocationData } from '@/services/search/models'
import type { Brand, NetworkKey } from '@/services/settings/brand/models'
import type { FileType } from '@/utils/file'
import type { UtmValues } from '../utm/utm'

export type MediumType = FileType | 'unknown'

export interface VideoCover {
  /** An uploaded picture. */
  url?: URL
  /** A picture of this device that isn't uploaded yet, with its file. */
  localUrl?: URL
  file?: File
  /** Milliseconds into the video. */
  frame?: number
}

export interface PostDetailModalFormMedium {
  /** Tells the medium from all others, wherever it stands in the list by now. */
  key: number
  /** On the service, or at a provider of stock media or GIFs. */
  url?: URL
  /** Shows a picked file until it's uploaded. */
  localUrl?: URL
  file?: File
  /** Absent when a stored address doesn't tell it. */
  type?: MediumType
  resized: boolean
  altText?: string
  title?: string
  audioName?: string
  photoTags?: PhotoTag[]
  productTags?: ProductTag[]
  /** Only the first medium's is saved. */
  videoCover?: VideoCover
}

export type NewMedium = Omit<PostDetailModalFormMedium, 'key' | 'resized'> & { resized?: boolean }

let lastKey = 0

export const createMedium = (medium: NewMedium): PostDetailModalFormMedium => ({
  resized: false,
  ...medium,
  key: ++lastKey,
})

export interface BoostConfiguration {
  boost: boolean
  /** With a point before the cents; what can't be read as an amount is kept as the empty text. */
  boostAmount?: string
  boostPayer?: string
  boostBeneficiary?: string
}

/** Every block is always there and keeps its values while its network isn't chosen. */
export interface PostConfiguration {
  global: {
    /** When off, Instagram and TikTok posts go to the user's phone for publication by hand. */
    autoPublish: boolean
    draft: boolean
    /** Absent on a stored post that says nothing about it. */
    shortener?: boolean
    locationData?: LocationData
    bioboardsConfig: NonNullable<ScheduledPost['bioboardsConfig']>
  }
  twitter: { tags?: SimpleTag[] }
  facebook: BoostConfiguration & { type: FacebookPostType; title?: string }
  instagram: BoostConfiguration & {
    type: InstagramPostType
    showReelOnFeed: boolean
    collaborators: Collaborator[]
  }
  linkedin: { documentTitle?: string; publishImagesAsPDF?: boolean }
  gmb: { type: GmbPostType }
  /** The board's name is looked up when it's drawn. */
  pinterest: { title?: string; board?: { id: string }; link?: string }
  youtube: {
    title?: string
    privacyStatus: YoutubePrivacyStatus
    type: YoutubePostType
    /** Absent until the user has declared the audience. */
    madeForKids?: boolean
    tags?: string[]
    category?: string
  }
  tiktok: { disableComment: boolean; disableDuet: boolean; disableStitch: boolean }
}

/**
 * What the user composes, and nothing that the app finds out by itself (upload progress, a video's length).
 * Vue doesn't observe the insides of a `Date`, `File` or `URL`: replace them, never change them in place.
 */
export interface PostDetailModalForm {
  id?: number
  /** On the brand's clock. */
  date: Date
  networks: NetworkKey[]
  unknownNetworks?: ScheduledPost['unknownNetworks']
  /** The HTML with which the rich-text editor begins. What is typed stays in that editor. */
  text?: string
  firstComment?: string
  notes?: PostNote[]
  hasUnreadNotes?: boolean
  media: PostDetailModalFormMedium[]
  configuration: PostConfiguration
  /** What was being typed in these windows when a session ended. They open with it the next time. */
  campaign?: { link?: string; typed: UtmValues }
  aiPrompt?: string
}

/** What the editor is opened with. */
export interface EditorInputs {
  timezone: string
  /** To view or edit. */
  post?: ScheduledPost
  /** The day, or the hour, from which a new post was started. */
  date?: Date
  /** Given with `date` when that names an hour. */
  time?: Date
  /** What another app shared; the text is in the service's form. */
  initFormData?: { text?: string; media?: NewMedium[] }
  /** What an editor held that comes back, after a sign-out or with a failure that came when it had closed. */
  form?: PostDetailModalForm
  /** That editor's: it knows what has been left on the service. */
  writer?: PostWriter
  /** That editor's, which need not be the current one. */
  brand?: Brand
  canEditPost?: boolean
  tellOfFailure?: (retry: () => unknown) => void
}
