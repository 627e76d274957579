import type {
  CarriedId,
  FacebookPostType,
  GmbPostType,
  InstagramPostType,
  YoutubePostType,
} from '@/services/scheduler/models'
import type { NetworkKey } from '@/services/settings/brand/models'
import type { FileType, Size } from '@/utils/file'

/** Made anew for each run, which keeps on it what it has measured. */
export interface PostMedia {
  src: string
  /** Absent when it can't be told, which leaves many rules undecided. No limit counts an "unknown" one. */
  type?: FileType | 'unknown'
  /** The file, of a medium picked on this device. */
  value?: Pick<File, 'size' | 'type'>
  title?: string
  /** In seconds; 0 once it has turned out unreadable. */
  duration?: number
  size?: Size
}

/** How the rules learn what only a browser or the service can tell. */
export interface Measures {
  /** Fails for a video that can't be read. */
  getVideoLength(src: string): Promise<number>
  /** These two give 0 by 0 for a medium that can't be read. */
  getVideoSizeInPixels(src: string): Promise<Size>
  getImageSizeInPixels(src: string): Promise<Size>
  getVideoDetails(id: string): Promise<(Size & { durationSeconds: number }) | undefined>
}

export interface Boost {
  enabled: boolean
  /** `NaN` for a text that is no amount. */
  amount: number
  payer: string
  beneficiary: string
}

/** What the rules read of a post. It has the options of all networks, chosen or not. */
export interface PostValidationModel {
  date: Date
  autoPublish: boolean
  /** Only a post of a Rotaqueue list has one. */
  listId?: CarriedId
  /** In the form that the service stores. */
  content: string
  firstCommentText: string
  media: PostMedia[]
  /** A link that was typed and cleared is the empty text. */
  bioboards: { ids: CarriedId[]; link: string | null }
  facebook: { type: FacebookPostType; boost: Boost }
  instagram: {
    type: InstagramPostType
    boost: Boost
    /** The names of the people tagged on each medium. */
    tags: string[][]
    collaborators: string[]
  }
  linkedin: { documentTitle: string; publishImagesAsPDF: boolean }
  gmb: { type: GmbPostType }
  pinterest: { title: string; board?: string; link: string }
  youtube: { title: string; type: YoutubePostType; madeForKids?: boolean; tags: string[] }
}

/** Passed, failed, or undefined where the rule can't tell. */
export type RuleResult = boolean | undefined

export interface RuleContext {
  /** Absent for the rules that every post must pass. */
  network?: NetworkKey
  measures: Measures
}

export interface RuleFilter {
  condition(post: PostValidationModel, networks: readonly NetworkKey[]): boolean
  /** Of the text that names the kind of post in a message; empty for none. */
  labelKey(post: PostValidationModel): string
}
