/*
 * Plays the browser login with a fake FB object and a fake window.open, and checks the three ways
 * it can end: a token, nothing, or an error with the caller's text.
 */
import { expect, it, vi } from 'vitest'
import { loginWithFacebook } from './facebook-login'

// Without a loginPage the login goes through the plug-in, not through a window of the app's own.
vi.mock('@/settings/build', () => ({ buildSettings: { facebook: { appId: '4711' } } }))

const login = () =>
  loginWithFacebook(['email'], { blocked: 'Allow pop-ups', unavailable: 'Use the app on a phone' })

/** Facebook's own script, which opens its window itself. */
const playFacebook = (answer: object) =>
  vi.stubGlobal('FB', {
    init: () => undefined,
    // When window.open gives null, done is never called, so only the rejection from
    // failWhenBlocked can end the login.
    login: (done: (answer: object) => void) => window.open('https://facebook.test/') && done(answer),
    api: (_path: string, _fields: object, done: (user: object) => void) => done({ id: '7' }),
  })

it.each([
  [
    'gives the token',
    { status: 'connected', authResponse: { accessToken: 'abc', userID: '7' } },
    { accessToken: { token: 'abc', userId: '7' } },
  ],
  ['gives nothing when the user closes it', { status: 'unknown' }, undefined],
])("in a browser Facebook's own login %s", async (_case, answer, result) => {
  playFacebook(answer)
  // Any truthy value passes for an opened window.
  vi.stubGlobal('open', () => window)
  expect(await login()).toEqual(result)
})

it('tells how to allow the window when the browser blocks it', async () => {
  playFacebook({})
  vi.stubGlobal('open', () => null)
  await expect(login()).rejects.toThrow('Allow pop-ups')
})
