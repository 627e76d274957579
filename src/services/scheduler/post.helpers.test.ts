/*
 * Pins down the edges of the status helpers: the moment a pending post stops being editable, the
 * networks whose posts can count as sent, and the identifier that turns an error into a warning.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { mapDateTimeInfoToZonedTime } from '@/services/range/dateTimeInfo.mappers'
import { aPost } from '@/test/builders'
import { DRAFT, ERROR, PENDING, PUBLISHED } from './models'
import { isPostEditable, isPostStatusSent, isPostStatusWarningForNetwork } from './post.helpers'

const timezone = 'America/New_York'
const at = (dateTime: string) => mapDateTimeInfoToZonedTime({ dateTime, timezone }, timezone)
const setNow = () => vi.setSystemTime(at('2030-05-01T22:30:00').getTime())

afterEach(() => vi.useRealTimers())

// The clock stands at 22:30 in New York, so a pending post of 22:31 is still open while one of
// exactly 22:30 is not. For drafts and published posts the date changes nothing.
it.each([
  [PENDING, '2030-05-01T22:31:00', true],
  [PENDING, '2030-05-01T22:30:00', false],
  [DRAFT, '2029-01-01T00:00:00', true],
  [PUBLISHED, '2031-01-01T00:00:00', false],
])('%j on %s can be edited: %s', (status, date, editable) => {
  setNow()
  expect(isPostEditable(timezone, aPost({ status, date: at(date) }))).toBe(editable)
})

it('calls a post sent only when all of it went to the phone', () => {
  const posts = [
    aPost({ status: PUBLISHED, autoPublish: false, networks: ['instagram', 'tiktok'] }),
    aPost({ status: PUBLISHED, autoPublish: true, networks: ['instagram'] }),
    aPost({ status: PUBLISHED, autoPublish: false, networks: ['instagram', 'twitter'] }),
  ]
  expect(posts.map(isPostStatusSent)).toEqual([true, false, false])
})

it('makes a warning of an error whose publication exists', () => {
  const withId = (id?: number) => aPost({ statusDetailByNetwork: new Map([['gmb', { status: ERROR, id }]]) })
  // Zero counts as an identifier, because the helper compares with null instead of testing for
  // truth.
  expect([0, undefined].map(id => isPostStatusWarningForNetwork(withId(id), 'gmb'))).toEqual([true, false])
})
