/*
 * Mounts a tiny app around the reports composable and drives its polling with fake timers, through
 * one unfinished answer, one failure and one finished answer.
 */
import { expect, it, onTestFinished, vi } from 'vitest'
import { createApp } from 'vue'
import type { Report } from '@/services/analytics/reports/models'
import { reportService } from '@/services/analytics/reports/ReportService'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { useReports } from './useReports'

it('goes on asking through a failure, until the report is made', async () => {
  vi.useFakeTimers()
  statusManager.setCurrentBrand(aBrand())
  const ask = vi
    .spyOn(reportService, 'getListReports')
    .mockResolvedValueOnce([{ status: 'IN_PROGRESS' } as Report])
    .mockRejectedValueOnce(new Error('Network Error'))
    .mockResolvedValue([{ status: 'FINISHED' } as Report])
  // A composable needs a running component, so the rendered text stands for inProgress.
  const page = document.createElement('div')
  const app = createApp({
    setup() {
      const { inProgress } = useReports()
      return () => (inProgress.value ? 'being made' : 'made')
    },
  })
  app.mount(page)
  onTestFinished(() => {
    app.unmount()
    vi.useRealTimers()
  })

  // Passes the 5000 ms interval once: the second request fails, and the kept row still reads as
  // being made.
  await vi.advanceTimersByTimeAsync(6000)
  expect(page.textContent).toBe('being made')
  await vi.advanceTimersByTimeAsync(60_000)
  expect(page.textContent).toBe('made')
  // Sixty seconds hold many intervals, yet the count stays at three because polling ends with the
  // finished report.
  expect(ask).toHaveBeenCalledTimes(3)
})
