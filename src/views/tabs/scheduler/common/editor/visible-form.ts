import { isDocument } from '@/utils/planner/media'
import type { PostDetailModalForm } from './form'
import type { ShowRules } from './show-rules'

/**
 * The form as the user sees it: what is hidden is as on a new post. Only this is checked and sent. The form itself
 * keeps everything for when it shows again.
 */
export function getVisibleForm(form: PostDetailModalForm, show: ShowRules): PostDetailModalForm {
  const { global, facebook, instagram, linkedin, tiktok } = form.configuration
  const showLocation = show.facebookLocation || show.instagramLocation
  const ifShown = <Value>(shown: boolean, value: Value) => (shown ? value : undefined)
  // The title is that of a document, or of pictures that can become one.
  const hasTitle = show.linkedinOptions || linkedin.publishImagesAsPDF || isDocument(form.media[0])
  return {
    ...form,
    firstComment: ifShown(show.firstComment, form.firstComment),
    media: form.media.map(medium => ({
      ...medium,
      photoTags: ifShown(show.instagramTags, medium.photoTags),
      productTags: ifShown(show.instagramTags, medium.productTags),
    })),
    configuration: {
      ...form.configuration,
      global: { ...global, locationData: ifShown(showLocation, global.locationData) },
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
      linkedin: hasTitle ? linkedin : {},
      tiktok: show.tiktokOptions
        ? tiktok
        : { disableComment: false, disableDuet: false, disableStitch: false },
    },
  }
}
