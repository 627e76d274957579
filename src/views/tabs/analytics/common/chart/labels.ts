/*
 * Each label looks up its text in a fixed letter case, but hands `textOr` the code as it came.
 */
import { textOr } from '@/plugins/i18n'

export const genderLabel = (code: string) =>
  textOr(`evolution.instagram.demographic.${code.toLowerCase()}`, code)
export const countryLabel = (code: string) => textOr(`countries.${code.toUpperCase()}`, code)
export const postTypeLabel = (type: string) => textOr(`evolution.misc.postType.${type.toUpperCase()}`, type)
