import type { PostValidationModel, RuleContext, RuleFilter, RuleResult } from './models'

const EVERY_POST: RuleFilter = { condition: () => true, labelKey: () => '' }

/** One check of a post. An instance serves one run: it may keep what it found for its message. */
export abstract class Rule<Params = unknown> {
  /** Start-up fills it, since the languages lie above this layer. */
  static messageResolver: (key: string, named?: Record<string, unknown>) => string

  /** Of its text among the planner's errors, and among its warnings if the rule can be undecided. */
  protected abstract readonly key: string

  constructor(
    readonly params: Params,
    readonly filter = EVERY_POST,
  ) {}

  abstract execute(post: PostValidationModel, context: RuleContext): RuleResult | Promise<RuleResult>

  /** For the placeholders of its text. */
  protected values(): Record<string, unknown> {
    return {}
  }

  message(result: RuleResult): string {
    const kind = result === undefined ? 'warnings' : 'errors'
    return Rule.messageResolver(`planner.planner.${kind}.${this.key}`, this.values())
  }
}

export const postValidationHelpers = {
  /** The zone in which the rules read dates: the current brand's. Start-up fills it. */
  timezone: () => '',
}
