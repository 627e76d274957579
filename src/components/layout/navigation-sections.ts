import { t } from '@/plugins/i18n'
import { isRecordAllowed, type RouteRecord } from '@/router/records'

export interface NavigationSection {
  title: string
  records: RouteRecord[]
}

const isListed = ({ meta }: RouteRecord) => !meta || (!meta.ignore && isRecordAllowed(meta))

/** What the user may see, in groups. A record that is left out opens none: those after it join the group before. */
export function getNavigationSections(records: RouteRecord[]): NavigationSection[] {
  const sections: NavigationSection[] = []
  for (const record of records.filter(isListed)) {
    const sectionKey = record.meta?.sectionKey
    const last = sections.at(-1)
    if (last && sectionKey === undefined) last.records.push(record)
    else sections.push({ title: sectionKey ? t(sectionKey) : '', records: [record] })
  }
  return sections
}
