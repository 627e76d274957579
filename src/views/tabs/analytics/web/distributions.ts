import type { Count, TrafficSource as Source } from '@/services/analytics/common/distribution/models'
import type { Country, PageView } from '@/services/analytics/web/models'
import { webService } from '@/services/analytics/web/WebService'
import { sectionPage } from '@/views/tabs/analytics/common/section-page'
import CountryPopover from './details/CountryPopover.vue'
import TrafficSourcePopover from './details/TrafficSourcePopover.vue'
import DistributionSection from './DistributionSection.vue'
import { countryCode, countryName, pageLabel, sourceLabel } from './labels'
import type { DistributionSettings } from './models'

const distributionPage = <Row extends Count>(
  name: string,
  titleKey: string,
  subtitleKey: string,
  settings: DistributionSettings<Row>,
) => sectionPage(DistributionSection)(name, titleKey, subtitleKey, () => settings)

export const PageViews = distributionPage<PageView>(
  'PageViews',
  'evolution.web.pageViews.title',
  'evolution.web.sections.traffic',
  { load: range => webService.getPageViews(range), look: { labelOf: pageLabel, decimals: 'always' } },
)

export const PageViewsToday = distributionPage<PageView>(
  'PageViewsToday',
  'evolution.web.pageViews.title',
  'evolution.web.sections.realTimeToday',
  { realTime: true, load: () => webService.getCurrentPageViewsToday(), look: { labelOf: pageLabel } },
)

export const TrafficSource = distributionPage<Source>(
  'TrafficSource',
  'evolution.web.trafficSource.title',
  'evolution.web.sections.traffic',
  {
    load: range => webService.getTrafficSources(range),
    look: { labelOf: sourceLabel, decimals: 'always' },
    async loadDetails(trafficSource, range) {
      if (!trafficSource.source) return undefined
      const trafficSourceDetails = await webService.getTrafficSourceDetails(range, trafficSource.source)
      return { popover: TrafficSourcePopover, props: { trafficSource, trafficSourceDetails } }
    },
  },
)

export const TrafficSourceToday = distributionPage<Source>(
  'TrafficSourceToday',
  'evolution.web.trafficSource.title',
  'evolution.web.sections.realTimeToday',
  { realTime: true, load: () => webService.getCurrentTrafficSource(), look: { labelOf: sourceLabel } },
)

export const VisitorCountries = distributionPage<Country>(
  'VisitorCountries',
  'evolution.web.countries.title',
  'evolution.web.sections.location',
  {
    load: range => webService.getCountriesDistribution(range),
    look: { labelOf: countryName, flagOf: countryCode },
    async loadDetails(country, range) {
      const cities = await webService.getCitiesDistribution(range, country.code)
      return { popover: CountryPopover, props: { country, cities } }
    },
  },
)

export const VisitorCountriesToday = distributionPage<Country>(
  'VisitorCountriesToday',
  'evolution.web.countries.title',
  'evolution.web.sections.realTimeToday',
  {
    realTime: true,
    load: () => webService.getCurrentCountriesDistribution(),
    look: { labelOf: countryName, flagOf: countryCode, captionKey: 'evolution.web.growth.boxes.visitors' },
  },
)
