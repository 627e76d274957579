/** By namespace and key. Of deeper types the compiler would work out thousands of keys at each call. */
export type Messages = Record<string, Record<string, string>>

/** A language's files, each under its own name. */
export const byNamespace = (files: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(files).map(([path, texts]) => [path.replace(/.*\/|\.json$/g, ''), texts]),
  ) as Messages
