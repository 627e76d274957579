/*
 * Fetches the scheduler's counters for one brand, in the form that the scheduler's own models
 * define.
 */
import { Repository } from '@/api/Repository'
import type { SchedulerCounters } from '@/services/scheduler/models'

class CountersRepository extends Repository {
  retrieve(blogId: number) {
    return this.get<{ data: SchedulerCounters }>('api/v2/scheduler/counters', { params: { blogId } })
  }
}

export const countersRepository = new CountersRepository()
