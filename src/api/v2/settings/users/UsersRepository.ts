/*
 * Reads, updates and deletes user accounts. A user is addressed either by id in the path or by a
 * bearer token in the header, in which case the path has no id. Partial updates send the values in
 * the body and the names of the fields in the query.
 */
import { fieldsParams } from '@/api/fields'
import { Repository } from '@/api/Repository'

export interface UserRaw {
  changePasswordRequired?: boolean
  /**
   * Other fields are let through untyped, so a reader has to narrow them from `unknown` first.
   */
  [field: string]: unknown
}

const PATH = 'api/v2/settings/users'
const bearer = (token: string) => ({ Authorization: `Bearer ${token}` })

class UsersRepository extends Repository {
  /** The user to whom a mailed link's token belongs. */
  retrieve(token: string) {
    return this.get<{ data: UserRaw }>(PATH, { headers: bearer(token) })
  }

  find(userId: number) {
    return this.get<{ data: UserRaw }>(`${PATH}/${userId}`)
  }

  /** Refused with 404 when the address belongs to nobody. */
  checkIfUserWithEmailExists(email: string) {
    // A HEAD answer has no body, so the outcome lies in the status alone.
    return this.head(PATH, { params: { email } })
  }

  updatePartial(userId: number, user: UserRaw, fields: string[]) {
    return this.patch(`${PATH}/${userId}`, user, { params: fieldsParams(fields) })
  }

  /**
   * For a caller that has a token but no user id; otherwise it works like `updatePartial`.
   */
  updatePartialBearer(token: string, user: UserRaw, fields: string[]) {
    return this.patch(PATH, user, { headers: bearer(token), params: fieldsParams(fields) })
  }

  /**
   * The reason travels in the body of the DELETE request, which is passed as the `data` option.
   */
  destroy(userId: number, deletion: { reasonMessage: string }) {
    return this.delete<{ data: unknown }>(`${PATH}/${userId}`, { data: deletion })
  }
}

class UsersCredentialsRepository extends Repository {
  /**
   * Credentials have a path of their own below the user, apart from the profile fields of
   * `updatePartial`.
   */
  updateUserCredentials(userId: number, credentials: Record<string, unknown>, fields: string[]) {
    return this.patch<{ data: unknown }>(`${PATH}/${userId}/credentials`, credentials, {
      params: fieldsParams(fields),
    })
  }
}

export const usersRepository = new UsersRepository()
export const usersCredentialsRepository = new UsersCredentialsRepository()
