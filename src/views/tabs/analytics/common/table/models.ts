import type { Component } from 'vue'
import type { DatetimeFormat } from '@/plugins/i18n'
import type { RouteRecord } from '@/router/records'
import type { RowId, RowsHandler, SortField, TableData } from '@/services/analytics/common/table/models'
import type { ExtraParams, ValueKind } from '@/services/analytics/common/timeline/models'
import type { Suggestion } from '@/services/search/models'
import type { ConnectionKind, Network } from '@/services/settings/brand/models'
import type { NavigationStack } from '@/utils/ui/navigation.helpers'

export interface ColumnFlags {
  defaultOrderBy?: boolean
  /** Sorts ascending. */
  reverseOrderBy?: boolean
  /** Offered only while a loaded row has a value for it. */
  optional?: boolean
  /** False where the plan or the kind of connection rules it out. */
  visible?: boolean
}

export interface FieldColumn extends ColumnFlags {
  key: SortField
  metricKey?: undefined
  kind: 'date' | 'type' | 'boolean' | 'string'
  label: string
}

export interface MetricColumn extends ColumnFlags {
  key?: undefined
  metricKey: string
  kind: ValueKind
  label: string
}

export type TableColumn = FieldColumn | MetricColumn

export interface TableDataProvider {
  columns: TableColumn[]
  handler: RowsHandler
  /** Changes when another screen has changed the rows, which are then loaded again. */
  revision?: () => unknown
  /** Called for each row that comes to be shown; it may set the row's `imageSrc` later. */
  imageUrlHandler?: (row: TableData) => unknown
  /** These three answer whether the change to the brand's competitors is made. */
  addHandler?: (account: Suggestion, brandId: number) => Promise<boolean>
  updateHandler?: (id: RowId, favorite: boolean, brandId: number) => Promise<boolean>
  removeHandler?: (id: RowId, brandId: number) => Promise<boolean>
}

export type ImageComponent = 'avatar' | 'thumbnail' | 'none'

export type ItemizedMetricLabel = (metricKey: string, text: string) => string

/** What a table and the detail of its rows have in common. */
interface RowSettings {
  network?: Network
  dateFormat?: DatetimeFormat
  imageComponent?: ImageComponent
  /** The pages that a row's detail leads to. */
  navItems?: RouteRecord[]
  itemizedMetricLabelCallback?: ItemizedMetricLabel
}

export interface TableSettings extends RowSettings {
  /** Where the brand may have two accounts on the network. */
  connectionKind?: ConnectionKind
  dataProvider: TableDataProvider
  extraParams?: ExtraParams
  footerNote?: string
  /** The detail of a tapped row. */
  modalRootComponent?: Component
  /** Wins over `navItems`. */
  navItemsResolver?: (row: TableData) => RouteRecord[]
}

/** What a table hands to the detail of a tapped row. */
export interface DetailParams extends RowSettings {
  data: TableData
  columns?: TableColumn[]
  dataProvider?: TableDataProvider
  ionNavRef?: NavigationStack
}

/** The one query parameter that narrows every load of a page. */
export interface Filter {
  filter?: string
  filterValue?: RowId
}

export interface CompetitorsSettings {
  network: Network
  dataProvider: TableDataProvider
  /** Shown by the account search. */
  examples?: string[]
  addNote?: string
}

export interface CampaignsSettings {
  dataProvider: TableDataProvider
  dateFormat?: DatetimeFormat
  /** The second line of a row; its text by default. */
  textLabelCallback?: (row: TableData) => string | undefined
}

export interface SubPageSettings extends Filter {
  network: Network
}

/** What a page inside a row's detail knows besides its section's settings. */
export interface SubPageParams extends SubPageSettings {
  title: string
  subtitle?: string
  data: TableData
  ionNavRef?: NavigationStack
}
