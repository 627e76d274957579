import { buildSettings } from '@/settings/build'

/** One row of a picker. */
export interface OfferedAccount {
  /** What binds it. */
  id: string
  name: string
  detail?: string
  picture?: string
}

export const facebookPagePicture = (pageId: string) =>
  `${buildSettings.facebook.graphApi}${encodeURIComponent(pageId)}/picture`

/** A location's name may itself hold the "::" that separates its fields. */
export const getAccountName = (value: string) => /::(.*)::/s.exec(value)?.[1] ?? value

export const getAccountAddress = (value: string) => value.split('::')[2] ?? value
