import { type EditorOptions, Node } from '@tiptap/core'
import { Paragraph } from '@tiptap/extension-paragraph'
import { Fragment, type Node as DocumentNode, type Schema, Slice } from '@tiptap/pm/model'
import { PluginKey } from '@tiptap/pm/state'
import { Suggestion, type SuggestionOptions } from '@tiptap/suggestion'

export interface NodeAttributes {
  id: string
  text: string
  source?: string
}

export type SuggestionRenderer = NonNullable<SuggestionOptions<never, NodeAttributes>['render']>

const dataAttribute = (name: keyof NodeAttributes) => ({
  default: null,
  // TipTap's own reading would turn the id "007" into the number 7.
  parseHTML: (element: HTMLElement) => element.getAttribute(`data-${name}`),
  renderHTML: (attributes: Partial<NodeAttributes>) =>
    attributes[name] ? { [`data-${name}`]: attributes[name] } : {},
})

/** A bar or a closing bracket would end the name in the service's "@[id|name]". Their wide twins read the same. */
const safeName = (name: string) => name.replaceAll('|', '｜').replaceAll('[', '［').replaceAll(']', '］')

/** A kind of inline node that is chosen from suggestions after its trigger character. */
function createAnySuggestionExtension(name: string, char: string) {
  const labelOf = ({ attrs }: DocumentNode): string =>
    attrs.source ? (attrs.text ?? '') : `${char}${attrs.id ?? ''}`

  return Node.create<{ render?: SuggestionRenderer }>({
    name,
    group: 'inline',
    inline: true,
    atom: true,
    selectable: false,

    addOptions: () => ({}),
    addAttributes: () => ({
      id: dataAttribute('id'),
      text: dataAttribute('text'),
      source: dataAttribute('source'),
    }),
    parseHTML: () => [{ tag: `span.${name}[data-text]` }],
    renderHTML: ({ node, HTMLAttributes }) => ['span', { class: name, ...HTMLAttributes }, labelOf(node)],
    renderText: ({ node }) => labelOf(node),

    addKeyboardShortcuts() {
      return {
        Backspace: ({ editor: { state, view } }) => {
          const { empty, $from, from } = state.selection
          if (!empty || $from.nodeBefore?.type !== this.type) return false
          view.dispatch(state.tr.insertText(char, from - 1, from))
          return true
        },
      }
    },

    addProseMirrorPlugins() {
      return [
        Suggestion<never, NodeAttributes>({
          editor: this.editor,
          pluginKey: new PluginKey(`anysuggestion-${name}`),
          char,
          // Japanese keyboards type the wide blank.
          allowedPrefixes: [' ', '\u3000'],
          // Android's keyboards report no keys, so there the blank that ends a name must reach the query.
          allowSpaces: true,
          // Neither "meet @ noon" nor the sentence after a pasted "@name" is a name.
          shouldShow: ({ query }) => /^(\S+ *)?$/.test(query),
          // The list searches by itself; the plug-in's own search would report every query three times.
          minQueryLength: Infinity,
          render: this.options.render,
          command: ({ editor: { state, view }, range: { from, to }, props: { id, text, source } }) => {
            const blankFollows = state.doc.resolve(to).nodeAfter?.text?.startsWith(' ')
            const inserted = [this.type.create({ id, text: safeName(text), source }), state.schema.text(' ')]
            view.dispatch(state.tr.replaceWith(from, blankFollows ? to + 1 : to, inserted).scrollIntoView())
          },
        }),
      ]
    },
  })
}

export const Mention = createAnySuggestionExtension('mention', '@')
export const Hashtag = createAnySuggestionExtension('hashtag', '#')

/** Chat programs teach Shift+Enter for a new line. */
export const Line = Paragraph.extend({
  addKeyboardShortcuts: () => ({ 'Shift-Enter': ({ editor }) => editor.commands.splitBlock() }),
})

/** Where ProseMirror notes an Enter key that it has left to iOS. */
type KeyNotes = { input?: { lastIOSEnter?: number } }

export const steadyTyping: EditorOptions['editorProps'] = {
  handleDOMEvents: {
    /**
     * iOS ignores the Enter key behind the first letter of a line. ProseMirror makes up for it after 200 ms, but no
     * more once the next key is pressed, so whoever typed fast lost the line break.
     */
    keydown(view) {
      const { input } = view as KeyNotes
      if (!input?.lastIOSEnter) return
      input.lastIOSEnter = 0
      const enter = new KeyboardEvent('keydown', { key: 'Enter' })
      view.someProp('handleKeyDown', handle => handle(view, enter))
    },
    beforeinput(_view, event) {
      // The browser's own undo knows only some of the changes, and serves the whole page: Ctrl+Z in another field
      // would go on to take letters out of the text.
      if (event.inputType.startsWith('history')) event.preventDefault()
      // On phones Shift+Enter gets here, and ProseMirror would read the browser's line break as a blank.
      if (event.inputType === 'insertLineBreak') {
        event.preventDefault()
        document.execCommand('insertParagraph')
      }
    },
  },
}

function sliceOfLines(text: string, schema: Schema) {
  const lines = text.split(/\r\n?|\n/)
  const paragraphs = lines.map(line => schema.node('paragraph', null, line ? schema.text(line) : undefined))
  return new Slice(Fragment.from(paragraphs), 1, 1)
}

/**
 * ProseMirror drops the empty lines of a pasted text, and the line breaks and double blanks of pasted markup. So the
 * clipboard's plain text is taken line by line, unless its markup holds mentions or hashtags.
 */
export const linewisePasting: EditorOptions['editorProps'] = {
  clipboardTextParser: (text, _position, _plain, view) => sliceOfLines(text, view.state.schema),
  handlePaste({ state, dispatch }, { clipboardData }, { content }) {
    const text = clipboardData?.getData('text/plain')
    const markup = clipboardData?.getData('text/html') ?? ''
    if (/<span class="(mention|hashtag)"[^>]* data-text=/.test(markup)) return false
    // A picture brings no text, and must not wipe out the selected one.
    if (!text) return !content.textBetween(0, content.size)
    dispatch(state.tr.replaceSelection(sliceOfLines(text, state.schema)).scrollIntoView())
    return true
  },
}
