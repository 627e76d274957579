/** For both notices that guide a publication by hand. */
export interface QvSchedulerNotificationModalProps {
  mediaUrls?: string[]
  /** MIME types by address, where they're known: that of a file just picked need not name its format. */
  fileTypes?: Record<string, string>
  /** The caption. */
  clipboardText?: string
  /** A note below the buttons. */
  bodyText?: string
  /** The address of the account's avatar. */
  picture?: string
  account?: string
  /** On unless it's turned off. */
  confirmOnClose?: boolean
  /** Instagram's `POST`, `REEL` or `STORY`. A push may bring any text: the user chooses then, as without one. */
  igType?: string | null
  /** The moment of the video's cover, in milliseconds. */
  frame?: number
  /** The video's cover, for Instagram. */
  videoThumbnailUrl?: string
}

export interface QvMarketingNotificationModalProps {
  title?: string
  imageUrl?: string
  /** HTML. */
  text?: string
  buttonLabel?: string
  /** A web page for the button. It wins over the route. */
  buttonHref?: string
  /** A route of the app for the button. */
  buttonNavUrl?: string
  campaign?: string
  campaignTerm?: string
}

export interface MediaSaveResult {
  url: string
  success: boolean
  mediaType: 'image' | 'video'
  /** Only Android tells it. */
  localFilePath?: string
  error?: string
}
