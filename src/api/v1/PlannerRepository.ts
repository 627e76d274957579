import { Repository } from '@/api/Repository'

/** Grades by weekday (1 is Sunday) and hour. With too little data all are 0. */
export type BestTimesRaw = Record<string, Record<string, number>>

class PlannerRepository extends Repository {
  /** The ends are milliseconds since the epoch. */
  bestTimes(network: string, period: { start: number; end: number }, timezone: string, blogId: number) {
    return this.get<BestTimesRaw>(`api/stats/besttimes/${network === 'twitter' ? 'twFollowers' : network}`, {
      params: { ...period, timezone, blogId },
    })
  }
}

export const plannerRepository = new PlannerRepository()
