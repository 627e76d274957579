/*
 * Checks, against the planned answers of a demo service, which field names and body go out when
 * credentials change, and how the status of an e-mail lookup becomes a yes, a no or a failure.
 */
import { expect, it } from 'vitest'
import { userService } from '@/services/settings/users/UserService'
import { useDemoService } from '@/test/service'

const demo = useDemoService()

it('changes the credentials that are given, not the proof that comes with them', async () => {
  const path = 'api/v2/settings/users/7/credentials'
  await demo.planAnswer({ path, status: 200, body: { data: {} } })
  // `userName` is there but undefined, so it must not be named in `fields`. The old password goes
  // into the body only.
  await userService.updateUserCredentials(7, { userName: undefined, password: 'new', oldPassword: 'old' })
  const [request] = await demo.requests(path)
  expect(request?.query).toBe('fields=password')
  expect(request?.body).toEqual({ password: 'new', oldPassword: 'old' })
})

it('takes only a missing user for a free e-mail address', async () => {
  const exists = async (status: number) => {
    await demo.planAnswer({ path: 'api/v2/settings/users', method: 'HEAD', status })
    return userService.userExistsWithEmail('ana@example.org')
  }
  expect([await exists(200), await exists(404)]).toEqual([true, false])
  // A 500 says nothing about the address, so it must reject instead of reading as free.
  await expect(exists(500)).rejects.toHaveProperty('response')
})
