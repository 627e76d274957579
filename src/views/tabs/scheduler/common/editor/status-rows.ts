/*
 * Turns the status a post has on each network into a row for display, in the order of the post's
 * own map.
 */
import type { ScheduledPost } from '@/services/scheduler/models'
import { isPostStatusSentForNetwork, isPostStatusWarningForNetwork } from '@/services/scheduler/post.helpers'
import { getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import { ALL_NETWORKS_MAP } from '@/services/settings/brand/helpers/network.helpers'
import type { Brand } from '@/services/settings/brand/models'

/** How the post fared on each network. What is out there links to its own address, or else to the profile. */
export const getStatusRows = (post: ScheduledPost, brand: Brand) =>
  [...post.statusDetailByNetwork].map(([key, { status, detail, publicUrl }]) => {
    const network = ALL_NETWORKS_MAP[key]
    // "sent" takes the place of the network's own key, even of "published", so such a row gets a
    // link only when it is a warning.
    const statusKey = isPostStatusSentForNetwork(post, key) ? 'sent' : status.key
    const isWarning = isPostStatusWarningForNetwork(post, key)
    // Without any address this is an empty string, which fails the test for http below and gives
    // no link.
    const address = publicUrl?.href ?? getBrandConnection(brand, network)?.externalUrl ?? ''
    return {
      network,
      statusKey,
      color: status.color,
      isWarning,
      detail: status.key === 'error' ? detail : undefined,
      link: (isWarning || statusKey === 'published') && /^https?:/i.test(address) ? address : undefined,
    }
  })
