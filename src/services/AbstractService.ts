import type { HttpError, HttpResponse } from '@/api/http'
import { getLogger } from '@/plugins/logger'
import { describeRequest } from '@/utils/requests'

const logger = getLogger('AbstractService')

function logFailure(error: unknown) {
  const isRecord = typeof error === 'object' && error !== null
  if (!isRecord || !['response', 'request', 'message', 'config'].some(name => name in error)) {
    logger.error(error)
    return
  }
  const { response, request, message, config } = error as Partial<HttpError>
  if (response) logger.error(response.data ? JSON.stringify(response.data) : `${message} ${response.status}`)
  else logger.error(request ? `No answer: ${message}` : message)
  if (config) logger.error(describeRequest(config))
}

export abstract class AbstractService {
  /** Names the service in remote logs, where the built class has lost its name. */
  abstract readonly logName: string

  /** Starts one request and gives the answer's body. A failure is logged and passed on as it is. */
  async call<T>(executor: () => Promise<HttpResponse<T>>): Promise<T> {
    try {
      return (await executor()).data
    } catch (error) {
      logFailure(error)
      throw error
    }
  }
}
