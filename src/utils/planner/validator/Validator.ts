import type { NetworkKey } from '@/services/settings/brand/models'
import { getNetworkName } from './bases'
import type { Measures, PostValidationModel } from './models'
import { Rule } from './Rule'
import { postValidationRules } from './rule-table'

export interface Validation {
  /** Neither errors nor warnings. */
  valid: boolean
  errors: string[]
  /** Of the rules that couldn't tell. */
  warnings: string[]
}

/** Those of a network's rules that apply to this post, in their order. */
export const getRulesFor = (
  network: NetworkKey,
  post: PostValidationModel,
  networks: readonly NetworkKey[],
) => (postValidationRules[network]?.() ?? []).filter(({ filter }) => filter.condition(post, networks))

/** Keeps nothing between runs, so that runs may overlap. */
export class Validator {
  constructor(private readonly measures: Measures) {}

  /** The rules run in turn: what one has measured serves those after it. */
  async execute(post: PostValidationModel, networks: readonly NetworkKey[]): Promise<Validation> {
    const { measures } = this
    const errors: string[] = []
    const warnings: string[] = []

    for (const rule of postValidationRules.global()) {
      const result = await rule.execute(post, { measures })
      if (!result) errors.push(` ${rule.message(result)}`)
    }

    for (const network of networks) {
      for (const rule of getRulesFor(network, post, networks)) {
        const result = await rule.execute(post, { network, measures })
        if (result) continue
        const labelKey = rule.filter.labelKey(post)
        const label = labelKey && Rule.messageResolver(labelKey)
        const lines = result === undefined ? warnings : errors
        lines.push(`${getNetworkName(network)}${label && ` → ${label}`} - ${rule.message(result)}`)
      }
    }
    return { valid: errors.length + warnings.length === 0, errors, warnings }
  }
}
