/** What the publishing rules need from above their layer; start-up fills it. */
export abstract class Rule {
  static messageResolver: (key: string, named: Record<string, unknown>) => string
}

export const postValidationHelpers = {
  /** The zone in which the rules read dates: the current brand's. */
  timezone: () => '',
}
