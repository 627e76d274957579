/** Runs all at once, then again those that failed, `runs` times at most. The outcomes are in the order given. */
export async function allSettledWithRetry<T>(
  runs: number,
  starters: (() => Promise<T>)[],
): Promise<PromiseSettledResult<T>[]> {
  let outcomes: PromiseSettledResult<T>[] = []
  for (let run = 0; run < runs; run++) {
    outcomes = await Promise.allSettled(
      starters.map((start, index) => {
        const last = outcomes[index]
        return last?.status === 'fulfilled' ? last.value : start()
      }),
    )
    if (outcomes.every(({ status }) => status === 'fulfilled')) break
  }
  return outcomes
}
