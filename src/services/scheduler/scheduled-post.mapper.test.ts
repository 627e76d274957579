/*
 * Checks the translation between the service's posts and the planner's in both directions. The
 * reading cases hand over partial raw posts and look at what the mapper derives from them, such as
 * one status out of several. The writing cases go through JSON, so that they compare what would be
 * sent; the largest reads a raw post, writes it again and expects no difference, which catches a
 * field that one direction forgets.
 */
import { describe, expect, it } from 'vitest'
import type { ScheduledPostRaw } from '@/api/v2/scheduler/scheduled-post.raw'
import { mapDateToIso8601 } from '@/services/range/dateTimeInfo.mappers'
import { aPost } from '@/test/builders'
import type { ScheduledPost } from './models'
import {
  mapScheduledPostRawTextToPlainText,
  mapScheduledPostRawToScheduledPost,
  mapScheduledPostToScheduledPostRaw,
} from './scheduled-post.mapper'

const publicationDate = { dateTime: '2030-05-01T10:00:00', timezone: 'Europe/Madrid' }
/**
 * Supplies the publication date that a raw post needs, so a case names just the fields it is
 * about; `raw` is spread last and could replace it.
 */
const read = (raw: Partial<ScheduledPostRaw>, zone = 'Europe/Madrid') =>
  mapScheduledPostRawToScheduledPost({ publicationDate, ...raw }, zone)
/** As it travels: without what is absent. */
const write = (post: ScheduledPost) => JSON.parse(JSON.stringify(mapScheduledPostToScheduledPostRaw(post)))

describe('reading', () => {
  const rotaqueueData = { id: 1, name: 'Evergreen' }

  // A post's own draft or queue mark competes with its networks' statuses, and the lowest priority
  // number wins. `constructor` and the lower-case `pending` are no statuses of the service: both
  // read as `none`, which yields to `published` in the one row and stands alone in the other.
  it.each<[Partial<ScheduledPostRaw>, string[], string]>([
    [{ draft: true }, ['PUBLISHED', 'ERROR'], 'draft'],
    [{ rotaqueueData }, ['PENDING', 'ERROR'], 'rotaqueue'],
    [{ rotaqueueData }, ['DRAFT'], 'draft'],
    [{}, ['PUBLISHED', 'ERROR'], 'error'],
    [{}, ['PUBLISHING', 'PENDING'], 'pending'],
    [{}, ['PUBLISHED', 'PUBLISHING'], 'publishing'],
    [{}, ['PUBLISHED', 'constructor'], 'published'],
    [{}, ['pending'], 'none'],
  ])('%j with networks in %j is %s', (raw, statuses, key) => {
    const providers = statuses.map((status, index) => ({ network: index ? 'gmb' : 'twitter', status }))
    expect(read({ ...raw, providers }).status.key).toBe(key)
  })

  it("takes each of the planner's networks once, in the planner's order", () => {
    // The second twitter entry is ignored, otherwise its error would compete for the post's
    // status. The draft of `web` doesn't count either, since the planner has no such network.
    const { statusDetailByNetwork, status } = read({
      providers: [
        { network: 'instagram', status: 'PUBLISHED' },
        { network: 'web', status: 'DRAFT' },
        { network: 'twitter', status: 'PENDING' },
        { network: 'twitter', status: 'ERROR' },
      ],
    })
    expect([[...statusDetailByNetwork.keys()], status.key]).toEqual([['twitter', 'instagram'], 'pending'])
  })

  it('keeps alternative texts with their media when an address is unreadable', () => {
    const { media } = read({
      media: ['https://a.test/1', '?', 'https://a.test/3'],
      mediaAltText: ['A', 'B', null],
    })
    // The unreadable second address takes its text B with it; otherwise the third medium would
    // inherit B.
    expect(media.map(({ url, altText }) => [url.pathname, altText])).toEqual([
      ['/1', 'A'],
      ['/3', undefined],
    ])
  })

  it('gives a post that joins Google or Instagram the options of a new one', () => {
    const media = ['https://a.test/1.png']
    const on = (network: string) => read({ providers: [{ network, status: 'PENDING' }], media })
    expect(on('gmb').gmbData).toEqual({ type: 'photo' })
    expect(on('twitter').gmbData).toEqual({ type: 'post' })
    expect(on('twitter').instagramData?.showReelOnFeed).toBe(true)
  })

  it("reads the older form of tags as the first medium's, unless the newer is there", () => {
    const tags = [{ username: 'ana' }]
    const centred = [{ username: 'ana', x: 0.5, y: 0.5 }]
    // Spreads the map into pairs of a medium's index and its tags. In both forms a tag without
    // coordinates is placed at 0.5, 0.5.
    const tagsOf = (instagramData: object) => [...read({ instagramData }).instagramData!.photoTags!]
    expect(tagsOf({ tags })).toEqual([[0, centred]])
    expect(tagsOf({ tags, carouselTags: { 2: tags } })).toEqual([[2, centred]])
  })

  it('puts dates on the clock of the zone, the newest note first and an approval beside its own events', () => {
    const note = { postId: 7, userId: 1, userName: 'ana', content: '', updated: false, deleted: false }
    const post = read(
      {
        id: 7,
        notes: [5, 9].map(id => ({ ...note, id, created: publicationDate })),
        postApprovalData: { approvalStatus: 'pending', approvalEvents: [{ postId: 6 }, { postId: 7 }] },
      },
      'America/New_York',
    )
    // Ten o'clock in Madrid is 08:00 UTC in May, and so 04:00 in New York.
    expect(mapDateToIso8601(post.date)).toBe('2030-05-01T04:00:00')
    // Both notes were created at the same moment, so the identifier alone decides their order.
    expect(post.notes?.map(({ id }) => id)).toEqual([9, 5])
    expect(post.approvalStatusInfo).toMatchObject({ status: 'pending', approvalEvents: [{ postId: 7 }] })
  })
})

describe('writing', () => {
  it('gives back all that a post was read with, also for a network that only the service knows', () => {
    // Zero is a boost too, so on Instagram it must come back together with its payer and
    // beneficiary.
    const boost = { boost: 0, boostPayer: 'Lumbre', boostBeneficiary: 'Lumbre SL' }
    // The nulls have to be written as null again, and a latitude of 0 has to stay a number.
    const details = {
      city: 'Madrid',
      country: null,
      state: null,
      street: null,
      zip: null,
      latitude: 0,
      longitude: null,
    }
    // The type is widened because `mosaicData` belongs to a network that the planner doesn't know;
    // its data is carried along untouched.
    const raw: ScheduledPostRaw & { mosaicData: object } = {
      id: 7,
      publicationDate,
      autoPublish: true,
      draft: true,
      shortener: false,
      text: 'Two  blanks ☕ @[1|Ana]',
      firstCommentText: 'First',
      hasNotReadNotes: true,
      media: ['https://a.test/1.mp4', 'https://a.test/2.png'],
      mediaAltText: [null, 'A cup'],
      videoCoverMilliseconds: 0,
      videoThumbnailUrl: 'https://a.test/cover.png',
      providers: [{ network: 'twitter' }, { network: 'gmb' }, { network: 'mosaic' }],
      mosaicData: { tone: 'warm' },
      bioboardData: { ids: ['b'], targetUrl: 'https://a.test' },
      location: { id: '3', name: 'Café', link: 'https://a.test/', location: details },
      twitterData: { tags: [{ username: 'ana' }] },
      facebookData: { type: 'REEL', title: 'Reel', ...boost, boost: 12.5 },
      instagramData: {
        type: 'STORY',
        showReelOnFeed: true,
        audioName: 'Steam',
        collaborators: [{ username: 'leo', deleted: false }],
        carouselTags: { 1: [{ username: 'ana', x: 0, y: 1 }] },
        carouselProductTags: { 0: [{ productName: 'Mug', catalogId: '1', productId: '2', x: 0.2, y: 0.3 }] },
        ...boost,
      },
      linkedinData: { documentTitle: 'Menu', publishImagesAsPDF: true },
      gmbData: { type: 'publication' },
      pinterestData: { boardId: '4', pinTitle: 'Pin', pinLink: 'https://a.test' },
      youtubeData: {
        title: 'V',
        privacy: 'unlisted',
        type: 'short',
        madeForKids: false,
        category: '2',
        tags: ['a'],
      },
      tiktokData: { disableComment: true, disableDuet: false, disableStitch: true },
      descendants: [],
    }
    expect(write(read(raw))).toEqual(raw)
  })

  it('leaves out other networks, a pin without a board and the payer of no boost', () => {
    const post = aPost({
      media: [{ url: new URL('https://a.test/1.png'), altText: '' }],
      pinterestData: { title: 'Pin' },
      facebookData: { boost: '', boostPayer: 'Lumbre' },
      instagramData: { photoTags: new Map() },
      linkedinData: {},
    })
    // The pin had a title but no board, so `pinterestData` is missing altogether. Facebook and
    // Instagram get the type POST although the post names none.
    expect(write(post)).toEqual({
      publicationDate,
      autoPublish: true,
      draft: false,
      text: post.rawText,
      media: ['https://a.test/1.png'],
      mediaAltText: [null],
      providers: [{ network: 'twitter' }],
      facebookData: { type: 'POST' },
      instagramData: { type: 'POST' },
      linkedinData: { documentTitle: '', publishImagesAsPDF: false },
    })
  })
})

// An empty identifier still makes a mention. A second bar or a missing closing bracket doesn't,
// and such text stays as it was typed.
it.each([
  ['Hi @[123|Ana Ruiz] #coffee\n@leo', 'Hi Ana Ruiz #coffee\n@leo'],
  ['@[|Ana]', 'Ana'],
  ['@[1|2|3] @[1|Ana', '@[1|2|3] @[1|Ana'],
])('%j reads %j', (raw, plain) => {
  expect(mapScheduledPostRawTextToPlainText(raw)).toBe(plain)
})
