/*
 * Calls methods of repositories and services one at a time and compares the request that each
 * produces with a line of method, path and query. Every request gets the same answer, since what
 * was sent is all that counts. The rows hold functions, not promises, so that a request starts
 * only within its own test. The comparison is by exact text: the order of the parameters and their
 * encoding matter too.
 */
import { expect, it } from 'vitest'
import { admin } from '@/api/v1/AdminRepository'
import { connection } from '@/api/v1/ConnectionRepository'
import { thumbnailsRepository } from '@/api/v2/media/ThumbnailsRepository'
import { userTokensRepository } from '@/api/v2/settings/users/UserTokensRepository'
import { mediaService } from '@/services/resource/MediaService'
import { userService } from '@/services/settings/users/UserService'
import { useDemoService } from '@/test/service'

const demo = useDemoService()

const USERS = 'api/v2/settings/users'
/**
 * Expected whole in the body, `oldPassword` included, though `fields` names just the other two.
 */
const credentials = { userName: 'ana', password: 'new', oldPassword: 'old' }
/**
 * Stands percent-encoded in a query, as `https%3A%2F%2Fa.test%2F1.mp4`, but as it is in a JSON
 * body.
 */
const clip = 'https://a.test/1.mp4'

/** What no screen asks for yet, sent while nobody is signed in: the query holds nothing but the operation's own. */
it.each<[string, () => Promise<unknown>, body?: unknown]>([
  ['GET api/admin/profile/setproperty?blogId=9&name=a&value=5', () => admin.setProperty('a', 5, 9)],

  [`GET ${USERS}/tokens?type=PUBLIC`, () => userTokensRepository.retrievePublicToken()],
  [`GET ${USERS}/7`, () => userService.getUser(7)],
  [
    `PATCH ${USERS}/7?fields=name&fields=enabled`,
    () => userService.updateUser(7, { name: 'Ana', enabled: true }),
    { name: 'Ana', enabled: true },
  ],
  [`DELETE ${USERS}/7`, () => userService.deleteUser(7, 'Too dear'), { reasonMessage: 'Too dear' }],
  [
    `PATCH ${USERS}/7/credentials?fields=userName&fields=password`,
    () => userService.updateWhiteLabelEndUserCredentials(7, credentials),
    credentials,
  ],
  [`HEAD ${USERS}?email=ana%40a.test`, () => userService.userExistsWithEmail('ana@a.test')],

  ['GET api/admin/facebookads-connection?blogId=9', () => connection.facebookAdsAccounts(9)],
  [
    'GET api/admin/twitter-connection?blogId=9&token=t&secret=s',
    () => connection.connectTwitterAccount({ token: 't', secret: 's' }, 9),
  ],
  ['GET api/admin/detectwebsite?blogId=9', () => connection.detectWebsite(9)],
  [
    'GET api/admin/free-users?blogId=9&provider=adwords',
    () => connection.otherConnectedAccounts('googleAds', 9),
  ],
  [
    'DELETE api/admin/other-free-connections?blogId=9&provider=gmb',
    () => connection.disconnectOtherConnectedAccounts('gmb', 9),
  ],

  [
    'GET api/actions/normalize/image/url?url=https%3A%2F%2Fa.test%2F1.mp4',
    () => mediaService.uploadFileOrUrl(clip),
  ],
  [
    'GET api/actions/normalize/image/url?url=https%3A%2F%2Fa.test%2F1.mp4&folder=temp',
    () => mediaService.normalizeFileUrl(clip, 'temp'),
  ],
  [
    'POST api/v2/media/public-thumbnail',
    () => thumbnailsRepository.create(clip, undefined, false),
    { url: clip },
  ],
])('%s', async (request, send, body) => {
  await demo.planAnswer({ path: '*', status: 200, body: { data: {} } })
  await send()
  const received = await demo.requests()
  // The whole list is compared, so a method that sends a second request fails as well. The
  // question mark is added only where a query follows.
  expect(received.map(({ method, path, query }) => `${method} ${path}${query && `?${query}`}`)).toEqual([
    request,
  ])
  // A row without a body leaves it unchecked.
  if (body) expect(received[0]?.body).toEqual(body)
})
