/*
 * Checks changes to the account, its password, its settings and its brands when answers are lost,
 * refused or late, or when another window has changed something. The main group starts from a
 * restored user; a test then plans the demo service's next answers, makes the change and compares
 * the account, the stored credentials and the requests sent. Calls made directly on admin play
 * another window: they change the service's data but not the app's state. Plans have to be made
 * before the call that they are meant for.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { admin } from '@/api/v1/AdminRepository'
import { accountService } from '@/services/settings/account/AccountService'
import { accountUpdatesService } from '@/services/settings/account/AccountUpdatesService'
import { statusManager } from '@/services/StatusManager'
import { stgAuthData, stgLastUserName } from '@/store/StorageManager'
import { useDemoService } from '@/test/service'

const demo = useDemoService()
/**
 * A function, so that each check reads the present account and not one that a save has replaced.
 */
const account = () => statusManager.getCurrentAccount().value
/**
 * An empty list proves that no save was sent, whatever the app's state says.
 */
const updates = () => demo.requests('api/admin/update-settings')

describe('a signed-in user', () => {
  beforeEach(async () => {
    await demo.signIn('marta')
    await accountService.loadAccount()
  })

  it('takes a new user name everywhere, once the old password is proven', async () => {
    // The third argument is the wanted user name, the fourth the one known so far; the old
    // password comes next and may be followed by a new one.
    const rename = (password: string) =>
      accountUpdatesService.updateAccountFullIdentification('Marta', 'Soler', 'mar', 'marta', password)

    await expect(rename('wrong')).rejects.toMatchObject({ kind: 'bad-credentials' })
    // The wrong password has to be noticed before the save, not by it.
    expect(await updates()).toEqual([])
    expect(account().username).toBe('marta')

    await rename('demo')
    expect(account().username).toBe('mar')
    expect(await stgAuthData.get()).toMatchObject({ userId: 1, userName: 'mar' })
    expect(await stgLastUserName.get()).toBe('mar')
    // Signing in with the new name shows that the service has it too, not just the app.
    await accountService.loginWithUsernameAndPassword('mar', 'demo')
  })

  it('signs in by the present name after an attempt without an answer and a refusal', async () => {
    const path = 'api/admin/update-settings'
    const rename = (name: string) =>
      accountUpdatesService.updateAccountFullIdentification('Marta', 'Soler', name, 'marta', 'demo')
    // carriedOut together with cut means that the service makes the change but its answer never
    // arrives.
    await demo.planAnswer({ path, carriedOut: true, cut: true })
    // The first status request passes and the second is cut, so the app cannot find out whether
    // the rename went through, and the call fails.
    await demo.planAnswer({ path: 'api/admin/userstatus', skip: 1, cut: true })
    await expect(rename('mar')).rejects.toBeDefined()
    await demo.planAnswer({ path, status: 400 })
    await expect(rename('m')).rejects.toMatchObject({ response: { status: 400 } })
    // The caller still gives "marta" as the old name although the service has "mar" by now.
    // Proving the password with the outdated name would fail.
    await rename('soler')
    expect(account().username).toBe('soler')
  })

  it('takes a new user name whose answer was lost, at once or at the next start', async () => {
    const loseAnswer = () =>
      demo.planAnswer({ path: 'api/admin/update-settings', carriedOut: true, cut: true })
    const rename = (name: string) =>
      accountUpdatesService.updateAccountFullIdentification(
        'Marta',
        'Soler',
        name,
        account().username,
        'demo',
      )
    await loseAnswer()
    // Succeeds despite the lost answer, because the status can still be asked for and shows the
    // new name.
    await rename('mar')
    expect(account().username).toBe('mar')

    await loseAnswer()
    await demo.planAnswer({ path: 'api/admin/userstatus', skip: 1, cut: true })
    await expect(rename('soler')).rejects.toBeDefined()
    // With the follow-up lost as well, the next restore takes the name from the service's status
    // and stores it.
    await accountService.loadAccount()
    expect(await stgAuthData.get()).toMatchObject({ userName: 'soler' })
    // Works only if the password is checked under "soler", the name that the restore has just
    // found.
    await rename('marta')
  })

  it('takes a new password whose answer was lost, at once or at the next try', async () => {
    const setPassword = (old: string, password: string) =>
      accountUpdatesService.updateAccountFullIdentification('Marta', 'Soler', 'marta', 'marta', old, password)
    // Two lost answers: one for the change to "second", one for the first try at "third".
    await demo.planAnswer({ path: 'api/admin/update-settings', carriedOut: true, cut: true, times: 2 })
    await setPassword('demo', 'second')

    // One token request passes and the next is cut. The service has "third" by then, but the app
    // cannot confirm it.
    await demo.planAnswer({ path: 'api/v2/settings/users/tokens', skip: 1, cut: true })
    await expect(setPassword('second', 'third')).rejects.toBeDefined()
    // The old password given here is no longer valid at the service; the repeated call must
    // recognise that the new one is already in place.
    await setPassword('second', 'third')
    await accountService.loginWithUsernameAndPassword('marta', 'third')
  })

  const rename = () => accountUpdatesService.updateAccountFullIdentification('M', 'S', 'mar', 'marta', 'demo')
  it.each([
    [
      'a surname',
      'user/settings',
      () => accountUpdatesService.updateAccountBasicIdentification(undefined, 'S'),
    ],
    ['a user name', 'user/settings', rename],
    ['a user name', 'v2/settings/users/tokens', rename],
  ])('leaves %s once somebody else has signed in during %s', async (_case, step, change) => {
    const path = `api/${step}`
    await demo.planAnswer({ path, hold: 'slow' })
    // The expectation is attached before the sign-out, so that the rejection finds a handler
    // whenever it comes.
    const failure = expect(change()).rejects.toBeDefined()
    // The setup has already made one request to this path; the second is the held one.
    await vi.waitFor(async () => expect(await demo.requests(path)).toHaveLength(2))
    accountService.logout()
    const next = await demo.signIn('finn')
    await demo.release('slow')
    await failure
    // Compared this way round, everything in storage must match the next user's sign-in, so
    // nothing of the first user's is left.
    expect(next).toMatchObject((await stgAuthData.get())!)
    expect(await updates()).toEqual([])
  })

  it('keeps the new token that comes with a save', async () => {
    const { apiPrivateToken } = account()
    // Puts a token in storage that differs from the restored one, so the check below passes only
    // if the save stores its own.
    await demo.signIn('marta')
    await accountUpdatesService.updateAccountBasicIdentification('Inés', undefined)
    expect((await stgAuthData.get())?.userToken).toBe(apiPrivateToken)
  })

  it('finds a new brand whose answer was lost', async () => {
    const before = account().brands!.length
    await demo.planAnswer({ path: 'api/admin/add-profile', carriedOut: true, status: 504 })
    await accountUpdatesService.addBrand()
    expect(account().brands).toHaveLength(before + 1)
    // The demo service's existing brands have ids such as 101 or 103; a higher one shows that the
    // new brand has become current.
    expect(statusManager.getCurrentBrand().value.id).toBeGreaterThan(1000)
  })

  it.each([
    ['was lost', 'simpleProfiles', 1, { cut: true }],
    ['came', 'simpleProfiles', 1, {}],
    ['came', 'profile', 0, {}],
  ])('adds no second brand when the answer %s and %s failed', async (_case, reload, skip, answer) => {
    const before = account().brands!.length
    await demo.planAnswer({ path: 'api/admin/add-profile', carriedOut: true, ...answer })
    // With a skip of 1 the first request for the list passes and the second, made after the brand
    // was added, fails.
    await demo.planAnswer({ path: `api/admin/${reload}`, skip, cut: true })
    await expect(accountUpdatesService.addBrand()).rejects.toBeDefined()
    // The brand of the failed call exists already, so this call has to find it instead of adding
    // another.
    await accountUpdatesService.addBrand()
    expect(account().brands).toHaveLength(before + 1)

    // Once the lost brand is found, the memory of it must be gone: this call adds a real second
    // one.
    await accountUpdatesService.addBrand()
    expect(account().brands).toHaveLength(before + 2)
  })

  it('takes no brand from another window for one whose request was lost', async () => {
    const before = account().brands!.length
    // Added before the app's attempt, so it must not pass for the result of the lost request.
    await admin.addBrand()
    await demo.planAnswer({ path: 'api/admin/add-profile', cut: true })
    await expect(accountUpdatesService.addBrand()).rejects.toBeDefined()
    await accountUpdatesService.addBrand()
    // One brand from the other window and one from the second try; taking the former for the lost
    // one would leave just one more.
    expect(account().brands).toHaveLength(before + 2)
  })

  it('asks for a brand again after a refusal, whatever another window has added since', async () => {
    const before = account().brands!.length
    // A refusal is a definite answer: nothing was created, so the next call has no lost brand to
    // look for and must send a new request.
    await demo.planAnswer({ path: 'api/admin/add-profile', status: 403 })
    await expect(accountUpdatesService.addBrand()).rejects.toBeDefined()
    await admin.addBrand()
    await accountUpdatesService.addBrand()
    expect(account().brands).toHaveLength(before + 2)
  })

  it('adds no brand for the next user when the first signs out during the look for a lost one', async () => {
    const ADD = 'api/admin/add-profile'
    const LIST = 'api/admin/simpleProfiles'
    await demo.planAnswer({ path: ADD, cut: true })
    // The look after the lost request fails too, which leaves the question open for the next call.
    await demo.planAnswer({ path: LIST, skip: 1, cut: true })
    await expect(accountUpdatesService.addBrand()).rejects.toBeDefined()

    // Earlier steps have asked for the list already, so the wait below counts from here.
    const asked = (await demo.requests(LIST)).length
    await demo.planAnswer({ path: LIST, hold: 'look' })
    const adding = accountUpdatesService.addBrand()
    await vi.waitFor(async () => expect(await demo.requests(LIST)).toHaveLength(asked + 1))
    statusManager.cleanStatusData()
    await demo.signIn('finn')
    await demo.release('look')
    await expect(adding).rejects.toBeDefined()
    // Only the first user's request was sent. Another after the release would carry the next
    // user's credentials.
    expect(await demo.requests(ADD)).toHaveLength(1)
  })

  it.each(['add-profile', 'profile'])(
    'adds a brand without taking the user away from one that they have gone to during %s',
    async step => {
      const path = `api/admin/${step}`
      const before = account().brands!.length
      const asked = (await demo.requests(path)).length
      // The plan holds a single request. In the case of "profile", the one that switchBrand makes
      // for 102 therefore gets through.
      await demo.planAnswer({ path, hold: 'slow', carriedOut: true })
      const adding = accountUpdatesService.addBrand()
      await vi.waitFor(async () => expect(await demo.requests(path)).toHaveLength(asked + 1))
      await accountService.switchBrand(
        account(),
        account().brands!.find(({ id }) => id === 102)!,
      )
      await demo.release('slow')
      // False tells the caller that the new brand was added to the list but did not become
      // current.
      expect(await adding).toBe(false)
      expect(statusManager.getCurrentBrand().value.id).toBe(102)
      expect(account().brands).toHaveLength(before + 1)
    },
  )

  it('keeps what a settings form leaves open, and everything when it is refused', async () => {
    // Undefined leaves a setting as it is: the time zone stays Europe/Madrid while the other two
    // change.
    await accountUpdatesService.updateAccountSettings('de', undefined, false)
    const changed = { defaultLanguage: 'de', timezone: 'Europe/Madrid', marketingNotifications: false }
    expect(account()).toMatchObject(changed)

    // One invalid value refuses the whole save, so the time zone and the notifications sent with
    // it must not change either.
    await expect(accountUpdatesService.updateAccountSettings('xx', 'Asia/Tokyo', true)).rejects.toMatchObject(
      {
        kind: 'bad-parameters',
      },
    )
    expect(account()).toMatchObject(changed)
  })

  it('leaves alone what has changed in another window since', async () => {
    await admin.updateAccountIdentification('Marta', 'Vidal', 'mar', '', 'demo')
    await admin.updateAccountSettings('de', 'Asia/Tokyo', false)

    // The app still has the old last name here. Sending that for the undefined argument would undo
    // "Vidal".
    await accountUpdatesService.updateAccountBasicIdentification('Inés', undefined)
    await accountUpdatesService.updateAccountSettings(undefined, 'Europe/Paris', undefined)
    const changed = {
      name: 'Inés',
      lastName: 'Vidal',
      username: 'mar',
      defaultLanguage: 'de',
      timezone: 'Europe/Paris',
      marketingNotifications: false,
    }
    expect(account()).toMatchObject(changed)

    await admin.updateAccountIdentification('Inés', 'Soler', 'msoler', '', 'demo')
    // Old and new name are equal, so only the password is meant to change. The service calls the
    // user "msoler" by now, and that name has to survive.
    await accountUpdatesService.updateAccountFullIdentification(
      undefined,
      undefined,
      'mar',
      'mar',
      'demo',
      'new',
    )
    await accountService.loginWithUsernameAndPassword('msoler', 'new')
    await accountService.loadAccount()
    expect(account()).toMatchObject({ ...changed, lastName: 'Soler', username: 'msoler' })
  })

  it('takes over a name and settings of which only the answer is lost', async () => {
    const path = 'api/admin/update-settings'
    await demo.planAnswer({ path, carriedOut: true, cut: true, times: 2 })
    await accountUpdatesService.updateAccountBasicIdentification('Marta', 'Solé')
    await accountUpdatesService.updateAccountSettings('de', undefined, false)
    expect(account()).toMatchObject({
      lastName: 'Solé',
      defaultLanguage: 'de',
      marketingNotifications: false,
    })

    // Cut without carriedOut: the change never happened. The service's data shows the old name, so
    // the call has to fail and the account stays as it was.
    await demo.planAnswer({ path, cut: true })
    const failure = accountUpdatesService.updateAccountBasicIdentification('Marta', 'Soler')
    await expect(failure).rejects.toMatchObject({ kind: 'unknown' })
    expect(account().lastName).toBe('Solé')
  })

  it('asks for the time zones once, and again after a failure', async () => {
    const path = 'api/admin/timezones'
    await demo.planAnswer({ path, status: 500 })
    await expect(accountUpdatesService.getTimezoneOptions()).rejects.toBeDefined()

    // Two calls at once share one request and get the very same list.
    const [options, same] = await Promise.all([
      accountUpdatesService.getTimezoneOptions(),
      accountUpdatesService.getTimezoneOptions(),
    ])
    expect(options).toContainEqual({ text: 'Europe/Madrid', value: 'Europe/Madrid' })
    expect(same).toBe(options)
    // The failed request and the shared one; a failure must not be kept as the answer.
    expect(await demo.requests(path)).toHaveLength(2)
  })
})

it('registers and sends reminders without credentials', async () => {
  await demo.signIn('marta')
  // The address is trimmed, but the password keeps its spaces, since they may be part of it.
  await accountUpdatesService.registerAccount(' anna@example.org ', ' secret ')
  await accountUpdatesService.forgotPassword(' anna@example.org ')

  const sent = [...(await demo.requests('registerAction')), ...(await demo.requests('feedback'))]
  expect(sent.map(({ body }) => body)).toEqual([
    { ihnmfelkg: 'anna@example.org', jkkjklfg: ' secret ' },
    { mail: 'anna@example.org', subject: 'remember' },
  ])
  // A user is signed in at this point, yet neither the query nor the header may carry a token.
  expect(sent.map(({ query, headers }) => `${query}${headers['x-qv-auth'] ?? ''}`)).toEqual(['', ''])
})
