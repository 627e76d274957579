/*
 * Drives the overlay helpers through Ionic's real components in one mounted app, answering them as
 * a user would, by clicks on buttons found by their text. A test usually keeps the promise of an
 * opened overlay, taps, and only then awaits that promise, which settles on dismissal. All tests
 * share one document and one `statusManager`, so overlays are cleared after each test, and the
 * brand tests set account and brand anew.
 */
import { IonApp, IonicVue, modalController, popoverController } from '@ionic/vue'
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { createApp, defineComponent, h } from 'vue'
import { statusManager } from '@/services/StatusManager'
import { aBrand, anAccount } from '@/test/builders'
import { closeAllOverlays } from '@/utils/overlays/closing'
import { openActionSheet, openAlert, openConfirmation, openLoading } from '@/utils/overlays/dialogs'
import { openModal, openPopover, useModal } from '@/utils/overlays/modals'
import { openOverlays } from '@/utils/overlays/overlay-shield'
import { openPicker } from '@/utils/overlays/picker'

// Must come before any modal or popover: Ionic's Vue integration renders their components through
// the mounted `IonApp`.
beforeAll(() => {
  const root = document.body.appendChild(document.createElement('div'))
  createApp({ render: () => h(IonApp) })
    .use(IonicVue, { animated: false, mode: 'md' })
    .mount(root)
})

// Vitest waits for the returned promise. Loading overlays aren't among the kinds closed here, so a
// test that opens one dismisses it itself.
afterEach(closeAllOverlays)

/** Taps the button of that text as soon as a user could: an overlay has its buttons before it's shown. */
const tap = (text: string) =>
  vi.waitFor(() => {
    const buttons = openOverlays().flatMap(overlay => [...overlay.querySelectorAll('button')])
    // The overlays are listed from the lowest up, so the last match belongs to the topmost one
    // that has such a button.
    const button = buttons.findLast(({ textContent }) => textContent === text)
    // Throwing makes `waitFor` try again; once its time is up, `tap` rejects with this error.
    if (!button) throw new Error(`No button "${text}"`)
    button.click()
  })

/** A component that closes its own modal with a value. */
const closing = (result: unknown) =>
  defineComponent(() => {
    // Injection works only during setup, so `close` is fetched here and not in the click handler.
    const { close } = useModal()
    return () => h('button', { onClick: () => close(result) }, 'Close')
  })

describe('alerts', () => {
  it('show their lines and one button that accepts', async () => {
    const closed = openAlert('Title', '', ['first', '', '<b>third</b>'])
    await tap('Accept')
    // Fetched before `closed` is awaited, because a dismissed alert leaves the document.
    const alert = document.querySelector('ion-alert')
    expect(alert?.querySelector('.alert-message')?.textContent).toBe('first\n\n<b>third</b>')
    expect((await closed).role).toBe('cancel')
  })

  it('close while a handler still works, and run it once', async () => {
    // This promise never settles. Were it handed on to Ionic, the alert would wait for it and
    // `closed` would never complete.
    const handler = vi.fn(() => new Promise<false>(() => {}))
    const closed = openAlert('', '', '', [{ text: 'Go', role: 'destructive', handler }])
    await tap('Go')
    // The closing alert may still have its button or may have lost it, in which case `tap`
    // rejects. Either way the handler's count must stay at one.
    await tap('Go').catch(() => {})
    expect((await closed).role).toBe('destructive')
    expect(handler).toHaveBeenCalledOnce()
  })

  it('stay open for a handler that says no, and give what was typed', async () => {
    // The first `false` leaves `chosen` unset in `startOnly`, so the second tap reaches the
    // handler again and its `true` closes the alert.
    const handler = vi.fn<() => boolean>().mockReturnValueOnce(false).mockReturnValue(true)
    const closed = openAlert('', '', '', [{ text: 'Ok', handler }], true, [{ name: 'reason', value: 'none' }])
    await tap('Ok')
    await vi.waitFor(() => expect(handler).toHaveBeenCalledOnce())
    await tap('Ok')
    expect((await closed).data?.values).toEqual({ reason: 'none' })
  })
})

describe('a confirmation', () => {
  it.each([
    ['asks once', false, ['Delete'], 1],
    ['asks twice', true, ['Delete', 'Delete'], 1],
    ['does nothing at Cancel', false, ['Cancel'], 0],
    ['does nothing at the second Cancel', true, ['Delete', 'Cancel'], 0],
  ])('%s', async (_case, doubleCheck, taps, runs) => {
    const handler = vi.fn()
    openConfirmation('Delete', 'Delete the brand?', handler, doubleCheck)
    for (const [step, text] of taps.entries()) {
      await vi.waitFor(() =>
        expect(document.querySelector(step ? 'ion-alert' : 'ion-action-sheet')).toBeTruthy(),
      )
      await tap(text)
      // Without a second question the handler runs only after the sheet's dismissal, so the runs
      // mustn't be counted earlier.
      await vi.waitFor(() =>
        expect(document.querySelector(step ? 'ion-alert' : 'ion-action-sheet')).toBeNull(),
      )
    }
    expect(handler).toHaveBeenCalledTimes(runs)
  })
})

describe('modals and popovers', () => {
  // Each row holds the closing value, the result and the number of callback runs. `false` counts
  // as an answer, since `openModal` drops only null and undefined.
  it.each([
    [false, false, 1],
    [null, undefined, 0],
    [undefined, undefined, 0],
  ])('a modal closed with %s gives %s', async (data, result, calls) => {
    const callback = vi.fn()
    // `canDismiss` is false here, yet the component's own `close` gets through, because it sets
    // the flag to true first.
    const closed = openModal(closing(data), {}, callback, undefined, false)
    await tap('Close')
    expect(await closed).toBe(result)
    expect(callback).toHaveBeenCalledTimes(calls)
  })

  it('a modal closes itself and not the one above it', async () => {
    const lower = openModal<string>(closing('lower'))
    await vi.waitFor(() => expect(document.querySelectorAll('ion-modal button')).toHaveLength(1))
    const button = document.querySelector<HTMLElement>('ion-modal button')
    void openModal(defineComponent(() => () => 'upper'))
    await vi.waitFor(() => expect(openOverlays()).toHaveLength(2))
    // `close` dismisses the element that `inOverlay` remembers, whereas the controller's own
    // `dismiss` would by default take the topmost modal.
    button?.click()
    expect(await lower).toBe('lower')
    expect(await modalController.getTop()).toBeTruthy()
  })

  it('all close at once, those that the user cannot close or that only open included', async () => {
    const presented = vi.fn()
    document.addEventListener('ionModalDidPresent', presented)
    const closed = [true, false, true].map(canDismiss =>
      openModal(closing('never'), {}, undefined, undefined, canDismiss),
    )
    await vi.waitFor(() => expect(presented).toHaveBeenCalledTimes(3))
    // The fourth has only begun to open. It noted the count of closings synchronously, so the next
    // line makes it too late, and it's removed without being presented.
    closed.push(openModal(closing('late')))
    await closeAllOverlays()
    expect(await Promise.all(closed)).toEqual([undefined, undefined, undefined, undefined])
    expect(await modalController.getTop()).toBeUndefined()
    // Not even unseen: it would take the keys away from whoever writes below.
    expect(presented).toHaveBeenCalledTimes(3)
  })

  it('a popover answers only who brings a callback', async () => {
    for (const callback of [undefined, vi.fn()]) {
      const closed = openPopover(closing(null), {}, callback)
      await tap('Close')
      expect(await closed).toBe(callback ? null : undefined)
      // `openPopover` answers when the popover begins to close. The next round has to wait until
      // it's gone, or `tap` could hit the old button.
      await vi.waitFor(async () => expect(await popoverController.getTop()).toBeUndefined())
    }
  })
})

describe('another brand', () => {
  beforeEach(async () => {
    await statusManager.setCurrentAccount(anAccount())
    // The watcher acts only when there was a former brand, so each test needs one before it
    // switches to brand 2.
    statusManager.setCurrentBrand(aBrand({ id: 1 }))
  })
  const open = () => openOverlays().map(({ localName }) => localName)
  const askAll = () => [
    openAlert('Sure?', '', ''),
    openActionSheet('Which?', []),
    openPicker(() => {}, [{ text: 'One', value: 1 }]),
    openPopover(closing('never')),
    openModal(closing('never')),
  ]

  it('closes all that was asked, also what only opens', async () => {
    const answers = askAll()
    await vi.waitFor(() => expect(open()).toHaveLength(5))
    // These five are still loading when the brand changes in the same tick, while the first five
    // are already open. All ten promises must settle.
    answers.push(...askAll())
    statusManager.setCurrentBrand(aBrand({ id: 2 }))
    await Promise.all(answers)
    await vi.waitFor(() => expect(open()).toEqual([]))
  })

  it('leaves a modal that keeps its own, with what is asked in it', async () => {
    void openPopover(closing('never'))
    await vi.waitFor(() => expect(open()).toHaveLength(1))
    const Lasting = defineComponent(() => {
      useModal().outlastBrand()
      return () => 'A post'
    })
    void openModal(Lasting)
    await vi.waitFor(() => expect(open()).toHaveLength(2))
    // Asked while the lasting modal is open, so it still comes in after the switch. The popover at
    // index 0 lies below the modal at index 1, and only `slice(0, 1)` is closed.
    void openAlert('Delete the post?', '', '')
    statusManager.setCurrentBrand(aBrand({ id: 2 }))
    await vi.waitFor(() => expect(open()).toEqual(['ion-modal', 'ion-alert']))

    statusManager.cleanStatusData()
    await vi.waitFor(() => expect(open()).toEqual([]))
  })

  it('leaves no modal that was still on its way in when the session ended', async () => {
    const Lasting = defineComponent(() => {
      useModal().outlastBrand()
      // Setup runs while the modal is being presented, so only the check after `present` can
      // notice the sign-out. That check comes before the one for lasting modals.
      statusManager.cleanStatusData()
      return () => 'A post'
    })
    expect(await openModal(Lasting)).toBeUndefined()
  })

  it('leaves what tells how earlier work ended, which came in while the brand was loading', async () => {
    void openAlert('Delete the post?', '', '')
    await vi.waitFor(() => expect(open()).toHaveLength(1))
    const loading = await openLoading('Loading...')
    void openAlert('Not saved', '', '')
    await vi.waitFor(() => expect(open()).toHaveLength(3))
    // The loading overlay is at index 1 of three, so only the first alert is closed, and the one
    // above it stays.
    statusManager.setCurrentBrand(aBrand({ id: 2 }))
    await vi.waitFor(() => expect(open()).toEqual(['ion-loading', 'ion-alert']))
    await loading.dismiss()
  })
})

it('an alert that is given no buttons can be accepted', async () => {
  // An empty array doesn't trigger the parameter's default; the check of its length in `openAlert`
  // supplies the button.
  const closed = openAlert('Title', '', 'Text', [])
  await tap('Accept')
  expect(await closed).toMatchObject({ role: 'cancel' })
})

it('a picker leaves its options as they were, and Cancel chooses nothing', async () => {
  // One array serves both rounds, so whatever a picker wrote into it would show in the last
  // comparison.
  const options = [{ text: 'One', value: 1 }]
  for (const [button, calls] of [
    ['Cancel', 0],
    ['Accept', 1],
  ] as const) {
    const handler = vi.fn()
    const closed = openPicker(handler, options, 1)
    await tap(button)
    await closed
    expect(handler).toHaveBeenCalledTimes(calls)
  }
  expect(options).toEqual([{ text: 'One', value: 1 }])
})
