/** The newer API names each changed field in a query parameter of its own. */
export const fieldsParams = (names: string[]) =>
  new URLSearchParams(names.filter(name => name !== '').map(name => ['fields', name]))
