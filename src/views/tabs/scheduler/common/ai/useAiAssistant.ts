import { onScopeDispose, reactive, ref, shallowRef, watch } from 'vue'
import { t } from '@/plugins/i18n'
import { dispatchEventToRudderStack } from '@/services/cdp/RudderStackService'
import {
  aiService,
  type CopiesRequest,
  GENERATION_TIMEOUT,
  type LocaleLanguage,
} from '@/services/editor/AiService'
import { schedulerStorageService } from '@/services/scheduler/SchedulerStorageService'
import { statusManager } from '@/services/StatusManager'
import { sort } from '@/utils/array/arrayutils'
import { latinize } from '@/utils/text-search'
import { handleGenericServiceError } from '@/utils/ui/errors'
import { openModal, useModal } from '@/utils/ui/modals'
import { useOperation } from '@/utils/ui/operations/useOperation'
import { useLeaveGuard } from '@/utils/ui/useLeaveGuard'
import { useLoadingOverlay } from '@/utils/ui/useLoadingOverlay'
import { AI_TARGET } from './ai-options'
import AiResultsModal from './AiResultsModal.vue'
import { useAiAllowance } from './useAiAllowance'

const capitalize = (key: string) => key.charAt(0).toUpperCase() + key.slice(1).toLowerCase()

export function useAiAssistant(content: string) {
  const { close } = useModal()
  const brandId = statusManager.getCurrentBrand().value.id
  const { maxUses, remaining, fetchCounters, allowsOneMore } = useAiAllowance(brandId)
  const updateLoading = useLoadingOverlay('common.status.loading', GENERATION_TIMEOUT)
  let open = true
  onScopeDispose(() => (open = false))

  /** The empty language is "Automatic". */
  const fields = reactive({ prompt: content, size: 'medium', tone: 'FORMAL', language: '' })
  useLeaveGuard(() => fields.prompt !== content)
  const languages = shallowRef<LocaleLanguage[]>([])
  /** The same request twice would use up a generation for nothing. */
  const generated = ref(false)
  watch(fields, () => (generated.value = false))

  async function start() {
    if (!(await fetchCounters())) return
    dispatchEventToRudderStack('AiCopy - Shown', { count: remaining() })
    const offered = await aiService.getLanguages().catch(() => [])
    const stored = await schedulerStorageService.getAiAssistantLanguageFromStorage(brandId)
    fields.language = stored ?? statusManager.getCurrentAccountLanguage() ?? ''
    sort(offered, [({ language }) => latinize(language)])
    languages.value = [{ language: t('planner.planner.aiAssistant.whatLanguage.automatic') }, ...offered]
  }
  void start()

  const generation = useOperation(
    async (request: CopiesRequest) => {
      void updateLoading(true)
      return { ...request, copies: await aiService.getCopies(request).finally(() => updateLoading(false)) }
    },
    {
      async onSuccess({ prompt, tone, size, language, copies }) {
        generated.value = true
        void fetchCounters()
        const eventConfiguration = { length: capitalize(size), tone: capitalize(tone) }
        await schedulerStorageService.setAiAssistantLanguageInStorage(brandId, language)
        dispatchEventToRudderStack('AiCopy - Generated', { prompt, ...eventConfiguration })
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

  const { run: generate } = useOperation(async () => {
    if (!(await fetchCounters()) || !open) return
    const properties = { target: AI_TARGET, linkTarget: 'Get Premium via Crisp' }
    if (!allowsOneMore({ type: 'AiCopy - LinkClick', properties })) return
    await generation.run({ ...fields, target: AI_TARGET, language: fields.language || undefined })
  })

  return { fields, languages, maxUses, remaining, generated, generate }
}
