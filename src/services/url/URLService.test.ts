/*
 * Checks what the URL service makes of a scraper's answer, full or empty, and when it asks for a
 * thumbnail. The demo service answers the API, while the thumbnail tests replace the global
 * `fetch`, which looks up the marker of an earlier failure.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { urlService } from '@/services/url/URLService'
import { useDemoService } from '@/test/service'

const demo = useDemoService()
const SCRAPER = 'api/stats/rt/urlextractor/facebook'

beforeEach(async () => {
  await demo.signIn('marta')
})

it('reads what a page says about itself, also from an address without a scheme', async () => {
  expect(await urlService.scrapeUrl('cafe.example/carrot-cake')).toEqual({
    title: 'Carrot cake',
    description: 'Read more on cafe.example',
    imageSrc: expect.stringMatching(/^http/),
  })
})

it.each([[''], [{ title: null, description: null, picture: null }]])(
  'reads nothing from the answer %j',
  async body => {
    await demo.planAnswer({ path: SCRAPER, status: 200, body })
    // `toEqual` ignores keys whose value is undefined, so this matches a result that has all its
    // keys but no values.
    expect(await urlService.scrapeUrl('https://cafe.example')).toEqual({})
  },
)

it.each([
  ['requestThumbnail', 'api/v2/media/thumbnail'],
  ['requestPublicThumbnail', 'api/v2/media/public-thumbnail'],
] as const)('%s asks for one unless its making has failed before', async (ask, path) => {
  await demo.planAnswer({ path, status: 200, body: {} })
  // A marker that is found, with status 200, means that the making failed before; 404 means that
  // it didn't.
  vi.stubGlobal(
    'fetch',
    async (marker: string) => new Response('', { status: marker.includes('bad') ? 200 : 404 }),
  )
  for (const name of ['bad', 'new']) await urlService[ask](`https://old.test/${name}.mp4`, 1500)
  // Only `new` is asked for, and the 1500 milliseconds go out as 1.5 seconds.
  expect((await demo.requests(path)).map(({ body }) => body)).toEqual([
    { url: 'https://old.test/new.mp4', second: 1.5 },
  ])
})
