import type { ScheduledPost } from '@/services/scheduler/models'
import { isFacebookType } from '@/utils/planner/validator/filters'
import type { BoostConfiguration, PostDetailModalForm } from './form'
import { readConfiguration } from './mappings'
import type { ShowRules } from './show-rules'

/**
 * The form as the user sees it: what is hidden is as on a new post. The form itself keeps everything for when it shows
 * again.
 */
export function getVisibleForm(form: PostDetailModalForm, show: ShowRules): PostDetailModalForm {
  const { global, facebook, instagram, linkedin, tiktok } = form.configuration
  const ifShown = <Value>(shown: boolean, value: Value) => (shown ? value : undefined)
  return {
    ...form,
    firstComment: ifShown(show.firstComment, form.firstComment),
    media: form.media.map(medium => ({
      ...medium,
      audioName: ifShown(show.instagramAudioName, medium.audioName),
      photoTags: ifShown(show.instagramTags, medium.photoTags),
      productTags: ifShown(show.instagramTags, medium.productTags),
      videoCover: ifShown(show.videoCover, medium.videoCover),
    })),
    configuration: {
      ...form.configuration,
      global: { ...global, locationData: ifShown(show.location, global.locationData) },
      facebook: {
        ...facebook,
        boost: show.facebookBoost && facebook.boost,
        title: ifShown(show.facebookTitle, facebook.title),
      },
      instagram: {
        ...instagram,
        boost: show.instagramBoost && instagram.boost,
        showReelOnFeed: !show.instagramReelOnFeed || instagram.showReelOnFeed,
        collaborators: show.instagramOptions ? instagram.collaborators : [],
      },
      linkedin: show.linkedinTitle ? linkedin : {},
      tiktok: show.tiktokOptions
        ? tiktok
        : { disableComment: false, disableDuet: false, disableStitch: false },
    },
  }
}

type Boostable = BoostConfiguration & { type: string }
const BOOST_FIELDS = ['type', 'boost', 'boostAmount', 'boostPayer', 'boostBeneficiary'] as const

/** A boost costs money: with a type that takes none it stays only as it was stored. */
const withBoost = <Block extends Boostable>(now: Block, stored: Block, takesBoost: boolean): Block =>
  takesBoost || BOOST_FIELDS.every(name => now[name] === stored[name]) ? now : { ...now, boost: false }

/** A stored post goes out as the form holds it: what the editor hides may come from another app, and must not be lost. */
export function getStoredForm(form: PostDetailModalForm, post: ScheduledPost): PostDetailModalForm {
  const { facebook, instagram } = form.configuration
  const stored = readConfiguration(post)
  return {
    ...form,
    configuration: {
      ...form.configuration,
      facebook: withBoost(facebook, stored.facebook, isFacebookType(facebook.type, 'POST')),
      instagram: withBoost(instagram, stored.instagram, instagram.type !== 'STORY'),
    },
  }
}
