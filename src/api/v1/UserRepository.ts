/*
 * Reads the user's settings and, from a second endpoint, a body typed `unknown`, which callers
 * must narrow before use.
 */
import { Repository } from '@/api/Repository'
import type { UserSettingsRaw } from '@/services/settings/account/models'

class UserRepository extends Repository {
  user() {
    return this.get<UserSettingsRaw>('api/user/settings', { neverEmpty: true })
  }

  groot() {
    return this.get<unknown>('api/user/groot')
  }
}

export const user = new UserRepository()
