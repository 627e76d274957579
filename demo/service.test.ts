// @vitest-environment node
import { createHash } from 'node:crypto'
import { beforeEach, describe, expect, it } from 'vitest'
import type { PublicBlogRaw } from '../src/services/settings/brand/models.ts'
import { brands } from './brands.ts'
import { people } from './people.ts'
import type { Person } from './people.ts'
import { createDemoService } from './service.ts'

/**
 * The sign-in sends only the SHA-256 hash of this text, and the second step sends the text itself,
 * so both requests can be tied to one caller.
 */
const verifier = 'onlyIKnowThis'
const challenge = createHash('sha256').update(verifier).digest('hex')
const { marta, noor, iris, nina, dora, bruno } = people

/**
 * The worlds live inside the service, so a new one for each test drops renamed brands, used codes
 * and a moved clock. Without that, the tests would depend on their order.
 */
let service: ReturnType<typeof createDemoService>
beforeEach(() => {
  service = createDemoService()
})

/**
 * No `Content-Type` is set here, because the request derives it from the `FormData`, along with
 * the boundary that separates the fields.
 */
const form = (fields: Record<string, string>) => {
  const body = new FormData()
  for (const [name, value] of Object.entries(fields)) body.set(name, value)
  return { method: 'POST', body }
}
const json = (body: unknown) => ({ method: 'POST', body: JSON.stringify(body) })

/**
 * An empty `world` leads to the same world as having no cookie at all. That's why plain
 * `service.request` calls, such as those that move the clock, act on the world in which a person
 * signed in by default.
 */
function signIn(name: string, password = 'demo', world = '') {
  return service.request(`/api/v2/settings/users/tokens?type=PRIVATE&code_challenge=${challenge}`, {
    headers: {
      Authorization: `Basic ${Buffer.from(`${name}:${password}`).toString('base64')}`,
      Cookie: `demo=${world}`,
    },
  })
}

/** Sends requests as this person does: signed in, with a brand. */
async function as({ username }: Person, world = '') {
  const { data } = (await (await signIn(username, 'demo', world)).json()) as {
    data: { userId: number; token: string }
  }
  // A path with a query gets `&userId=…`, one without gets `?userId=…`. The headers stand after
  // `...init`, so headers that a caller passes in `init` are replaced, not merged.
  return (path: string, init: RequestInit = {}) =>
    service.request(`/${path}${path.includes('?') ? '&' : '?'}userId=${data.userId}`, {
      ...init,
      headers: { 'X-QV-Auth': data.token, Cookie: `demo=${world}` },
    })
}

/**
 * Takes an answer or the promise of one. The cast checks nothing, and the body may also be `null`,
 * as it is for a person without brands.
 */
const brandOf = async (answer: Response | Promise<Response>) => (await (await answer).json()) as PublicBlogRaw

describe('signing in', () => {
  // The e-mail is written in mixed case on purpose, since people are found in any case, while
  // `Demo` shows that the password's case counts.
  it.each([
    ['a user name', 'marta', 'demo', 200],
    ['an e-mail', 'Marta@CafeLumbre.example', 'demo', 200],
    ['a wrong password', 'marta', 'Demo', 401],
    ['an unknown name', 'nobody', 'demo', 401],
    ['a blocked account', bruno.username, 'demo', 403],
    ['a second factor', noor.username, 'demo', 409],
  ])('answers %s', async (_case, name, password, status) => {
    const answer = await signIn(name, password)
    expect(answer.status).toBe(status)
    // With this header on a 401, a browser would open its own password dialog over the app's form.
    expect(answer.headers.has('WWW-Authenticate')).toBe(false)
  })

  it('takes the code only from whoever began the sign-in', async () => {
    // The 409 isn't a dead end: its `detail.tuuid` names the sign-in that was begun, and the
    // second step has to send it back with the code.
    const { detail } = (await (await signIn(noor.username)).json()) as { detail: { tuuid: string } }
    const second = async (otp: string, text: string) => {
      const query = new URLSearchParams({ type: 'PRIVATE', tuuid: detail.tuuid, otp, verifier: text })
      return (await service.request(`/api/v2/settings/users/totp/tokens?${query}`)).status
    }
    // The order matters. A wrong verifier and a wrong code are refused with 400 and leave the
    // sign-in open, but success uses it up, so the same request then gets 404.
    expect(await second(noor.code!, 'guessed')).toBe(400)
    expect(await second('000000', verifier)).toBe(400)
    expect(await second(noor.code!, verifier)).toBe(200)
    expect(await second(noor.code!, verifier)).toBe(404)
  })

  it('opens an account with the link that was mailed, while the link is good', async () => {
    // This first request also begins the world, whose constructor mails the links. The mail is
    // thus as old as the world, and the clock is moved from there.
    const mails = (await (await service.request('/demo/mails')).json()) as { to: string; token: string }[]
    const mail = mails.find(({ to }) => to === dora.email)
    const headers = { Authorization: `Bearer ${mail!.token}` }
    const enable = () =>
      service.request('/api/v2/settings/users?fields=enabled', {
        method: 'PATCH',
        headers,
        body: JSON.stringify({ enabled: true }),
      })
    // Moves of the clock add up: 25 hours after the mail the link is refused, and 2 hours back
    // makes it 23, when it works again. A refused try doesn't use up the link.
    await service.request('/demo/clock', json({ by: 25 * 60 * 60 * 1000 }))
    expect((await enable()).status).toBe(401)
    await service.request('/demo/clock', json({ by: -2 * 60 * 60 * 1000 }))
    // Tried just before the link is used, so that the 200 at the end is surely the link's doing.
    expect((await signIn(mail!.to)).status).toBe(403)
    expect((await enable()).status).toBe(204)
    expect((await signIn(mail!.to)).status).toBe(200)
  })
})

describe('brands', () => {
  it('refuses a brand of others, but not where only the account matters', async () => {
    const send = await as(iris)
    // The whole body is compared, as the refusal's text is part of what is promised here.
    const foreign = await send(`api/admin/profile?blogId=${brands.cafe.id}`)
    expect([foreign.status, await foreign.json()]).toEqual([403, { detail: 'Unauthenticated blog' }])
    expect((await send(`api/admin/simpleProfiles?blogId=${brands.cafe.id}`)).status).toBe(200)
    // Goes past `send`, so the request names the person but carries no token.
    expect((await service.request(`/api/admin/simpleProfiles?userId=${iris.id}`)).status).toBe(401)
  })

  // All four are tried as the same person, so only her rights in each brand make the difference.
  it.each([
    ['the owner', brands.cafe, 204],
    ['a role with the right', brands.milkBar, 204],
    ['a role without it', brands.bicycles, 403],
    ['the owner of a brand that may only be read', brands.hotel, 403],
  ])('lets a brand be renamed by its rights: %s', async (_case, brand, status) => {
    const send = await as(marta)
    const { status: given } = await send(`api/admin/update-label-blog?blogId=${brand.id}&newName=Renamed`)
    expect(given).toBe(status)
    // The status alone wouldn't show whether a refused name was stored after all. Reading has to
    // work for each of the four brands, including those she may not rename.
    const { label } = await brandOf(send(`api/admin/profile?blogId=${brand.id}`))
    expect(label).toBe(status === 204 ? 'Renamed' : brand.label)
  })

  it('deletes only what is named, and ends with none', async () => {
    const send = await as(people.sol)
    // Without `blogId` the request is refused; it doesn't fall back on the current brand.
    expect((await send('api/admin/delete-profile')).status).toBe(400)
    expect((await send(`api/admin/delete-profile?blogId=${brands.radio.id}`)).status).toBe(204)
    // No brand is left to answer with, so the body is JSON `null` and not an error.
    expect(await brandOf(send('api/admin/profile'))).toBeNull()
  })

  it('gives up a shared brand once, whatever brand is current', async () => {
    const send = await as(iris)
    // `brandId` is the brand to give up and `blogId` the current one. Here they are the same, so
    // the second request names a current brand that is no longer hers, and still gets 404 instead
    // of the 403 for a foreign brand.
    const path = `api/v2/authorization/${iris.id}/assignment?brandId=${brands.ceramics.id}&blogId=${brands.ceramics.id}`
    expect((await send(path, { method: 'DELETE' })).status).toBe(204)
    expect((await send(path, { method: 'DELETE' })).status).toBe(404)
  })

  it('creates brands up to the largest plan that the person works under', async () => {
    const add = async (person: Person) => (await (await as(person))('api/admin/add-profile')).status
    expect(await add(nina)).toBe(200)
    expect(await add(iris)).toBe(200)
    expect(await add(people.finn)).toBe(403)
  })
})

it('has no reports of the time before a brand began', async () => {
  const ask = await as(marta)
  const { id } = await brandOf(ask('api/admin/add-profile'))
  // Connected through the controls, so the empty list can't be put down to a brand without a
  // network.
  await service.request('/demo/connections', json({ brandId: id, connect: 'instagram' }))
  expect(await (await ask(`api/report/list?blogId=${id}`)).json()).toEqual([])
})

it('changes name and password with the present password only', async () => {
  const send = await as(marta)
  // `fields` is spread last, so a test adds to these defaults or replaces them.
  const update = async (fields: Record<string, string>) =>
    (await send('api/admin/update-settings', form({ name: 'Marta', surname: 'Soler', ...fields }))).status
  // Sending the user name unchanged needs no password. A new one does, and gets 400 without it.
  expect(await update({ username: 'marta' })).toBe(204)
  expect(await update({ username: 'lumbre' })).toBe(400)
  // The spaces belong to the password: the next sign-in succeeds with them in place.
  expect(await update({ username: 'lumbre', password: ' new ', oldPasswordValidated: 'demo' })).toBe(204)
  expect((await signIn('lumbre', ' new ')).status).toBe(200)
  expect((await signIn('marta')).status).toBe(401)
})

describe('controls', () => {
  it('keep worlds apart', async () => {
    // The same person signs in twice, and each sender keeps the cookie of its own world.
    const [here, there] = [await as(marta, 'here'), await as(marta, 'there')]
    await here(`api/admin/delete-profile?blogId=${brands.cafe.id}`)
    expect((await here(`api/admin/profile?blogId=${brands.cafe.id}`)).status).toBe(403)
    expect((await there(`api/admin/profile?blogId=${brands.cafe.id}`)).status).toBe(200)
    // The `headers` carry only the cookie, which is what picks the world to begin anew.
    await service.request('/demo/reset', { ...json({}), headers: { Cookie: 'demo=here' } })
    // `here` still sends the token from before the reset, and the new world accepts it.
    expect((await here(`api/admin/profile?blogId=${brands.cafe.id}`)).status).toBe(200)
  })

  it('plan answers for a path and count them down', async () => {
    const send = await as(marta)
    await service.request(
      '/demo/answers',
      json({ path: 'api/admin/*', times: 2, status: 500, body: { title: 'Oh' } }),
    )
    // The three are sent together, and `Promise.all` keeps their order. Two planned answers serve
    // the first two, and the third gets the real one.
    const answers = [1, 2, 3].map(() => send('api/admin/userstatus'))
    expect((await Promise.all(answers)).map(({ status }) => status)).toEqual([500, 500, 200])
    expect((await send('api/user/settings')).status).toBe(200)
  })

  it('show requests as they came, forms included', async () => {
    const send = await as(marta)
    await send(`api/profile/timezone?blogId=${brands.cafe.id}`, form({ timezone: 'Asia/Tokyo' }))
    const path = 'api/profile/timezone'
    const received = (await (await service.request(`/demo/requests?path=${path}`)).json()) as unknown[]
    // `toMatchObject` lets a request have more fields, such as headers, but the list must have
    // exactly one entry. `userId` comes last because `as` appends it.
    expect(received).toMatchObject([
      { method: 'POST', path, query: `blogId=${brands.cafe.id}&userId=1`, body: { timezone: 'Asia/Tokyo' } },
    ])
    const { timezone } = await brandOf(send(`api/admin/profile?blogId=${brands.cafe.id}`))
    expect(timezone).toBe('Asia/Tokyo')
  })
})

it('answers Facebook tokens by their owner', async () => {
  // Gives the parsed body, not the HTTP status: the refusal below is told by `errorCode`.
  const status = async (token: string) =>
    (await service.request(`/api/admin/userstatus-auth?fbaccesstoken=${token}`)).json()
  expect(await status(`facebook-${marta.id}`)).toMatchObject({ userId: marta.id, username: 'marta' })
  // Dora hasn't used her mailed link yet, so her account is still disabled.
  expect(await status(`facebook-${dora.id}`)).toEqual({ errorCode: 1, errorMessage: 'User is disabled' })
})
