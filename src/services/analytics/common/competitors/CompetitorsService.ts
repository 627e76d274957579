import type { HttpError, HttpResponse } from '@/api/http'
import type { OutcomeBody } from '@/api/v2/analytics/CompetitorsRepository'
import { BaseService } from '@/services/BaseService'
import { isTimeout, mayHaveHappened, type ServiceError } from '@/services/errors/ServiceError'

export interface CompetitorChange {
  /** The same for every attempt at this change, and for no other. */
  key: string
  send: () => Promise<HttpResponse<OutcomeBody>>
  /** Asks the service whether things are as the change wants them. */
  isMade: () => Promise<boolean>
}

export class CompetitorsService extends BaseService {
  readonly logName = 'CompetitorsService'

  private readonly doubtful = new Set<string>()

  /**
   * Whether the change is made. Once an attempt may have gone through, the service is asked before the change is sent
   * again, and before a refusal is believed: it also refuses what a slow attempt has done in the meantime.
   */
  async change({ key, send, isMade }: CompetitorChange): Promise<boolean> {
    const turnsOutMade = async () => this.doubtful.has(key) && isMade()
    const attempt = async () => {
      try {
        return Boolean((await this.call(send))?.data) || (await turnsOutMade())
      } catch (error) {
        if (mayHaveHappened(error)) this.doubtful.add(key)
        return (await turnsOutMade().catch(() => false)) || this.throwCompetitorOperationError(error)
      }
    }
    const made = (await turnsOutMade()) || (await attempt())
    if (made) this.doubtful.delete(key)
    return made
  }

  throwCompetitorOperationError(error: unknown): never {
    if ((error as Partial<HttpError>).response?.status === 404)
      throw { kind: 'not-found' } satisfies ServiceError
    if (isTimeout(error)) throw { kind: 'timeout' } satisfies ServiceError
    throw { kind: 'unknown', error } satisfies ServiceError
  }
}

export const competitorsService = new CompetitorsService()
