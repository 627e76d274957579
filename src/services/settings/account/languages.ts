/** The interface's languages by their codes, each named in its own. */
const ACCOUNT_LANGUAGES: ReadonlyMap<string, string> = new Map([
  ['en', 'English'],
  ['es', 'Español'],
  ['fr', 'Français'],
  ['pt', 'Português'],
  ['de', 'Deutsch'],
])

/** For accounts with access to new features. */
export const ACCOUNT_LANGUAGES_BETA: ReadonlyMap<string, string> = new Map([
  ...ACCOUNT_LANGUAGES,
  ['ja', '日本語'],
])

const optionsOf = (languages: ReadonlyMap<string, string>) =>
  [...languages].map(([value, text]) => ({ text, value }))

export const ACCOUNT_LANGUAGES_OPTIONS = optionsOf(ACCOUNT_LANGUAGES)
export const ACCOUNT_LANGUAGES_OPTIONS_BETA = optionsOf(ACCOUNT_LANGUAGES_BETA)
