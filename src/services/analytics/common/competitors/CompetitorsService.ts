import type { HttpError, HttpResponse } from '@/api/http'
import type { OutcomeBody } from '@/api/v2/analytics/CompetitorsRepository'
import { BaseService } from '@/services/BaseService'
import { isTimeout, type ServiceError } from '@/services/errors/ServiceError'

export interface CompetitorChange {
  /** The same for every attempt at this change, and for no other. */
  key: string
  send: () => Promise<HttpResponse<OutcomeBody>>
  /** Asks the service whether things are as the change wants them. */
  isMade: () => Promise<boolean>
}

export class CompetitorsService extends BaseService {
  readonly logName = 'CompetitorsService'

  /** Whether the change is made. The service declines what a slow attempt has done in the meantime. */
  change({ key, send, isMade }: CompetitorChange): Promise<boolean> {
    const request = async () => {
      const { status, data } = await send()
      return { status, data: Boolean(data?.data) || (this.unsettled.has(key) && (await isMade())) }
    }
    return this.callOnce(request, isMade, key).catch(this.throwCompetitorOperationError)
  }

  throwCompetitorOperationError(error: unknown): never {
    // The list of competitors tells its failures in these terms already.
    if ((error as Partial<ServiceError>).kind) throw error
    if ((error as Partial<HttpError>).response?.status === 404)
      throw { kind: 'not-found' } satisfies ServiceError
    if (isTimeout(error)) throw { kind: 'timeout' } satisfies ServiceError
    throw { kind: 'unknown', error } satisfies ServiceError
  }
}

export const competitorsService = new CompetitorsService()
