import { beforeEach } from 'vitest'

// Tests of the demo service run without a browser.
beforeEach(() => globalThis.localStorage?.clear())
