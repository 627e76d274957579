/** A number from 0 to 2³² − 1 that looks random and is always the same for the same text. */
export function hash(text: string): number {
  let value = 2166136261
  for (const char of text) value = Math.imul(value ^ char.codePointAt(0)!, 16777619)
  value = Math.imul(value ^ (value >>> 16), 0x85ebca6b)
  value = Math.imul(value ^ (value >>> 13), 0xc2b2ae35)
  return (value ^ (value >>> 16)) >>> 0
}

/** The same as a fraction: 0 ≤ value < 1. */
export const fraction = (text: string) => hash(text) / 2 ** 32

/** 32 hexadecimal digits, for tokens and identifiers. */
export const digits = (text: string) =>
  [1, 2, 3, 4].map(part => hash(`${part}/${text}`).toString(16).padStart(8, '0')).join('')
