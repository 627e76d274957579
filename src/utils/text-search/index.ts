/** Letters that don't come apart into a basic letter and an accent. */
const FOLDED: Record<string, string> = {
  ß: 'ss',
  æ: 'ae',
  œ: 'oe',
  ĳ: 'ij',
  þ: 'th',
  ð: 'd',
  đ: 'd',
  ħ: 'h',
  ı: 'i',
  ĸ: 'k',
  ŀ: 'l',
  ł: 'l',
  ŉ: 'n',
  ŋ: 'n',
  ø: 'o',
  ſ: 's',
  ŧ: 't',
}

/** The accented letters of the Latin alphabets, and accents that stand as characters of their own. */
const ACCENTED = /[À-ÖØ-öø-ſ]|[\u0300-\u036f]/g

function foldCharacter(character: string) {
  if (character >= '\u0300') return ''
  return FOLDED[character.toLowerCase()] ?? character.normalize('NFD').charAt(0)
}

/** The text without accents, in lower case. */
export const latinize = (text: string): string => text.replace(ACCENTED, foldCharacter).toLowerCase()

const lenientIndexOf = (searchIn: string, searchTerm: string) =>
  latinize(searchIn).indexOf(latinize(searchTerm))

/** Whether the text contains the term, whatever their accents and case. */
export const lenientContains = (searchIn?: string | null, searchTerm?: string | null): boolean =>
  Boolean(searchIn && searchTerm && lenientIndexOf(searchIn, searchTerm) >= 0)

/** Start, and the offset after the last character. */
export type Span = [start: number, end: number]

/** Where in the text the term occurs, whatever their accents and case. Matches never overlap. */
export function lenientMatches(searchIn: string, searchTerm: string): Span[] {
  const term = latinize(searchTerm)
  if (!term) return []

  // Folding may change a text's length, so each folded character remembers where it comes from.
  const origins: number[] = []
  for (let index = 0; index < searchIn.length; index++) {
    for (let left = searchIn.charAt(index).replace(ACCENTED, foldCharacter).length; left > 0; left--)
      origins.push(index)
  }

  const folded = latinize(searchIn)
  const matches: Span[] = []
  let position = 0
  for (let at = folded.indexOf(term); at >= 0; at = folded.indexOf(term, at + term.length)) {
    const last = origins[at + term.length - 1] ?? 0
    // An accent of its own belongs to the letter before it.
    const end = Math.max(origins[at + term.length] ?? searchIn.length, last + 1)
    const start = origins[at] ?? 0
    if (start >= position) matches.push([start, end])
    position = end
  }
  return matches
}

/** The written forms, as they stand in the text, of everything that matches the term. */
export function lenientAllOccurrencesOf(
  searchIn?: string | null,
  searchTerm?: string | null,
): Set<string> | undefined {
  if (!searchIn || !searchTerm) return undefined
  return new Set(lenientMatches(searchIn, searchTerm).map(span => searchIn.slice(...span)))
}
