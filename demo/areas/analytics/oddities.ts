import type { Row } from './network.ts'

const isFigure = (name: string, value: unknown) =>
  typeof value === 'number' && !/^(id|timestamp|created|updated)$|Id$/.test(name)
const isText = (name: string) => /^(content|text|description|videoDescription|name|displayName)$/.test(name)
const startsWith = (value: unknown, start: string) => typeof value === 'string' && value.startsWith(start)
const isPicture = (value: unknown) => startsWith(value, '/demo/pictures/')

/** What becomes of a field in the first row of a list, in the second, and so on. */
const oddities: ((name: string, value: unknown, rowBefore: Row) => unknown)[] = [
  (name, value) =>
    isFigure(name, value) || isText(name) || isPicture(value) || /^(type|actions)$/.test(name) ? null : value,
  (name, value) => {
    if (isText(name)) return '<img src=x onerror="throw new Error(1)"> <b>2 < 3</b> & {braces} @:link | more'
    if (isPicture(value)) return 'https://pictures.invalid/gone.jpg'
    return startsWith(value, 'https://') ? 'javascript:alert(document.cookie)' : value
  },
  (name, value) => (name === 'type' ? ' video ' : value),
  (name, value) => (name === 'type' || name === 'objective' ? 'HOLOGRAM' : value),
  (name, value, rowBefore) => (isFigure(name, value) ? rowBefore[name] : value),
]

/** The list as a careless network sends it: gaps, markup, bad addresses, strange types, and two equal rows. */
export const withOddRows = (rows: Row[]): Row[] =>
  rows.map((row, index) => {
    const oddity = oddities[index]
    if (!oddity) return row
    return Object.fromEntries(
      Object.entries(row).map(([name, value]) => [name, oddity(name, value, rows[index - 1] ?? {})]),
    )
  })
