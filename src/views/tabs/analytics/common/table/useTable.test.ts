/*
 * Runs `useTable` inside a small mounted app with handlers that answer at once, and checks paging,
 * sorting, reloading, error reports and the late arrival of pictures. The tests change the table
 * through `viewBy`, `showMore`, `reload` or a new provider, and then read the ids and labels that
 * it shows. The last test covers the breakdown of a single figure and needs no table.
 */
import { expect, it, onTestFinished, vi } from 'vitest'
import { computed, createApp, nextTick, ref, shallowReactive } from 'vue'
import type { TableData } from '@/services/analytics/common/table/models'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { openAlert } from '@/utils/overlays/dialogs'
import { getItemizedItems, getTrafficItems } from './breakdown'
import type { TableColumn, TableDataProvider } from './models'
import { useTable } from './useTable'

vi.mock('@/utils/overlays/dialogs')

const aColumn = (metricKey: string, flags = {}): TableColumn => ({
  metricKey,
  kind: 'number',
  label: metricKey,
  ...flags,
})
const likes = aColumn('likes', { defaultOrderBy: true })
const date: TableColumn = { key: 'date', kind: 'date', label: 'date' }
/**
 * Likes grow with the id while dates go back, so the two orders are opposite: by likes the last id
 * comes first, by date id 0 does.
 */
const someRows = (length: number): TableData[] =>
  Array.from({ length }, (_, id) => ({ id, date: new Date(1000 - id), metrics: { likes: id } }))

/**
 * The app exists only to give `useTable` a component's setup, so that its watchers stop when the
 * test ends and the app is unmounted. The table is handed over once its first load has ended.
 */
async function openTable(dataProvider: TableDataProvider) {
  statusManager.setCurrentBrand(aBrand())
  const settings = shallowReactive({ dataProvider })
  let table!: ReturnType<typeof useTable>
  const app = createApp({
    setup() {
      table = useTable(settings)
      return () => null
    },
  })
  app.mount(document.createElement('div'))
  onTestFinished(() => app.unmount())
  await vi.waitUntil(() => !table.loading.value)
  const ids = () => table.shownRows.value.map(row => row.id)
  const labels = () => table.columns.value.map(column => column.label)
  return { ...table, settings, ids, labels }
}

it('shows twenty rows at a time, and begins anew in another order without a request', async () => {
  const handler = vi.fn(async () => someRows(45))
  const table = await openTable({ columns: [date, likes], handler })
  expect(table.ids().slice(0, 2)).toEqual([44, 43])
  table.showMore()
  // Likes already order the rows, so this pick changes nothing and the 40 rows stay.
  table.viewBy(likes)
  await nextTick()
  expect([table.ids().length, table.hasMore.value]).toEqual([40, true])
  table.showMore()
  expect([table.ids().length, table.hasMore.value]).toEqual([45, false])

  table.viewBy(date)
  // The count goes back to 20 in a watcher, which runs only with the next flush.
  await nextTick()
  expect(table.ids()).toEqual([...Array(20).keys()])
  expect(handler).toHaveBeenCalledOnce()
})

it('loads again when another screen has changed its rows', async () => {
  const count = ref(1)
  const handler = async () => someRows(count.value)
  const table = await openTable({ columns: [likes], handler, revision: () => count.value })
  // Changes the revision and the number of rows together, so the second row shows that a new load
  // took place.
  count.value++
  await expect.poll(table.ids).toEqual([1, 0])
})

// The first failure carries no `error`, so it is reported whole, as JSON. The second hands on its
// inner `Error`, whose message becomes the detail.
it.each([
  [{ kind: 'timeout' }, '{"kind":"timeout"}'],
  [{ kind: 'bad-parameters', error: new Error('No such day') }, 'No such day'],
])('reports %j in the same words as any failure, with its details', async (failure, detail) => {
  // Even with the device reported as offline, both failures must bring the general message.
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false)
  // A call left from the case before could end the wait below too early.
  vi.mocked(openAlert).mockClear()
  await openTable({ columns: [likes], handler: () => Promise.reject(failure) })
  await vi.waitFor(() => expect(openAlert).toHaveBeenCalled())
  const [, , lines, buttons] = vi.mocked(openAlert).mock.lastCall!
  expect(lines.slice(0, 3)).toEqual([expect.stringContaining('Please see details below'), '', detail])
  expect(buttons?.map(({ text }) => text)).toEqual(['Copy to clipboard', 'Accept'])
})

it('offers an optional column while a row has a value for it, and falls back for good when it goes', async () => {
  const spend = aColumn('spend', { optional: true, reverseOrderBy: true })
  const hidden = aColumn('views', { defaultOrderBy: true, visible: false })
  // A spend of 0 is still a value, so this row is enough for the optional column to be offered.
  const withSpend = [{ id: 'paid', metrics: { likes: 9, spend: 0 } }, ...someRows(2)]
  let rows = withSpend
  const table = await openTable({ columns: [spend, hidden, date, likes], handler: async () => rows })
  // The optional column moves to the end although it is given first, and the invisible one is
  // passed over as the default in favour of likes.
  expect([table.labels(), table.viewByColumn.value]).toEqual([['date', 'likes', 'spend'], likes])

  table.viewBy(spend)
  await table.reload()
  // Ascending by spend, the two rows without one come before the 0, and between themselves the
  // newer goes first.
  expect(table.ids()).toEqual([0, 1, 'paid'])

  // No row has a spend now, so the column goes, the pick is cleared and likes order the rows
  // again.
  rows = someRows(2)
  await table.reload()
  expect([table.labels(), table.ids()]).toEqual([
    ['date', 'likes'],
    [1, 0],
  ])
  rows = withSpend
  await table.reload()
  expect(table.viewByColumn.value).toBe(likes)
})

it('follows a new provider without a request, and keeps the column that the user picked', async () => {
  const handler = vi.fn(async () => someRows(2))
  const table = await openTable({ columns: [date, likes], handler })
  table.viewBy(date)
  // The date column is a new object with another label. The pick still matches it, because columns
  // are compared by `key` and `metricKey`, and the label shown is the new one.
  table.settings.dataProvider = { columns: [{ ...date, label: 'Datum' }, likes, aColumn('views')], handler }
  await nextTick()
  expect([table.labels(), table.viewByColumn.value?.label]).toEqual([['Datum', 'likes', 'views'], 'Datum'])
  expect(handler).toHaveBeenCalledOnce()
})

it('looks up pictures only for the rows shown, and draws one that comes late', async () => {
  const imageUrlHandler = vi.fn<(row: TableData) => void>()
  const table = await openTable({ columns: [likes], handler: async () => someRows(45), imageUrlHandler })
  const picture = computed(() => table.shownRows.value[0]?.imageSrc)
  expect([imageUrlHandler.mock.calls.length, picture.value]).toEqual([20, undefined])
  // The handler got the same reactive row that the table shows, so setting its picture afterwards
  // updates what was computed from it.
  imageUrlHandler.mock.calls[0]![0].imageSrc = 'late.jpg'
  expect(picture.value).toBe('late.jpg')
  table.showMore()
  await nextTick()
  // Only the 20 added rows are looked up. The first 20 are recognised because `shallowReactive`
  // gives the same proxy for the same row.
  expect(imageUrlHandler).toHaveBeenCalledTimes(40)
})

it("breaks a figure down into a promoted post's shares and its items", () => {
  const row: TableData = {
    metrics: {},
    organicMetrics: { views: 0 },
    promotedMetrics: { reach: 12 },
    itemizedMetrics: {
      views: [{ text: 'search', value: 40, kind: 'percent' }, { text: 'sound', value: 0 }, {}],
    },
  }
  expect(getTrafficItems(row, 'views')).toEqual([])
  // The organic 0 is kept, since only missing values are dropped; the promoted metrics have no
  // views.
  expect(getTrafficItems({ ...row, promoted: true }, 'views')).toEqual([{ text: 'Organic', value: 0 }])
  // The item with the value 0 keeps just its text, and the empty one is left out.
  expect(getItemizedItems(row, 'views', (key, text) => `${key}.${text}`)).toEqual([
    { text: 'views.search', value: 40, kind: 'percent' },
    { text: 'views.sound' },
  ])
})
