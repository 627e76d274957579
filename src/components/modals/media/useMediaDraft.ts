import { computed, onScopeDispose, ref, shallowReactive, toValue, watch } from 'vue'
import { releaseObjectUrl } from '@/utils/file'
import type { QvMediaModalMedium, QvMediaModalProps, QvMediaModalResult } from './models'

type Key = QvMediaModalMedium['key']
export type MediumChange = Partial<QvMediaModalMedium>

/** What the user did in the media modal, kept by key on top of the opener's list, which may change meanwhile. */
export function useMediaDraft(props: Pick<QvMediaModalProps, 'media' | 'selectedIndex' | 'documentTitle'>) {
  const changes = shallowReactive(new Map<Key, MediumChange>())
  const removedKeys = shallowReactive<Key[]>([])
  const titledKey = toValue(props.media)[0]?.key

  const media = computed(() =>
    toValue(props.media)
      .filter(({ key }) => !removedKeys.includes(key))
      .map(medium => ({
        ...medium,
        ...(medium.key === titledKey && { title: props.documentTitle }),
        ...changes.get(medium.key),
      })),
  )

  const activeIndex = ref(Math.min(props.selectedIndex ?? 0, media.value.length - 1))
  // The medium on show stays on show. When it's gone, the one that followed it takes its place.
  watch(
    media,
    (now, before) => {
      const at = now.findIndex(({ key }) => key === before[activeIndex.value]?.key)
      activeIndex.value = at < 0 ? Math.min(activeIndex.value, now.length - 1) : at
    },
    { flush: 'sync' },
  )

  /** The covers picked here. Each holds its file in memory, unless it's released or handed over. */
  const picks = new Set<string | undefined>()
  onScopeDispose(() => picks.forEach(releaseObjectUrl))

  function change(key: Key, fields: MediumChange) {
    picks.add(fields.videoCover?.localUrl)
    changes.set(key, { ...changes.get(key), ...fields })
  }

  function result(): QvMediaModalResult {
    for (const { videoCover } of media.value) picks.delete(videoCover?.localUrl)
    const [first] = media.value
    return {
      media: media.value,
      removedKeys: [...removedKeys],
      documentTitle: first && changes.get(first.key)?.title,
    }
  }

  return {
    media,
    activeIndex,
    active: computed(() => media.value[activeIndex.value]),
    change,
    remove: (key: Key) => removedKeys.push(key),
    hasChanges: () => changes.size + removedKeys.length > 0,
    result,
  }
}
