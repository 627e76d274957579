import { createDocument, Editor } from '@tiptap/core'
import { Document } from '@tiptap/extension-document'
import { Text } from '@tiptap/extension-text'
import { Placeholder } from '@tiptap/extensions'
import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { t } from '@/plugins/i18n'
import { Hashtag, Line, linewisePasting, Mention, steadyTyping } from '@/plugins/rich-text'
import { searchService } from '@/services/search/SearchService'
import type { NetworkKey } from '@/services/settings/brand/models'
import type { EditorBase } from './editor-base'
import {
  mapEditorHTMLTextToPlainText,
  mapEditorHTMLTextToScheduledPostRawText,
  mapScheduledPostRawTextToEditorHTMLText,
} from './text-format'
import { useSuggestions } from './useSuggestions'

const MENTIONS_SUPPORTED_NETWORKS: NetworkKey[] = ['facebook', 'twitter', 'linkedin']
const HASHTAGS_SUPPORTED_NETWORKS: NetworkKey[] = ['instagram']

const CARET_ROOM = { top: 8, right: 0, bottom: 64, left: 0 }

/** Without it ProseMirror makes one blank of two. */
const parseOptions = { preserveWhitespace: 'full' } as const

/** The post's text. The form gives its beginning; from then on the rich-text editor's document is the truth. */
export function useContent({
  form,
  post,
  brandId,
  isReturned,
  canEditPost,
}: Pick<EditorBase, 'form' | 'post' | 'brandId' | 'isReturned' | 'canEditPost'>) {
  const { getSuggestionsConfiguration, list: suggestions } = useSuggestions()
  const chosenOf = (supported: NetworkKey[]) => () => form.networks.filter(key => supported.includes(key))
  const focused = ref(false)

  const editor = new Editor({
    extensions: [
      Mention.configure(
        getSuggestionsConfiguration(
          (query, networks) => searchService.searchMentionables(query, networks, brandId),
          chosenOf(MENTIONS_SUPPORTED_NETWORKS),
        ),
      ),
      Hashtag.configure(
        getSuggestionsConfiguration(
          (query, networks) => searchService.searchHashtags(query, networks, brandId),
          chosenOf(HASHTAGS_SUPPORTED_NETWORKS),
        ),
      ),
      Document,
      Line,
      Text,
      Placeholder.configure({
        placeholder: t('planner.planner.labels.postContentPlaceholder'),
        showOnlyWhenEditable: false,
      }),
    ],
    content: form.text ?? '',
    parseOptions,
    editable: canEditPost,
    // Nobody listens to its events, which it works out after every key.
    enableCoreExtensions: { delete: false },
    // A copied line break is one line break, not TipTap's two.
    coreExtensionOptions: { clipboardTextSerializer: { blockSeparator: '\n' } },
    editorProps: {
      ...linewisePasting,
      ...steadyTyping,
      // Above a phone's keyboard the caret keeps room for the next line and the counter.
      scrollThreshold: CARET_ROOM,
      scrollMargin: CARET_ROOM,
      attributes: {
        'aria-label': t('planner.planner.labels.postContent'),
        'aria-multiline': 'true',
        'aria-autocomplete': 'list',
        'aria-readonly': String(!canEditPost),
        autocomplete: 'off',
        autocorrect: 'off',
        autocapitalize: 'off',
      },
    },
    onFocus: () => (focused.value = canEditPost),
    onBlur: () => (focused.value = false),
    onUpdate() {
      doc.value = editor.state.doc
    },
  })
  onScopeDispose(() => editor.destroy())

  const opened = editor.state.doc
  const doc = shallowRef(opened)
  const read = (mapper: (editor: Editor) => string) => computed(() => doc.value && mapper(editor))
  const isUntouched = () => !isReturned && doc.value.eq(opened)
  const written = read(mapEditorHTMLTextToScheduledPostRawText)

  return {
    editor,
    focused,
    suggestions,
    /** A text that nobody touched goes back as it came, with the blanks at its ends and its kind of line break. */
    rawText: computed(() => (post?.rawText && isUntouched() ? post.rawText : written.value)),
    plainText: read(mapEditorHTMLTextToPlainText),
    /** The whole text, by one in the service's form. */
    replace(rawText: string) {
      // Told to keep white space, `setContent` would write a text without elements as it stands, escapes included.
      const html = mapScheduledPostRawTextToEditorHTMLText(rawText)
      editor.commands.setContent(createDocument(html, editor.schema, parseOptions))
    },
  }
}
