/*
 * Carries a stored post into the editor's form and back. Reading hands what the post keeps by
 * position, or just once, to the media themselves, so tags and cover stay with their medium when
 * the list changes. Writing gathers them again by the positions of the media that have an address.
 * The blocks of the networks get defaults on the way in, and on the way out are dropped where the
 * network isn't chosen.
 */
import { type BoostData, DRAFT, PENDING, type ScheduledPost } from '@/services/scheduler/models'
import type { NetworkKey } from '@/services/settings/brand/models'
import { getFileTypeFromUrl } from '@/utils/file'
import {
  type BoostConfiguration,
  createMedium,
  type PostConfiguration,
  type PostDetailModalForm,
  type PostDetailModalFormMedium,
} from './form'
import { mapScheduledPostRawTextToEditorHTMLText } from './text-format'

/** The planner still shows the post from which a form was filled, so the two share no list. */
const copyOf = <T>(list?: T[]) => list && [...list]

/**
 * A post has no switch for the boost, only an amount as text: "2.5" reads as on with that amount,
 * while a missing or empty one reads as off.
 */
const readBoost = (data?: BoostData): BoostConfiguration => ({
  boost: !!data?.boost,
  boostAmount: data?.boost,
  boostPayer: data?.boostPayer,
  boostBeneficiary: data?.boostBeneficiary,
})

/**
 * When off, payer and beneficiary go along with the amount, and spreading the empty object adds no
 * key. The form itself keeps all three, so switching the boost on again brings them back.
 */
const writeBoost = ({ boost, boostAmount, boostPayer, boostBeneficiary }: BoostConfiguration): BoostData =>
  boost ? { boost: boostAmount, boostPayer, boostBeneficiary } : {}

/** A post has one cover and one audio name, which go with its first medium, and one document title. */
const readMedia = (post: ScheduledPost) =>
  post.media.map(({ url, altText, audioName }, index) =>
    createMedium({
      url,
      type: getFileTypeFromUrl(url.href),
      altText,
      photoTags: copyOf(post.instagramData?.photoTags?.get(index)),
      productTags: copyOf(post.instagramData?.productTags?.get(index)),
      title: post.linkedinData?.documentTitle,
      ...(index === 0 && {
        videoCover: { url: post.videoThumbnailUrl, frame: post.videoFramePosition },
        audioName,
      }),
    }),
  )

/**
 * Blocks are filled for networks the post doesn't have, too, so one that is chosen later finds its
 * values. The defaults are those for a stored post that is silent, not those of a new form:
 * `showReelOnFeed` is false here and true there.
 */
export function readConfiguration(post: ScheduledPost): PostConfiguration {
  const { facebookData, instagramData, linkedinData, pinterestData, youtubeData, tiktokData } = post
  // In the YouTube block the stored data is spread first, so the defaults and the copied tags
  // replace what it holds under the same keys.
  return {
    global: {
      autoPublish: post.autoPublish ?? false,
      draft: post.status.key === 'draft',
      shortener: post.shortener,
      locationData: post.locationData,
      bioboardsConfig: { ids: copyOf(post.bioboardsConfig?.ids), targetUrl: post.bioboardsConfig?.targetUrl },
    },
    twitter: { tags: copyOf(post.twitterData?.tags) },
    facebook: { ...readBoost(facebookData), type: facebookData?.type ?? 'POST', title: facebookData?.title },
    instagram: {
      ...readBoost(instagramData),
      type: instagramData?.type ?? 'POST',
      showReelOnFeed: instagramData?.showReelOnFeed ?? false,
      collaborators: copyOf(instagramData?.collaborators) ?? [],
    },
    linkedin: {
      documentTitle: linkedinData?.documentTitle,
      publishImagesAsPDF: linkedinData?.publishImagesAsPDF ?? false,
    },
    gmb: { type: post.gmbData?.type ?? 'post' },
    pinterest: {
      title: pinterestData?.title,
      link: pinterestData?.link,
      board: pinterestData?.boardId ? { id: pinterestData.boardId } : undefined,
    },
    youtube: {
      ...youtubeData,
      privacyStatus: youtubeData?.privacyStatus ?? 'public',
      type: youtubeData?.type ?? 'video',
      tags: copyOf(youtubeData?.tags),
    },
    tiktok: {
      disableComment: tiktokData?.disableComment ?? false,
      disableDuet: tiktokData?.disableDuet ?? false,
      disableStitch: tiktokData?.disableStitch ?? false,
    },
  }
}

/**
 * The chosen networks are the keys of the status map, in its order. Their individual statuses
 * aren't carried over, and of the post's own status only whether it is a draft survives.
 */
export const mapScheduledPostToForm = (post: ScheduledPost): PostDetailModalForm => ({
  id: post.id,
  date: post.date,
  networks: [...post.statusDetailByNetwork.keys()],
  unknownNetworks: post.unknownNetworks,
  text: mapScheduledPostRawTextToEditorHTMLText(post.rawText),
  firstComment: post.firstComment,
  notes: post.notes,
  hasUnreadNotes: post.hasUnreadNotes,
  media: readMedia(post),
  configuration: readConfiguration(post),
})

/**
 * What the filter in `mapFormToScheduledPost` leaves: media whose address is certain, so it can be
 * read without a check.
 */
type SentMedium = PostDetailModalFormMedium & { url: URL }

/**
 * A medium without a list gets no entry, but an empty list does: `[undefined, [tag]]` becomes a
 * map with only the key 1. The pair sits in an extra array because `flatMap` takes one level away.
 */
const byPosition = <Tag>(lists: (Tag[] | undefined)[]) =>
  new Map(lists.flatMap((tags, index) => (tags ? [[index, tags.slice()] as const] : [])))

function writeNetworkData({ networks, configuration }: PostDetailModalForm, sent: SentMedium[]) {
  const { twitter, facebook, instagram, linkedin, gmb, pinterest, youtube, tiktok } = configuration
  // The data is built before the choice is looked at, so each block must be readable even when its
  // network isn't chosen.
  const ifChosen = <Data>(key: NetworkKey, data: Data) => (networks.includes(key) ? data : undefined)
  // No collaborators are written as undefined, which reading turns back into an empty list, so a
  // post that had none comes back unchanged.
  return {
    twitterData: ifChosen('twitter', twitter.tags && { tags: [...twitter.tags] }),
    facebookData: ifChosen('facebook', {
      ...writeBoost(facebook),
      type: facebook.type,
      title: facebook.title,
    }),
    instagramData: ifChosen('instagram', {
      ...writeBoost(instagram),
      photoTags: byPosition(sent.map(({ photoTags }) => photoTags)),
      productTags: byPosition(sent.map(({ productTags }) => productTags)),
      type: instagram.type,
      showReelOnFeed: instagram.showReelOnFeed,
      collaborators: instagram.collaborators.length ? [...instagram.collaborators] : undefined,
    }),
    linkedinData: ifChosen('linkedin', { ...linkedin }),
    gmbData: ifChosen('gmb', { ...gmb }),
    pinterestData: ifChosen('pinterest', {
      boardId: pinterest.board?.id,
      title: pinterest.title,
      link: pinterest.link,
    }),
    youtubeData: ifChosen('youtube', { ...youtube, tags: copyOf(youtube.tags) }),
    tiktokData: ifChosen('tiktok', { ...tiktok }),
  } satisfies Partial<ScheduledPost>
}

/** Media that aren't uploaded yet are left out: tags and cover follow the positions of those that are sent. */
export function mapFormToScheduledPost(
  rawText: string,
  form: PostDetailModalForm,
  timezone: string,
  forceDraft = false,
): ScheduledPost {
  const { autoPublish, draft, shortener, bioboardsConfig, locationData } = form.configuration.global
  // A forced draft changes only the post that is written; the form's own draft switch stays as the
  // user left it.
  const status = forceDraft || draft ? DRAFT : PENDING
  // This has to come before positions are counted. From a local medium, A and B, just A and B are
  // sent: the cover is A's, and B's tags go under 1 instead of 2.
  const sent = form.media.filter((medium): medium is SentMedium => !!medium.url)
  // Each network starts again with the post's new status, whatever it had before. A medium's own
  // title isn't sent; the document title comes from the LinkedIn block.
  return {
    id: form.id,
    date: form.date,
    timezone,
    status,
    statusDetailByNetwork: new Map(form.networks.map(key => [key, { status }])),
    unknownNetworks: form.unknownNetworks,
    rawText,
    firstComment: form.firstComment,
    notes: form.notes,
    hasUnreadNotes: form.hasUnreadNotes,
    media: sent.map(({ url, altText, audioName }) => ({ url, altText, audioName })),
    videoFramePosition: sent[0]?.videoCover?.frame,
    videoThumbnailUrl: sent[0]?.videoCover?.url,
    autoPublish,
    shortener,
    bioboardsConfig: { ...bioboardsConfig },
    locationData,
    descendants: [],
    ...writeNetworkData(form, sent),
  }
}
