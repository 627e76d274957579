/** How the rows of a distribution read. */
export interface CountLook<Row> {
  labelOf: (row: Row) => string
  /** The country whose flag begins the row. */
  flagOf?: (row: Row) => string
  /** What is counted, under each number. */
  captionKey?: string
  /** Of the shares. */
  decimals?: 'auto' | 'always'
}
