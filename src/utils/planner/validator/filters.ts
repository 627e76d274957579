/*
 * Decides which posts a validation rule applies to, and which translated text names that kind of
 * post. A filter pairs a condition on the post, and for one of them also on the chosen networks,
 * with a function that gives the label key. Most are built with a fixed key, while
 * `facebookPostOrReel` picks its key from the post and borrows those of two others. Conditions
 * only read the post and keep no state, so they may run in any order.
 */
import type { FacebookPostType, InstagramPostType } from '@/services/scheduler/models'
import type { PostValidationModel as Post, RuleFilter } from './models'

/**
 * Wraps the fixed key in a function, so that callers can ask for a label in one way whether or not
 * it depends on the post.
 */
const filter = (labelKey: string, condition: RuleFilter['condition']): RuleFilter => ({
  condition,
  labelKey: () => labelKey,
})

/** A stored post may spell it in lower case. */
export const isFacebookType = (type: string, wanted: FacebookPostType) => type.toUpperCase() === wanted

const isOnFacebook = ({ facebook }: Post, type: FacebookPostType) => isFacebookType(facebook.type, type)

/**
 * Any one of the types is enough; called without types it gives false. A post that is published by
 * hand fails whatever its type.
 */
export const isAutomaticOnInstagram = (post: Post, ...types: InstagramPostType[]) =>
  post.autoPublish && types.includes(post.instagram.type)

/**
 * Conditions may overlap: an automatic Instagram post with two media meets
 * `instagramPostReelModeAuto`, `instagramPostModeAuto` and the carousel one. `calendarPost` and
 * `rotaqueuePost` exclude each other, as both test `listId` against undefined.
 * `instagramStoryModeAutoOnly` counts the networks without looking at which one it is.
 */
export const RULE_FILTERS = {
  autoPublish: filter('planner.planner.presets.global.autoPublish', post => post.autoPublish),
  manualPublish: filter('planner.planner.presets.global.manualPublish', post => !post.autoPublish),
  calendarPost: filter('', post => post.listId === undefined),
  rotaqueuePost: filter('', post => post.listId !== undefined),
  facebookPost: filter('planner.planner.presets.facebook.type.POST', post => isOnFacebook(post, 'POST')),
  facebookReel: filter('planner.planner.presets.facebook.type.REEL', post => isOnFacebook(post, 'REEL')),
  facebookStory: filter('planner.planner.presets.instagram.autoPublishStory', post =>
    isOnFacebook(post, 'STORY'),
  ),
  instagramPostReelModeAuto: filter('planner.planner.presets.instagram.autoPublishPostReel', post =>
    isAutomaticOnInstagram(post, 'POST', 'REEL'),
  ),
  instagramPostModeAuto: filter('planner.planner.presets.instagram.autoPublishPost', post =>
    isAutomaticOnInstagram(post, 'POST'),
  ),
  instagramPostModeAutoWithCarousel: filter(
    'planner.planner.presets.instagram.autoPublishPostWithCarousel',
    post => isAutomaticOnInstagram(post, 'POST') && post.media.length > 1,
  ),
  instagramReelModeAuto: filter('planner.planner.presets.instagram.autoPublishReel', post =>
    isAutomaticOnInstagram(post, 'REEL'),
  ),
  instagramStoryModeAuto: filter('planner.planner.presets.instagram.autoPublishStory', post =>
    isAutomaticOnInstagram(post, 'STORY'),
  ),
  instagramStoryModeAutoOnly: filter(
    'planner.planner.presets.instagram.autoPublishStory',
    (post, networks) => isAutomaticOnInstagram(post, 'STORY') && networks.length === 1,
  ),
  instagramBoostOn: filter('planner.planner.presets.instagram.boost', post => post.instagram.boost.enabled),
  gmbTypePost: filter('planner.planner.presets.gmb.type.post', post => post.gmb.type === 'post'),
  gmbTypePhoto: filter('planner.planner.presets.gmb.type.photo', post => post.gmb.type === 'photo'),
  youtubeTypeVideo: filter(
    'planner.planner.presets.youtube.type.video',
    post => post.youtube.type === 'video',
  ),
  youtubeTypeShort: filter(
    'planner.planner.presets.youtube.type.short',
    post => post.youtube.type === 'short',
  ),
}

const { facebookPost, facebookReel } = RULE_FILTERS

/** Its label names the kind that the post is. */
export const facebookPostOrReel: RuleFilter = {
  condition: post => isOnFacebook(post, 'POST') || isOnFacebook(post, 'REEL'),
  // Relies on the condition having passed: whatever isn't a reel gets the label of a post, a story
  // too.
  labelKey: post => (isOnFacebook(post, 'REEL') ? facebookReel : facebookPost).labelKey(post),
}
