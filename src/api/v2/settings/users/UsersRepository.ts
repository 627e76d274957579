import { fieldsParams } from '@/api/fields'
import { Repository } from '@/api/Repository'

export interface UserRaw {
  changePasswordRequired?: boolean
  [field: string]: unknown
}

const PATH = 'api/v2/settings/users'
const bearer = (token: string) => ({ Authorization: `Bearer ${token}` })

class UsersRepository extends Repository {
  /** The user to whom a mailed link's token belongs. */
  retrieve(token: string) {
    return this.get<{ data: UserRaw }>(PATH, { headers: bearer(token) })
  }

  updatePartialBearer(token: string, user: UserRaw, fields: string[]) {
    return this.patch(PATH, user, { headers: bearer(token), params: fieldsParams(fields) })
  }
}

class UsersCredentialsRepository extends Repository {
  updateUserCredentials(userId: number, credentials: Record<string, unknown>, fields: string[]) {
    return this.patch<{ data: unknown }>(`${PATH}/${userId}/credentials`, credentials, {
      params: fieldsParams(fields),
    })
  }
}

export const usersRepository = new UsersRepository()
export const usersCredentialsRepository = new UsersCredentialsRepository()
