/*
 * Checks the storage code as a browser runs it, with the texts in `localStorage`. Most tests use
 * the exported entries, which share one manager and so one queue; those about the migration or
 * about a key of their own build a new `StorageManager`, whose constructor queues a migration
 * before anything else. Writing to `localStorage` directly stands for another window or an earlier
 * run, since it passes by both the queue and the window's memory of its own user and brand.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { preferences } from '@/platform/preferences'
import {
  addMutedAlert,
  getByKey,
  isAlertMuted,
  stgAuthData,
  stgBlogId,
  stgDeveloperData,
  stgInboxFilterNetworks,
  stgMutedAlerts,
  stgRangeConfig,
  StorageManager,
} from '@/store/StorageManager'
import { StorageObject } from '@/store/StorageObject'

const stored = (key: string) => localStorage.getItem(`CapacitorStorage.${key}`)
const store = (key: string, text: string) => localStorage.setItem(`CapacitorStorage.${key}`, text)

beforeEach(() => void vi.restoreAllMocks())

it('takes a key without a text for absent, and removes it without complaint', async () => {
  store('blogId', '')
  expect(await stgBlogId.get()).toBeUndefined()
  await stgBlogId.clear()
  expect(await stgBlogId.get()).toBeUndefined()
})

it('serves requests in the order in which they were issued', async () => {
  void stgBlogId.set(1)
  const first = stgBlogId.get()
  void stgBlogId.set(2)
  // `set(2)` has dropped the shared read that `first` waits for, so this one queues its own and
  // can't be handed the 1.
  const second = stgBlogId.get()
  void stgBlogId.clear()
  expect(await Promise.all([first, second, stgBlogId.get()])).toEqual([1, 2, undefined])
})

it("keeps to this window's brand and user when another one stores its own", async () => {
  const ana = { userId: 7, userName: 'ana', userToken: 'old' }
  await Promise.all([stgBlogId.set(1), stgAuthData.set(ana)])
  store('blogId', '2')
  store('authData', JSON.stringify({ ...ana, userToken: 'new' }))
  // The brand comes from the window's own memory, 1, without a look at the store, while `get`
  // reports the stored 2.
  expect([await stgBlogId.getReadable(), await stgBlogId.get()]).toEqual([1, 2])
  // The user's id is still 7, so the newer token of the other window is taken over.
  expect(await stgAuthData.getReadable()).toEqual({ ...ana, userToken: 'new' })

  const bo = JSON.stringify({ ...ana, userId: 8 })
  store('authData', bo)
  expect(await stgAuthData.getReadable()).toBeUndefined()
  // The stored id 8 isn't this window's 7, so the callback never runs and the text stays as it is.
  await stgAuthData.update(data => data && { ...data, userToken: 'late' })
  // `clear` takes the window's id before it forgets it; that is how it knows the stored values
  // belong to others.
  await Promise.all([stgBlogId.clear(), stgAuthData.clear()])
  expect([stored('blogId'), stored('authData')]).toEqual(['2', bo])
  expect([await stgBlogId.getReadable(), await stgAuthData.getReadable()]).toEqual([undefined, undefined])
})

it('shares one platform read among waiting reads, but no copy of the value', async () => {
  await stgMutedAlerts.set(['changeBrandHint'])
  const read = vi.spyOn(preferences, 'get')
  const [one, other] = await Promise.all([stgMutedAlerts.get(), stgMutedAlerts.get(), stgMutedAlerts.get()])
  expect(read).toHaveBeenCalledTimes(1)
  // The waiting reads share the text, and each parses it for itself, so changing one list can't
  // alter another.
  expect(one).not.toBe(other)
  await stgMutedAlerts.get()
  expect(read).toHaveBeenCalledTimes(2)
})

it('carries the values of the previous format over before the first read, and only once', async () => {
  localStorage.setItem('_cap_blogId', '41')
  localStorage.setItem('_cap_lastUserName', '"old"')
  store('lastUserName', '"new"')
  localStorage.setItem('log', 'info')
  const log = vi.spyOn(console, 'info').mockReturnValue()

  const next = new StorageManager()
  // Both reads wait behind the migration. `blogId` has no newer value and is carried over;
  // `lastUserName` has one, which wins and is counted as existing.
  expect(await Promise.all([next.getObject('blogId'), next.getObject('lastUserName')])).toEqual([41, 'new'])
  expect(Object.keys(localStorage).filter(key => key.startsWith('_cap_'))).toEqual([])

  await new StorageManager().getItem('blogId')
  const lines = log.mock.calls.map(line => line.join(' '))
  expect(lines[0]).toContain('Migrated 1 keys of 1 existing keys')
  expect(lines[1]).toContain('Migrated 0 keys of 0 existing keys')
})

it('starts all the same when the migration fails', async () => {
  // Must be set before the manager is built, as the constructor queues the migration. The failure
  // is caught inside that step, and the read behind it goes on.
  vi.spyOn(preferences, 'migrate').mockRejectedValue(new Error('no'))
  store('blogId', '7')
  expect(await new StorageManager().getObject('blogId')).toBe(7)
})

it('names the key of an unreadable value, never the value, and removes it only where asked', async () => {
  store('authData', '{"userToken":"s3cret"')
  await expect(stgAuthData.get()).rejects.toThrow('Item "authData" is not valid JSON')
  expect(stored('authData')).toContain('s3cret')

  const log = vi.spyOn(console, 'warn').mockReturnValue()
  expect(await stgAuthData.getReadable()).toBeUndefined()
  expect(stored('authData')).toBeNull()
  // The warning includes the error itself, so this holds only while `parse` replaces the parser's
  // message by its own.
  expect(log.mock.calls.join()).not.toContain('s3cret')
})

// All four are valid JSON, so they pass `parse`: `null` is turned down before the shape check
// could fail on it, the others by the check itself, the last because "soon" is no date.
it.each([
  ['{}', stgDeveloperData],
  ['null', stgDeveloperData],
  ['{"fixedRange":{}}', stgRangeConfig],
  ['{"fixedRange":{"start":"2026-01-01T00:00:00+01:00","end":"soon"}}', stgRangeConfig],
])('takes %s, which would stop the start, for absent', async (text, entry) => {
  store(entry.key, text)
  expect(await entry.getReadable()).toBeUndefined()
})

it('keeps what a sign-in writes while an unreadable value is being found out', async () => {
  store('authData', '{')
  // The first read sees the torn text, but the step that may remove it is queued behind the
  // sign-in and reads again, so it finds the new credentials.
  const reading = stgAuthData.getReadable()
  const signIn = { userId: 7, userName: 'ana', userToken: 't' }
  void stgAuthData.set(signIn)
  expect(await reading).toEqual(signIn)
  expect(await stgAuthData.get()).toEqual(signIn)
})

it('loses no change when updates overlap', async () => {
  const counts = new StorageObject<Record<string, number>>('counts', new StorageManager())
  // Each update reads and writes within one step of the queue, so b starts from { a: 1 } and c
  // from { a: 1, b: 1 }.
  await Promise.all(['a', 'b', 'c'].map(name => counts.update((now = {}) => ({ ...now, [name]: 1 }))))
  expect(await counts.get()).toEqual({ a: 1, b: 1, c: 1 })
  await counts.update(() => undefined)
  expect(stored('counts')).toBeNull()
})

it('mutes a hint once', async () => {
  expect(await isAlertMuted('changeBrandHint')).toBe(false)
  const write = vi.spyOn(preferences, 'set')
  expect(await Promise.all([addMutedAlert('changeBrandHint'), addMutedAlert('changeBrandHint')])).toEqual([
    true,
    false,
  ])
  // The second call returns the list unchanged, and equal JSON texts are not written again.
  expect(write).toHaveBeenCalledTimes(1)
  expect(await isAlertMuted('changeBrandHint')).toBe(true)
})

it('tells a null member from a missing one', async () => {
  const entry = new StorageObject<Record<string, string | null>>('members', new StorageManager())
  await entry.set({ 4: null })
  expect([await getByKey(entry, 4), await getByKey(entry, 5)]).toEqual([null, undefined])
  expect(await getByKey(stgInboxFilterNetworks, 4)).toBeUndefined()
})
