import { expect, it } from 'vitest'
import {
  mapDateTimeInfoToZonedTime,
  mapDateToIso8601,
  mapZonedTimeToDateTimeInfo,
} from '@/services/range/dateTimeInfo.mappers'

it.each([
  ['2024-03-05T14:30:00', 'America/New_York', 'Europe/Madrid', '2024-03-05T20:30:00'],
  ['2024-03-05T14:30:00', 'Europe/Madrid', 'Asia/Tokyo', '2024-03-05T22:30:00'],
  // Its own offset decides, whatever the record's zone.
  ['2024-03-05T14:30:00Z', 'America/New_York', 'Europe/Madrid', '2024-03-05T15:30:00'],
  // America changes its clocks three weeks before Europe.
  ['2024-03-12T14:30:00', 'America/New_York', 'Europe/Madrid', '2024-03-12T19:30:00'],
  // Around the hour in which the device, in Madrid, changes its own clock.
  ['2026-10-25T02:30:00', 'Europe/London', 'UTC', '2026-10-25T02:30:00'],
  ['2026-10-25T02:30:00', 'Europe/London', 'Europe/London', '2026-10-25T02:30:00'],
  ['2026-03-29T02:30:00', 'America/New_York', 'UTC', '2026-03-29T06:30:00'],
  // An hour that is repeated, and one that is skipped.
  ['2026-11-01T01:30:00', 'America/New_York', 'UTC', '2026-11-01T05:30:00'],
  ['2026-03-08T02:30:00', 'America/New_York', 'UTC', '2026-03-08T07:30:00'],
  ['2024-03-05', 'Asia/Kolkata', 'UTC', '2024-03-04T18:30:00'],
  ['2024-03-05T14:30:00-0500', 'Asia/Tokyo', 'UTC', '2024-03-05T19:30:00'],
  ['2024-03-05T14:30:00', 'Mars/Olympus', 'UTC', '2024-03-05T13:30:00'],
  ['2024-03-05T14:30:00', 'UTC', 'Mars/Olympus', '2024-03-05T15:30:00'],
])('%s in %s is, in %s, %s', (dateTime, timezone, target, read) => {
  const zoned = mapDateTimeInfoToZonedTime({ dateTime, timezone }, target)
  expect(mapZonedTimeToDateTimeInfo(zoned, target)).toEqual({ dateTime: read, timezone: target })
})

it("reads a plain date by the device's clock", () => {
  expect(mapDateToIso8601(new Date('2024-03-05T14:30:00Z'))).toBe('2024-03-05T15:30:00')
})
