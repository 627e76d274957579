import { getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import { ALL_NETWORKS_SCHEDULER } from '@/services/settings/brand/helpers/network.helpers'
import type { Brand } from '@/services/settings/brand/models'

/** The brand's networks to which the planner can publish, in the planner's order. */
export const getSchedulerConnectedNetworks = (brand?: Brand) =>
  brand ? ALL_NETWORKS_SCHEDULER.filter(network => getBrandConnection(brand, network)) : []
