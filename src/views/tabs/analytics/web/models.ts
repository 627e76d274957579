import type { Component } from 'vue'
import type { Count } from '@/services/analytics/common/distribution/models'
import type { DateRange } from '@/services/range/models'
import type { CountLook } from '@/views/tabs/analytics/common/counts/models'

export interface Details {
  popover: Component
  props: object
}

export interface DistributionSettings<Row extends Count> {
  /** Today's figures, whatever the range. */
  realTime?: boolean
  load: (range: DateRange) => Promise<Row[]>
  look: CountLook<Row>
  /** What a tap on a row opens, if that row has more to tell. */
  loadDetails?: (row: Row, range: DateRange) => Promise<Details | undefined>
}
