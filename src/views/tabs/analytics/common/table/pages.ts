/*
 * Binds the table sections to `sectionPage`, so that a page needs only its name, its text keys and
 * a `build` for the settings. The first three makers are for pages whose `build` expects no row.
 * The other two serve the detail of a row, where `build` can derive the filter from the row that
 * was tapped, as `campaignTimelinePage` does with the campaign's id.
 */
import type { TableData } from '@/services/analytics/common/table/models'
import type { TimelineDatasetProvider } from '@/services/analytics/common/timeline/models'
import type { Network } from '@/services/settings/brand/models'
import { sectionPage } from '@/views/tabs/analytics/common/section-page'
import type { TimelineSettings } from '@/views/tabs/analytics/common/timeline/models'
import CampaignsTableSection from './CampaignsTableSection.vue'
import CompetitorsTableSection from './CompetitorsTableSection.vue'
import type { CampaignsSettings, CompetitorsSettings, Filter, SubPageSettings, TableSettings } from './models'
import PostsTableSection from './PostsTableSection.vue'
import TableSectionModalPosts from './TableSectionModalPosts.vue'
import TableSectionModalTimeline from './TableSectionModalTimeline.vue'

/**
 * Takes a `Filter` as well, which the two makers below don't declare.
 */
export const postsPage = sectionPage<TableSettings & Filter>(PostsTableSection)
export const competitorsPage = sectionPage<TableSettings & CompetitorsSettings>(CompetitorsTableSection)
export const campaignsPage = sectionPage<TableSettings & CampaignsSettings>(CampaignsTableSection)

// The pages that a row's detail leads to. Their `build` gets the tapped row.
export const rowTimelinePage = sectionPage<TimelineSettings & SubPageSettings, TableData>(
  TableSectionModalTimeline,
)
/**
 * `SubPageSettings` makes the network required here, though `TableSettings` leaves it optional.
 */
export const rowPostsPage = sectionPage<TableSettings & SubPageSettings, TableData>(TableSectionModalPosts)

/** Series of an ads account, narrowed to the tapped campaign. */
export const campaignTimelinePage = (
  name: string,
  titleKey: string,
  network: Network,
  timelineDatasetProviders: TimelineDatasetProvider[],
) =>
  rowTimelinePage(name, titleKey, 'evolution.misc.campaign', campaign => ({
    network,
    filter: 'campaignid',
    filterValue: campaign.id,
    timelineDatasetProviders,
  }))
