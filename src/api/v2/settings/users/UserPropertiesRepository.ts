/*
 * Reads and partly updates the stored properties of a user, both on the path that `path` builds
 * from the user's id.
 */
import { fieldsParams } from '@/api/fields'
import { Repository } from '@/api/Repository'

interface UserProperty {
  /**
   * The sole type in use, so even a date and time travels as text in `value`.
   */
  type: 'String'
  value: string
  description: string
}

export interface UserProperties {
  lastLoginFromMobileApp: { dateTime: UserProperty; timezone: UserProperty }
}

const path = (userId: number) => `api/v2/settings/users/${userId}/properties`

class UserPropertiesRepository extends Repository {
  find(userId: number) {
    return this.get<{ data: UserProperties }>(path(userId))
  }

  /**
   * The names in `fields` go into the query, apart from the values in the body, so a caller has to
   * keep the two in step.
   */
  updatePartial(userId: number, properties: Partial<UserProperties>, fields: string[]) {
    return this.patch(path(userId), properties, { params: fieldsParams(fields) })
  }
}

export const userPropertiesRepository = new UserPropertiesRepository()
