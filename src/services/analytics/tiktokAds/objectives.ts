/** The objectives that a list of several networks' campaigns names. */
export const objectives = [
  'REACH',
  'TRAFFIC',
  'APP_INSTALLS',
  'VIDEO_VIEWS',
  'CATALOG_SALES',
  'LEAD_GENERATION',
  'CONVERSIONS',
]
