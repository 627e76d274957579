/*
 * Drives the scheduler's Day, Agenda and Calendar views in a browser and checks what they show,
 * what they ask of the service and what they keep. Where answers are planned, this happens before
 * the app is opened, since a later plan would miss the first load. The tests of the May group
 * start at one fixed moment, so positions of days and hours can be counted from it. Locators are
 * looked up anew at each use, so one made before a change of view or brand finds the page that is
 * then in front.
 */
import { postText, savePost } from './editing.ts'
import { alertOf, expect, shiftClock, test } from './fixtures.ts'
import {
  answer,
  button,
  day,
  days,
  pickBrand,
  popover,
  post,
  POSTS,
  rows,
  shown,
  startsAt,
  switchView,
} from './planning.ts'

const AGENDA = '/tabs/scheduler/agenda'
/**
 * Madrid is two hours ahead of UTC in May, so it is 9:30 on 10 May there.
 */
const NOW = '2030-05-10T07:30:00Z'
const BROOKLYN = 102

test('the tab offers what the brand and its user can do', async ({ openAs, page }) => {
  await openAs('marta', '/tabs/scheduler')
  const entries = shown(page).locator('ion-item')
  await expect(entries).toHaveText(['Day', 'Agenda', 'Calendar', 'Notifications', 'Create new post'])
  await pickBrand(page, 'Sala Corcho')
  await expect(entries).toHaveText(['Day', 'Agenda', 'Calendar', 'Create new post'])
  await pickBrand(page, 'Hotel Miramar')
  await expect(entries).toHaveText(['Day', 'Agenda', 'Calendar'])

  await entries.first().click()
  // Waits until the hours are drawn. The count of zero that follows would otherwise pass on a page
  // that is still empty.
  await expect(shown(page).locator('.hour').first()).toBeVisible()
  await expect(button(page, /Create new post|Europe\/Madrid/)).toHaveCount(0)

  // The Day view is open for another brand here; the change to this one leads back to the start of
  // the tab.
  await pickBrand(page, 'Obrador Nube')
  await expect(page).toHaveURL(/scheduler$/)
  await shown(page).getByRole('link', { name: 'Pinterest' }).click()
  await expect(page).toHaveURL(/brand\/connections$/)
})

test.describe('in May', () => {
  // The promise of startAt is returned, so the clock is set before a test opens the app.
  test.beforeEach(({ startAt }) => startAt(NOW))

  test('a failed load fills its days once', async ({ openAs, page, service }) => {
    // This failure names no query and so meets the first load, from 10 May. The next one waits for
    // the week from 3 May, and the answer after them serves the repeated loads.
    await service.planAnswer({ path: POSTS, status: 500 })
    await service.planAnswer({ path: POSTS, status: 500, query: { start: '2030-05-03T00:00:00' } })
    await service.planAnswer(
      answer([post('Earlier', '2030-05-09T10:00:00'), post('Later', '2030-05-11T10:00:00')]),
    )
    await openAs('marta', AGENDA)
    await expect(days(page)).toHaveCount(7)
    await alertOf(page).getByRole('button', { name: 'Retry' }).click()
    await expect(rows(page)).toHaveText([/Later/])

    await button(page, 'Show previous week').click()
    await alertOf(page).getByRole('button', { name: 'Retry' }).click()
    // Both answers carried both posts, yet each stands here once: 9 May came with the earlier
    // week, while 11 May was in the list already.
    await expect(rows(page)).toHaveText([/Earlier/, /Later/])
    await startsAt(page, '2030-05-03')
  })

  test('a list too short to scroll goes on after a failure', async ({ openAs, page, service }) => {
    // Seven empty days do not fill the screen, so the list asks for the week from 17 May without
    // any scrolling and meets this failure.
    await service.planAnswer({ path: POSTS, status: 500, query: { start: '2030-05-17T00:00:00' } })
    await service.planAnswer(answer([]))
    await openAs('marta', AGENDA)
    await alertOf(page).getByRole('button', { name: 'Accept' }).click()
    await button(page, 'Retry').click()
    // Index 7 is the eighth day: 10 May plus 7 is 17 May, the first day of the week that had
    // failed.
    await expect(days(page).nth(7)).toHaveAttribute('data-day', '2030-05-17')
    await expect(button(page, 'Retry')).toHaveCount(0)
  })

  test('a pull returns to today, where a post has gone out meanwhile', async ({ openAs, page }) => {
    await openAs('marta', `${AGENDA}?date=2030-05-09`)
    const due = day(page, '2030-05-10').locator('button.post', { hasText: /10:30.AM/ })
    await expect(due).toHaveAccessibleName(/Pending/)
    // 9:00 UTC is 11:00 in Madrid, half an hour past the post that was due at 10:30.
    await page.request.post('/demo/clock', { data: { to: '2030-05-10T09:00:00Z' } })

    // Ionic feels a pull only once it has loaded this, sooner than any hand.
    await expect(shown(page).locator('ion-refresher')).not.toHaveJSProperty('gesture', undefined)
    await page.mouse.move(200, 300)
    await page.mouse.down()
    // The 500 pixels are covered in 20 moves of 25 each, so the page sees a drag and not a single
    // leap.
    await page.mouse.move(200, 700, { steps: 20 })
    await page.mouse.up()
    await startsAt(page, '2030-05-10')
    await expect(due).toHaveAccessibleName(/Published/)
    await expect(shown(page).locator('ion-refresher')).not.toHaveClass(/refresher-active/)
  })

  test('a view left open overnight begins at the new day, and then shows what is saved', async ({
    openAs,
    page,
  }) => {
    await openAs('marta', AGENDA)
    await startsAt(page, '2030-05-10')
    await day(page, '2030-05-12').locator('button.post').first().click()
    await postText(page).fill('Written overnight')
    // This is one day in milliseconds. Shifts add up: 10 May becomes 11 May here, and the 48 hours
    // further down make it 13 May.
    await page.evaluate(shiftClock, 24 * 3_600_000)
    // Whoever has never looked away keeps the list.
    await expect(day(page, '2030-05-11').locator('header')).toContainText('Today')
    await expect(day(page, '2030-05-10').locator('header')).not.toContainText('Today')
    await startsAt(page, '2030-05-10')
    // The tab is never really hidden; the event alone tells the app that its user is back. Only
    // then does the list move its start from 10 to 11 May.
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    await startsAt(page, '2030-05-11')
    // The editor has stayed open through the change of day. Its post lies on 12 May, and saving
    // takes the list there.
    await savePost(page)
    await expect(rows(page).filter({ hasText: 'Written overnight' })).toBeVisible()
    // The day of that post is no place to begin at for ever.
    await startsAt(page, '2030-05-12')
    await page.evaluate(shiftClock, 48 * 3_600_000)
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    await startsAt(page, '2030-05-13')
  })

  test('an open Day view follows the clock, and drops no hour under the eyes of its user', async ({
    openAs,
    page,
    service,
  }) => {
    await service.planAnswer(answer([post('Breakfast', '2030-05-10T09:45:00')]))
    await openAs('marta', '/tabs/scheduler/day')
    const hours = day(page, '2030-05-10').locator('.hour')
    await expect(hours.first()).toContainText(/9:00.AM.*Now/)
    const add = hours.first().getByRole('button', { name: /^Create new post/ })
    await expect(add).toBeVisible()

    await page.evaluate(shiftClock, 5 * 3_600_000)
    // 9:30 plus 5 hours is 14:30. With 9:00 at index 0, the hour of 2:00 PM is at index 5, so no
    // hour in between has been dropped yet.
    await expect(hours.nth(5)).toContainText(/2:00.PM.*Now/)
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    // The empty hours from 10:00 AM to 1:00 PM are gone now. 9:00 AM stays because of its post, so
    // 2:00 PM moves from index 5 to index 1.
    await expect(hours.nth(1)).toContainText(/2:00.PM.*Now/)
    await expect(hours.first()).toHaveText(/^9:00.AM9:45.AM.*Breakfast/)
    await expect(add).toHaveCount(0)
    // The pattern takes any minute from 30 to 39, which leaves room for the time the test itself
    // needs.
    await expect(button(page, /^Europe\/Madrid 2:3\d.PM/)).toBeVisible()
  })

  test('a late answer of another range or brand changes nothing', async ({ openAs, page, service }) => {
    // Such a plan fits only requests of brand 101 with this start. Its answer is kept back until
    // the service is told to release the same hold.
    const late = (start: string, hold: string) =>
      service.planAnswer({ ...answer([post('Late', start)]), query: { start, blogId: 101 }, hold })
    const arrives = async (start: string, hold: string) => {
      // Listening begins before the release, or the response could pass unseen. Callers give the
      // bare date, which is found in the URL however the colons of the time are encoded.
      const response = page.waitForResponse(each =>
        [start, 'blogId=101'].every(part => each.url().includes(part)),
      )
      await service.release(hold)
      // A response is reported before its body is complete, so finished waits for the rest.
      await (await response).finished()
    }
    await late('2030-05-03T00:00:00', 'range')
    await late('2030-05-12T00:00:00', 'brand')
    await service.planAnswer(answer([post('In time', '2030-05-13T18:00:00')]))
    await openAs('marta', AGENDA)
    await expect(rows(page)).toHaveCount(1)

    await button(page, 'Show previous week').click()
    await button(page, /^May 10, 2030$/).click()
    // Two days from 10 May is 12 May, so this sends the request that is held under 'brand'. The
    // one for the previous week is still open at this point.
    await page.locator('ion-modal').getByText('2 days from today').click()
    await expect(page.locator('ion-modal')).toHaveCount(0)
    await pickBrand(page, 'Lumbre Brooklyn')
    // 18:00 in Madrid is 12:00 in Brooklyn, six hours behind, so the row is shown in the time of
    // the new brand.
    await expect(rows(page)).toHaveText([/12:00.PM.*In time/])
    await expect(button(page, 'Show previous week')).toBeVisible()
    await arrives('2030-05-03', 'range')
    await arrives('2030-05-12', 'brand')
    // The two checks at the end hold even before a late answer is dealt with, so they could pass
    // too early. The way through the popover gives a wrong change time to show.
    await day(page, '2030-05-13').locator('header button').first().click()
    await expect(popover(page)).toContainText('Pending')
    await startsAt(page, '2030-05-10')
    await expect(rows(page)).toHaveText([/In time/])
  })

  test('earlier days come without a jump, later ones by scrolling', async ({ openAs, page, service }) => {
    const texts = ['Short', 'A text that runs over several lines. '.repeat(5)]
    // Ten posts fall on each of the 14 days from 3 to 16 May. As 14 is even, a day has either
    // short or long texts only, and the two kinds take turns, so the days differ in height.
    const posts = Array.from({ length: 140 }, (_, at) =>
      post(texts[at % 2]!, `2030-05-${String(3 + (at % 14)).padStart(2, '0')}T20:00:00`),
    )
    await service.planAnswer(answer(posts))
    await openAs('marta', AGENDA)
    // Seven days from 10 May with ten posts each make 70. The other 70 belong to the earlier week,
    // though the answer held them too.
    await expect(rows(page)).toHaveCount(70)

    // Notes the top of the row in every frame and hands back the live array, which goes on filling
    // after this call. A jump that is undone one frame later thus still widens the span that is
    // measured below.
    const tops = await rows(page)
      .first()
      .evaluateHandle(row => {
        const seen: number[] = []
        const look = () => {
          seen.push(row.getBoundingClientRect().top)
          requestAnimationFrame(look)
        }
        look()
        return seen
      })
    await button(page, 'Show previous week').click()
    await expect(rows(page)).toHaveCount(140)
    expect(await tops.evaluate(seen => Math.max(...seen) - Math.min(...seen))).toBeLessThan(2)

    await day(page, '2030-05-16').locator('button.post').last().scrollIntoViewIfNeeded()
    // The list begins at 3 May by now, so index 20 is 23 May, the last day of the third week.
    await expect(days(page).nth(20)).toHaveAttribute('data-day', '2030-05-23')
  })

  test('a filter holds in every view of its brand, and hidden views hold still', async ({
    openAs,
    page,
    service,
  }) => {
    const instagram = { providers: [{ network: 'instagram', status: 'PENDING' }] }
    await service.planAnswer(
      answer([
        post('Planned', '2030-05-11T10:00:00'),
        post('Photo', '2030-05-11T11:00:00', instagram),
        post('Idea', '2030-05-11T12:00:00', { draft: true }),
      ]),
    )
    await openAs('marta', AGENDA)
    await button(page, 'Filters').click()
    const networks = page.getByRole('region', { name: 'Network' })
    await page.getByRole('checkbox', { name: 'Draft' }).click()
    await networks.getByRole('button', { name: 'Uncheck all' }).click()
    // With every network unchecked the filter cannot be accepted; checking Facebook makes it valid
    // again. Draft stays off, which leaves out 'Idea' although it is a Facebook post.
    await expect(page.getByRole('button', { name: 'Accept' })).toBeDisabled()
    await networks.getByRole('checkbox', { name: 'Facebook' }).click()
    await page.getByRole('button', { name: 'Accept' }).click()
    await expect(rows(page)).toHaveText([/Planned/])

    await day(page, '2030-05-11').locator('header button').first().click()
    await switchView(page, 'Day')
    await expect(rows(page)).toHaveText([/Planned/])
    await pickBrand(page, 'Lumbre Brooklyn')
    await expect(rows(page)).toHaveCount(3)
    // The Agenda lies hidden beneath the Day view. A single entry means that only the view in
    // front has loaded the new brand; a request by the hidden one would add a second.
    const asked = (await service.requests(POSTS)).filter(({ query }) => query.includes(`blogId=${BROOKLYN}`))
    expect(asked.map(({ query }) => new URLSearchParams(query).get('end'))).toEqual(['2030-05-13T23:59:59'])

    await button(page, 'Back').click()
    await expect(shown(page).getByRole('heading', { level: 1 })).toHaveText('Agenda')
    // 10:00 in Madrid is 4:00 in Brooklyn. All three posts appear because the filter was set in
    // the other brand, where it still holds on return.
    await expect(rows(page)).toHaveText([/4:00.AM.*Planned/, /Photo/, /Idea/])
    await pickBrand(page, 'Café Lumbre')
    await expect(rows(page)).toHaveText([/10:00.AM.*Planned/])
  })

  test('Back retraces the way through the views, each at its day', async ({ openAs, page }) => {
    await openAs('marta', '/tabs/scheduler/calendar')
    await day(page, '2030-06-20').click()
    await switchView(page, 'Agenda')
    await day(page, '2030-06-21').locator('header button').first().click()
    await switchView(page, 'Calendar')
    // A calendar begins with the first of a month: 21 June leads to 1 June. The one that was
    // opened first still begins with 1 May, which the last Back shows.
    await startsAt(page, '2030-06-01')
    await button(page, 'Back').click()
    await startsAt(page, '2030-06-20')
    await button(page, 'Back').click()
    await startsAt(page, '2030-05-01')
  })

  test('best hours shade the day until they are switched off', async ({ openAs, page, service }) => {
    // Nothing may be said of them before they have come.
    await service.planAnswer({ path: 'api/stats/besttimes/*', hold: 'hours', times: 99 })
    await openAs('marta', '/tabs/scheduler/day')
    await button(page, 'Best hours').click()
    await service.release('hours')
    // press waits for the checkbox to exist, so Escape closes the popover only after the released
    // hours have come.
    await popover(page).getByRole('checkbox', { name: 'TikTok' }).press('Escape')
    await expect(popover(page)).toHaveCount(0)

    const shaded = shown(page).locator('.label[style*=background]')
    await expect(shaded.first()).toHaveAttribute('style', /tiktok/)
    await button(page, 'Best hours').click()
    // Unlike a click on the checkbox, one on the icon leaves Facebook as the only network: once it
    // is unchecked below, nothing is shaded any more.
    await popover(page).locator('ion-item', { hasText: 'Facebook' }).locator('ion-icon').click()
    await expect(shaded.first()).toHaveAttribute('style', /facebook/)

    await page.reload()
    await expect(shaded.first()).toHaveAttribute('style', /facebook/)
    await button(page, 'Best hours').click()
    await popover(page).getByRole('checkbox', { name: 'Facebook' }).click()
    await expect(shaded).toHaveCount(0)
  })

  test('threads and Rotaqueue posts say why they stay closed', async ({ openAs, page, service }) => {
    const at = '2030-05-10T18:00:00'
    await service.planAnswer(
      answer([
        post('Thread', at, { descendants: [post('More', at)] }),
        post('Hidden', at, { rotaqueueData: { id: 1, name: 'Evergreens' } }),
      ]),
    )
    await openAs('marta', AGENDA)
    await button(page, 'Thread').click()
    await expect(alertOf(page)).toContainText('Soon available!')
    // The alert lies over the list and has to go before the next post can be clicked.
    await alertOf(page).getByRole('button', { name: 'Accept' }).click()
    await button(page, 'Rotaqueue: Evergreens').click()
    await expect(alertOf(page)).toContainText('About editing rotaqueues')
  })
})
