/*
 * Checks the two helpers that sign-in secrets rest on: the random verifier's alphabet, length and
 * uniqueness, and the digest against known hexadecimal values.
 */
import { expect, it } from 'vitest'
import { encryptToSHA256, generateVerifier } from './account.helpers'

it('makes verifiers of 8 to 20 letters and digits, never twice the same', () => {
  const verifiers = Array.from({ length: 500 }, generateVerifier)
  expect(verifiers.filter(verifier => !/^[A-Za-z0-9]{8,20}$/.test(verifier))).toEqual([])
  expect(new Set(verifiers).size).toBe(500)
  // Lengths 8 to 20 make 13 values, both ends included.
  expect(new Set(verifiers.map(({ length }) => length)).size).toBe(13)
})

it.each([
  ['', 'e3b0c44298fc1c149afbf4c8996fb92427ae41e4649b934ca495991b7852b855'],
  ['ñandú', '43dbd6bf7148e6e6584eee6d8b61ab8e5dd76374c4587cdabd50a3274e11f9d3'],
])('digests "%s" as UTF-8', async (text, digest) => {
  expect(await encryptToSHA256(text)).toBe(digest)
})
