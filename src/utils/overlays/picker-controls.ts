import { clamp } from '@vueuse/core'

/** How many rows each key moves on. */
const KEY_STEPS: Partial<Record<string, number>> = {
  ArrowUp: -1,
  ArrowDown: 1,
  PageUp: -10,
  PageDown: 10,
  Home: -Infinity,
  End: Infinity,
}

/** The pixels of scrolling that make a row. A mouse's notch brings more, and counts as one all the same. */
const SCROLL_PER_ROW = 40

function addColumnControls(picker: HTMLIonPickerLegacyElement, wheel: HTMLElement, position: number) {
  const column = () => picker.columns[position]!
  const chosen = () => Math.max(column().selectedIndex ?? 0, 0)

  function announce() {
    wheel.setAttribute('aria-valuenow', String(chosen() + 1))
    wheel.setAttribute('aria-valuetext', column().options[chosen()]?.text ?? '')
  }

  function move(rows: number) {
    const selectedIndex = clamp(chosen() + rows, 0, column().options.length - 1)
    // Ionic turns a wheel only for a new column record, and never back to the row that it notes as the former.
    const moved = { ...column(), selectedIndex, prevSelected: undefined }
    picker.columns = picker.columns.map((other, index) => (index === position ? moved : other))
    announce()
  }

  wheel.addEventListener('keydown', event => {
    const rows = KEY_STEPS[event.key]
    if (rows) move(rows)
    else if (event.key === 'Enter') picker.querySelector<HTMLElement>('.picker-accept')?.click()
    else return
    event.preventDefault()
  })

  let scrolled = 0
  wheel.addEventListener('wheel', event => {
    event.preventDefault()
    scrolled += event.deltaY
    if (Math.abs(scrolled) < SCROLL_PER_ROW) return
    move(Math.sign(scrolled))
    scrolled = 0
  })

  // Each row is a button that no key works: Tab would stop at hundreds of them.
  for (const row of wheel.querySelectorAll('button')) row.tabIndex = -1
  wheel.tabIndex = 0
  wheel.setAttribute('role', 'spinbutton')
  wheel.addEventListener('ionPickerColChange', announce)
  announce()
}

/** Ionic's picker only follows a finger or a drag. This adds the keys, the mouse's wheel and spoken names. */
export function addPickerControls(picker: HTMLIonPickerLegacyElement, name: string) {
  picker.querySelector('[role=dialog]')?.setAttribute('aria-label', name)
  const wheels = picker.querySelectorAll('ion-picker-legacy-column')
  wheels.forEach((wheel, position) => {
    const { prefix, suffix } = wheel.col
    wheel.setAttribute('aria-label', prefix || suffix || name)
    addColumnControls(picker, wheel, position)
  })
  wheels[0]?.focus({ preventScroll: true })
}
