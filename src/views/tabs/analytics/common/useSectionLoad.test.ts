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

it('loads again when the brand has another account, but not for a new record of the same', async () => {
  const load = vi.fn(async () => 'figures')
  await connect('first')
  const app = createApp({
    setup() {
      useSectionLoad(load)
      return () => null
    },
  })
  app.mount(document.createElement('div'))
  onTestFinished(() => app.unmount())

  await connect('first')
  expect(load).toHaveBeenCalledOnce()
  await connect('second')
  expect(load).toHaveBeenCalledTimes(2)
})
