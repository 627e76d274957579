import { type ComponentPublicInstance, nextTick, type Ref, watch } from 'vue'
import type { PostEditor } from './editor-context'

type Section = Readonly<Ref<ComponentPublicInstance | null>>

/** The list of errors stands in the middle of a long form, and changes a moment after the user's last step. */
export function useErrorScrolling({ content, validation, save }: PostEditor, list: Section, next: Section) {
  // The options below it must stay under the finger, and WebKit has no scroll anchoring.
  watch(validation.errors, async () => {
    const below = next.value?.$el as HTMLElement | undefined
    if (!below || content.focused.value) return
    const before = below.getBoundingClientRect().top
    if (before > window.innerHeight / 2) return
    await nextTick()
    const moved = below.getBoundingClientRect().top - before
    if (moved) void below.closest('ion-content')?.scrollByPoint(0, moved, 0)
  })

  // With the list out of sight, a refused Accept would seem to do nothing.
  watch(
    save.phase,
    async (_phase, before) => {
      if (before !== 'checking') return
      await nextTick()
      const shown = list.value?.$el as Node | undefined
      if (save.phase.value === 'idle' && shown instanceof Element) {
        shown.scrollIntoView({ behavior: 'smooth', block: 'start' })
      }
    },
    { flush: 'sync' },
  )
}
