/*
 * Checks a post sent to the planner and gives the first reason against it as text, or undefined if
 * it can be taken. Unusable dates and lists are turned down first, because the later checks
 * compute with them. The rest is a table from message to condition, whose order decides which
 * message wins when several conditions fail.
 */
import type { ScheduledPostRaw } from '../../../src/api/v2/scheduler/scheduled-post.raw.ts'
import type { DemoBrand } from '../../brands.ts'
import type { World } from '../../world.ts'
import { bioboardsOf, pinterestBoardsOf } from './boards.ts'
import { isConnected, MINUTE } from './post.ts'

const MOST_MEDIA = 20

/** A post whose time passed while its media went up is still taken, and goes out at once. */
const GRACE = 60 * MINUTE

export const isWebAddress = (address: unknown) => typeof address === 'string' && /^https?:\/\//.test(address)

/**
 * Null and undefined pass, so a field that the client left out is never the reason for a refusal.
 */
const isOneOf = (value: unknown, ...allowed: string[]) => value == null || allowed.includes(value as string)

/** Why the service doesn't take a post, if it doesn't. What the networks would refuse is the app's to check. */
export function refusalOf(world: World, brand: DemoBrand, post: Partial<ScheduledPostRaw>, due: number) {
  const { providers, pinterestData, youtubeData, instagramData, facebookData } = post
  const media = post.media ?? []
  // Drafts need a readable date too, though theirs may have passed. Without this line, a NaN would
  // fail the comparison below and be reported as a time that has passed.
  if (Number.isNaN(due)) return 'publicationDate is no date in a time zone'
  // Has to return before the table is built: the conditions call map, concat and every on these
  // two, and would throw on anything but a list.
  if (!Array.isArray(providers) || !Array.isArray(media)) return 'providers and media must be lists'

  const networks = providers.map(provider => String(provider?.network))
  // The keys of both tag objects are positions in media. With two media, “0” and “1” are found by
  // the in operator below, while a tag under “2” is refused.
  const tagged = Object.keys({ ...instagramData?.carouselTags, ...instagramData?.carouselProductTags })
  const has = (boards: { id: string }[], wanted: unknown) => boards.some(({ id }) => id === wanted)
  // Every condition is worked out while the object is built, so an earlier one doesn't shield a
  // later one from bad input. With the grace of 60 minutes, a post due at 9:30 is taken until just
  // before 10:30.
  const conditions = {
    'A post needs a network': post.draft || networks.length > 0,
    'The brand is not connected to each of the networks': networks.every(each => isConnected(brand, each)),
    'publicationDate has passed': post.draft || due > +world.now() - GRACE,
    'text is no text': typeof (post.text ?? '') === 'string',
    [`A post holds ${MOST_MEDIA} media at most`]: media.length <= MOST_MEDIA,
    'Media must be uploaded first': media.concat(post.videoThumbnailUrl ?? []).every(isWebAddress),
    'mediaAltText is not as long as media': (post.mediaAltText ?? media).length === media.length,
    'A tag belongs to no medium': tagged.every(index => index in media),
    'No such type of post':
      [facebookData, instagramData].every(data => isOneOf(data?.type, 'POST', 'REEL', 'STORY')) &&
      isOneOf(post.gmbData?.type, 'publication', 'photo') &&
      isOneOf(youtubeData?.type, 'video', 'short'),
    'No such privacy': isOneOf(youtubeData?.privacy, 'public', 'unlisted', 'private'),
    'boost is no amount': [facebookData, instagramData].every(
      data => data?.boost === undefined || typeof data.boost === 'number',
    ),
    'No such Pinterest board': !pinterestData || has(pinterestBoardsOf(world, brand), pinterestData.boardId),
    'No such Bioboard': [post.bioboardData?.ids ?? []].flat().every(id => has(bioboardsOf(brand), id)),
  }
  // Entries come in the order in which the conditions are written, so the topmost failing one
  // gives the message.
  return Object.entries(conditions).find(([, holds]) => !holds)?.[0]
}
