/*
 * Checks that a logged value and its JSON text keep what helps to find a failure but none of the
 * secrets within.
 */
import { inspect } from 'node:util'
import { expect, it, vi } from 'vitest'
import { getLogger } from '@/plugins/logger'
import { toSafeJson } from '@/utils/safe-json'

/**
 * The `config` member makes the logger print a description instead.
 */
const failure = Object.assign(new Error('Refused'), {
  config: { url: 'api/posts', headers: { 'X-QV-Auth': 's3cret' } },
})

it.each([
  ['gathered failures', { kind: 'unknown', error: new AggregateError([failure], 'All failed') }, 'api/posts'],
  ['the cause of an error', new Error('Not saved', { cause: failure }), 'Not saved'],
  [
    'records',
    [{ name: 'Ana', accessToken: 's3cret', apiPrivateToken: 's3cret', oldPassword: 's3cret' }],
    'Ana',
  ],
])('neither the log nor a copied text shows the secrets in %s', (_case, value, told) => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  getLogger('test').error(value)
  // At its default depth `inspect` would cut nested objects short and so miss a secret that lies
  // deeper.
  for (const text of [inspect(log.mock.lastCall, { depth: null }), toSafeJson(value)]) {
    expect(text).toContain(told)
    expect(text).not.toContain('s3cret')
  }
})
