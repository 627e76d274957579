/*
 * Builds a small PDF by hand, without a library, and reads the two ready-made files that lie
 * beside this module. `pdf` writes five numbered objects, notes where each begins, and closes with
 * the table of those positions that a reader needs to find them.
 */
import { readFileSync } from 'node:fs'

/** The standard fonts of a PDF know Latin-1 only, and brackets would end the text. */
const pdfText = (text: string) => text.replace(/[^ -ÿ]/g, '?').replace(/[\\()]/g, '\\$&')

/** One page with a title and some lines under it. */
export function pdf(title: string, lines: string[]) {
  // The coloured band starts at 722 and is 120 high, so it ends at 842, the top of the page. The
  // `'` operator moves down by the 24 set with `TL` before it prints, so the first line stands at
  // 666 and not at 690.
  const content = [
    '0.16 0.2 0.42 rg 0 722 595 120 re f',
    `BT 1 g /F 28 Tf 56 770 Td (${pdfText(title)}) Tj ET`,
    `BT 0.15 g /F 14 Tf 24 TL 56 690 Td ${lines.map(line => `(${pdfText(line)}) '`).join(' ')} ET`,
  ].join('\n')
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
  ]
  let file = '%PDF-1.4\n'
  let table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`
  for (const [index, object] of objects.entries()) {
    // The position is taken before the object is added. Each entry must be exactly 20 bytes long,
    // so the padding and the space before the line break have to stay.
    table += `${String(file.length).padStart(10, '0')} 00000 n \n`
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
  }
  // The size is one more than the objects, for the free entry 0. The table follows the objects
  // directly, so it starts at `file.length`.
  const trailer = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return new Uint8Array(Buffer.from(file + table + trailer, 'latin1'))
}

const beside = (name: string) => new Uint8Array(readFileSync(new URL(name, import.meta.url)))

export const presentation = () => beside('report.pptx')

export const defaultLogo = () => beside('report-logo.png')
