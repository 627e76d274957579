/*
 * Walks through connecting and disconnecting networks on the Connections screen, in a browser and
 * on both phone platforms, and through the ways in which this can fail. The user helper hides
 * whether a login runs in a popup or on a phone, so the same steps serve each platform. Several
 * tests change connections behind the page's back with changeConnection, or plan failing and held
 * answers, to see that the screen follows the service and not its own older state. Recorded
 * requests and events confirm what was really asked for.
 */
import { CONNECTIONS, EMPTY_BRAND, test } from './connecting.ts'
import { alertOf, expect } from './fixtures.ts'

for (const platform of ['web', 'android', 'ios'] as const) {
  test.describe(platform, () => {
    test.use({ platform })

    test("every network of the service's page is connected and disconnected", async ({
      openAs,
      page,
      phone,
      service,
      user,
    }) => {
      test.slow()
      await openAs('marta', '/tabs/settings/brand', EMPTY_BRAND)
      await page.getByText('Connections').click()
      // Each entry holds the network's name, the line that tells two rows apart, the account to
      // pick and the text expected afterwards. An empty pick means that the network connects
      // without a picker.
      for (const [name, line, picked, shown] of [
        ['Twitter', '', '', 'obradornube'],
        ['Pinterest', '', '', 'obradornube'],
        ['TikTok', 'personal', '', 'Personal account'],
        ['TikTok', 'business', '', 'Company account'],
        ['YouTube', '', '', 'Obrador Nube'],
        ['Twitch', '', '', 'obradornube'],
        ['LinkedIn', '', 'Obrador Nube', 'PageObrador Nube'],
        ['LinkedIn', '', 'Alex Romero', 'Personal accountAlex Romero'],
        ['Google Business Profile', '', 'Obrador Nube Delivery', 'LocationObrador Nube Delivery'],
        ['Google Ads', '', 'Obrador Nube Ads', 'Obrador Nube Ads'],
        ['TikTok Ads', '', 'Obrador Nube Seasonal Ads', 'Obrador Nube Seasonal Ads'],
      ] as const) {
        await user.authorize(user.row(name, line))
        if (picked) await user.pick(picked)
        await expect(user.row(name)).toContainText([shown])
        // The check above would accept further rows beside the right one. The count matters for
        // TikTok, whose two rows must become one once either kind is connected.
        await expect(user.row(name)).toHaveCount(1)
        await user.expectIdle()
        // Disconnecting within the round gives the next entry an empty row again, which the second
        // entries for TikTok and LinkedIn rely on.
        await user.disconnect(user.row(name))
        await expect(user.row(name, line)).toContainText('Connect ')
      }

      // Finds the first such event, which belongs to Twitter as the first entry of the list.
      expect(
        (await service.events()).find(({ event }) => event === 'Connection - Clicked')?.properties,
      ).toEqual({
        network: 'Twitter',
        featureGroup: 'Settings',
        connectionAction: 'Connect',
      })
      if (platform === 'web') return
      const asked = await phone.calls('AppTrackingTransparency.requestPermission')
      // On iOS the permission must have been asked for at least once, on Android not at all.
      expect(asked.length > 0).toBe(platform === 'ios')
    })

    test("Facebook's connections are made and removed", async ({ openAs, page, phone, user }) => {
      test.slow()
      // A refusal stops nothing.
      if (platform === 'ios') {
        await phone.answer('AppTrackingTransparency.requestPermission', { value: { status: 'denied' } })
      }
      await openAs('marta', CONNECTIONS, EMPTY_BRAND)
      // Without a second argument the Facebook row matches both the page and the group line while
      // nothing is connected, and the single row that is left afterwards. The locators are
      // resolved at each use, so they stay valid through all the changes below.
      const [facebook, instagram, ads] = [
        user.row('Facebook'),
        user.row('Instagram'),
        user.row('Facebook Ads'),
      ]

      await user.logIn(user.row('Facebook', 'Connect group'))
      await user.pick('Friends of Obrador Nube')
      await expect(facebook).toHaveText([/GroupFriends of Obrador Nube/])
      await user.disconnect(facebook)

      await user.logIn(user.row('Facebook', 'Connect page'))
      await user.pick('Obrador Nube')
      await expect(instagram).toContainText('obradornube')
      await user.logIn(ads)
      await user.pick('Obrador Nube Ads')
      // Removing the page takes Instagram along, and the question has to say so. The ads
      // connection stands on its own and stays until it is removed itself.
      await user.disconnect(facebook, 'your Instagram connection will be removed as well')
      await expect(instagram).toContainText('Connect professional account')
      await expect(ads).toContainText('Obrador Nube Ads')
      await user.disconnect(ads)

      await instagram.click()
      const advice = alertOf(page).locator('.alert-message')
      // The difference is the part of the text that would need scrolling; 0 means that the whole
      // advice is visible.
      expect(await advice.evaluate(({ clientHeight, scrollHeight }) => scrollHeight - clientHeight)).toBe(0)
      await user.logIn(alertOf(page).getByRole('button', { name: 'Connect' }))
      // Not done with pick, which waits for the picker to go away: after the page has been chosen,
      // the picker goes on to the Instagram account.
      await user.picker.getByRole('button', { name: 'Connect: Obrador Nube Events' }).click()
      await user.pick('obradornubeworkshops')
      await expect(instagram).toContainText('obradornubeworkshops')
      await user.disconnect(instagram)
      // The other way round nothing is taken along: the page chosen for Instagram's sake stays
      // connected.
      await expect(facebook).toHaveText([/PageObrador Nube Events/])
      await expect(page.getByText(/^Connect (professional|ads) account$/)).toHaveCount(4)
    })
  })
}

test.describe('on an iPhone that refuses tracking', () => {
  test.use({ platform: 'ios' })

  test("Facebook's login gives no token, and the user learns why", async ({ openAs, phone, user }) => {
    await phone.answer('AppTrackingTransparency.requestPermission', { value: { status: 'denied' } })
    // The login itself succeeds but brings no token. The row is tapped directly below because
    // logIn would plan an answer with a token and so replace this one.
    await phone.answer('SocialLogin.login', {
      value: { result: { accessToken: null, isLimitedLogin: true } },
    })
    await openAs('marta', CONNECTIONS, EMPTY_BRAND)
    await user.row('Facebook Ads').click()
    await user.answer('Tracking permission is required to connect to Facebook. Allow it in Settings')
    await user.expectIdle()
  })
})

test('a page that brings Instagram along shows at once in brand picker and tabs', async ({
  openAs,
  page,
  user,
}) => {
  await openAs('marta', '/tabs/analytics', EMPTY_BRAND)
  await page.getByText('Connect new network').click()
  await user.row('Instagram').click()
  await user.logIn(alertOf(page).getByRole('button', { name: 'Connect' }))
  await expect(user.picker).toBeVisible()
  // Instagram's own round asks for the login once more.
  await user.logIn(user.picker.getByRole('button', { name: 'Connect: Obrador Nube', exact: true }), 'Fail')
  await user.expectIdle()

  await page.getByRole('button', { name: 'Change brand' }).click()
  const brand = user.picker.locator('ion-item', { hasText: 'Obrador Nube' })
  // Two logos, for the page and for Instagram, must show without a reload in between.
  await expect(brand.locator('ion-icon[name^=logo-]')).toHaveCount(2)
  await user.cancelPicker()
  await page.getByRole('tab', { name: 'Analytics' }).click()
  await expect(page.getByText('Connected networks')).toBeVisible()
})

test('the question before a removal names everything that goes, also what was connected elsewhere since', async ({
  openAs,
  page,
  service,
  user,
}) => {
  // Taken away before the page loads and given back after it has been drawn, so the screen still
  // believes that Instagram is not connected.
  await service.changeConnection({ brandId: 101, disconnect: 'instagram' })
  await openAs('marta', CONNECTIONS, 101)
  await expect(user.row('Instagram')).toContainText('Connect professional account')
  await service.changeConnection({ brandId: 101, connect: 'instagram' })
  await user.row('Facebook').click()
  await expect(alertOf(page)).not.toContainText('Instagram')
  // Agreeing to the outdated question removes nothing yet. A second question comes up that names
  // Instagram, and only the answer to that one counts.
  await alertOf(page).getByRole('button', { name: 'Disconnect' }).click()
  await expect(alertOf(page)).toContainText('your Instagram connection will be removed as well')
  await user.answer('Friends of Café Lumbre', 'Disconnect')
  // Page, group and professional account are all on offer again, which makes three.
  await expect(page.getByText(/^Connect (page|group|professional account)$/)).toHaveCount(3)
})

test('of two kinds of account the one is removed that is connected by now', async ({
  openAs,
  page,
  service,
  user,
}) => {
  await openAs('marta', CONNECTIONS, 101)
  await expect(user.row('TikTok')).toContainText('Company account')
  // The account changes from the company kind to the personal one while the row still shows the
  // former.
  await service.changeConnection({ brandId: 101, disconnect: 'tiktok' })
  await service.changeConnection({ brandId: 101, connect: 'tiktok' })
  await user.row('TikTok').click()
  // The first agreement was given for the company account, which is gone. The row is brought up to
  // date and the question is put again for the personal one.
  await alertOf(page).getByRole('button', { name: 'Disconnect' }).click()
  await expect(user.row('TikTok')).toContainText('Personal account')
  await alertOf(page).getByRole('button', { name: 'Disconnect' }).click()
  await expect(user.row('TikTok')).toHaveCount(2)
  const asked = await service.requests('api/connections/*')
  // A single removal, and for the personal kind; the outdated agreement must not have sent one for
  // the other.
  expect(asked.filter(({ method }) => method === 'DELETE')).toMatchObject([
    { path: 'api/connections/tiktok' },
  ])
})

test('a double tap opens one page, and the row is busy until the brand tells what came of it', async ({
  openAs,
  page,
  service,
  user,
}) => {
  await openAs('marta', '/tabs/settings/brand', EMPTY_BRAND)
  await page.getByText('Connections').click()
  for (const [name, picked] of [
    ['Twitch', ''],
    ['Google Ads', 'Obrador Nube Ads'],
  ] as const) {
    const row = user.row(name)
    // The second tap falls when the window has been asked for and isn't there yet.
    await row.evaluate((element: HTMLElement) => {
      // Wraps window.open for one call: it puts the original back, plans a second tap 100 ms later
      // and then opens the window. Binding keeps the original working when it is called through
      // the variable.
      const open = window.open.bind(window)
      window.open = (...request) => {
        window.open = open
        setTimeout(() => element.click(), 100)
        return open(...request)
      }
    })
    const popup = await user.open(row)
    await user.expectIdle()
    // The profile is held, so the row has to stay busy after the window has closed. Releasing it
    // lets the row show the result or the picker open.
    await service.planAnswer({ path: 'api/admin/profile', hold: name })
    await user.finish(popup)
    await expect(row.locator('ion-spinner')).toBeVisible()
    await service.release(name)
    if (picked) await user.pick(picked)
    // Fits both 'obradornube' from Twitch and 'Obrador Nube Ads'.
    await expect(row).toContainText(/Obrador ?Nube/i)
    await user.expectIdle()
  }
  const clicked = (await service.events()).filter(({ event }) => event === 'Connection - Clicked')
  // Two rows were used, so two clicks and two opened pages; the extra taps may add to neither.
  expect(clicked).toHaveLength(2)
  expect(await service.requests('socialConnection')).toHaveLength(2)
})

test('without the right to edit nothing reacts', async ({ openAs, page, user }) => {
  await openAs('marta', CONNECTIONS, 201)
  await expect(user.row('YouTube')).toContainText('Brandt & Töchter')
  await user.row('YouTube').click()
  await user.row('Web / Blog').click()
  // Rows without the right to edit must not even be offered as buttons, and the two taps above may
  // leave no alert or spinner.
  await expect(page.locator('ion-item').getByRole('button')).toHaveCount(0)
  await user.expectIdle()
})

test("the web site, and LinkedIn on the owner's free plan, only explain", async ({ openAs, user }) => {
  await openAs('pia', CONNECTIONS, 601)
  await user.row('Web / Blog').click()
  await user.answer('Connecting this network is not yet supported')
  await user.row('LinkedIn').click()
  await user.answer('LinkedIn accounts cannot be connected.')
  await user.expectIdle()
})

test('an attempt that leads nowhere says why, or nothing', async ({ openAs, page, service, user }) => {
  test.slow()
  await openAs('marta', CONNECTIONS, EMPTY_BRAND)
  const [pages, groups] = [user.row('Facebook', 'Connect page'), user.row('Facebook', 'Connect group')]
  // An empty last field means that the attempt has to end in silence: whoever cancels needs no
  // explanation.
  for (const [row, choice, alert] of [
    [pages, 'Cancel', ''],
    [pages, 'Finn', 'does not manage any Facebook page'],
    [pages, 'without a token', 'try again. (No access token)'],
    [groups, 'Fail', 'try again.(Facebook is not available)'],
  ] as const) {
    await user.logIn(row, choice)
    if (alert) await user.answer(alert)
    await user.expectIdle()
  }

  // No alert is answered here, so a cancelled authorisation has to be silent as well; an alert
  // would lie over the next row.
  await user.authorize(user.row('Google Ads'), 'Cancel')
  await user.authorize(user.row('TikTok Ads'), 'Robin')
  await user.answer("We haven't found any account")
  await user.expectIdle()
  expect(await service.requests('api/connections/tiktokads')).toHaveLength(1)

  await service.planAnswer({ path: 'api/admin/linkedin-user-companies', status: 500 })
  await user.authorize(user.row('LinkedIn'))
  // One failing request leads to two alerts, first the error and then the empty result. The second
  // appears once the first is accepted, so the order matters.
  await user.answer('authorization could not be verified')
  await user.answer("We haven't found any LinkedIn page.")
  await user.expectIdle()
  expect(await service.requests('api/connections/linkedin')).toEqual([])

  // A popup blocker makes window.open return null, too. The replacement lasts until the page is
  // loaded again, so this part has to come last.
  await page.evaluate(() => (window.open = () => null))
  for (const row of [user.row('Twitch'), user.row('Google Ads'), pages]) {
    await row.click()
    await user.answer('The browser blocked the window')
    await user.expectIdle()
  }
})

test('failing requests end in an alert, and no token gets out', async ({ openAs, page, service, user }) => {
  const told: string[] = []
  page.on('console', line => told.push(line.text()))
  // The alert's text is collected before answer closes it, so that the search for tokens at the
  // end covers alerts as well as the console.
  const fails = async (text: string) => {
    await expect(alertOf(page)).toContainText(text)
    told.push(await alertOf(page).innerText())
    await user.answer(text)
  }
  await openAs('marta', CONNECTIONS, 105)

  await service.planAnswer({ path: 'api/admin/facebook-ads-user-connection', status: 500 })
  await user.logIn(user.row('Facebook Ads'))
  await fails('authorization could not be verified')

  await service.planAnswer({ path: 'api/connections/facebook', status: 500 })
  await user.row('Facebook').click()
  // The removal is refused with a 500, and the row must still show the page at the end of the
  // test.
  await user.answer('Are you sure', 'Disconnect')
  await fails('We could not complete')

  await service.planAnswer({ path: 'api/connections/adwords', status: 500 })
  await service.planAnswer({ path: 'api/admin/adwords-page-connection', cut: true })
  await user.authorize(user.row('Google Ads'))
  // Cancel also leads to a request here, the one planned to fail. The picker has to remain usable
  // after that alert, as the pick below depends on it.
  await user.cancelPicker()
  await fails('api/connections/adwords')
  await user.pick('Sala Corcho Ads')
  await fails('adwords-page-connection')
  await user.expectIdle()
  await expect(user.row('Facebook')).toContainText('Sala Corcho')

  const [opened] = await service.requests('socialConnection')
  // The token is taken from the recorded request, so the search looks for the very value that this
  // run used.
  const userToken = new URLSearchParams(opened!.query).get('userToken')!
  const logged = (await service.requests('api/admin/sendlogmessage')).map(({ query }) => query)
  // Makes sure that something was logged at all; otherwise the search below would pass on an empty
  // list.
  expect(logged.join()).toContain('socialConnection')
  // The browser's own line on a failed request has no address in its text.
  expect(
    [...told, ...logged].filter(text => text.includes(userToken) || text.includes('facebook-1')),
  ).toEqual([])
})

test('pulling down shows what was connected elsewhere', async ({ openAs, page, service, user }) => {
  await openAs('marta', CONNECTIONS, EMPTY_BRAND)
  // Two rows mean that neither kind is connected. After the refresh the list with one pattern
  // demands a single row.
  await expect(user.row('TikTok')).toHaveCount(2)
  await service.changeConnection({ brandId: EMPTY_BRAND, connect: 'tiktokBusiness' })
  await page.locator('ion-refresher').dispatchEvent('ionRefresh')
  await expect(user.row('TikTok')).toHaveText([/Company account/])
})
