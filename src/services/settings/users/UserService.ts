/*
 * Reads and changes users through two repositories, by user id or by a bearer token. Requests go
 * through the base class's `call`, or `callChange` for updates of a user, and the results are
 * unwrapped to their `data`. Updates are partial: next to the body goes a list of field names,
 * taken from the keys of what the caller passes, so a key that is present counts as a wish to
 * change it.
 */
import type { HttpError, HttpResponse } from '@/api/http'
import {
  type UserRaw,
  usersCredentialsRepository,
  usersRepository,
} from '@/api/v2/settings/users/UsersRepository'
import { BaseService } from '@/services/BaseService'

export type User = UserRaw

export interface UserCredentials {
  userName?: string
  password?: string
  /** Proofs of the right to change the others. */
  oldPassword?: string
  recoveryToken?: string
}

/**
 * Names that go along in the body but are kept out of the list of changed fields.
 */
const PROOFS = ['oldPassword', 'recoveryToken']

const mapUserRawToUser = (raw: UserRaw): User => ({ ...raw })

/** The newer API's users. It maps no failure: each caller has words of its own for them. */
class UserService extends BaseService {
  readonly logName = 'UserService'

  async getUser(userId: number) {
    return mapUserRawToUser((await this.call(() => usersRepository.find(userId))).data)
  }

  async getUserBearer(token: string) {
    return (await this.call(() => usersRepository.retrieve(token))).data
  }

  updateUser(userId: number, user: User) {
    const send = (fields: string[]) => usersRepository.updatePartial(userId, user, fields)
    return this.change(user, send, () => this.getUser(userId))
  }

  updateUserBearer(token: string, user: User) {
    const send = (fields: string[]) => usersRepository.updatePartialBearer(token, user, fields)
    return this.change(user, send, () => this.getUserBearer(token))
  }

  async deleteUser(userId: number, reasonMessage: string) {
    return (await this.call(() => usersRepository.destroy(userId, { reasonMessage }))).data
  }

  updateUserCredentials(userId: number, credentials: UserCredentials) {
    // `{ userName: undefined, password: 'new', oldPassword: 'old' }` gives `['password']`:
    // undefined values and proofs drop out here, while the credentials themselves are handed on
    // whole.
    const fields = Object.entries(credentials)
      .filter(([name, value]) => value !== undefined && !PROOFS.includes(name))
      .map(([name]) => name)
    return this.sendCredentials(userId, credentials, fields)
  }

  updateWhiteLabelEndUserCredentials(userId: number, credentials: UserCredentials) {
    // Both names are listed whatever the credentials hold, unlike above, where the list follows
    // the values that are given.
    return this.sendCredentials(userId, credentials, ['userName', 'password'])
  }

  async userExistsWithEmail(email: string) {
    try {
      await this.call(() => usersRepository.checkIfUserWithEmailExists(email))
      return true
    } catch (error) {
      // Only a 404 means that nobody has the address. An error without a response, such as a lost
      // connection, is thrown on, so that it can't pass for a free address.
      if ((error as HttpError).response?.status === 404) return false
      throw error
    }
  }

  private async change(
    user: User,
    send: (fields: string[]) => Promise<HttpResponse>,
    load: () => Promise<User>,
  ) {
    // Keys count even when their value is undefined. A user without keys sends nothing, and the
    // method still resolves.
    const fields = Object.keys(user)
    if (fields.length) await this.callChange(() => send(fields), user, load)
  }

  private async sendCredentials(userId: number, credentials: UserCredentials, fields: string[]) {
    const send = () => usersCredentialsRepository.updateUserCredentials(userId, { ...credentials }, fields)
    return (await this.call(send)).data
  }
}

export const userService = new UserService()
