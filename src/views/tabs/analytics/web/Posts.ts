import type { TableData } from '@/services/analytics/common/table/models'
import { webService } from '@/services/analytics/web/WebService'
import { WEB } from '@/services/settings/brand/helpers/network.helpers'
import { urlService } from '@/services/url/URLService'
import { field, metric } from '@/views/tabs/analytics/common/table/columns'
import { postsPage } from '@/views/tabs/analytics/common/table/pages'

/** The list has no pictures: each comes from the post's own page. A row does without one that can't be had. */
async function findPicture(row: TableData) {
  if (!row.link || row.imageSrc) return
  row.imageSrc = (await urlService.scrapeUrl(row.link).catch(() => undefined))?.imageSrc
}

export default postsPage('Posts', 'evolution.web.posts.title', 'evolution.web.sections.website', () => ({
  network: WEB,
  dataProvider: {
    handler: webService.getPosts,
    imageUrlHandler: findPicture,
    columns: [
      field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
      metric('comments', 'number', 'evolution.tables.web.comments'),
      metric('pageViews', 'number', 'evolution.tables.web.pageviews'),
      metric('totalPageViews', 'number', 'evolution.tables.web.totalpageviews'),
    ],
  },
}))
