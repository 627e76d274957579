/*
 * Translates the network-specific part of a post between the service's raw form and the app's
 * model. Reading fills in a record for each network, so the editor finds defaults even for
 * networks the post isn't on; writing sends what has a record, and Pinterest only with a board.
 * The two directions mirror each other in names and values, so a field added to one usually needs
 * its counterpart in the other. Tags, boosts and TikTok's switches have helpers of their own.
 */
import type {
  BoostRaw,
  InstagramDataRaw,
  NetworkOptionsRaw,
  ScheduledPostImageProductTagRaw,
  ScheduledPostImageTagRaw,
  ScheduledPostRaw,
} from '@/api/v2/scheduler/scheduled-post.raw'
import type {
  BoostData,
  InstagramData,
  PhotoTag,
  ProductTag,
  ScheduledPost,
} from '@/services/scheduler/models'

/**
 * Positions are fractions of the medium's size, so a tag without one lands in the middle.
 */
const CENTRE = 0.5

/**
 * Also used for writing, where it makes a fresh object with just these fields.
 */
const toPhotoTag = ({ username, x, y }: ScheduledPostImageTagRaw): PhotoTag => ({
  username,
  x: x ?? CENTRE,
  y: y ?? CENTRE,
})

const toProductTag = (tag: ScheduledPostImageProductTagRaw): ProductTag => ({
  productName: tag.productName,
  catalogId: tag.catalogId,
  productId: tag.productId,
  x: tag.x ?? CENTRE,
  y: tag.y ?? CENTRE,
})

function readTags<Raw, Tag>(
  byMedium: Record<string, Raw[] | null> | null | undefined,
  ofFirstMedium: Raw[] | null | undefined,
  toTag: (raw: Raw) => Tag,
): Map<number, Tag[]> {
  // Without a record by medium, the plain list counts as the first medium's, under key 0. An empty
  // record isn't nullish, so the plain list is then ignored.
  const lists = Object.entries(byMedium ?? { 0: ofFirstMedium })
  // Keys arrive as text: { "0": null, "2": [tag] } becomes a map with the single key 2. A null
  // list is skipped, an empty one keeps its entry.
  return new Map(lists.flatMap(([index, tags]) => (tags ? [[Number(index), tags.map(toTag)] as const] : [])))
}

/**
 * Tags go out by medium even when they were read from the first medium's plain list. No map and an
 * empty map both give undefined.
 */
const writeTags = <Tag>(byMedium: Map<number, Tag[]> | undefined, copy: (tag: Tag) => Tag) =>
  byMedium?.size
    ? Object.fromEntries([...byMedium].map(([index, tags]) => [index, tags.map(copy)]))
    : undefined

/**
 * The amount becomes text, as the model holds it: 12.5 turns into "12.5", and 0 into "0" rather
 * than being lost.
 */
const readBoost = (raw?: BoostRaw | null): BoostData => ({
  boost: raw?.boost?.toString(),
  boostBeneficiary: raw?.boostBeneficiary ?? undefined,
  boostPayer: raw?.boostPayer ?? undefined,
})

/**
 * Beneficiary and payer go only along with an amount; without one they are dropped. "0" is a
 * non-empty text and is sent as 0.
 */
const writeBoost = ({ boost, boostBeneficiary, boostPayer }: BoostData): BoostRaw =>
  boost ? { boost: Number(boost), boostBeneficiary, boostPayer } : {}

const readInstagram = (raw?: InstagramDataRaw | null): InstagramData => ({
  type: raw?.type ?? 'POST',
  // Without a record it's no reel yet, and begins as on a new post.
  showReelOnFeed: raw ? (raw.showReelOnFeed ?? false) : true,
  photoTags: readTags(raw?.carouselTags, raw?.tags, toPhotoTag),
  productTags: readTags(raw?.carouselProductTags, raw?.productTags, toProductTag),
  collaborators: raw?.collaborators ?? [],
  ...readBoost(raw),
})

/**
 * The audio name is a parameter because the model keeps it on the medium, not in Instagram's data.
 */
const writeInstagram = (data: InstagramData, audioName?: string): InstagramDataRaw => ({
  type: data.type ?? 'POST',
  showReelOnFeed: data.showReelOnFeed,
  audioName,
  collaborators: data.collaborators,
  carouselTags: writeTags(data.photoTags, toPhotoTag),
  carouselProductTags: writeTags(data.productTags, toProductTag),
  ...writeBoost(data),
})

/**
 * Serves both directions, so a switch that isn't listed here is lost on reading and on writing.
 */
const withTiktokDefaults = (data: NetworkOptionsRaw['tiktokData']) => ({
  disableComment: data?.disableComment ?? false,
  disableDuet: data?.disableDuet ?? false,
  disableStitch: data?.disableStitch ?? false,
})

/** Of all eight networks, with defaults for what the service doesn't send. */
export function readNetworkOptions(raw: ScheduledPostRaw): Pick<ScheduledPost, keyof NetworkOptionsRaw> {
  const { facebookData, linkedinData, pinterestData, youtubeData } = raw
  const isOnGoogle = raw.providers?.some(({ network }) => network === 'gmb')
  // A type that was sent wins. Otherwise a post with media counts as a photo, but only if Google
  // is among its providers; without that check a picture meant for other networks would be given
  // the photo type here.
  const gmbType = raw.gmbData?.type ?? (isOnGoogle && raw.media?.length ? 'photo' : 'publication')
  // Nulls become undefined or a default. YouTube's madeForKids gets no default, so that "not
  // declared" stays apart from false. The tags are copied, which keeps later edits out of the raw
  // post.
  return {
    twitterData: { tags: (raw.twitterData?.tags ?? []).map(({ username }) => ({ id: username })) },
    facebookData: {
      type: facebookData?.type ?? 'POST',
      title: facebookData?.title ?? undefined,
      ...readBoost(facebookData),
    },
    instagramData: readInstagram(raw.instagramData),
    linkedinData: {
      documentTitle: linkedinData?.documentTitle ?? undefined,
      publishImagesAsPDF: linkedinData?.publishImagesAsPDF ?? false,
    },
    gmbData: { type: gmbType === 'publication' ? 'post' : gmbType },
    pinterestData: {
      title: pinterestData?.pinTitle ?? undefined,
      boardId: pinterestData?.boardId ?? undefined,
      link: pinterestData?.pinLink ?? undefined,
    },
    youtubeData: {
      title: youtubeData?.title ?? undefined,
      privacyStatus: youtubeData?.privacy ?? 'public',
      type: youtubeData?.type ?? 'video',
      madeForKids: youtubeData?.madeForKids ?? undefined,
      category: youtubeData?.category ?? undefined,
      tags: youtubeData?.tags?.slice(),
    },
    tiktokData: withTiktokDefaults(raw.tiktokData),
  }
}

/** Only of the networks for which the post has a record. */
export function writeNetworkOptions(post: ScheduledPost): NetworkOptionsRaw {
  const { twitterData, facebookData, instagramData, linkedinData, gmbData, pinterestData, youtubeData } = post
  // The way back of the reading above: the app's "post" is the service's "publication", while
  // "photo" has the same name on both sides.
  const gmbType = gmbData?.type ?? 'post'
  // A missing record gives undefined for its network. A Pinterest title or link without a board
  // isn't sent, and the audio name is taken from the first medium, if there is one.
  return {
    twitterData: twitterData?.tags && { tags: twitterData.tags.map(({ id }) => ({ username: id })) },
    facebookData: facebookData && {
      type: facebookData.type ?? 'POST',
      title: facebookData.title,
      ...writeBoost(facebookData),
    },
    instagramData: instagramData && writeInstagram(instagramData, post.media[0]?.audioName),
    linkedinData: linkedinData && {
      documentTitle: linkedinData.documentTitle ?? '',
      publishImagesAsPDF: linkedinData.publishImagesAsPDF ?? false,
    },
    gmbData: gmbData && { type: gmbType === 'post' ? 'publication' : gmbType },
    pinterestData: pinterestData?.boardId
      ? { boardId: pinterestData.boardId, pinTitle: pinterestData.title, pinLink: pinterestData.link }
      : undefined,
    youtubeData: youtubeData && {
      title: youtubeData.title ?? '',
      privacy: youtubeData.privacyStatus ?? 'public',
      type: youtubeData.type,
      madeForKids: youtubeData.madeForKids,
      category: youtubeData.category,
      tags: youtubeData.tags?.slice(),
    },
    tiktokData: post.tiktokData && withTiktokDefaults(post.tiktokData),
  }
}
