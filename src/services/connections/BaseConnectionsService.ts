import type { HttpResponse } from '@/api/http'
import { connection } from '@/api/v1/ConnectionRepository'
import { BaseService } from '@/services/BaseService'
import { dispatchEventToRudderStack } from '@/services/cdp/RudderStackService'
import { diagnosisService } from '@/services/diagnosis/DiagnosisService'
import { accountService } from '@/services/settings/account/AccountService'
import { getBrandAuthorization } from '@/services/settings/brand/helpers/brand.helpers'
import type { Brand, ConnectionKind, Network } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { showConnectionFailed } from './connection-alerts'
import { type ConnectionAttempt, connectionsRestingOn } from './ConnectionAttempt'

interface Binding<Answer> {
  network: Network
  /** Names the step in remote logs. */
  tag: string
  request: (blogId: number) => Promise<HttpResponse<Answer>>
  /** What the remote log gets in place of the answer. */
  logged?: string
  isBound?: (answer: Answer) => boolean
}

export function connectionKeyOf(network: Network, kind?: ConnectionKind): string {
  const key = network.connectionKey(kind)
  if (!key) throw new Error('Network not supported')
  return key
}

/** How an account is bound and removed, whatever its network, without ever costing a working connection. */
export abstract class BaseConnectionsService extends BaseService {
  readonly logName = 'ConnectionsService'

  private lastChange: Promise<unknown> = Promise.resolve()

  /** For a removal that the user has confirmed. */
  async disconnectProvider(attempt: ConnectionAttempt, provider: string) {
    const isGone = ({ connections }: Brand) =>
      !connections.some(({ network, kind }) => network.connectionKey(kind) === provider)
    await this.remove(attempt, provider, isGone)
  }

  /** Takes back an authorisation for which no account was chosen. One on which a connection rests stays. */
  withdrawAuthorization(attempt: ConnectionAttempt, network: Network) {
    return this.inTurn(attempt, async () => {
      const isInUse = connectionsRestingOn(await this.readBrand(attempt), network).length > 0
      const isGone = (brand: Brand) => !getBrandAuthorization(brand, network)
      await (isInUse ? this.reloadBrand(attempt) : this.remove(attempt, connectionKeyOf(network), isGone))
    })
  }

  /** Completes when no picker's binding or withdrawal is under way any more: they outlive their pickers. */
  async settled() {
    await this.lastChange
  }

  /** Whether the account is bound now. A failure is shown, not thrown. */
  protected async bind<Answer>(attempt: ConnectionAttempt, binding: Binding<Answer>): Promise<boolean> {
    const { network, tag, request, logged, isBound = Boolean } = binding
    const bindUnlessOvertaken = async () => {
      if (attempt.isOvertaken(network, await this.readBrand(attempt))) {
        await this.reloadBrand(attempt)
        return false
      }
      const bindAndReload = async () => {
        const { status, data } = await request(attempt.brandId)
        this.report('debug', `connection.${tag}`, logged ?? data)
        const bound = isBound(data)
        if (bound) await this.reloadBrand(attempt)
        return { status, data: bound }
      }
      return this.callOnce(bindAndReload, () =>
        this.isDone(attempt, brand => attempt.isOvertaken(network, brand)),
      )
    }
    try {
      return (await this.inTurn(attempt, bindUnlessOvertaken)) ?? false
    } catch (error) {
      if (await this.reportFailure(attempt, tag, error)) void showConnectionFailed(error)
      return false
    }
  }

  /** A brand that the user has left is loaded anew when it's picked again. */
  async reloadBrand(attempt: ConnectionAttempt) {
    if (attempt.isInBrand()) await accountService.reloadCurrentBrand(statusManager.getCurrentAccount().value)
  }

  protected report(level: 'debug' | 'error', tag: string, data: unknown) {
    if (statusManager.isAccountDefined()) diagnosisService.sendLogMessage(level, this, tag, data)
  }

  /** Answers whether the user who should hear of it is still signed in. */
  protected async reportFailure(attempt: ConnectionAttempt, tag: string, error: unknown) {
    const lasts = await attempt.outlastsFailure()
    if (lasts) this.report('error', tag, error)
    return lasts
  }

  protected reportAdded(network?: string) {
    if (network) dispatchEventToRudderStack('Connection - Added', { network })
  }

  private remove(attempt: ConnectionAttempt, provider: string, isGone: (brand: Brand) => boolean) {
    const removeAndReload = async () => {
      attempt.check()
      const answer = await connection.disconnect(provider, attempt.brandId)
      await this.reloadBrand(attempt)
      return answer
    }
    return this.callOnce<unknown>(removeAndReload, () => this.isDone(attempt, isGone))
  }

  /** A change whose answer got lost may have been made all the same, also on a brand that the user has left since. */
  private async isDone(attempt: ConnectionAttempt, test: (brand: Brand) => boolean) {
    await this.reloadBrand(attempt)
    attempt.check()
    return test(await this.readBrand(attempt))
  }

  private readBrand({ brand }: ConnectionAttempt) {
    return accountService.fetchBrand(brand.id, brand.timezone)
  }

  /** Each change looks at the brand first, which tells nothing while the one before it is still on its way. */
  private inTurn<Result>(attempt: ConnectionAttempt, change: () => Promise<Result>) {
    const result = this.lastChange.then(() => (attempt.isSignedIn() ? change() : undefined))
    this.lastChange = result.catch(() => undefined)
    return result
  }
}
