/*
 * Builds the settings that the profile's lists share: network, date format, notices and a leading
 * date column. Callers supply the handler that loads the rows and the columns that follow the
 * date.
 */
import { t } from '@/plugins/i18n'
import type { RowsHandler } from '@/services/analytics/common/table/models'
import { GOOGLE_MY_BUSINESS } from '@/services/settings/brand/helpers/network.helpers'
import { field } from '@/views/tabs/analytics/common/table/columns'
import type { TableColumn, TableSettings } from '@/views/tabs/analytics/common/table/models'

/** What all lists of the profile have in common. Each begins with the newest row. */
export const listOf = (handler: RowsHandler, ...columns: TableColumn[]): TableSettings => ({
  network: GOOGLE_MY_BUSINESS,
  dateFormat: 'medium',
  footerNote: `${t('evolution.gmb.notice')} ${t('evolution.gmb.keywordsNotice')}`,
  dataProvider: {
    handler,
    columns: [field('date', 'date', 'common.date.date', { defaultOrderBy: true }), ...columns],
  },
})

/**
 * Gives two columns, the date from listOf and then the type.
 */
export const mediaListOf = (handler: RowsHandler) =>
  listOf(handler, field('type', 'type', 'evolution.tables.gmb.type'))
