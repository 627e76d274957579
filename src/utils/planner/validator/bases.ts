import type { NetworkKey } from '@/services/settings/brand/models'
import type { RuleFilter } from './models'
import { Rule } from './Rule'

export const getNetworkName = (network: NetworkKey) => Rule.messageResolver(`brands.connections.${network}`)

/** Has no parameters. */
export abstract class PlainRule extends Rule<undefined> {
  constructor(filter?: RuleFilter) {
    super(undefined, filter)
  }
}

/** Its one number is the `{max}` of its text. */
export abstract class MaxRule extends Rule<number> {
  protected override values = () => ({ max: this.params })
}

/** Its one number is the `{min}` of its text. */
export abstract class MinRule extends Rule<number> {
  protected override values = () => ({ min: this.params })
}

/** Its parameters are the placeholders of its text. */
export abstract class RecordRule<Params extends { max: number } = { max: number }> extends Rule<Params> {
  protected override values = () => this.params
}
