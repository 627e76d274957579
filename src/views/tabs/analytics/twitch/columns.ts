/*
 * Builds the columns shared by the Twitch clip tables.
 */
import { field, metric } from '@/views/tabs/analytics/common/table/columns'

/**
 * Each call returns a new array, so pages never share column objects; only the views label varies.
 */
export const clipColumns = (viewsKey = 'evolution.tables.twitch.totalviews') => [
  field('date', 'date', 'common.date.date', { defaultOrderBy: true }),
  metric('game', 'string', 'evolution.tables.twitch.game', { reverseOrderBy: true }),
  metric('views', 'number', viewsKey),
]
