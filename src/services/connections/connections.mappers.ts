/*
 * Turns the service's answers about connectable accounts into the shapes that the app works with.
 * Keyed answers go through one reader, which refuses anything but an object and drops the entries
 * whose value is null; the key of each remaining entry becomes the item's identifier.
 */
import type {
  AdsAccount,
  FacebookPage,
  GmbAccount,
  InstagramAccountRaw,
  InstagramProfile,
  Keyed,
  LinkedinPage,
  LinkedinPageRaw,
} from './models'

/** A text would be read letter by letter, and an empty body as "no accounts", which ends an authorisation. */
function entriesOf<Value>(answer: Keyed<Value>) {
  // The null test is needed besides the type test, because typeof null is 'object' too.
  if (typeof answer !== 'object' || answer === null) throw new Error('The answer lists no accounts')
  return Object.entries(answer).filter(([, value]) => value !== null)
}

/**
 * Checks at run time what the type only promises: null or a text throws here, while an empty list
 * passes.
 */
export function listOf<Entry>(answer: Entry[]) {
  if (!Array.isArray(answer)) throw new Error('The answer lists no accounts')
  return answer
}

export const mapFacebookPageListToFacebookPages = (raw: Keyed<string>): FacebookPage[] =>
  entriesOf(raw).map(([pageId, name]) => ({ pageId, name }))

/**
 * The key stays apart from the page's own id: { 12: { id: '34' } } gives id '12' and a page whose
 * id is '34'.
 */
export const mapLinkedinPagesRawToLinkedinPages = (raw: Keyed<LinkedinPageRaw>): LinkedinPage[] =>
  entriesOf(raw).map(([id, page]) => ({ id, page }))

export const mapGmbAccountsRawToGmbAccounts = (raw: Keyed<string>): GmbAccount[] =>
  entriesOf(raw).map(([locationId, value]) => ({ locationId, value }))

export const mapAdsAccountsRawToAdsAccounts = (raw: Keyed<string>): AdsAccount[] =>
  entriesOf(raw).map(([id, name]) => ({ id, name }))

export const mapInstagramAccountRawToInstagramProfile = (raw: InstagramAccountRaw): InstagramProfile => ({
  id: raw.id,
  instagramId: raw.igId,
  name: raw.name,
  facebookPageId: raw.pageId,
  pictureUrl: raw.picture,
  username: raw.username,
})
