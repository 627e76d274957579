/*
 * Checks three parts of the media modal: how a medium's kind is told from its address and type,
 * how the draft keeps edits and removals, and what change the cover editor gives. The draft runs
 * without a component, and the editor gets its answers from a mocked `openModal`.
 */
import { describe, expect, it, vi } from 'vitest'
import { effectScope, ref } from 'vue'
import { openModal } from '@/utils/overlays/modals'
import { MEDIUM_EDITORS } from './medium-editors'
import { getMediumKind } from './medium-kind'
import type { QvMediaModalMedium } from './models'
import { useMediaDraft } from './useMediaDraft'

vi.mock('@/utils/overlays/modals', async original => ({ ...(await original<object>()), openModal: vi.fn() }))

// An ending and a type that contradict each other give `other`, as `a.jpg` with `video/mp4` does.
// With neither, the medium counts as an image.
it.each([
  ['blob:http://127.0.0.1/5f3a', 'video/mp4', 'video'],
  ['blob:http://127.0.0.1/5f3a', 'application/pdf', 'document'],
  ['https://localhost/_capacitor_content_/media/picker/0/12', 'video/mp4', 'video'],
  ['https://a.test/video/12', 'image/', 'image'],
  ['https://a.test/hash/7/public', undefined, 'image'],
  ['https://a.test/menu.PPTX', undefined, 'document'],
  ['https://a.test/a.jpg', 'video/mp4', 'other'],
  ['https://a.test/a.heic', 'image/heic', 'other'],
  ['blob:http://127.0.0.1/5f3a', 'application/zip', 'other'],
])('%s of type %s is of kind %s', (url, fileType, kind) => {
  expect(getMediumKind({ url, fileType })).toBe(kind)
})

describe('the draft of the media modal', () => {
  // The scope takes the place of a component's setup. All four media bear the title
  // `dummyFileName`, which must not show up as a document title.
  function open(selectedIndex = 0) {
    const list = ref<QvMediaModalMedium[]>(['a', 'b', 'c', 'd'].map(key => ({ key, title: 'dummyFileName' })))
    return {
      list,
      ...effectScope().run(() => useMediaDraft({ media: list, selectedIndex, documentTitle: 'Spring' }))!,
    }
  }

  it('stays with its medium when a failed upload takes another out of the list', () => {
    const { list, active, change, remove, result } = open(2)
    change('c', { altText: 'Cake' })
    // This moves `c` from index 2 to 1, so a draft that remembered the index would now show `d`.
    list.value.shift()
    expect(active.value).toMatchObject({ key: 'c', altText: 'Cake' })
    remove('d')
    expect(result()).toMatchObject({
      media: [{ key: 'b' }, { key: 'c', altText: 'Cake' }],
      removedKeys: ['d'],
    })
    // Edits and removals stay in the draft: the list still has `b`, `c` and `d`, without the new
    // text.
    expect(list.value.map(({ altText }) => altText)).toEqual([undefined, undefined, undefined])
  })

  it('shows the following medium after a removal, and the one before after the last', () => {
    const { active, remove } = open(2)
    remove('c')
    expect(active.value?.key).toBe('d')
    remove('d')
    expect(active.value?.key).toBe('b')
  })

  it("gives a document title only when the first medium's was edited", () => {
    const { active, change, remove, result } = open()
    expect(active.value?.title).toBe('Spring')
    change('c', { title: 'Menu' })
    remove('a')
    // Now `b` is first and unedited, so the title given to `c` doesn't count until `b` is gone
    // too.
    expect(result().documentTitle).toBeUndefined()
    remove('b')
    expect(result().documentTitle).toBe('Menu')
  })
})

const file = new File([], 'cover.png')

// The columns are the cover before, the modal's answer and the expected change.
it.each([
  ['a cancelled pick keeps a frame', { frame: 3000 }, {}, undefined],
  [
    'a pick replaces a frame',
    { frame: 3000 },
    { url: 'blob:1', file },
    { videoCover: { localUrl: 'blob:1', file } },
  ],
  ['Remove takes a picture', { url: 'https://a.test/c.png' }, {}, { videoCover: undefined }],
])('video cover: %s', async (_case, videoCover, chosen, change) => {
  vi.mocked(openModal).mockResolvedValue(chosen)
  const editor = MEDIUM_EDITORS.find(({ icon }) => icon === 'image-outline')
  // Strict, because `toEqual` would accept `{}` for `{ videoCover: undefined }`, and only the
  // latter takes the cover away.
  expect(await editor?.open({ key: 1, videoCover }, { media: [] })).toStrictEqual(change)
})
