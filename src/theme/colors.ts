export interface ThemeColor {
  light: string
  /** Without it the colour is the same in both schemes. */
  dark?: string
  /** Text on the colour is white except in these schemes. */
  blackText?: 'light' | 'dark' | 'both'
}

/** The colours that Ionic knows by itself. */
export const frameworkColors = {
  primary: { light: '#0080ff', dark: '#428cff' },
  secondary: { light: '#3dc2ff', dark: '#50c8ff', blackText: 'both' },
  tertiary: { light: '#5260ff', dark: '#6a64ff' },
  success: { light: '#2dd36f', dark: '#2fdf75', blackText: 'both' },
  warning: { light: '#ffc409', dark: '#ffd534', blackText: 'both' },
  danger: { light: '#eb445a', dark: '#ff4961' },
  dark: { light: '#222428', dark: '#f4f5f8', blackText: 'dark' },
  medium: { light: '#92949c', dark: '#989aa2' },
  light: { light: '#f4f5f8', dark: '#222428', blackText: 'light' },
} as const satisfies Record<string, ThemeColor>

/** The app's own colours: networks, kinds of document, the product and a palette for charts and labels. */
export const ownColors = {
  facebook: { light: '#1877f2' },
  instagram: { light: '#e53c5f' },
  twitter: { light: '#0f141a', dark: '#f0ebe5', blackText: 'dark' },
  linkedin: { light: '#0073b1' },
  pinterest: { light: '#e60023' },
  tiktok: { light: '#010101', dark: '#fefefe', blackText: 'dark' },
  'tiktok-ads': { light: '#010101', dark: '#fefefe', blackText: 'dark' },
  gmb: { light: '#3189f9' },
  youtube: { light: '#ff0000' },
  twitch: { light: '#6441a4' },
  'google-ads': { light: '#34a853' },
  web: { light: '#5f9ea0' },
  'file-pdf': { light: '#de231b' },
  'file-ppt': { light: '#f65314' },
  'file-doc': { light: '#295498' },
  quorvella: { light: '#3d3d3d' },
  info: { light: '#d9e5f0', blackText: 'both' },
  blue: { light: '#5c90a8' },
  teal: { light: '#52c79f', blackText: 'both' },
  pink: { light: '#c65880' },
  yellow: { light: '#e6a735', blackText: 'both' },
  purple: { light: '#895e8b' },
  cyan: { light: '#72c9da', blackText: 'both' },
  red: { light: '#b61f24' },
  green: { light: '#25927d' },
  sky: { light: '#92bccf', blackText: 'both' },
  slate: { light: '#5f5f5f', dark: '#757575' },
  charcoal: { light: '#252a30', dark: '#dad5cf', blackText: 'dark' },
  'inbox-gray': { light: '#f0f4fb', dark: '#2a2d33', blackText: 'light' },
  'inbox-blue': { light: '#467b93' },
} as const satisfies Record<string, ThemeColor>
