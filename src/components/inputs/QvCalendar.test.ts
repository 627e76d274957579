/*
 * Mounts the calendar's button and its modal as Vue apps of their own and checks what they emit,
 * show and close with. The overlay helpers are mocked: the button's tests play the modal's answer
 * themselves, and the modal's tests watch a fake `close`. The clock starts at noon on 5 March 2024
 * for each test, and the expected ranges follow from that.
 */
import { IonicVue } from '@ionic/vue'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { type App, createApp, nextTick } from 'vue'
import { NEXT_DAYS_DATES_SHORTCUTS } from '@/services/range/DateResolver'
import type { Account } from '@/services/settings/account/models'
import { statusManager } from '@/services/StatusManager'
import { openModal, useModal } from '@/utils/overlays/modals'
import { openLimitedPlanAlert } from '@/utils/ui/errors'
import type { CalendarSelection, QvCalendarProps } from './calendar'
import QvCalendar from './QvCalendar.vue'
import QvCalendarModal from './QvCalendarModal.vue'

// Vitest lifts these calls above the imports, so the components get the mocks as well.
vi.mock('@/utils/overlays/modals')
vi.mock('@/utils/ui/errors')

let app: App

/**
 * Leaves the app in `app`, where `open` and the cleanup look for it. Unmounting doesn't take the
 * root out of the document, so the tests search the root they were given.
 */
function mount(component: typeof QvCalendar | typeof QvCalendarModal, props: object) {
  const root = document.body.appendChild(document.createElement('div'))
  app = createApp(component, { ...props })
    .use(IonicVue, { mode: 'md' })
    .provide('navManager', {})
  return { instance: app.mount(root), root }
}

beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 2, 5, 12) }))
afterEach(() => {
  app.unmount()
  vi.useRealTimers()
})

describe('the button', () => {
  // Taken by position, the first and the third, so these tests depend on the order of the list.
  const [now, , tomorrow] = NEXT_DAYS_DATES_SHORTCUTS
  const onChange = vi.fn()
  beforeEach(() => onChange.mockClear())

  // Plays the modal: hands the selection to the callback that the button passed to `openModal`,
  // then resolves with it. Without a selection the callback isn't called, as when the user closes
  // without choosing.
  const open = async (selection?: CalendarSelection) => {
    vi.mocked(openModal).mockImplementationOnce(async (_modal, _props, callback) => {
      if (selection) callback?.(selection)
      return selection
    })
    await (app._instance!.exposed as { openCalendarModal: () => Promise<unknown> }).openCalendarModal()
  }

  it('follows the clock after "now", until another choice', async () => {
    mount(QvCalendar, { mode: 'datetime', restrictTo: 'future', date: new Date(), onChange })
    await open({ dateShortcut: now })
    // "Now" is reported twice at once, first with the shortcut and then as a plain date.
    expect(onChange.mock.calls).toEqual([
      [new Date(2024, 2, 5, 12), now],
      [new Date(2024, 2, 5, 12), undefined],
    ])
    vi.advanceTimersByTime(3000)
    expect(onChange.mock.lastCall).toEqual([new Date(2024, 2, 5, 12, 0, 3), undefined])

    await open()
    vi.advanceTimersByTime(3000)
    // Two calls came from the choice and two more during six seconds of clock.
    expect(onChange).toHaveBeenCalledTimes(4)

    await open({ dateShortcut: tomorrow })
    vi.advanceTimersByTime(9000)
    // The fifth call is for tomorrow; nine more seconds add none, so the clock is no longer
    // followed.
    expect(onChange).toHaveBeenCalledTimes(5)
  })

  it('shows the range of a shortcut that the opener changes', async () => {
    const { root } = mount(QvCalendar, { range: { start: new Date(2024, 0, 1), end: new Date(2024, 0, 2) } })
    expect(root.textContent).toContain('Jan 1, 2024 – Jan 2, 2024')
    // A root component has no parent to pass it a new property, so it is written on the instance,
    // and `nextTick` waits for the render.
    app._instance!.props.rangeShortcutKey = 'lastWeek'
    await nextTick()
    // The seven days before 5 March, with 29 February among them.
    expect(root.textContent).toContain('Feb 27, 2024 – Mar 4, 2024')
  })
})

describe('the modal', () => {
  const close = vi.fn()
  vi.mocked(useModal).mockReturnValue({
    close,
    isClosing: () => false,
    guard: vi.fn(),
    outlastBrand: vi.fn(),
  })

  beforeEach(() => {
    close.mockClear()
    vi.mocked(openLimitedPlanAlert).mockClear()
    // Replaces the account in the shared `statusManager`, so that the plan has 30 days of history.
    statusManager.getCurrentAccount().value = {
      ...statusManager.getCurrentAccount().value,
      subscription: { plan: { historyMaxDays: 30 } },
    } as Account
  })

  // The thirty whole days before 5 March: 26 in February, from the 4th to the 29th, and 4 in
  // March.
  const last30Days: QvCalendarProps = {
    range: { start: new Date(2024, 1, 4), end: new Date(2024, 2, 4, 23, 59, 59, 999) },
    rangeShortcutKey: 'last30Days',
    shortcutsList: 'previous-periods',
    restrictTo: 'past',
  }
  // Clicks the first match in the document's order, and throws when there is none.
  const tap = (root: HTMLElement, text: string) =>
    [...root.querySelectorAll<HTMLElement>('ion-item, ion-button')]
      .find(({ innerHTML }) => innerHTML.includes(text))!
      .click()
  // Vue can leave an empty comment node in the label, which is taken out to compare the text
  // alone.
  const marked = (root: HTMLElement) =>
    [...root.querySelectorAll('.selected ion-label')].map(({ innerHTML }) => innerHTML.replace('<!---->', ''))

  it('changes nothing while the shortcut stands, and gives its days once a picker was used', async () => {
    const { root } = mount(QvCalendarModal, last30Days)
    expect(marked(root)).toEqual(['Last 30 days'])
    tap(root, 'Accept')
    expect(close).toHaveBeenLastCalledWith(undefined)

    tap(root, 'Start date')
    // `vi.waitFor` moves the fake timers on between its tries, so waiting works although the clock
    // is stopped.
    await vi.waitFor(() => expect(marked(root)).toEqual(['Start date', 'End date']))
    tap(root, 'Accept')
    // The days are the same, but now they come as a fixed range instead of a shortcut.
    expect(close).toHaveBeenLastCalledWith({ fixedRange: last30Days.range })
  })

  it('stays open for more history than the plan has', () => {
    const { root } = mount(QvCalendarModal, last30Days)
    tap(root, 'Last 3 months')
    expect(openLimitedPlanAlert).toHaveBeenCalledWith('Historic data is limited to 30 days.')
    expect(close).not.toHaveBeenCalled()
    tap(root, 'Last week')
    expect(close).toHaveBeenCalledWith({ rangeShortcut: expect.objectContaining({ key: 'lastWeek' }) })
  })

  it('marks the month that the range fills', () => {
    // The end is at 23:00, an hour short of the month's end, and the month still counts as filled.
    const range = { start: new Date(2024, 0, 1), end: new Date(2024, 0, 31, 23) }
    const { root } = mount(QvCalendarModal, { range, shortcutsList: 'previous-months', restrictTo: 'past' })
    expect(marked(root)).toEqual(['January 2024'])
  })
})
