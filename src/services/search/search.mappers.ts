/*
 * Converts raw search answers for places and accounts into the shapes that the app shows and
 * stores in posts. Each mapper takes one record and replaces missing values by undefined or empty
 * text, and the account mappers share the same text and picture rule.
 */
import type {
  FacebookLocationRaw,
  TwitterEventForFacebookRaw,
  TwitterEventForLinkedInRaw,
  TwitterEventForTwitterRaw,
  TwitterEventRaw,
} from '@/api/v1/SuggestionsRepository'
import type { TwitterEventForYoutubeRaw } from '@/api/v2/analytics/AnalyticsCatalogsRepository'
import type { LocationData, LocationDetails, Suggestion } from '@/services/search/models'
import { parseUrl } from '@/utils/url/urlutils'

/**
 * Only null and undefined are replaced, so a latitude or longitude of 0 survives.
 */
const detailsOf = (raw: NonNullable<FacebookLocationRaw['location']>): LocationDetails => ({
  city: raw.city ?? undefined,
  country: raw.country ?? undefined,
  state: raw.state ?? undefined,
  street: raw.street ?? undefined,
  zip: raw.zip ?? undefined,
  latitude: raw.latitude ?? undefined,
  longitude: raw.longitude ?? undefined,
})

export function mapFacebookLocationRawToLocationData(raw: FacebookLocationRaw): LocationData | undefined {
  // An empty name or an id of 0 counts as missing too; callers have to drop the undefined.
  if (!raw.id || !raw.name) return undefined
  return {
    id: raw.id,
    name: raw.name,
    link: parseUrl(raw.link),
    details: raw.location ? detailsOf(raw.location) : undefined,
  }
}

const nameAndPicture = (raw: TwitterEventRaw) => ({
  text: raw.fullName ?? '',
  imageSrc: raw.picture ?? undefined,
})

/** Without a source: a post's text then mentions the account by "@" and its name alone. */
export function mapTwitterEventForTwitterRawToSuggestion(raw: TwitterEventForTwitterRaw): Suggestion {
  const id = raw.screenName ?? ''
  return { id, description: `@${id}`, ...nameAndPicture(raw), verified: raw.isVerified ?? false }
}

export function mapTwitterEventForFacebookRawToSuggestion(raw: TwitterEventForFacebookRaw): Suggestion {
  // The fallback comes before String(), or a missing id would become the text "undefined".
  const id = String(raw.twitterId ?? '')
  return {
    id,
    description: id,
    ...nameAndPicture(raw),
    source: 'facebook',
    verified: raw.isVerified ?? false,
  }
}

export function mapTwitterEventForLinkedInRawToSuggestion(raw: TwitterEventForLinkedInRaw): Suggestion {
  // Joined without a separator: "ab" and 7 give "ab7", and without a statusId just "7".
  const id = `${raw.statusId ?? ''}${raw.twitterId}`
  return { id, description: id, ...nameAndPicture(raw), source: 'linkedin' }
}

export function mapTwitterEventForYoutubeRawToSuggestion(raw: TwitterEventForYoutubeRaw): Suggestion {
  return { id: raw.url, description: raw.channelId ?? '', ...nameAndPicture(raw), source: 'youtube' }
}
