/*
 * Drives the post's text through a real rich-text editor. The tests check that raw text survives
 * the way into the document and back, that typing and keys work with the suggestions, and that a
 * campaign link lands in the right place. Content is built inside an effect scope, and stopping
 * that scope after each test destroys the editor. Changes are sent as transactions to the editor's
 * view, and the results are read from the computed texts.
 */
import type { Editor } from '@tiptap/core'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { effectScope, type EffectScope } from 'vue'
import { searchService } from '@/services/search/SearchService'
import { aPost } from '@/test/builders'
import type { PostDetailModalForm } from './form'
import { mapScheduledPostRawTextToEditorHTMLText } from './text-format'
import { useContent } from './useContent'
import { checkUrlWithUtm, putLink } from './utm-links'

let scope: EffectScope
afterEach(() => scope.stop())

/**
 * With `stored` the same raw text also belongs to the stored post, so it is handed back as it is
 * until the document changes.
 */
function contentOf(rawText: string, stored = false) {
  const text = mapScheduledPostRawTextToEditorHTMLText(rawText)
  const form = { text, networks: ['twitter'] } as PostDetailModalForm
  scope = effectScope()
  return scope.run(() =>
    useContent({ form, post: stored ? aPost({ rawText }) : undefined, brandId: 101, canEditPost: true }),
  )!
}

describe('the text format', () => {
  it.each([
    ['Hi @lumbre!\n#café time', ['mention lumbre', 'hashtag café']],
    ['One\n\n\nTwo  blanks\n  indented \n \nend', []],
    ['<b>bold</b> &amp; <img src=x onerror="alert(1)"> & </p><p>', []],
    ['@[007|Studio 54 #1 @home "x" <i>]', ['mention 007 facebook']],
    ['@[urn:li:organization:5|Acme & Co]', ['mention urn:li:organization:5 linkedin']],
    ['@[urn:li:organization:5|Studio 54] @[open', []],
    ['mail@example.com', ['mention example']],
    ['meet @ noon, table # 5, @\nnext', []],
    ['@😀 #👩‍👩‍👧 今日は\u3000#カフェ日和', ['mention 😀', 'hashtag 👩', 'hashtag カフェ日和']],
    ['@" #< $& $1 it\'s\u00a0here', ['mention "', 'hashtag <']],
  ])('shows %j with its nodes and writes it back, also as a replacement', (text, expected) => {
    const { editor, rawText, replace } = contentOf(text)
    const nodes: string[] = []
    editor.state.doc.descendants(({ isAtom, isText, type, attrs }) => {
      // ProseMirror counts text as an atom, too, so it is left out by hand. A missing source joins
      // as an empty string, and the trim takes off the blank before it.
      if (isAtom && !isText) nodes.push([type.name, attrs.id, attrs.source].join(' ').trim())
    })
    expect(nodes).toEqual(expected)
    expect(rawText.value).toBe(text)

    // Another text has to come between, or the second call would find the document already as
    // expected and prove nothing.
    replace('Something else')
    replace(text)
    expect(rawText.value).toBe(text)
  })

  it('leaves a stored text alone until it is changed, and only then trims it', () => {
    const stored = '\n\u3000One\r\ntwo @[1|Zoo] #cats \n'
    const { editor, rawText, plainText } = contentOf(stored, true)
    expect(rawText.value).toBe(stored)
    // Position 1 is the start of the first line, before the wide blank. With the letter ahead of
    // it, that blank is no longer at an end and outlives the trim, while the outer line breaks and
    // the "\r" are lost.
    editor.view.dispatch(editor.state.tr.insertText('A', 1))
    expect(rawText.value).toBe('A\u3000One\ntwo @[1|Zoo] #cats')
    expect(plainText.value).toBe('A\u3000One\ntwo Zoo #cats')
  })

  it('takes what an editor was closed with for a change of the stored text', () => {
    const form = { text: '<p>New</p>', networks: ['twitter'] } as PostDetailModalForm
    // The document equals what the editor was opened with, so without `isReturned` the text would
    // count as untouched and "Old" would come back.
    const inputs = {
      form,
      post: aPost({ rawText: 'Old' }),
      brandId: 101,
      isReturned: true,
      canEditPost: true,
    }
    scope = effectScope()
    expect(scope.run(() => useContent(inputs))!.rawText.value).toBe('New')
  })
})

describe('keys', () => {
  /** Whether the editor used the key up. */
  const press = ({ view }: Editor, key: string, more?: KeyboardEventInit) =>
    !!view.someProp('handleKeyDown', handle =>
      handle(view, new KeyboardEvent('keydown', { key, code: key, ...more })),
    )
  const type = ({ view }: Editor, text: string) => {
    // A transaction for each letter, as from a keyboard, so the suggestions see the name grow.
    for (const letter of text) view.dispatch(view.state.tr.insertText(letter))
  }

  it('lets the caret pass through a pasted hashtag', () => {
    const { editor, suggestions } = contentOf('')
    editor.view.dispatch(editor.state.tr.insertText('#brunch  today'))
    // "#brunch" fills 1 to 8, so the caret stands inside it, at its end, and after the first
    // blank.
    for (const position of [3, 8, 9]) editor.commands.setTextSelection(position)
    expect([suggestions.typing, press(editor, 'ArrowUp')]).toEqual([false, false])
  })

  it("takes either Enter, and keeps a page's name from breaking its mention", async () => {
    // The name holds "|", "[" and "]", the very signs that build a mention's token. They come back
    // as their full-width twins, which the token pattern doesn't take for its own.
    const page = { id: '7', text: 'Zoo | Bar [Madrid]', source: 'facebook' as const }
    vi.spyOn(searchService, 'searchMentionables').mockResolvedValue([page])
    const { editor, suggestions, plainText } = contentOf('')
    type(editor, '@zo')
    await vi.waitUntil(() => suggestions.items.length)
    press(editor, 'Enter', { code: 'NumpadEnter' })
    press(editor, 'Enter', { shiftKey: true })
    type(editor, 'Hi')
    expect(plainText.value).toBe('Zoo ｜ Bar ［Madrid］ \nHi')
  })

  it.each([
    ['fem', '@[7|Café Mirlo]'],
    ['rlos', '@carlos'],
  ])('never takes an account for another name: "@ca" and then "%s"', async (more, expected) => {
    const page = { id: '7', text: 'Café Mirlo', source: 'facebook' as const }
    vi.spyOn(searchService, 'searchMentionables').mockResolvedValue([page])
    const { editor, suggestions, rawText } = contentOf('')
    type(editor, '@ca')
    await vi.waitUntil(() => suggestions.items.length)
    type(editor, more)
    // Enter follows without a wait, so the page on offer can only stem from the search for "ca".
    // "cafem" still fits "Café Mirlo" once case, accent and blank are ignored; "carlos" doesn't
    // and stays a plain account.
    press(editor, 'Enter')
    expect(rawText.value).toBe(expected)
  })
})

describe('campaign links', () => {
  const tagged = 'https://shop.example.com/@lumbre?utm_source=a#menu'

  // "^" marks the caret or the ends of the selection.
  it.each([
    ['', 'LINK'],
    [' \n^', 'LINK'],
    ['@[1|Zoo] hello \n\n^', '@[1|Zoo] hello LINK'],
    ['https://example.com/?a=^1', 'https://example.com/?a=1 LINK'],
    [`^a ${tagged} b`, `a ${tagged} b LINK`],
    [`@[1|A long name]\n\n😀 ^${tagged} b`, '@[1|A long name]\n\n😀 LINK b'],
    [`${tagged} and ${tagged}^\nb`, `${tagged} and LINK\nb`],
    [`^a ${tagged} b^`, 'a LINK b'],
  ])('puts the link into %j', (text, expected) => {
    const { editor, rawText } = contentOf(text)
    const marks: number[] = []
    editor.state.doc.descendants((node, position) => {
      // Each mark that is deleted moves the later ones back by one, so the number found before is
      // taken off: marks at 1 and 20 are noted as 1 and 19.
      for (const { index } of node.text?.matchAll(/\^/g) ?? []) marks.push(position + index - marks.length)
    })
    for (const at of marks) editor.view.dispatch(editor.state.tr.delete(at, at + 1))
    // One mark gives a caret, two give a selection, and none leaves the caret at the start of the
    // first line.
    editor.commands.setTextSelection({ from: marks[0] ?? 1, to: marks.at(-1) ?? 1 })

    putLink(editor, 'LINK', checkUrlWithUtm(editor))
    expect(rawText.value).toBe(expected)
  })
})
