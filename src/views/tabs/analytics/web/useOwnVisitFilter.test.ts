import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { createApp } from 'vue'
import { webService } from '@/services/analytics/web/WebService'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { useDemoService } from '@/test/service'
import { useOwnVisitFilter } from './useOwnVisitFilter'

const path = 'api/v2/settings/brands/ip-filters'
const service = useDemoService()
beforeEach(async () => {
  await service.signIn('marta')
  statusManager.setCurrentBrand(aBrand())
})

function showToggle() {
  let excluded!: ReturnType<typeof useOwnVisitFilter>
  const app = createApp({
    setup() {
      excluded = useOwnVisitFilter()
      return () => null
    },
  })
  app.mount(document.createElement('div'))
  onTestFinished(() => app.unmount())
  return excluded
}

it('goes back when the change fails, and follows the brand', async () => {
  await webService.setOwnVisitsExcluded(101, true)
  const excluded = showToggle()
  await expect.poll(() => excluded.value).toBe(true)

  await service.planAnswer({ path, status: 500, times: 2 })
  excluded.value = false
  expect(excluded.value).toBe(false)
  await expect.poll(() => excluded.value).toBe(true)

  statusManager.setCurrentBrand(aBrand({ id: 102 }))
  await expect.poll(() => excluded.value).toBe(false)
})

it('keeps a tap against a first answer that comes late', async () => {
  const reads = vi.spyOn(webService, 'areOwnVisitsExcluded')
  await service.planAnswer({ path, status: 200, body: { data: { filtered: false } }, hold: 'first' })
  const excluded = showToggle()
  await expect.poll(() => service.requests(path)).toHaveLength(1)

  excluded.value = true
  await expect.poll(() => service.requests(path)).toHaveLength(3)
  await service.release('first')
  await vi.waitFor(() => expect(reads).toHaveResolvedTimes(2))
  expect(excluded.value).toBe(true)
})
