/** What the next requests to a path get in place of their usual answer, or when they get it. */
export interface PlannedAnswer {
  /** May hold `*` for any text. */
  path: string
  method?: string
  /** Only for requests with these values in their query: one brand, one metric. */
  query?: Record<string, string | number>
  /** How many requests pass untouched first. */
  skip?: number
  /** How many requests it serves; 1 if absent. */
  times?: number
  /** The request is carried out at once, and only its answer is lost, replaced or late. */
  carriedOut?: boolean
  /** The answer waits until the test releases this name. */
  hold?: string
  /** In milliseconds. */
  delay?: number
  never?: boolean
  /** The connection breaks. */
  cut?: boolean
  /** Without a status the usual answer is given. */
  status?: number
  body?: unknown
  /** Markup that comes instead, as HTML, with status 200 if none is named: a gateway's or a hotel's page. */
  page?: string
}

/** Whether a path, without its leading slash, is the wanted one, in which `*` stands for any text. */
export function isPath(wanted: string, path: string) {
  const parts = wanted.replace(/^\//, '').split('*')
  const pattern = parts.map(part => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&')).join('.*')
  return new RegExp(`^${pattern}$`).test(path)
}

function matches({ path, method, query = {} }: PlannedAnswer, asked: { method: string; url: string }) {
  const { pathname, searchParams } = new URL(asked.url)
  return (
    isPath(path, pathname.slice(1)) &&
    (!method || method.toUpperCase() === asked.method) &&
    Object.entries(query).every(([name, value]) => searchParams.getAll(name).includes(String(value)))
  )
}

/** The answers that a test has planned for its world. */
export class Plans {
  private readonly planned: (PlannedAnswer & { times: number; skip: number })[] = []
  private readonly holds = new Map<string, { released: Promise<void>; release: () => void }>()

  add(answer: PlannedAnswer) {
    this.planned.push({ times: 1, skip: 0, ...answer })
  }

  take(request: Request): PlannedAnswer | undefined {
    const answer = this.planned.find(planned => matches(planned, request) && planned.skip-- <= 0)
    if (answer && --answer.times === 0) this.planned.splice(this.planned.indexOf(answer), 1)
    return answer
  }

  /** A name once released holds nothing back any more, so a test needn't wait for the request to arrive. */
  hold(name: string) {
    if (!this.holds.has(name)) {
      let release = () => {}
      const released = new Promise<void>(resolve => (release = resolve))
      this.holds.set(name, { released, release })
    }
    return this.holds.get(name)!
  }
}
