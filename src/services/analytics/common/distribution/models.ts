/** One line of a distribution. */
export interface Count {
  value: number
  /** Its share of the whole answer, from 0 to 100. Real-time lists have none. */
  percent?: number
}

export interface TrafficSource extends Count {
  /** Absent for direct traffic. */
  source?: string
}
