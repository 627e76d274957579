/** An account to mention or to pick, or a hashtag. */
export interface Suggestion {
  id: string
  text: string
  /** Accounts only. */
  description?: string
  imageSrc?: string
  /** The network's key; accounts of X carry none. */
  source?: string
  verified?: boolean
}
