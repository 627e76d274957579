/*
 * Searches stock images and videos and looks up single videos, sending each request through the
 * base service's `call`.
 */
import {
  imageSearcherRepository,
  type StockQuery,
  videoSearcherRepository,
} from '@/api/v2/media/StockRepository'
import { AbstractService } from '@/services/AbstractService'

class MediaSearcherService extends AbstractService {
  readonly logName = 'MediaSearcherService'

  getImages = (query: StockQuery) => this.call(() => imageSearcherRepository.search(query))

  getVideos = (query: StockQuery) => this.call(() => videoSearcherRepository.search(query))

  /** Of a video on the streaming host, by its id there. */
  async getVideoDetails(id: string) {
    // Unwraps the response's `data`, whereas the two searches return what `call` gives them.
    return (await this.call(() => videoSearcherRepository.find(id))).data
  }
}

export const mediaSearcherService = new MediaSearcherService()
