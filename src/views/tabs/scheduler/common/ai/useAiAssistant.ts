/*
 * Holds a form's settings for generating texts with the AI service and takes the user from there
 * to the results. On creation `start` fills in the language and the list to pick from. `generate`
 * reads the counter anew, checks the allowance and only then calls `requestCopies`, which opens
 * the results on success. Whatever the results modal hands back goes to `close`, so one pick ends
 * both modals.
 */
import { onScopeDispose, reactive, ref, shallowRef, watch } from 'vue'
import { t } from '@/plugins/i18n'
import { dispatchEventToRudderStack } from '@/services/cdp/RudderStackService'
import { aiService, type CopiesRequest, type LocaleLanguage } from '@/services/editor/AiService'
import { sessionEnding } from '@/services/forced-sign-out'
import { schedulerStorageService } from '@/services/scheduler/SchedulerStorageService'
import { statusManager } from '@/services/StatusManager'
import { sort } from '@/utils/array/arrayutils'
import { latinize } from '@/utils/text-search'
import { handleGenericServiceError } from '@/utils/ui/errors'
import { openModal, useModal } from '@/utils/overlays/modals'
import { useCoveredOperation } from '@/utils/ui/operations/useCoveredOperation'
import { useLeaveGuard } from '@/utils/overlays/useLeaveGuard'
import { AI_TARGET } from './ai-options'
import AiResultsModal from './AiResultsModal.vue'
import { useAiAllowance } from './useAiAllowance'

const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1)

export function useAiAssistant(content: string, brandId: number, prompt = content) {
  const { close } = useModal()
  const { maxUses, remaining, readCounters, fetchCounters, allowsOneMore } = useAiAllowance(brandId)
  let open = true
  onScopeDispose(() => (open = false))

  /** The empty language is "Automatic". */
  const fields = reactive({ prompt, size: 'medium', tone: 'FORMAL', language: '' })
  // Measured against `content`, not against the initial prompt: a form opened with a `prompt` that
  // differs from it counts as changed from the start.
  const hasChanges = () => fields.prompt !== content
  useLeaveGuard(hasChanges)
  sessionEnding.on(() => hasChanges() && close({ prompt: fields.prompt }))
  const languages = shallowRef<LocaleLanguage[]>([])
  /** The same request twice would use up a generation for nothing. */
  const generated = ref(false)
  // A reactive object is watched deeply, so a change to any one of the four fields allows a new
  // request.
  watch(fields, () => (generated.value = false))

  async function start() {
    // Before the slower requests: a generation stores the form's language, so one that is started early would
    // replace the brand's own by "Automatic".
    const stored = await schedulerStorageService.getAiAssistantLanguageFromStorage(brandId)
    // Only null or undefined moves on to the next source. A stored empty string is kept and means
    // "Automatic".
    fields.language = stored ?? statusManager.getCurrentAccountLanguage() ?? ''
    // Without the counter, `remaining()` would still report the full allowance, so no event is
    // sent then.
    if (await fetchCounters()) dispatchEventToRudderStack('AiCopy - Shown', { count: remaining() })
    // A failure leaves an empty list, and "Automatic" remains as the one entry.
    const offered = await aiService.getLanguages().catch(() => [])
    // Sorted in place before "Automatic" is put in front, which thus stays first in every
    // translation.
    sort(offered, [({ language }) => latinize(language)])
    languages.value = [
      { language: t('planner.planner.aiAssistant.whatLanguage.automatic') },
      // In running text some languages write these names small.
      ...offered.map(({ locale, language }) => ({ locale, language: capitalize(language) })),
    ]
  }
  void start()

  // The request is passed on with its copies, so that `onSuccess` stores and reports what was
  // sent, not what the fields hold by then.
  const requestCopies = useCoveredOperation(
    async (request: CopiesRequest) => ({ ...request, copies: await aiService.getCopies(request) }),
    {
      async onSuccess({ prompt, tone, size, language, copies }) {
        generated.value = true
        void fetchCounters()
        // `capitalize` leaves the rest of a word alone, hence the lower case first: "FORMAL"
        // becomes "Formal", and "medium" becomes "Medium".
        const eventConfiguration = { length: capitalize(size), tone: capitalize(tone.toLowerCase()) }
        await schedulerStorageService.setAiAssistantLanguageInStorage(brandId, language)
        dispatchEventToRudderStack('AiCopy - Generated', { prompt, ...eventConfiguration })
        // After the form has closed, the language is still stored and the event sent, but no
        // results open.
        if (open) void openModal<string>(AiResultsModal, { copies, eventConfiguration }, close)
      },
      onError(error, retry) {
        if (!open) return
        // A generation whose answer was lost is counted all the same.
        void fetchCounters()
        return handleGenericServiceError(error, retry)
      },
    },
  )

  // Takes `readCounters`, which rejects, rather than `fetchCounters`, which swallows the error:
  // when the count can't be read, no request goes out.
  const generate = useCoveredOperation(readCounters, {
    async onSuccess() {
      if (!open) return
      const properties = { target: AI_TARGET, linkTarget: 'Get Premium via Crisp' }
      if (!allowsOneMore({ type: 'AiCopy - LinkClick', properties })) return
      const language = fields.language || undefined
      // `language` comes after the spread to replace the form's empty string by undefined.
      await requestCopies({ ...fields, blogId: brandId, target: AI_TARGET, language })
    },
    onError: (error, retry) => open && handleGenericServiceError(error, retry),
  })

  return { fields, languages, maxUses, remaining, generated, generate }
}
