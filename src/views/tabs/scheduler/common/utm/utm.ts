import { addURLParams } from '@/utils/url/urlutils'

/** In the order of the form and of the link. `text` names the label in the catalogue. */
export const UTM_FIELDS = [
  { name: 'website', text: 'websiteUrl', required: true },
  { name: 'utm_source', text: 'campaignSource', required: true },
  { name: 'utm_medium', text: 'campaignMedium', required: true },
  { name: 'utm_campaign', text: 'campaignName', required: true },
  { name: 'utm_term', text: 'campaignTerm', required: false },
  { name: 'utm_content', text: 'campaignContent', required: false },
] as const

export type UtmValues = Record<(typeof UTM_FIELDS)[number]['name'], string>

const PARAMETERS = UTM_FIELDS.slice(1).map(({ name }) => name)

export function readUtmLink(link?: URL): UtmValues {
  const website = link && new URL(link)
  for (const name of PARAMETERS) website?.searchParams.delete(name)
  const values = PARAMETERS.map(name => [name, link?.searchParams.get(name) ?? ''])
  return { website: website?.href ?? '', ...Object.fromEntries(values) }
}

/** A phone's keyboard leaves a blank behind each word that it completes, and the link would end in "+". */
export const buildUtmLink = (values: UtmValues): string =>
  addURLParams(
    values.website,
    Object.fromEntries(PARAMETERS.map(name => [name, values[name].trim()]).filter(([, value]) => value)),
  )
