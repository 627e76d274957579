/** With a comma or a point before the cents. "1,000" is none: in one country it's a thousand, in the next one. */
const AMOUNT = /^\d+([.,]\d\d?)?$/

/** Typed money as the service takes it, with a point. Nothing when it can't be read for sure. */
export function readAmount(typed: string): string | undefined {
  // A Japanese keyboard writes wide digits.
  const amount = typed.normalize('NFKC').trim()
  return AMOUNT.test(amount) ? amount.replace(',', '.') : undefined
}
