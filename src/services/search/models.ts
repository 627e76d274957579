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

export interface LocationDetails {
  city?: string
  country?: string
  state?: string
  street?: string
  zip?: string
  latitude?: number
  longitude?: number
}

/** A place that a post can be tagged with. */
export interface LocationData {
  id: string | number
  name: string
  link?: URL
  details?: LocationDetails
}
