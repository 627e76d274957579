import { useTimeoutFn } from '@vueuse/core'
import { computed, type Ref, ref, shallowRef, watch } from 'vue'
import { mediaSearcherService } from '@/services/media-searcher/MediaSearcherService'
import { getImageSizeInPixels } from '@/utils/image'
import { type Validation, Validator } from '@/utils/planner/validator/Validator'
import { getVideoLength, getVideoSizeInPixels } from '@/utils/video'
import type { EditorBase } from './editor-base'
import { getMaxContentData, validatePostDetailModalForm } from './validation'

const PAUSE = 1000
const LONG_WAIT = 10_000

/**
 * Runs share a measuring that is under way, and keep the outcome of a long one even if it failed. Else a silent host
 * would hold Accept back anew after every change, and once more at the tap.
 */
function waitingOnce<T>(measure: (src: string) => Promise<T>) {
  const outcomes = new Map<string, Promise<T>>()
  function start(src: string) {
    const started = Date.now()
    const outcome = measure(src).finally(() => {
      if (Date.now() - started < LONG_WAIT) outcomes.delete(src)
    })
    outcomes.set(src, outcome)
    return outcome
  }
  return (src: string) => outcomes.get(src) ?? start(src)
}

/** Checks the post against its networks' rules whenever the user pauses. */
export function useValidation(
  { visibleForm, post, canEditPost }: Pick<EditorBase, 'visibleForm' | 'post' | 'canEditPost'>,
  content: { rawText: Readonly<Ref<string>> },
) {
  const validator = new Validator({
    getImageSizeInPixels: waitingOnce(getImageSizeInPixels),
    getVideoLength: waitingOnce(getVideoLength),
    getVideoSizeInPixels: waitingOnce(getVideoSizeInPixels),
    getVideoDetails: waitingOnce(id => mediaSearcherService.getVideoDetails(id)),
  })
  const validating = ref(false)
  const validForm = ref(false)
  const errors = shallowRef<string[]>([])
  const pause = useTimeoutFn(validate, PAUSE, { immediate: false })
  let newest = 0

  /** Checks at once. A run that measures a video may be overtaken: its caller gets its result, the screen doesn't. */
  async function validate(): Promise<Validation> {
    pause.stop()
    const own = ++newest
    validating.value = true
    try {
      const result = await validatePostDetailModalForm(validator, visibleForm.value, content.rawText.value)
      if (own === newest) {
        validForm.value = result.valid
        errors.value = result.errors
      }
      return result
    } finally {
      if (own === newest) validating.value = false
    }
  }

  if (canEditPost) {
    // Two watchers, so that a key press doesn't walk through the whole form.
    watch(visibleForm, () => pause.start(), { deep: true })
    watch(content.rawText, () => pause.start())
    // A stored post can be saved as it is. A new one still waits for the networks that the brand last used.
    if (post) void validate()
    else pause.start()
  }

  const maxContentData = computed(() => getMaxContentData(visibleForm.value))
  return { validating, validForm, errors, validate, maxContentData }
}
