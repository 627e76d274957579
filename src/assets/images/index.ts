/** The addresses of all pictures that the app brings along, by their path from this folder. */
export const images = import.meta.glob<string>('./**/*.{svg,png,jpg}', {
  eager: true,
  query: '?url',
  import: 'default',
})

/** The address of one of the app's own pictures, by its path in this folder: "icons/dot.svg". */
export function imageAddress(path: string): string {
  const address = images[`./${path}`]
  if (!address) throw new Error(`The app has no picture "${path}"`)
  return address
}
