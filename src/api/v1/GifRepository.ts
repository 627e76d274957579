/*
 * Fetches one page of a GIF search, which `offset` and `limit` choose, and answers with the
 * matches and the page's own `offset` and `count`.
 */
import { Repository } from '@/api/Repository'

export interface SearchGifParams {
  q: string
  offset: number
  limit: number
  lang: string
}

export interface GifRaw {
  previewUrl: string
  originalUrl: string
}

export interface GifSearchResultRaw {
  data: GifRaw[]
  pageInfo: { offset: number; count: number }
}

export class GifRepository extends Repository {
  search({ lang, q, limit, offset }: SearchGifParams) {
    return this.get<GifSearchResultRaw>('api/gifs/search', { params: { lang, q, limit, offset } })
  }
}

export const gifRepository = new GifRepository()
