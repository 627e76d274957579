/** A record of the statistics: its fields and the names of its figures, any of which may be null or missing. */
export type StatsRaw<Fields, Figure extends string> = {
  [Name in keyof Fields]?: Fields[Name] | null
} & { [Name in Figure]?: number | null }
