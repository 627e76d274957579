/*
 * Lists the keywords of the whole Google Ads account, without images, using the table that a
 * campaign's keyword list is built from too.
 */
import { GOOGLE_ADS } from '@/services/settings/brand/helpers/network.helpers'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'
import { keywordsTable } from '@/views/tabs/analytics/googleAds/tables'

export default postsPage(
  'Keywords',
  'evolution.googleAds.keywords.list.title',
  'evolution.googleAds.sections.keywords',
  () => ({
    network: GOOGLE_ADS,
    imageComponent: 'none',
    dataProvider: keywordsTable(),
  }),
)
