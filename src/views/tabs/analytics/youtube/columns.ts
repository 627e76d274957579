/*
 * Shared column sets for the tables of videos. Both are functions, so each call gives new arrays
 * and columns, and `videoColumns` spreads `reactionColumns` in between the watch times and the
 * shares. Competitor tables take the reactions alone.
 */
import { field, metric } from '@/views/tabs/analytics/common/table/columns'

export const reactionColumns = () => [
  metric('likes', 'number', 'evolution.tables.youtube.likes'),
  metric('dislikes', 'number', 'evolution.tables.youtube.dislikes'),
  metric('comments', 'number', 'evolution.tables.youtube.comments'),
]

export const videoColumns = () => [
  field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
  metric('views', 'number', 'evolution.tables.youtube.views'),
  metric('watchTimeSeconds', 'secs', 'evolution.tables.youtube.viewsMinutes'),
  metric('averageWatchTimeSeconds', 'secs', 'evolution.tables.youtube.avgViews'),
  ...reactionColumns(),
  metric('shares', 'number', 'evolution.tables.youtube.shares'),
]
