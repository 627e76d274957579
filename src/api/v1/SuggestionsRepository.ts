import { Repository } from '@/api/Repository'

export interface FacebookLocationRaw {
  id?: string | number | null
  name?: string | null
  link?: string | null
  location?: {
    city?: string | null
    country?: string | null
    state?: string | null
    street?: string | null
    zip?: string | null
    latitude?: number | null
    longitude?: number | null
  } | null
}

/** The service describes the accounts of all networks with the record that it made for X, hence the names. */
export interface TwitterEventRaw {
  fullName?: string | null
  picture?: string | null
}

export interface TwitterEventForTwitterRaw extends TwitterEventRaw {
  screenName?: string | null
  isVerified?: boolean | null
}

export interface TwitterEventForFacebookRaw extends TwitterEventRaw {
  twitterId?: string | number | null
  isVerified?: boolean | null
}

export interface TwitterEventForLinkedInRaw extends TwitterEventRaw {
  /** The first part of the account's identifier; `twitterId` is the second. */
  statusId?: string | null
  twitterId: string | number
}

class SuggestionsRepository extends Repository {
  location(q: string, blogId: number) {
    return this.get<FacebookLocationRaw[] | null>('api/actions/facebook/search-location', {
      params: { q, blogId },
    })
  }

  facebook(q: string, blogId: number) {
    return this.get<TwitterEventForFacebookRaw[]>('api/actions/facebook/suggestions', {
      params: { q, blogId },
    })
  }

  twitter(q: string, blogId: number) {
    return this.get<TwitterEventForTwitterRaw[]>('api/actions/twitter/suggestions', { params: { q, blogId } })
  }

  linkedin(q: string, blogId: number) {
    return this.get<TwitterEventForLinkedInRaw[]>('api/actions/linkedin/suggestions', {
      params: { q, blogId },
    })
  }

  /** How often each hashtag was used. A name may or may not begin with "#". */
  instagramHashtags(blogId: number) {
    return this.get<Record<string, number>>('api/actions/instagram/suggestions/hashtags', {
      params: { blogId },
    })
  }
}

export const suggestions = new SuggestionsRepository()
