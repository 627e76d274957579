/*
 * Translates raw records of posts, photos and reviews into table rows, and a raw review also into
 * the object that the service returns for a single one. A null turns into undefined, so callers
 * have one kind of absence to handle.
 */
import { toFigure } from '@/services/analytics/common/figure'
import type { TableData } from '@/services/analytics/common/table/models'
import { present, rowDate } from '@/services/analytics/common/table/rows'
import { typeAndIcon } from '@/services/analytics/common/table/table.mappers'
import type { GmbPostRaw, GmbReview, GmbReviewRaw } from '@/services/analytics/gmb/models'

/**
 * The media format decides the type and the icon, so posts and photos need no mapper each.
 */
export const mapGmbPostRawToTableData = (raw: GmbPostRaw): TableData => ({
  ...typeAndIcon(raw.mediaFormat),
  date: rowDate(raw.created),
  text: raw.text ?? undefined,
  imageSrc: raw.photoUrl ?? undefined,
  metrics: present(raw, 'views'),
})

/**
 * Here replied stays as the service wrote it, while the mapper below makes it a boolean.
 */
export const mapGmbReviewRawToTableData = (raw: GmbReviewRaw): TableData => ({
  id: raw.name ?? undefined,
  type: 'REVIEW',
  date: rowDate(raw.created),
  title: raw.reviewerName ?? undefined,
  text: raw.text ?? undefined,
  imageSrc: raw.reviewerPhoto ?? undefined,
  metrics: {
    replied: raw.replied ?? undefined,
    replyComment: raw.replyComment ?? undefined,
    ...present(raw, 'starRating'),
  },
})

/**
 * An empty record is valid input: the strict comparison with 1 makes replied false and the rest
 * stays undefined.
 */
export const mapGmbReviewRawToGmbReview = (raw: GmbReviewRaw): GmbReview => ({
  id: raw.name ?? undefined,
  created: rowDate(raw.created),
  replied: raw.replied === 1,
  replyText: raw.replyComment ?? undefined,
  reviewerName: raw.reviewerName ?? undefined,
  reviewerPhoto: raw.reviewerPhoto ?? undefined,
  starRating: toFigure(raw.starRating),
  text: raw.text ?? undefined,
})
