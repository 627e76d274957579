/** Both ends inclusive. */
export interface DateRange {
  start: Date
  end: Date
}

/** The stored choice of the global range. A fixed range wins over a shortcut. */
export interface RangeConfig {
  rangeShortcutKey?: string
  /** Complete ISO-8601 texts, of which only the days count: times and offsets are of the device that wrote them. */
  fixedRange?: { start: string; end: string }
}

export interface DateShortcut {
  readonly key: string
  readonly resolver: (moment: { now: Date }) => Date
}

export interface RangeShortcut {
  readonly key: string
  readonly resolver: (moment: { now: Date; yesterday: Date; max: Date }) => DateRange
}
