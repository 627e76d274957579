/*
 * Reads and saves a brand's planner notifications. Both calls answer with the same type, but
 * saving takes a different one.
 */
import { Repository } from '@/api/Repository'
import type { PlannerNotificationConfiguration, UserDeviceRequest } from '@/services/scheduler/models'

const PATH = 'api/v2/scheduler/notifications-config'

/**
 * `deviceList` has to be omitted before it is declared anew, since an interface can't give an
 * inherited member an incompatible type. The remaining members follow the model.
 */
interface ConfigurationRequest extends Omit<PlannerNotificationConfiguration, 'deviceList'> {
  deviceList: UserDeviceRequest[]
  /** Besides saving. */
  sendTest: boolean
}

class NotificationsConfigurationRepository extends Repository {
  search(blogId: number) {
    return this.get<{ data: PlannerNotificationConfiguration }>(PATH, {
      params: { blogId },
      neverEmpty: true,
    })
  }

  update(config: ConfigurationRequest, blogId: number) {
    return this.put<{ data: PlannerNotificationConfiguration }>(PATH, config, { params: { blogId } })
  }
}

export const notificationsConfigurationRepository = new NotificationsConfigurationRepository()
