/*
 * Checks that the planner places posts by its own time zone, whatever zone the device is in. The
 * first group runs one scenario over nights on which clocks change, passing the day from view to
 * view. The second fixes the clock in May and covers a change of zone, a zone list that arrives
 * late, and a post created and edited on a device in Tokyo. Times are planned through the service,
 * and the tests read back the hours, days and requests that result.
 */
import { acceptButton, editorOf, openPost, postText } from './editing.ts'
import { alertOf, expect, test } from './fixtures.ts'
import { answer, button, day, days, post, POSTS, rows, shown, startsAt, switchView } from './planning.ts'

const BROOKLYN = 102

// Post times are in UTC and expectations in New York's time. On 2030-03-10 New York skips an hour:
// 06:30 UTC is 1:30 AM, but 07:30 UTC is already 3:30 AM. On 2030-11-03 it repeats one: 05:15 and
// 06:45 UTC are 1:15 and 1:45 AM in two different hours, so 1:00 AM is expected twice. The dot
// before AM or PM accepts any kind of space, including the narrow one that browsers may use.
for (const { device, night, now, times, expected } of [
  {
    device: 'Asia/Tokyo',
    night: '2030-03-10',
    now: '2030-03-11T03:00:00Z',
    times: ['2030-03-10T06:30:00', '2030-03-10T07:30:00', '2030-03-11T03:59:00'],
    expected: [/1:00.AM.*1:30.AM/, /3:00.AM.*3:30.AM/, /11:00.PM.*11:59.PM/],
  },
  {
    device: 'Asia/Tokyo',
    night: '2030-11-03',
    now: '2030-11-04T04:00:00Z',
    times: ['2030-11-03T05:15:00', '2030-11-03T06:45:00', '2030-11-04T04:59:00'],
    expected: [/1:00.AM.*1:15.AM/, /1:00.AM.*1:45.AM/, /11:00.PM.*11:59.PM/],
  },
  {
    // The device skips the hour in which the first post stands.
    device: 'Europe/Madrid',
    night: '2030-03-31',
    now: '2030-04-01T03:00:00Z',
    times: ['2030-03-31T06:30:00', '2030-04-01T03:59:00'],
    expected: [/2:00.AM.*2:30.AM/, /11:00.PM.*11:59.PM/],
  },
]) {
  test.describe(`on a device in ${device}`, () => {
    test.use({ timezoneId: device })

    test(`posts of ${night} stand at New York's time`, async ({ openAs, page, service, startAt }) => {
      // The moment is 11 PM of `night` in New York and already the next date on the device, so
      // 'Today' stands at `night` only if the device's date is not used.
      await startAt(now)
      await service.planAnswer(answer(times.map(time => post('Bagels', time, {}, 'UTC'))))
      await openAs('marta', '/tabs/scheduler/day', BROOKLYN)
      await startsAt(page, night)
      await expect(day(page, night).locator('header')).toContainText('Today')
      await expect(day(page, night).locator('.hour')).toHaveText(expected)

      // Each step hands the day on, and none may convert it again.
      await day(page, night).locator('header button').click()
      await switchView(page, 'Calendar')
      await expect(day(page, night)).toHaveAttribute('aria-current', 'date')
      // The `$` ends the name at the count, so a post that slipped over midnight into a
      // neighbouring day would show.
      await expect(day(page, night)).toHaveAccessibleName(new RegExp(`Facebook: ${times.length}$`))
      await day(page, night).click()
      await switchView(page, 'Agenda')
      await startsAt(page, night)
      await button(page, /^\w{3} \d+, 2030$/).click()
      await page.locator('ion-modal').getByText('Yesterday').click()
      // 'Yesterday' starts the list one day before `night`, which makes `night` the second entry.
      // Counted from the device's date it would come first.
      await expect(days(page).nth(1)).toHaveAttribute('data-day', night)
    })
  })
}

test.describe('in May', () => {
  test.beforeEach(({ startAt }) => startAt('2030-05-10T07:30:00Z'))

  test('a new time zone moves the posts, and the bar tells what is left', async ({
    openAs,
    page,
    service,
  }) => {
    // 1950 published posts leave the 50 that the bar shows, out of 2000.
    const counters = { data: { monthPublishedPostsByUser: 1950 } }
    await service.planAnswer({ path: 'api/v2/scheduler/counters', status: 200, body: counters })
    await service.planAnswer(answer([post('Lunch', '2030-05-11T14:00:00')]))
    await openAs('marta', '/tabs/scheduler/agenda?date=2030-06-20')
    await expect(shown(page)).toContainText('You can publish 50 more posts this month')

    await button(page, 'Europe/Madrid').click()
    // Home moves the picker to its first zone, Africa/Abidjan, which keeps UTC all year. Lunch at
    // 14:00 in Madrid's summer time, two hours ahead, thus moves to 12:00 PM.
    await page.getByRole('spinbutton').press('Home')
    await page.getByRole('button', { name: 'Accept' }).click()
    await expect(alertOf(page)).toContainText('Africa/Abidjan')
    await alertOf(page).getByRole('button', { name: 'Accept' }).click()
    // The clock started at 07:30 UTC and may run on during the test, so the last digit of the
    // minutes is left open.
    await expect(button(page, /Africa\/Abidjan 7:3/)).toBeVisible()
    await expect(rows(page)).toHaveText([/12:00.PM.*Lunch/])
    const starts = (await service.requests(POSTS)).map(({ query }) => new URLSearchParams(query).get('start'))
    // The date in the address counts for the first load only; the new zone must not make the
    // planner ask from there again.
    expect(starts.filter(start => start?.startsWith('2030-06-20'))).toHaveLength(1)
  })

  test('time zones that come late open no picker on another page', async ({ openAs, page, service }) => {
    const ZONES = 'api/admin/timezones'
    await service.planAnswer({ path: ZONES, hold: 'zones' })
    await openAs('marta', '/tabs/scheduler/agenda')
    await button(page, 'Europe/Madrid').click()
    await button(page, 'Back').click()
    await expect(page.locator('[data-day]')).toHaveCount(0)
    // Waiting begins before the release, or the answer could pass unnoticed.
    const answered = page.waitForResponse(response => response.url().includes(ZONES))
    await service.release('zones')
    await (await answered).finished()
    await shown(page).getByText('Agenda').click()
    await button(page, 'Europe/Madrid').click()
    // Exactly one: a picker left over from the abandoned tap would be a second.
    await expect(page.getByRole('spinbutton')).toHaveCount(1)
  })

  test.describe('from Tokyo', () => {
    test.use({ timezoneId: 'Asia/Tokyo' })

    test('a post added at an hour stands there, also after an edit', async ({ openAs, page }) => {
      await openAs('marta', '/tabs/scheduler/day', 105)
      // 11 PM is the last full hour of the day, so a shift of one hour forwards is enough to put
      // the post on 12 May.
      await day(page, '2030-05-11')
        .getByRole('button', { name: /^Create new post: 11:00.PM/ })
        .click()
      await postText(page).fill('Doors open late')
      await acceptButton(page).click()
      await expect(editorOf(page)).toHaveCount(0)
      await startsAt(page, '2030-05-11')

      await openPost(page, 'Doors open late')
      await postText(page).fill('Doors open later')
      await acceptButton(page).click()
      await expect(editorOf(page)).toHaveCount(0)
      // 'Doors open' fits the text before and after the edit, so a leftover of the old post would
      // appear as a second button.
      await expect(day(page, '2030-05-11').locator('button.post', { hasText: 'Doors open' })).toHaveText([
        /11:00.PM.*Doors open later/,
      ])
    })
  })
})
