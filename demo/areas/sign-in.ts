/*
 * Signs a person in by name and password, and by a code in a second request where the person has
 * one. The first request either answers with a token or leaves a transaction in the world's
 * waiting map and answers 409 with its identifier. The second request must bring that identifier,
 * the code and the text whose SHA-256 digest was announced in the first.
 */
import { createHash } from 'node:crypto'
import { Hono } from 'hono'
import { refuse, tokenOf } from '../access.ts'
import type { DemoEnv } from '../access.ts'
import type { Person } from '../people.ts'
import { perWorld } from '../world.ts'
import type { World } from '../world.ts'

/** Sign-ins that wait for their second step, by transaction. */
const waiting = perWorld(() => new Map<string, { person: Person; challenge: string }>())

function readBasic(header = ''): { name: string; password: string } | undefined {
  const encoded = /^Basic (.+)$/.exec(header)?.[1]
  if (!encoded) return undefined
  // Only the first colon separates, so the others are put back into the password: “name:a:b” gives
  // the password “a:b”.
  const [name = '', ...password] = Buffer.from(encoded, 'base64').toString('utf8').split(':')
  return { name, password: password.join(':') }
}

const token = (world: World, person: Person) => ({
  data: { userId: person.id, token: tokenOf(world, person, 'sign-in') },
})

export const signIn = new Hono<DemoEnv>()

signIn.get('/api/v2/settings/users/tokens', c => {
  const { world } = c.var
  const { type, code_challenge: challenge = '' } = c.req.query()
  // Lower-case hexadecimal only, because the second step compares the challenge with the output of
  // digest('hex'), which is written that way.
  if (type !== 'PRIVATE' || !/^[0-9a-f]{64}$/.test(challenge)) return refuse(c, 400, 'Invalid code challenge')
  const credentials = readBasic(c.req.header('Authorization'))
  if (!credentials) return refuse(c, 401, 'Bad credentials')
  const person = world.findPerson(credentials.name)
  // An unknown name gives undefined, which never equals the password that was sent, so it gets the
  // same answer as a wrong password. After this line the person is known to exist.
  if (person?.password !== credentials.password) return refuse(c, 401, 'Bad credentials')
  // Comes after the password check, so only somebody who knows the password learns that the
  // account is blocked.
  if (person.state !== 'active') return refuse(c, 403, 'Account blocked')
  if (!person.code) return c.json(token(world, person))

  // The new number makes the secret differ for each sign-in. The pattern puts hyphens into 32
  // characters as 8-4-4-4-12; a shorter text would stay as it is.
  const tuuid = world
    .secret(`second step/${world.nextId()}`)
    .replace(/(.{8})(.{4})(.{4})(.{4})(.{12})/, '$1-$2-$3-$4-$5')
  waiting(world).set(tuuid, { person, challenge })
  return c.json({ detail: { tuuid } }, 409)
})

/** Only whoever began the sign-in knows the text whose digest was sent with it. */
signIn.get('/api/v2/settings/users/totp/tokens', c => {
  const { world } = c.var
  const { type, tuuid = '', otp, verifier = '' } = c.req.query()
  const begun = waiting(world).get(tuuid)
  if (!begun) return refuse(c, 404, 'Unknown transaction')
  const digest = createHash('sha256').update(verifier).digest('hex')
  if (type !== 'PRIVATE' || digest !== begun.challenge || otp !== begun.person.code) {
    return refuse(c, 400, 'Invalid code')
  }
  // Deleted only on success: a transaction gives one token, while a mistyped code can be tried
  // again with the same identifier.
  waiting(world).delete(tuuid)
  return c.json(token(world, begun.person))
})
