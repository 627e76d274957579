/*
 * Works out the form with which an editor opens. A form that is handed back wins over a stored
 * post, and a stored post over a new form made from the brand's networks and what another app
 * shared. The starting date is worked out only for that last case.
 */
import { format } from 'date-fns'
import { mapDateTimeInfoToZonedTime } from '@/services/range/dateTimeInfo.mappers'
import { addPublishingTimeMargin } from '@/services/scheduler/post.helpers'
import { getSchedulerConnectedNetworks } from '@/services/scheduler/scheduler.helpers'
import { getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import { TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import type { Brand } from '@/services/settings/brand/models'
import { dateToTimezone } from '@/utils/date'
import { isBeforeNow, isToday, now } from '@/utils/date/date'
import { createMedium, type EditorInputs, type PostDetailModalForm } from './form'
import { mapScheduledPostToForm } from './mappings'
import { mapScheduledPostRawTextToEditorHTMLText } from './text-format'

/** The chosen hour, or noon of the chosen day; for today and for an hour that has begun, a little from now. */
function getInitDate({ timezone, date, time }: EditorInputs): Date {
  // When an hour is given it alone decides, so a later hour of today is kept, while today without
  // an hour gets the margin.
  if (!date || (time ? isBeforeNow(time, timezone) : isToday(date, timezone))) {
    return addPublishingTimeMargin(now(timezone))
  }
  // The day has to be read in the given timezone: 02:00 UTC on 10 March is still 9 March in New
  // York, and noon must fall on the 9th.
  const zoned = dateToTimezone(date, timezone)
  if (time) return zoned
  // date-fns sets hours by way of the device's clock, and errs on a day on which that one changes.
  return mapDateTimeInfoToZonedTime({ dateTime: format(zoned, "yyyy-MM-dd'T12:00:00'"), timezone }, timezone)
}

export function getInitForm(inputs: EditorInputs, brand: Brand): PostDetailModalForm {
  const { post, initFormData, form } = inputs
  // The same object, not a copy, so its media keep their keys.
  if (form) return form
  if (post) return mapScheduledPostToForm(post)

  // With no network connected the list stays empty. Without TikTok, or with an account of another
  // kind, automatic publication starts switched off.
  const [first] = getSchedulerConnectedNetworks(brand)
  return {
    date: getInitDate(inputs),
    networks: first ? [first.key] : [],
    text: initFormData?.text && mapScheduledPostRawTextToEditorHTMLText(initFormData.text),
    hasUnreadNotes: false,
    media: initFormData?.media?.map(createMedium) ?? [],
    configuration: {
      global: {
        autoPublish: getBrandConnection(brand, TIKTOK)?.kind === 'company',
        draft: false,
        shortener: true,
        bioboardsConfig: { ids: [] },
      },
      twitter: {},
      facebook: { boost: false, type: 'POST', title: '' },
      instagram: { boost: false, type: 'POST', showReelOnFeed: true, collaborators: [] },
      linkedin: { documentTitle: '', publishImagesAsPDF: false },
      gmb: { type: 'post' },
      pinterest: { link: '' },
      youtube: { privacyStatus: 'public', type: 'video' },
      tiktok: { disableComment: false, disableDuet: false, disableStitch: false },
    },
  }
}
