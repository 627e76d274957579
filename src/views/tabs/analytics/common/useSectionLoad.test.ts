/*
 * Runs useSectionLoad in a bare mounted app to check when a section loads again and what a failed
 * load leaves behind. Brand and range live on the shared statusManager, so inSection first
 * connects the account 'first'.
 */
import { expect, it, onTestFinished, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { useSectionLoad } from './useSectionLoad'

async function connect(identifier: string) {
  statusManager.setCurrentBrand(aBrand({ connections: [{ network: INSTAGRAM, identifier }] }))
  await nextTick()
}

async function inSection(load: () => Promise<string>) {
  await connect('first')
  let section!: ReturnType<typeof useSectionLoad<string>>
  const app = createApp({
    setup() {
      section = useSectionLoad(load, { onError: () => undefined })
      return () => null
    },
  })
  app.mount(document.createElement('div'))
  // Without it, the app of one test would still be mounted while the next one changes the brand.
  onTestFinished(() => app.unmount())
  // Only a truthy result ends the wait.
  await vi.waitUntil(() => section.data.value)
  return section
}

it('loads anew when the brand has another account, but not for a new record of the same', async () => {
  const load = vi.fn(async () => 'figures')
  const { data } = await inSection(load)

  // A new record, but the joined identifiers are still 'first'.
  await connect('first')
  expect(load).toHaveBeenCalledOnce()
  await connect('second')
  expect(load).toHaveBeenCalledTimes(2)

  load.mockRejectedValue(new Error('Offline'))
  await connect('third')
  // The figures of 'second' must not stand under 'third'.
  expect(data.value).toBeUndefined()
})

it('tells the range of the figures that a failed load has left, unless it is the chosen one', async () => {
  const load = vi.fn(async () => 'figures')
  const { data, range, failed, formerRange, reload } = await inSection(load)
  const first = range.value
  load.mockRejectedValue(new Error('Offline'))
  await reload()
  // The load failed, but the calendar still shows the range of the figures.
  expect(formerRange.value).toBeUndefined()

  statusManager.setCurrentRangeConfigFromDateRangeOrRangeShortcut({
    start: new Date(2024, 0),
    end: new Date(2024, 1),
  })
  await nextTick()
  await vi.waitUntil(() => failed.value)
  // Only the range has changed, so the old figures stay.
  expect([data.value, formerRange.value]).toEqual(['figures', first])

  load.mockResolvedValue('others')
  await reload()
  expect(formerRange.value).toBeUndefined()
})
