// @vitest-environment node
import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { beforeEach, describe, expect, it } from 'vitest'
import type { ScheduledPostRaw } from '../../src/api/v2/scheduler/scheduled-post.raw.ts'
import { samplePath } from '../files/index.ts'
import { createDemoService } from '../service.ts'

/**
 * No leading slash here, because the function that `as` returns puts one in front of each path.
 */
const POSTS = 'api/v2/scheduler/posts'
/**
 * Control calls and API calls both send this cookie, so a clock that `control` moves is the same
 * clock that the posts go by.
 */
const world = { Cookie: 'demo=own' }

let service: ReturnType<typeof createDemoService>
// A new service and a fixed clock for each test: dates such as "yesterday" or "in half an hour"
// hold whatever the real date is.
beforeEach(async () => {
  service = createDemoService()
  await control('reset', { now: '2030-05-15T10:00:00Z' })
})

const control = (path: string, body: object) =>
  service.request(`/demo/${path}`, { method: 'POST', headers: world, body: JSON.stringify(body) })

/**
 * Takes a promise as well as an answer, so a call can be passed in without awaiting it first. It
 * does not look at the status, so tests about refusals read the answer itself.
 */
const dataOf = async <T>(answer: Response | Promise<Response>) =>
  ((await (await answer).json()) as { data: T }).data

/**
 * Signs in first and returns a function bound to that token and brand. An empty `blogId` sends the
 * parameter without a value, which is how the tests ask without naming a brand.
 */
async function as(username: string, blogId: number | '') {
  const { token } = await dataOf<{ token: string }>(
    service.request(`/api/v2/settings/users/tokens?type=PRIVATE&code_challenge=${'0'.repeat(64)}`, {
      headers: { ...world, Authorization: `Basic ${btoa(`${username}:demo`)}` },
    }),
  )
  // The path may have its own query, so the brand is joined with `&` or `?` as needed. A form goes
  // out as it is, since the request must set the multipart boundary itself. For a GET,
  // `JSON.stringify(undefined)` is undefined, so no body is sent.
  return (path: string, method = 'GET', body?: object) =>
    service.request(`/${path}${path.includes('?') ? '&' : '?'}blogId=${blogId}`, {
      method,
      headers: { ...world, 'X-QV-Auth': token },
      body: body instanceof FormData ? body : JSON.stringify(body),
    })
}

describe('the planner', () => {
  // 19:30 in Tokyo is 10:30 UTC, which is 30 minutes after the clock that `beforeEach` sets. The
  // first test counts on this distance.
  const post = {
    publicationDate: { dateTime: '2030-05-15T19:30:00', timezone: 'Asia/Tokyo' },
    providers: [{ network: 'facebook' }],
  }

  it('makes a new post of an edit, copies its notes, and publishes it at its time', async () => {
    // Resets again, now with the seed that the post 1020004 and its notes come from. This must
    // happen before signing in, as the token belongs to the world as it then is.
    await control('reset', { now: '2030-05-15T10:00:00Z', seeds: ['odd-records'] })
    const ask = await as('marta', 102)
    // The body carries the id of the old post, yet the answer has a new one. The old post still
    // exists after this, as the first DELETE below succeeds.
    const { id } = await dataOf<{ id: number }>(ask(POSTS, 'POST', { ...post, id: 1020004 }))
    await ask(`${POSTS}/${id}/notes?sourcePostId=1020004`, 'POST', { content: 'First note' })
    // The elements are awaited one after the other, so the second DELETE meets a post that is
    // already gone.
    const deleted = [await ask(`${POSTS}/1020004`, 'DELETE'), await ask(`${POSTS}/1020004`, 'DELETE')]
    expect(deleted.map(({ status }) => status)).toEqual([200, 404])

    const withoutBrand = await as('marta', '')
    // The steps add up: `after(29)` sets the clock to 10:29 and the later `after(1)` to 10:30, the
    // very minute of publication.
    const after = async (minutes: number) => {
      await control('clock', { by: minutes * 60_000 })
      return dataOf<ScheduledPostRaw>(withoutBrand(`${POSTS}/${id}`))
    }
    // The test itself writes only "First note", so "Second note" has to come from the post named
    // in `sourcePostId`. Its `postId` shows that the copy hangs on the new post, and it is read
    // after the source was deleted.
    expect(await after(29)).toMatchObject({
      notes: [{ content: 'First note' }, { content: 'Second note', postId: id }],
      providers: [{ status: 'PENDING' }],
    })
    expect((await after(1)).providers).toMatchObject([{ status: 'PUBLISHED' }])
    // Somebody without access gets 404 and not 403, so the answer does not tell that the post
    // exists.
    expect((await (await as('otto', ''))(`${POSTS}/${id}`)).status).toBe(404)
  })

  // Each row has a name, a brand, a change to the valid post, and the status expected. The first
  // two change nothing, so the brand alone is the reason for 403; the others break one thing in
  // the body and get 400.
  it.each([
    ['an analyst', 201, {}, 403],
    ['a brand that may only be read', 107, {}, 403],
    ['a network that the brand lacks', 105, { providers: [{ network: 'twitter' }] }, 400],
    ['an unknown zone', 101, { publicationDate: { dateTime: '2030-06-01T10:00:00', timezone: 'Mars' } }, 400],
    ['yesterday', 101, { publicationDate: { dateTime: '2030-05-14T10:00:00', timezone: 'UTC' } }, 400],
    ['a medium that is still on the phone', 101, { media: ['blob:http://localhost/1'] }, 400],
    ['a tag without its medium', 101, { instagramData: { carouselTags: { 0: [] } } }, 400],
  ])('refuses a post of %s', async (_case, brandId, change, status) => {
    const ask = await as('marta', brandId)
    // The spread is shallow: a row that changes `publicationDate` has to give both the time and
    // the zone.
    expect((await ask(POSTS, 'POST', { ...post, ...change })).status).toBe(status)
  })

  it('serves each medium of the café’s coming posts', async () => {
    const ask = await as('marta', 101)
    const range = 'start=2030-05-16T00:00:00&end=2030-05-22T23:59:59&timezone=Europe/Madrid'
    const media = (await dataOf<ScheduledPostRaw[]>(ask(`${POSTS}?${range}`))).flatMap(
      each => each.media ?? [],
    )
    // The media are fetched without cookie or token, as a picture or video element would do with
    // the bare address.
    const answers = await Promise.all(media.map(async address => service.request(address)))
    // Comparing sets ignores how many files there are and in what order. It still fails if one of
    // the four types is missing, or if a single address answers with some other type, such as that
    // of an error.
    expect(new Set(answers.map(answer => answer.headers.get('Content-Type')))).toEqual(
      new Set(['image/png', 'image/gif', 'video/mp4', 'application/pdf']),
    )
  })

  it('keeps the team’s addresses when a member saves their own', async () => {
    const own = { mail: 'a@b', userId: 3, username: 'lena' }
    const ask = await as('lena', 301)
    const save = async (...emailList: object[]) => {
      const body = { notificationType: 'mail', emailList, deviceList: [] }
      const stored = ask('api/v2/scheduler/notifications-config', 'PUT', body)
      return (await dataOf<{ emailList: (typeof own)[] }>(stored)).emailList.map(({ userId }) => userId)
    }
    // A list with just the sender's own entry gets the others back behind it. A list that names
    // another member, as in the second save, is kept as sent, so 1 drops out.
    expect(await save(own)).toEqual([3, 1, 11])
    expect(await save(own, { ...own, userId: 11 })).toEqual([3, 11])
  })

  it('writes texts about the prompt in its language, until the month’s are used', async () => {
    const ask = await as('finn', 601)
    // `$&` stands for the matched text when it is part of a replacement string. The prompt has to
    // come out unchanged, so a text built with a plain `replace` would fail here.
    const prompt = encodeURIComponent('Escribe un post sobre nuestra nueva tabla de $& surf')
    const write = () =>
      ask(`api/v2/integrations/ai/text-completion?prompt=${prompt}&tone=INFORMAL&size=short&numPosts=5`)
    const texts = await dataOf<string[]>(write())
    expect(texts[0]).toBe(
      'Oye, ¿a que no sabes qué? Ahora en Surf Notes Lahinch: nuestra nueva tabla de $& surf.',
    )
    expect(new Set(texts).size).toBe(5)
    // Together with the call above these are three in the same month: two are answered, and the
    // third is over the allowance. They run in order, so it is the last that gets 403.
    expect([(await write()).status, (await write()).status]).toEqual([200, 403])
    // The second of June rather than the first, so that the new month has begun in every time
    // zone.
    await control('clock', { to: '2030-06-02T00:00:00Z' })
    expect((await write()).status).toBe(200)
  })

  it('shortens a long prompt, but no address in it', async () => {
    const address = 'https://lumbre.example/menu/spring'
    // The address takes up characters 187 to 221 of about 300. The text has to end right behind
    // it: the words that follow are dropped, but the address stays whole.
    const prompt = `${'Coffee and cake, '.repeat(11)}${address} ${'and more '.repeat(9)}`
    const query = new URLSearchParams({ prompt, tone: 'FORMAL', size: 'short', numPosts: '1' })
    const ask = await as('marta', 101)
    const [text] = await dataOf<string[]>(ask(`api/v2/integrations/ai/text-completion?${query}`))
    expect(text!.endsWith(`${address}.`)).toBe(true)
  })
})

describe('uploads', () => {
  const video = readFileSync(samplePath('wide.mp4'))

  // Every file claims to be `text/html`, so the types checked below cannot come from what the
  // sender says. The answer is the bare address as text, without the `data` wrapper, hence no
  // `dataOf`.
  async function upload(bytes: Uint8Array, name: string) {
    const form = new FormData()
    form.set('picture', new File([new Uint8Array(bytes)], name, { type: 'text/html' }))
    return (await (await as('marta', 101))('api/utils/upload', 'POST', form)).text()
  }

  it('joins pieces whose hash is right, and serves the file in ranges while its world lasts', async () => {
    const ask = await as('marta', 101)
    const pieces = [
      await upload(video.subarray(0, 900), '0-a.mp4'),
      await upload(video.subarray(900), '1-a.mp4'),
    ]
    // The hash is that of the whole file in its right order, so the same pieces the wrong way
    // round have to be refused.
    const hash = createHash('sha256').update(video).digest('hex')
    const join = (chunkUrls: string[]) => ask('api/v2/media', 'PUT', { chunkOptions: { chunkUrls, hash } })
    expect((await join(pieces.toReversed())).status).toBe(400)

    const { url } = await dataOf<{ url: string }>(join(pieces))
    // Both ends of a range count, so 890-909 is 20 bytes, while `subarray` leaves out its end and
    // needs 910. The range crosses the seam at byte 900 and so shows that the pieces were joined
    // without a gap.
    const part = await service.request(url, { headers: { Range: 'bytes=890-909' } })
    expect(Buffer.from(await part.arrayBuffer())).toEqual(video.subarray(890, 910))
    expect(Object.fromEntries(part.headers)).toMatchObject({
      'content-type': 'video/mp4',
      'content-range': `bytes 890-909/${video.length}`,
      'access-control-allow-origin': '*',
    })
    // The address worked without a cookie, so its 404 afterwards comes from the world being gone.
    await service.request('/demo/world', { method: 'DELETE', headers: world })
    expect((await service.request(url)).status).toBe(404)
  })

  it('serves no page, and marks that it has no thumbnail', async () => {
    const url = await upload(Buffer.from('<script>alert(1)</script>'), 'a.html')
    // As a neutral type the markup is not shown as a page. The address with `.err` added is the
    // mark that no thumbnail exists.
    expect((await service.request(url)).headers.get('Content-Type')).toBe('application/octet-stream')
    expect((await service.request(`${url}.err`)).status).toBe(200)
  })

  it('makes a missing thumbnail when it is asked to', async () => {
    const name = 'http://localhost/demo/legacy-media/unprepared/latte_1_square'
    // The address is a fixed one and names no world, so the cookie has to say in which world the
    // thumbnail is looked for.
    const status = async () => (await service.request(`${name}-thumbnail.png`, { headers: world })).status
    expect(await status()).toBe(404)
    await (
      await as('marta', 101)
    )('api/v2/media/thumbnail', 'POST', { url: `${name}.png`, second: 0 })
    expect(await status()).toBe(200)
  })
})
