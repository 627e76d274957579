/*
 * Works out which parts of the post editor show, from the form, the stored post and what the user
 * may do. Rules for content, options and actions read the same facts, and their results are merged
 * into one flat object. A name must therefore be used in one group only, or the later group would
 * win. Nothing is kept between calls, so the result changes only with the facts and the clock.
 */
import { MAX_MEDIA, type ScheduledPost } from '@/services/scheduler/models'
import { isDateAfterNow, isOnlyByHandOnInstagram } from '@/services/scheduler/post.helpers'
import type { NetworkKey } from '@/services/settings/brand/models'
import { isDocument } from '@/utils/planner/media'
import { isFacebookType } from '@/utils/planner/validator/filters'
import type { PostDetailModalForm } from './form'

/**
 * What the rules may read. Without a `post`, as for a new one, the status and all actions stay
 * hidden.
 */
export interface EditorFacts {
  form: PostDetailModalForm
  post?: ScheduledPost
  timezone: string
  canEditPost: boolean
  hasUpdatePostsPermissions: boolean
  isTiktokBusiness: boolean
  hasFacebookAds: boolean
}

function takesFirstComment({ form, isTiktokBusiness }: EditorFacts) {
  const { global, instagram } = form.configuration
  const byNetwork: Partial<Record<NetworkKey, boolean>> = {
    facebook: true,
    linkedin: true,
    youtube: true,
    instagram: global.autoPublish && instagram.type !== 'STORY',
    tiktok: global.autoPublish && isTiktokBusiness,
  }
  // One network that agrees is enough: an Instagram story alone gives false, but with Facebook
  // beside it the answer is true. A network missing from the table counts as no.
  return form.networks.some(key => byNetwork[key])
}

function contentRules(facts: EditorFacts) {
  const { form, post, canEditPost } = facts
  const addMedia = canEditPost && form.media.length < MAX_MEDIA
  // A comment that is already written still shows to someone who can't edit the post, as long as a
  // chosen network takes it.
  const firstComment = (canEditPost || !!form.firstComment) && takesFirstComment(facts)
  return {
    postStatus: !!post && ['published', 'publishing', 'error'].includes(post.status.key),
    addMedia,
    addDocuments: addMedia && form.networks.includes('linkedin'),
    firstComment,
    moreOptions: firstComment || canEditPost,
  }
}

function optionRules({ form, isTiktokBusiness, hasFacebookAds }: EditorFacts) {
  const { global, facebook, instagram, linkedin, youtube } = form.configuration
  const chosen = (key: NetworkKey) => form.networks.includes(key)
  // A medium without a known type leaves undefined here. The audio name puts up with that, and
  // with an empty list, for which `every` is true; the LinkedIn options don't.
  const types = form.media.map(({ type }) => type)
  const facebookPost = chosen('facebook') && isFacebookType(facebook.type, 'POST')
  const instagramFeed = chosen('instagram') && instagram.type !== 'STORY'
  const facebookLocation = facebookPost && !types.includes('video')
  const instagramLocation = instagramFeed && global.autoPublish
  // Two pictures pass. A single one, or a picture beside a video, doesn't.
  const linkedinOptions = chosen('linkedin') && types.length > 1 && types.every(type => type === 'image')
  return {
    autoPublish: chosen('instagram') || chosen('tiktok'),
    location: facebookLocation || instagramLocation,
    facebookLocation,
    instagramLocation,
    instagramTags: instagramFeed && global.autoPublish,
    facebookBoost: facebookPost && hasFacebookAds,
    facebookTitle: chosen('facebook') && isFacebookType(facebook.type, 'REEL'),
    instagramOptions: instagramFeed,
    instagramBoost: instagramFeed && hasFacebookAds,
    instagramReelOnFeed: instagramFeed && instagram.type === 'REEL',
    instagramAudioName: instagram.type !== 'STORY' && types.every(type => !type || type === 'video'),
    videoCover: instagramFeed || (chosen('youtube') && youtube.type === 'video'),
    linkedinOptions,
    // The title is that of a document, or of pictures that can become one.
    linkedinTitle: linkedinOptions || linkedin.publishImagesAsPDF || isDocument(form.media[0]),
    tiktokOptions: chosen('tiktok') && global.autoPublish && isTiktokBusiness,
  }
}

function actionRules({ form, post, timezone, canEditPost, hasUpdatePostsPermissions }: EditorFacts) {
  const { networks } = form
  const { autoPublish, draft } = form.configuration.global
  const mayAct = !!post && hasUpdatePostsPermissions
  const status = post?.status.key
  const statuses = post?.statusDetailByNetwork
  // The post as a whole can stand at "error" because of another network, so Instagram's own status
  // has to agree.
  const failedOnInstagram = status === 'error' && statuses?.get('instagram')?.status.key === 'error'
  const { unknownNetworks } = post ?? {}
  const onlyByHandOnInstagram = isOnlyByHandOnInstagram(networks, { autoPublish, unknownNetworks })
  // After a failure on Instagram the stored post's `autoPublish` decides, not the switch in the
  // form: a post stored with it on can then be published by hand. In any other case the form's
  // switch must be off. Deleting needs an editable post that is a draft, goes out by hand only, or
  // has its date still ahead.
  return {
    publishOnInstagram:
      mayAct && networks.includes('instagram') && (failedOnInstagram ? !!post?.autoPublish : !autoPublish),
    publishOnTikTok:
      mayAct &&
      networks.includes('tiktok') &&
      (status === 'published' || status === 'error') &&
      !!statuses?.has('tiktok'),
    duplicate: mayAct,
    delete: mayAct && canEditPost && (draft || onlyByHandOnInstagram || isDateAfterNow(form.date, timezone)),
  }
}

/**
 * Which parts of the editor show. Those that only need their network chosen aren't listed. What a hidden part holds
 * isn't checked, nor sent with a new post: see `visible-form.ts`. No rule may read the post's text, or all of them would
 * be worked out again at each letter typed there.
 */
export const getShowRules = (facts: EditorFacts) => ({
  ...contentRules(facts),
  ...optionRules(facts),
  ...actionRules(facts),
})

/**
 * Derived from the result, so a new rule is known to its readers without a second list.
 */
export type ShowRules = ReturnType<typeof getShowRules>
