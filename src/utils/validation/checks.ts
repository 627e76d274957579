/** For a required text field, after its required rule, whose message an empty field shows. */
export const noSpacesOnly = {
  name: 'spaces-only',
  message: 'Field cannot contain spaces only',
  test: (value?: string | null): boolean => Boolean(value?.trim()),
}

/** Only the rough shape: the service is the judge of addresses. */
export const isValidEmail = (text: string): boolean => /^[^@]+@[^@]+$/.test(text)
