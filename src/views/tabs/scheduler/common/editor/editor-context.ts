/*
 * Builds one editor object from a shared base and the parts made on it, and hands it down the
 * component tree through Vue's provide and inject. `createEditor` has to run in a component's
 * setup, before a section below it calls `useEditor`. The order of the parts matters, because
 * `useSave` takes content, media and validation.
 */
import { inject, type InjectionKey, provide } from 'vue'
import { useModal } from '@/utils/overlays/modals'
import { createEditorBase } from './editor-base'
import type { EditorInputs } from './form'
import { useContent } from './useContent'
import { useFollowUps } from './useFollowUps'
import { useLists } from './useLists'
import { useMedia } from './useMedia'
import { useSave } from './useSave'
import { useValidation } from './useValidation'

function joinParts(inputs: EditorInputs) {
  const { close, isClosing, outlastBrand } = useModal()
  outlastBrand()
  const base = createEditorBase(inputs, close, isClosing)
  const content = useContent(base)
  const lists = useLists(base)
  useFollowUps(base, lists)
  const validation = useValidation(base, content)
  const media = useMedia(base)
  const save = useSave(base, { content, media, validation })
  return { ...base, content, lists, media, validation, save }
}

export type PostEditor = ReturnType<typeof joinParts>

/**
 * A symbol equals only itself, so no other provided value can take the editor's place by using the
 * same text.
 */
const EDITOR: InjectionKey<PostEditor> = Symbol('post editor')

/** For the editor's modal. All that it starts ends with that component. */
export function createEditor({ inputs }: { inputs: EditorInputs }): PostEditor {
  const editor = joinParts(inputs)
  provide(EDITOR, editor)
  return editor
}

/** For the sections inside that modal. */
export const useEditor = () => inject(EDITOR) as PostEditor
