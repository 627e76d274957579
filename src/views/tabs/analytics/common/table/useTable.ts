import { computed, ref, shallowReactive, shallowRef, watch } from 'vue'
import { tableService } from '@/services/analytics/common/table/TableService'
import { getBrowserTimezone } from '@/utils/timezone'
import { handleGenericServiceError, toServiceError } from '@/utils/ui/errors'
import { useSectionLoad } from '@/views/tabs/analytics/common/useSectionLoad'
import type { TableColumn, TableSettings } from './models'
import { getDefaultColumn, getOfferedColumns, getSortingData, isSameColumn } from './view-by'

const PAGE_SIZE = 20

/** A table's rows: loaded whole, sorted on the device by the column that the user picks, and shown page by page. */
export function useTable(settings: Pick<TableSettings, 'dataProvider' | 'extraParams'>) {
  const timezone = getBrowserTimezone()
  const picked = shallowRef<TableColumn>()
  const defaultColumn = computed(() => getDefaultColumn(settings.dataProvider.columns))

  const { data, loading, failed, formerRange, reload } = useSectionLoad(
    range => {
      const order = getSortingData(picked.value ?? defaultColumn.value)
      return settings.dataProvider.handler(range, timezone, order, settings.extraParams)
    },
    {
      sources: [() => settings.dataProvider.revision?.()],
      // In the same words whatever the kind of the failure, whose details tell the rest.
      onError: failure => handleGenericServiceError(toServiceError(failure).error ?? failure),
    },
  )

  const columns = computed(() => getOfferedColumns(settings.dataProvider.columns, data.value ?? []))
  const offeredPick = computed(() => columns.value.find(column => isSameColumn(column, picked.value)))
  const viewByColumn = computed(() => offeredPick.value ?? defaultColumn.value)
  // A column that has gone doesn't take over again when it comes back.
  watch([data, offeredPick], ([rows, offered]) => {
    if (rows && !offered) picked.value = undefined
  })

  const sorted = computed(() => {
    const rows = [...(data.value ?? [])]
    tableService.sortTableData(rows, getSortingData(viewByColumn.value))
    return rows
  })

  const count = ref(PAGE_SIZE)
  watch([data, picked], () => {
    count.value = PAGE_SIZE
  })
  // Only rows on the screen are observed, for a picture that comes late.
  const shownRows = computed(() => sorted.value.slice(0, count.value).map(row => shallowReactive(row)))
  watch(shownRows, (rows, before) => {
    const { imageUrlHandler } = settings.dataProvider
    if (imageUrlHandler) for (const row of rows) if (!before.includes(row)) imageUrlHandler(row)
  })

  return {
    /** All rows; nothing until the current brand's have come. */
    data,
    loading,
    failed,
    formerRange,
    reload,
    columns,
    viewByColumn,
    shownRows,
    hasMore: computed(() => !loading.value && count.value < sorted.value.length),
    viewBy(column: TableColumn) {
      if (!isSameColumn(column, viewByColumn.value)) picked.value = column
    },
    showMore() {
      count.value += PAGE_SIZE
      return true
    },
  }
}
