import { Repository } from '@/api/Repository'

export type StockOrientation = 'portrait' | 'landscape' | 'square'

/** Without any field the service gives its default list. */
export interface StockQuery {
  query?: string
  /** Such as "#F44336". */
  color?: string
  orientation?: StockOrientation
  /** From 1. */
  page?: number
}

// Unlike the rest of the newer API, the two searches aren't wrapped in `data`.
export interface StockImagesRaw {
  page: number
  photos: { src: { large: string; original: string } }[]
}

export interface StockVideosRaw {
  page: number
  videos: { image: string; videoFiles: { link: string }[] }[]
}

export interface VideoDetails {
  durationSeconds: number
  width: number
  height: number
}

export class ImageSearcherRepository extends Repository {
  search(params: StockQuery) {
    return this.get<StockImagesRaw>('api/v2/media/images', { params: { ...params } })
  }
}

export class VideoSearcherRepository extends Repository {
  search(params: StockQuery) {
    return this.get<StockVideosRaw>('api/v2/media/videos', { params: { ...params } })
  }

  find(id: string) {
    return this.get<{ data: VideoDetails }>(`api/v2/media/videos/${encodeURIComponent(id)}`)
  }
}

export const imageSearcherRepository = new ImageSearcherRepository()
export const videoSearcherRepository = new VideoSearcherRepository()
