/*
 * Builds the accounts that a world starts with. `person` and `subscription` each lay what is given
 * over a full set of defaults, so an entry in `people` names only how somebody differs from an
 * active user on a plan of five profiles. The entries cover cases that the app has to handle: a
 * second factor, a missing subscription, a white-label account, unset preferences, and people who
 * are blocked or yet to be activated. The objects are made once, when the module loads, and shared
 * by whoever imports them, so changing one changes it for all.
 */
import type { SubscriptionPlanRaw, SubscriptionRaw } from '../src/services/settings/common/models.ts'
import type { WhiteLabelSettingsRaw } from '../src/services/settings/account/models.ts'

export interface Person {
  id: number
  /**
   * Also the source of the default e-mail and first name in `person`.
   */
  username: string
  /**
   * In plain text, and `demo` for everybody here, since no entry gives its own.
   */
  password: string
  email: string
  name: string | null
  lastName: string | null
  company: string | null
  country: string | null
  /**
   * Null for somebody who never chose one. `person` fills in `en` otherwise, so a missing choice
   * has to be given as null, as for pia.
   */
  language: string | null
  timezone: string | null
  beta: boolean
  marketingNotifications: boolean | null
  /**
   * Null for a person without a plan, such as the agency's client wes, so readers have to allow
   * for it.
   */
  subscription: SubscriptionRaw | null
  /** Set for the end user of an agency's white-label account. */
  whiteLabel: WhiteLabelSettingsRaw | null
  /** The one-time code that the second step of the sign-in takes. */
  code?: string
  /** Who isn't active can't sign in. An invited person chooses a password with the activation link. */
  state: 'active' | 'blocked' | 'disabled' | 'invited'
  /** What is special about this person. */
  note: string
}

/** Whether the person has yet to follow the link that opens the account. */
export const isExpected = ({ state }: Person) => state === 'disabled' || state === 'invited'

/** A subscription to a well-equipped plan; a test or a person names what differs. */
export function subscription(plan: Partial<SubscriptionPlanRaw> & { id: string }): SubscriptionRaw {
  // `plan` is spread last in the inner object and wins over each default, but one level deep: a
  // given `influencersRestrictions` replaces the whole set, so it names all five networks. The
  // next payment depends on the identifier: `FREE_2023` contains `FREE` and gets null, `STARTER_5`
  // gets a date. Status and dates can't be set through `plan`.
  return {
    created: '2023-05-02T09:30:00',
    nextPaymentDate: plan.id.includes('FREE') ? null : '2031-05-02T09:30:00',
    status: 'ACTIVE',
    plan: {
      profiles: 25,
      tweets: 2000,
      maxAICopiesByBrandPerMonth: 100,
      historyMaxDays: 0,
      influencers: true,
      influencersRestrictions: { facebook: 100, instagram: 100, twitter: 100, youtube: 100, twitch: 100 },
      reportDownload: true,
      reportTemplate: true,
      shareProfiles: true,
      whiteLabel: false,
      apiEnabled: false,
      instagramBioLink: true,
      datastudioConnectorGranted: false,
      ...plan,
    },
  }
}

/**
 * A function and not a constant, so each caller gets an object of its own to change. The
 * identifier contains `FREE`, which also leaves it without a next payment.
 */
export const freeSubscription = () =>
  subscription({
    id: 'FREE_2023',
    profiles: 1,
    tweets: 20,
    maxAICopiesByBrandPerMonth: 5,
    historyMaxDays: 90,
    influencers: false,
    influencersRestrictions: { facebook: 5, instagram: 5, twitter: 0, youtube: 5, twitch: 5 },
    reportDownload: false,
    reportTemplate: false,
    shareProfiles: false,
    instagramBioLink: false,
  })

/**
 * The type demands what no default could supply and leaves the rest optional. A new entry has to
 * bring an `id` and a `username` that no other has.
 */
export function person(given: Partial<Person> & Pick<Person, 'id' | 'username' | 'note'>): Person {
  // `given` is spread last, so even a null in it wins. For the user name `sol` the defaults give
  // the name `Sol`, an address that begins with `sol` and a plan of 5 profiles.
  return {
    password: 'demo',
    email: `${given.username}@quorvella.example`,
    name: given.username.charAt(0).toUpperCase() + given.username.slice(1),
    lastName: null,
    company: null,
    country: null,
    language: 'en',
    timezone: 'Europe/Madrid',
    beta: false,
    marketingNotifications: true,
    subscription: subscription({ id: 'STARTER_5', profiles: 5 }),
    whiteLabel: null,
    state: 'active',
    ...given,
  }
}

/** Everybody who has an account when a world begins. Each signs in by user name or e-mail. */
export const people = {
  marta: person({
    id: 1,
    username: 'marta',
    email: 'marta@cafelumbre.example',
    lastName: 'Soler',
    company: 'Café Lumbre',
    country: 'ES',
    subscription: subscription({ id: 'ADVANCED_25', apiEnabled: true }),
    note: 'a café with every network connected, and ten more brands of all kinds',
  }),
  otto: person({
    id: 2,
    username: 'otto',
    lastName: 'Brandt',
    company: 'Brandt & Töchter',
    country: 'DE',
    language: 'de',
    timezone: 'Europe/Berlin',
    subscription: subscription({ id: 'STARTER_10', profiles: 10 }),
    note: 'speaks German, shares a bicycle shop with others',
  }),
  lena: person({
    id: 3,
    username: 'lena',
    lastName: 'Vogt',
    country: 'AT',
    timezone: 'Europe/Vienna',
    subscription: subscription({ id: 'STARTER_3', profiles: 3, historyMaxDays: 30 }),
    note: 'has all 3 brands that the plan allows, and 30 days of history',
  }),
  agata: person({
    id: 4,
    username: 'agata',
    lastName: 'Nowak',
    company: 'Studio Nowak',
    country: 'PL',
    timezone: 'Europe/Warsaw',
    subscription: subscription({ id: 'AGENCY_50', profiles: 50, whiteLabel: true }),
    note: "runs an agency and lends its clients' brands to others",
  }),
  noor: person({
    id: 5,
    username: 'noor',
    lastName: 'El Idrissi',
    country: 'MA',
    language: 'fr',
    timezone: 'Africa/Casablanca',
    beta: true,
    code: '246810',
    note: 'second factor, code 246810; speaks French, tries new features',
  }),
  finn: person({
    id: 6,
    username: 'finn',
    lastName: 'Doyle',
    country: 'IE',
    timezone: 'Europe/Dublin',
    subscription: freeSubscription(),
    note: 'free plan with its one brand',
  }),
  yuki: person({
    id: 7,
    username: 'yuki',
    lastName: 'Mori',
    country: 'JP',
    language: 'ja',
    timezone: 'Asia/Tokyo',
    note: 'speaks Japanese, without access to new features',
  }),
  sol: person({ id: 8, username: 'sol', note: 'goes by a single name' }),
  pia: person({
    id: 9,
    username: 'pia',
    lastName: 'Rossi',
    language: null,
    timezone: null,
    marketingNotifications: null,
    note: 'never chose a language or a time zone, helps with a brand on a free plan',
  }),
  nina: person({ id: 10, username: 'nina', lastName: 'Okafor', note: 'has no brand yet' }),
  iris: person({
    id: 11,
    username: 'iris',
    lastName: 'Lindqvist',
    timezone: 'Europe/Stockholm',
    subscription: subscription({ id: 'STARTER_1', profiles: 1 }),
    note: 'works on two brands of others, with a plan for one',
  }),
  wes: person({
    id: 12,
    username: 'wes',
    lastName: 'Harper',
    subscription: null,
    whiteLabel: {
      enabledChat: false,
      enabledReportTemplates: false,
      showAdsMenu: false,
      showPlannerMenu: true,
      integratorKey: 'studio-nowak',
    },
    note: "client of an agency, in the agency's white-label account",
  }),
  bruno: person({ id: 13, username: 'bruno', lastName: 'Costa', state: 'blocked', note: 'blocked' }),
  dora: person({ id: 14, username: 'dora', lastName: 'Weiss', state: 'disabled', note: 'not activated yet' }),
  ines: person({
    id: 15,
    username: 'ines',
    lastName: 'Prat',
    state: 'invited',
    note: 'invited: the activation link asks for a password',
  }),
}
