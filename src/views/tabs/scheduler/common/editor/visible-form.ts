import { type ComputedRef, watch } from 'vue'
import type { PostDetailModalForm } from './form'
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

/**
 * What is sent: the visible form, and what has never shown since the opening. A stored post may hold that from another
 * app, and must not lose it because its text was corrected here.
 */
export function createSentForm(form: PostDetailModalForm, show: ComputedRef<ShowRules>) {
  const hasShown = new Set<string>()
  watch(show, rules => Object.entries(rules).forEach(([part, shows]) => shows && hasShown.add(part)), {
    immediate: true,
  })
  return () => {
    const parts = Object.entries(show.value).map(([part, shows]) => [part, shows || !hasShown.has(part)])
    return getVisibleForm(form, Object.fromEntries(parts))
  }
}
