/*
 * Derives the selectable account languages from one catalogue, as a map and as option lists, with
 * Japanese kept to the beta ones.
 */
import { LANGUAGES } from '@/catalogues/languages'

/** For accounts with access to new features. */
export const ACCOUNT_LANGUAGES_BETA: ReadonlyMap<string, string> = new Map(Object.entries(LANGUAGES))

export const ACCOUNT_LANGUAGES_OPTIONS_BETA = Array.from(ACCOUNT_LANGUAGES_BETA, ([value, text]) => ({
  text,
  value,
}))
export const ACCOUNT_LANGUAGES_OPTIONS = ACCOUNT_LANGUAGES_OPTIONS_BETA.filter(({ value }) => value !== 'ja')
