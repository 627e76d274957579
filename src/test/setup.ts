import { afterEach, beforeEach, expect } from 'vitest'

let reported: unknown[] = []
// The app reports a text that English lacks this way, and goes on.
globalThis.reportError = error => reported.push(error)

beforeEach(() => {
  // Tests of the demo service run without a browser.
  globalThis.localStorage?.clear()
  reported = []
})
afterEach(() => expect(reported).toEqual([]))
