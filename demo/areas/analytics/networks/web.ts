/*
 * Offers the website's traffic and its blog as one network, with traffic figures only for accounts
 * whose site is counted.
 */
import { count } from '../measures.ts'
import type { Measure } from '../measures.ts'
import type { Network } from '../network.ts'
import { measuresOf } from '../posts.ts'
import { articlesOf, blog } from '../website/articles.ts'
import { isCounted } from '../website/site.ts'

function counted(name: string, typical: number): Measure {
  const measure = count(name, typical)
  // Gives undefined and not 0, so that an uncounted site differs from one without visits.
  return (account, days) => (isCounted(account) ? measure(account, days) : undefined)
}

export const pageViews = counted('webPageViews', 5700)
export const sessions = counted('webSessions', 1900)
export const visitors = counted('webVisitors', 1450)

/**
 * Not wrapped in `counted`: posts and comments need no counted site.
 */
const posts = measuresOf(blog)

export const web: Network = {
  key: 'web',
  connections: ['url'],
  timelines: {
    PageViews: pageViews,
    SessionsCount: sessions,
    Visitors: visitors,
    DailyPosts: posts.count,
    DailyComments: posts.comments,
  },
  answers: { posts: articlesOf },
}
