/** By identifier. Whole numbers come first when it's read, in rising order, then the others as they were sent. */
export type Keyed<Value> = Record<string, Value>

export interface FacebookPage {
  pageId: string
  name: string
}

export interface FacebookGroup {
  id: string
  name: string
  picture: string
}

/** Of Facebook, Google or TikTok. */
export interface AdsAccount {
  id: string
  name: string
}

export interface InstagramAccountRaw {
  id: string
  igId: string
  name: string
  pageId: string
  picture: string
  username: string
}

export interface InstagramProfile {
  id: string
  instagramId: string
  /** Of the Facebook page. */
  name: string
  facebookPageId: string
  pictureUrl: string
  username: string
}

export interface LinkedinPageRaw {
  id: string
  name?: string
}

export interface LinkedinPage {
  /** What binds the page; the page's own may differ. */
  id: string
  page: LinkedinPageRaw
}

export interface GmbAccount {
  locationId: string
  /** Fields between "::": one that is never shown, the name and the address. */
  value: string
}

export interface ListingFailure {
  error: 'authorizationFailed'
  errorMessage: unknown
}

export type FacebookDataResult<Entry> = { data: Entry[] } | ListingFailure
export type InstagramProfilesResult = { profiles: InstagramProfile[] } | ListingFailure
