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

const PROOFS = ['oldPassword', 'recoveryToken']

/** The newer API's users. It maps no failure: each caller has words of its own for them. */
class UserService extends BaseService {
  readonly logName = 'UserService'

  async getUserBearer(token: string) {
    return (await this.call(() => usersRepository.retrieve(token))).data
  }

  async updateUserBearer(token: string, user: User) {
    const fields = Object.keys(user)
    if (!fields.length) return
    const send = () => usersRepository.updatePartialBearer(token, user, fields)
    await this.callChange(send, user, () => this.getUserBearer(token))
  }

  async updateUserCredentials(userId: number, credentials: UserCredentials) {
    const fields = Object.entries(credentials)
      .filter(([name, value]) => value !== undefined && !PROOFS.includes(name))
      .map(([name]) => name)
    const send = () => usersCredentialsRepository.updateUserCredentials(userId, { ...credentials }, fields)
    return (await this.call(send)).data
  }
}

export const userService = new UserService()
