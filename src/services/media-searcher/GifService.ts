/*
 * Passes GIF searches to the repository through the base service's `call` and exports one shared
 * instance.
 */
import { gifRepository, type SearchGifParams } from '@/api/v1/GifRepository'
import { AbstractService } from '@/services/AbstractService'

class GifService extends AbstractService {
  readonly logName = 'GifService'

  searchGifs = (params: SearchGifParams) => this.call(() => gifRepository.search(params))
}

export const gifService = new GifService()
