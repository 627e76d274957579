import type { BrandRole, BrandRoleType, PublicBlogRaw } from '../src/services/settings/brand/models.ts'
import { connectors, everyNetwork } from './connections.ts'
import type { Connector } from './connections.ts'
import { people } from './people.ts'

export const roleActions = [
  'viewAnalytics',
  'fullAccessReports',
  'viewPlanner',
  'fullAccessPlanner',
  'schedulePosts',
  'publishPosts',
  'approvePosts',
  'viewAds',
  'fullAccessAds',
  'viewBioboards',
  'fullAccessBioboards',
  'fullAccessInbox',
  'viewInbox',
  'fullAccessHashtagTracker',
  'editBrand',
] as const
export type RoleAction = (typeof roleActions)[number]

export interface Share {
  personId: number
  role: BrandRole
  /** The service doesn't always tell who shares a brand. */
  ownerUnnamed?: boolean
}

export interface DemoBrand {
  id: number
  ownerId: number
  label: string | null
  description: string | null
  picture: string | null
  timezone: string | null
  readOnly: boolean
  /** The fields that connected accounts set in the brand's record. */
  accounts: Partial<PublicBlogRaw>
  shares: Share[]
  /** Its statistics and its planner hold what a careless network sends: gaps, markup, dead and dangerous addresses. */
  oddRecords?: boolean
  /** Exactly so many Instagram posts lie in the last 30 days. */
  recentPosts?: number
  /** Exactly so many posts lie in its planner, spread over the 30 days around today. */
  plannedPosts?: number
  /** Exactly so many conversations lie in its inbox. */
  conversations?: number
  /** Its Instagram lacks a scope and the access to messages, until Facebook is authorised again. */
  instagramClosed?: boolean
}

export function role(type: BrandRoleType, name: string, granted: readonly RoleAction[]): BrandRole {
  return {
    type,
    name,
    actions: Object.fromEntries(roleActions.map(action => [action, granted.includes(action)])),
  }
}

const manager = () => role('SYSTEM', 'Manager', roleActions)

interface BrandStart extends Partial<Omit<DemoBrand, 'accounts'>> {
  id: number
  ownerId: number
  /** Names the brand's accounts and pictures. */
  handle?: string
  connections?: Connector[]
}

export function brand({ handle = 'nameless', connections = [], ...given }: BrandStart): DemoBrand {
  const account = { name: given.label ?? handle, handle }
  return {
    label: null,
    description: null,
    picture: given.label ? `/demo/pictures/brand/${handle}.svg` : null,
    timezone: 'Europe/Madrid',
    readOnly: false,
    accounts: Object.assign({}, ...connections.map(connector => connectors[connector](account))),
    shares: [],
    ...given,
  }
}

/** The brands of a new world, in the order in which each person sees their own. */
export const brands = {
  cafe: brand({
    id: 101,
    ownerId: people.marta.id,
    label: 'Café Lumbre',
    handle: 'cafelumbre',
    description: 'Coffee roasted over oak, and the longest counter in La Latina',
    connections: everyNetwork,
  }),
  brooklyn: brand({
    id: 102,
    ownerId: people.marta.id,
    label: 'Lumbre Brooklyn',
    handle: 'lumbrebrooklyn',
    timezone: 'America/New_York',
    connections: ['web', 'facebookPage', 'instagram', 'linkedinCompany', 'pinterest', 'tiktokBusiness'],
  }),
  bakery: brand({ id: 103, ownerId: people.marta.id, label: 'Obrador Nube', picture: null }),
  nameless: brand({ id: 104, ownerId: people.marta.id, connections: ['instagram', 'gmbUnbound'] }),
  concertHall: brand({
    id: 105,
    ownerId: people.marta.id,
    label: 'Sala Corcho',
    handle: 'salacorcho',
    connections: ['facebookPage'],
  }),
  garden: brand({
    id: 106,
    ownerId: people.marta.id,
    label: 'Huerto de la Cebada',
    handle: 'huertocebada',
    connections: ['facebookGroup'],
  }),
  /** Belongs to a white-label account that only lets its brands be read. */
  hotel: brand({
    id: 107,
    ownerId: people.marta.id,
    label: 'Hotel Miramar',
    handle: 'hotelmiramar',
    readOnly: true,
    connections: ['web', 'instagram', 'facebookPage', 'gmb'],
  }),
  bicycles: brand({
    id: 201,
    ownerId: people.otto.id,
    label: 'Brandt & Töchter',
    handle: 'brandttoechter',
    description: 'Bicycles from Hamburg, built by hand',
    timezone: 'Europe/Berlin',
    connections: ['web', 'facebookPage', 'instagram', 'youtube', 'googleAds'],
    shares: [
      { personId: people.marta.id, role: role('SYSTEM', 'Analyst', ['viewAnalytics', 'viewPlanner']) },
      { personId: people.iris.id, role: manager() },
    ],
  }),
  ceramics: brand({
    id: 301,
    ownerId: people.lena.id,
    label: 'Vogt Keramik',
    handle: 'vogtkeramik',
    timezone: 'Europe/Vienna',
    connections: ['web', 'instagram', 'pinterest'],
    shares: [
      {
        personId: people.marta.id,
        role: role('USER', 'Guest writer', ['viewPlanner', 'schedulePosts', 'viewInbox', 'fullAccessInbox']),
      },
      { personId: people.iris.id, role: manager() },
    ],
  }),
  courses: brand({
    id: 302,
    ownerId: people.lena.id,
    label: 'Tonwerk Kurse',
    handle: 'tonwerk',
    timezone: 'Europe/Vienna',
    connections: ['facebookPage', 'instagram'],
  }),
  glaze: brand({
    id: 303,
    ownerId: people.lena.id,
    label: 'Glasur & Co',
    handle: 'glasur',
    timezone: 'Europe/Vienna',
    connections: ['tiktokBusiness', 'tiktokAds'],
  }),
  milkBar: brand({
    id: 401,
    ownerId: people.agata.id,
    label: 'Bar Mleczny Pod Lipą',
    handle: 'podlipa',
    timezone: 'Europe/Warsaw',
    connections: ['facebookPage', 'gmb'],
    shares: [{ personId: people.marta.id, role: role('USER', 'Set-up helper', ['editBrand']) }],
  }),
  cinema: brand({
    id: 402,
    ownerId: people.agata.id,
    label: 'Kino Muza',
    handle: 'kinomuza',
    instagramClosed: true,
    timezone: 'Europe/Warsaw',
    connections: ['web', 'facebookPage', 'instagram', 'twitter', 'youtube'],
    shares: [{ personId: people.marta.id, role: manager(), ownerUnnamed: true }],
  }),
  nursery: brand({
    id: 403,
    ownerId: people.agata.id,
    label: 'Zielony Zakątek',
    handle: 'zielonyzakatek',
    timezone: 'Europe/Warsaw',
    connections: ['web', 'facebookPage', 'instagram', 'pinterest'],
    shares: [{ personId: people.wes.id, role: manager() }],
  }),
  rugs: brand({
    id: 501,
    ownerId: people.noor.id,
    label: 'Atlas Kilim',
    handle: 'atlaskilim',
    timezone: 'Africa/Casablanca',
    connections: ['web', 'instagram', 'pinterest', 'linkedinCompany'],
  }),
  surf: brand({
    id: 601,
    ownerId: people.finn.id,
    label: 'Surf Notes Lahinch',
    handle: 'surfnotes',
    timezone: 'Europe/Dublin',
    // LinkedIn is from before the plan became a free one.
    connections: ['instagram', 'linkedinPerson', 'youtube', 'twitch'],
    shares: [{ personId: people.pia.id, role: manager() }],
  }),
  tea: brand({
    id: 701,
    ownerId: people.yuki.id,
    label: '森の茶房',
    handle: 'morinosabo',
    timezone: 'Asia/Tokyo',
    connections: ['instagram', 'twitter'],
  }),
  radio: brand({
    id: 801,
    ownerId: people.sol.id,
    label: 'Radio Azotea',
    handle: 'radioazotea',
    connections: ['web', 'twitter', 'twitch'],
  }),
  /** Shown on its owner's clock, or on the app's own where the owner has none. */
  gelato: brand({
    id: 901,
    ownerId: people.pia.id,
    label: 'Gelateria Rossi',
    handle: 'gelateriarossi',
    timezone: null,
    connections: ['facebookPage', 'instagram'],
  }),
}
