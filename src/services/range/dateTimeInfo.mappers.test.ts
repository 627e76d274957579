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
])('%s in %s is, in %s, %s', (dateTime, timezone, target, read) => {
  const zoned = mapDateTimeInfoToZonedTime({ dateTime, timezone }, target)
  expect(mapZonedTimeToDateTimeInfo(zoned, target)).toEqual({ dateTime: read, timezone: target })
})

it("reads a plain date by the device's clock", () => {
  expect(mapDateToIso8601(new Date('2024-03-05T14:30:00Z'))).toBe('2024-03-05T15:30:00')
})
