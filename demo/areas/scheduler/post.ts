import type { ProviderStatusRaw, ScheduledPostRaw } from '../../../src/api/v2/scheduler/scheduled-post.raw.ts'
import type { DemoBrand } from '../../brands.ts'
import { hash } from '../../hash.ts'

export const MINUTE = 60 * 1000

/** Each network of the planner: the field of a brand's record that tells of a connection, and where posts appear. */
const networks = {
  twitter: ['twitter', 'https://x.com/i/status/'],
  facebook: ['facebook', 'https://www.facebook.com/'],
  instagram: ['instagram', 'https://www.instagram.com/p/'],
  linkedin: ['linkedinCompany', 'https://www.linkedin.com/feed/update/urn:li:share:'],
  gmb: ['gmb', 'https://local.google.com/place?lpsid='],
  pinterest: ['pinterest', 'https://www.pinterest.com/pin/'],
  tiktok: ['tiktok', 'https://www.tiktok.com/video/'],
  youtube: ['youtube', 'https://www.youtube.com/watch?v='],
} as const

export type Network = keyof typeof networks

export function isConnected({ accounts }: DemoBrand, network: string): boolean {
  if (network === 'facebook' && accounts.facebookGroupId) return true
  return Object.hasOwn(networks, network) && Boolean(accounts[networks[network as Network][0]])
}

export const zoneOf = (brand: DemoBrand) => brand.timezone ?? 'Europe/Madrid'

/** A post as it was written, and the instant at which it's due. */
export interface Post {
  due: number
  record: ScheduledPostRaw & { id: number; providers: ProviderStatusRaw[] }
}

/** How long a network may keep the service waiting for a post that it has taken. */
const SLOWEST_NETWORK = 15 * MINUTE

function hasGoneOut({ due, record }: Post, { status }: ProviderStatusRaw, now: number) {
  if (status === 'PUBLISHING') return now >= due + SLOWEST_NETWORK
  const approval = record.postApprovalData?.approvalStatus ?? 'approved'
  return status === 'PENDING' && approval === 'approved' && now >= due
}

function published({ record }: Post, { network }: ProviderStatusRaw): ProviderStatusRaw {
  const handedToPhone = !record.autoPublish && ['instagram', 'tiktok'].includes(network)
  if (handedToPhone) return { network, status: 'PUBLISHED' }
  const id = String(1e12 + hash(`${network}/${record.id}`))
  return { network, status: 'PUBLISHED', id, publicUrl: networks[network as Network][1] + id }
}

/** The post as it stands at a moment: it goes out when the clock passes it. */
export const recordAt = (post: Post, now: Date): Post['record'] => ({
  ...post.record,
  providers: post.record.providers.map(each => (hasGoneOut(post, each, +now) ? published(post, each) : each)),
})
