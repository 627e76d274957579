import { differenceInMinutes } from 'date-fns'
import { d, t, tc } from '@/plugins/i18n'
import type { TrafficSource } from '@/services/analytics/common/distribution/models'
import type { Country, PageView, VisitorSession } from '@/services/analytics/web/models'
import { readUrl } from '@/utils/url/urlutils'
import { countryLabel } from '@/views/tabs/analytics/common/chart/labels'

export const pageLabel = ({ url }: PageView) => url

export const sourceLabel = ({ source }: Pick<TrafficSource, 'source'>) =>
  source || t('evolution.web.trafficSource.direct')

/** Flags know capitals only. */
export const countryCode = ({ code }: Pick<Country, 'code'>) => code.toUpperCase()

export const countryName = ({ code }: Country) => countryLabel(code)

export const placeOf = ({ region, country }: Pick<VisitorSession, 'region' | 'country'>) =>
  [region, countryLabel(country)].filter(Boolean).join(', ')

/** An address without its query, fragment and credentials. No address at all means direct traffic. */
export function formatUrl(text?: string): string {
  const url = text && readUrl(text)
  return url && url.host ? `${url.protocol}//${url.host}${url.pathname}` : sourceLabel({ source: text })
}

/** The service's clock may be ahead of the device's. */
export function timeAgo(date: Date, now = new Date()): string {
  const mins = differenceInMinutes(now, date)
  if (mins < 1) return t('evolution.web.activity.fewSecondsAgo')
  return mins < 60 ? tc('evolution.web.activity.minutesAgo', mins, { mins }) : d(date, 'time')
}
