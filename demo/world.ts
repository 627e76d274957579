import { brands } from './brands.ts'
import type { DemoBrand } from './brands.ts'
import { digits } from './hash.ts'
import { isExpected, people } from './people.ts'
import type { Person } from './people.ts'
import { Plans } from './plans.ts'
import { seeds } from './seeds.ts'
import type { Seed } from './seeds.ts'

export interface ReceivedRequest {
  method: string
  /** Without the leading slash, as callers name it: `api/admin/profile`. */
  path: string
  /** The query as it came, order and repeated names included. */
  query: string
  headers: Record<string, string>
  /** JSON and forms as records, anything else as text. */
  body: unknown
}

/** A mail with a link that lets a person begin, or choose a new password. */
export interface LinkMail {
  person: Person
  recovery: boolean
  token: string
  sent: Date
}

export interface WorldStart {
  /** An instant at which the clock stands still; without it the clock runs. */
  now?: string
  seeds?: Seed[]
}

const MOST_REQUESTS_KEPT = 1000

/** Everything that one visitor of the service sees: people, brands, the clock and what was written. */
export class World {
  people: Person[] = structuredClone(Object.values(people))
  brands: DemoBrand[] = structuredClone(Object.values(brands))
  readonly requests: ReceivedRequest[] = []
  /** Newest first. Whoever has yet to begin was mailed how to, before the world did. */
  readonly mails: LinkMail[] = []
  /** What was asked for that the service doesn't have, as method and path. */
  readonly unknownPaths: string[] = []
  readonly plans = new Plans()
  /** What is seeded around today stays where it is when the clock moves on. */
  readonly began: Date
  private standing: number | undefined
  private ahead = 0
  private lastId = 1000

  constructor(
    readonly name: string,
    start: WorldStart = {},
  ) {
    this.standing = start.now === undefined ? undefined : Date.parse(start.now)
    this.began = this.now()
    for (const seed of start.seeds ?? []) seeds[seed](this)
    for (const person of this.people.filter(isExpected)) this.mailLink(person)
  }

  now(): Date {
    return new Date((this.standing ?? Date.now()) + this.ahead)
  }

  get isStanding() {
    return this.standing !== undefined
  }

  moveClock(milliseconds: number) {
    this.ahead += milliseconds
  }

  /** By user name or e-mail, in any case. */
  findPerson(name: string): Person | undefined {
    const wanted = name.toLowerCase()
    return this.people.find(({ username, email }) =>
      [username, email].some(own => own.toLowerCase() === wanted),
    )
  }

  /** A number for something new. */
  nextId(): number {
    return ++this.lastId
  }

  /** Hard to guess, the same at every start, and worth nothing in another world. */
  secret(text: string): string {
    return digits(`${this.name}/${text}`)
  }

  mailLink(person: Person, recovery = false) {
    const token = this.secret(`link/${person.id}/${this.nextId()}`)
    this.mails.unshift({ person, recovery, token, sent: this.now() })
  }

  record(request: ReceivedRequest) {
    this.requests.push(request)
    if (this.requests.length > MOST_REQUESTS_KEPT) this.requests.shift()
  }
}

/** What an area remembers in each world. It begins anew when the world does. */
export function perWorld<T>(begin: (world: World) => T): (world: World) => T {
  const kept = new WeakMap<World, T>()
  return world => {
    if (!kept.has(world)) kept.set(world, begin(world))
    return kept.get(world)!
  }
}

/** The same for each brand of a world, begun when it's first asked for. */
export function perBrand<T>(begin: (world: World, brand: DemoBrand) => T) {
  const keptIn = perWorld(() => new Map<number, T>())
  return (world: World, brand: DemoBrand): T => {
    const kept = keptIn(world)
    if (!kept.has(brand.id)) kept.set(brand.id, begin(world, brand))
    return kept.get(brand.id)!
  }
}
