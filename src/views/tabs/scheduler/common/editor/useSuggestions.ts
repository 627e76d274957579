import type { Node } from '@tiptap/pm/model'
import type { SuggestionProps } from '@tiptap/suggestion'
import { useTimeoutFn } from '@vueuse/core'
import { reactive, ref, shallowRef } from 'vue'
import { getLogger } from '@/plugins/logger'
import type { NodeAttributes, SuggestionRenderer } from '@/plugins/rich-text'
import type { Suggestion } from '@/services/search/models'
import type { NetworkKey } from '@/services/settings/brand/models'

const logger = getLogger('useSuggestions')

const TYPING_PAUSE = 300

type Search = (query: string, networks: NetworkKey[]) => Promise<Suggestion[]>

interface Running {
  search: (query: string) => Promise<Suggestion[]>
  /** Puts a node in place of the trigger and what was typed after it. */
  command: (attributes: NodeAttributes) => void
  /** Absent until something is typed: the caret may merely be passing through a pasted "#word". */
  query?: string
  /** Where the trigger stands, and in which text. */
  from: number
  doc: Node
}

/** Without case, accents, blanks and signs. */
const lettersOf = (text = '') =>
  text
    .normalize('NFD')
    .toLowerCase()
    .replace(/[^\p{L}\p{N}]/gu, '')

/** The mention or hashtag that is being typed, and what is found for it. */
export function useSuggestions() {
  let running: Running | undefined
  let newest = 0
  const typing = ref(false)
  const loading = ref(false)
  const items = shallowRef<Suggestion[]>([])
  const selectedIndex = ref(0)

  const insert = (attributes: NodeAttributes) => running?.command(attributes)

  function insertTyped() {
    const name = running?.query?.trimEnd()
    if (name) insert({ id: name, text: name })
    return !!name
  }

  async function search() {
    if (running?.query === undefined) return
    const own = ++newest
    loading.value = true
    const found = await running.search(running.query).catch((error: unknown) => logger.error(error))
    if (own !== newest) return
    loading.value = false
    items.value = found ?? items.value
    selectedIndex.value = 0
    if (running.query.endsWith(' ')) insertTyped()
  }

  /** Until a longer name has been searched for, Enter must not take an account that has nothing to do with it. */
  function narrow(query: string) {
    const typed = lettersOf(query)
    items.value = items.value.filter(({ id, text, description }) =>
      [id, text, description].some(part => lettersOf(part).includes(typed)),
    )
    selectedIndex.value = 0
  }

  const pause = useTimeoutFn(search, TYPING_PAUSE, { immediate: false })

  function end() {
    running = undefined
    newest++
    pause.stop()
    typing.value = loading.value = false
    items.value = []
  }

  function move(step: number) {
    const count = items.value.length
    if (count) selectedIndex.value = (selectedIndex.value + step + count) % count
    return true
  }

  /** True when the key is used up. */
  function onKeyDown(event: KeyboardEvent): boolean {
    // It ends the suggestion, and must not go on to close the editor.
    if (event.key === 'Escape') event.stopPropagation()
    if (!typing.value) return false
    if (event.code === 'ArrowUp') return move(-1)
    if (event.code === 'ArrowDown') return move(1)
    if (event.code === 'Space') return insertTyped()
    if (event.key !== 'Enter') return false
    const chosen = items.value[selectedIndex.value]
    if (chosen) insert(chosen)
    else insertTyped()
    return !!chosen
  }

  /** Links a kind of node to its search. The networks are those chosen when a suggestion starts. */
  function getSuggestionsConfiguration(handler: Search, networksSupported: () => NetworkKey[]) {
    let own: Running | undefined
    function onStart({ command, editor, range: { from } }: SuggestionProps<never, NodeAttributes>) {
      end()
      const networks = networksSupported()
      running = own = { command, from, doc: editor.state.doc, search: query => handler(query, networks) }
    }
    const render: SuggestionRenderer = () => ({
      onStart,
      onUpdate(props) {
        const { command, query, editor, range } = props
        const { doc } = editor.state
        const onlyMoved = doc === own?.doc && (!typing.value || range.from !== own.from)
        if (onlyMoved) return onStart(props)
        running = own && Object.assign(own, { command, query, doc, from: range.from })
        typing.value = true
        narrow(query)
        pause.start()
      },
      onKeyDown: ({ event }) => onKeyDown(event),
      // When the caret jumps from a mention to a hashtag, the new one may start before the old one ends.
      onExit: () => own === running && end(),
    })
    return { render }
  }

  return { getSuggestionsConfiguration, list: reactive({ typing, loading, items, selectedIndex, insert }) }
}
