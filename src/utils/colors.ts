/** "#ff0000" at 50 percent gives "rgba(255,0,0,0.5)". */
export function hexToRGBA(hex: string, opacity: number): string {
  const [red, green, blue] = [1, 3, 5].map(start => parseInt(hex.slice(start, start + 2), 16))
  return `rgba(${red},${green},${blue},${opacity / 100})`
}

const variable = (name: string) => getComputedStyle(document.body).getPropertyValue(name).trim()

/** One of the product's colours; empty when it has none of that name. */
export const customColorToHexColor = (name: string) => variable(`--qv-color-${name}`)

/** One of Ionic's colours. */
export const frameworkColorToHexColor = (name: string) => variable(`--ion-color-${name}`)

export const namedColorToHexColor = (name: string) =>
  customColorToHexColor(name) || frameworkColorToHexColor(name)

/** The palette of charts that name no colours. */
export const getDefaultHexColorsArray = () => [
  ...['blue', 'teal', 'pink', 'yellow', 'purple', 'cyan', 'red'].map(customColorToHexColor),
  frameworkColorToHexColor('medium'),
]
