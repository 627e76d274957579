export interface InstagramProductCatalog {
  catalogId: string
  catalogName: string
  productCount: number
}

export interface InstagramProduct {
  productId: string
  productName: string
  imageUrl?: string
  productVariants?: unknown[]
  /** How Instagram's review went; empty for a product that needs none. */
  reviewStatus?: string
}
